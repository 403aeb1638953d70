import { currentSubscriptionOuidSelector, phoneNumberOf, selectSubscription } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { ConfirmationDialog } from '@/kit';
import type { FormattedSubscription } from '@/platform';
import { lineNumber } from '@/services/format/lines';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { unsuspendLine } from '../state';

interface UnsuspendDialogProps {
  line: FormattedSubscription;
  opened: boolean;
  onClose: () => void;
}

/** Asks before a line is resumed. The app's root shows the progress, as several pages use this dialog. */
export function UnsuspendDialog({ line, opened, onClose }: UnsuspendDialogProps) {
  const dispatch = useAppDispatch();
  const isCurrent = useAppSelector(currentSubscriptionOuidSelector) === line.ouid;

  function resume() {
    onClose();
    // The operation acts on the current line.
    if (!isCurrent) dispatch(selectSubscription(line, true));
    dispatch(unsuspendLine());
  }

  return (
    <ConfirmationDialog
      opened={opened}
      icon="question"
      title={t('confirmContent')}
      confirmContent={t('Dashboard.SuspensionStatus.confirmModalContent')}
      additionalDescription={lineNumber(phoneNumberOf(line))}
      confirmText={t('Dashboard.SuspensionStatus.unsuspendButton')}
      cancel={onClose}
      confirm={resume}
    />
  );
}
