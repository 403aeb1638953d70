import { currentSubscriptionPhoneNumberSelector } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { ConfirmationDialog } from '@/kit';
import { lineNumber } from '@/services/format/lines';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { unsuspendLine } from '../state';

/** Asks before the current line is resumed. The dashboard draws the blocking notice, also for the pages above it. */
export function UnsuspendDialog({ opened, onClose }: { opened: boolean; onClose: () => void }) {
  const dispatch = useAppDispatch();
  const number = useAppSelector(currentSubscriptionPhoneNumberSelector);
  return (
    <ConfirmationDialog
      opened={opened}
      icon="question"
      title={t('confirmContent')}
      confirmContent={t('Dashboard.SuspensionStatus.confirmModalContent')}
      additionalDescription={lineNumber(number)}
      confirmText={t('Dashboard.SuspensionStatus.unsuspendButton')}
      cancel={onClose}
      confirm={() => {
        onClose();
        dispatch(unsuspendLine());
      }}
    />
  );
}
