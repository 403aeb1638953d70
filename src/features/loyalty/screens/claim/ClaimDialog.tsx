import { TopUpPostRequestModal } from '@/features/topup/components';
import type { claimReward } from '@/features/topup/state';
import { ConfirmationDialog, type ConfirmationDialogProps } from '@/kit';
import { isLoadingSelector } from '@/services/loadingStatus';
import { useAppDispatch } from '@/services/store';

interface ClaimDialogProps extends Omit<ConfirmationDialogProps, 'confirm' | 'cancel'> {
  claim: typeof claimReward;
  onClose: () => void;
}

/** Asks before a claim, and covers the page while it runs. */
export function ClaimDialog({ claim, onClose, ...dialog }: ClaimDialogProps) {
  const dispatch = useAppDispatch();

  function confirm() {
    onClose();
    // The store is asked, since a second tap can come before the dialog has gone.
    dispatch((_, getState) => isLoadingSelector(getState(), 'topUpConfirmation') || dispatch(claim()));
  }

  return (
    <>
      <ConfirmationDialog {...dialog} confirm={confirm} cancel={onClose} />
      <TopUpPostRequestModal />
    </>
  );
}
