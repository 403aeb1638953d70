import { t } from '@/i18n';
import { ListSelection } from '@/kit';
import { back } from '@/services/navigation';

import { SettingsPage } from './SettingsPage';
import { useNotificationPermission } from './useNotificationPermission';

/** The switch for notifications alone, for a link to lead to. */
export function PushNotification() {
  const { isGranted, change } = useNotificationPermission();

  function changeAndLeave() {
    change();
    back();
  }

  return (
    <SettingsPage>
      <ListSelection toggle title={t('account.pushNotification')} value={isGranted} onPress={changeAndLeave} />
    </SettingsPage>
  );
}
