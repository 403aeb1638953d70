import { View } from 'react-native';

import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';
import { haveUnreadNotificationSelector } from '@/features/help/state';
import { t } from '@/i18n';
import { Icon, SIZE, UnreadDot } from '@/kit';
import { navigate } from '@/services/navigation';
import { useAppSelector } from '@/services/store';

/** Opens the inbox, which only phones have. */
export function Bell({ color }: { color: string }) {
  const hasUnread = useAppSelector(haveUnreadNotificationSelector);
  if (!platform.isPhone) return null;

  const label = hasUnread ? `${t('notifications')}, ${t('Dashboard.Notifications.unread')}` : t('notifications');
  return (
    <View>
      <Icon name="notif-on" size={SIZE(30)} color={color} label={label} onPress={() => navigate('notifications')} />
      {/* The usual blue can't be seen on the header. */}
      {hasUnread && <UnreadDot color={currentTheme.thirdColor} />}
    </View>
  );
}
