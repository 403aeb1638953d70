import { platform } from '@/config/platform';
import { ignoringFailure } from '@/device/outcomes';
import { launchScreen } from '@/device/phone/launchScreen';
import { t } from '@/i18n';
import { ConfirmationDialog } from '@/kit';
import { navigate } from '@/services/navigation';

export function ServerErrorDialog({ opened, onClose }: { opened: boolean; onClose: () => void }) {
  function getHelp() {
    onClose();
    navigate('helpCenter');
  }

  function exit() {
    onClose();
    // Only Android lets an app end itself.
    if (platform.os === 'android' && !platform.isBrowser) ignoringFailure(launchScreen.leave);
  }

  return (
    <ConfirmationDialog
      opened={opened}
      icon="exclamation-mark"
      title={t('error.serverError')}
      confirmContent={t('error.sorry')}
      confirmText={t('help')}
      cancelText={t('error.exit')}
      confirm={getHelp}
      cancel={exit}
    />
  );
}
