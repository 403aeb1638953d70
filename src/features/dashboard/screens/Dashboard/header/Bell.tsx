import { t } from '@/i18n';
import { Icon, SIZE } from '@/kit';
import { navigate } from '@/services/navigation';

export function Bell({ color }: { color: string }) {
  return (
    <Icon
      name="notif-on"
      size={SIZE(30)}
      color={color}
      label={t('notifications')}
      onPress={() => navigate('notifications')}
    />
  );
}
