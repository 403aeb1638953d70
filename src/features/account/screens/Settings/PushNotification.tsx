import { t } from '@/i18n';
import { ListSelection } from '@/kit';
import { back } from '@/services/navigation';

import { SettingsPage } from './SettingsPage';
import { useNotificationPermission } from './useNotificationPermission';

/** A page with only the switch for notifications, which a link can open. */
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
