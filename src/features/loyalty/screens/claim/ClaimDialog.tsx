import { TopUpPostRequestModal } from '@/features/topup/components';
import type { claimReward } from '@/features/topup/state';
import { ConfirmationDialog, type ConfirmationDialogProps } from '@/kit';
import { isLoadingSelector } from '@/services/loadingStatus';
import { useAppDispatch } from '@/services/store';

interface ClaimDialogProps extends Omit<ConfirmationDialogProps, 'confirm' | 'cancel'> {
  claim: typeof claimReward;
  onClose: () => void;
}

/** Asks the customer to confirm a claim, and covers the page while the claim runs. */
export function ClaimDialog({ claim, onClose, ...dialog }: ClaimDialogProps) {
  const dispatch = useAppDispatch();

  function confirm() {
    onClose();
    // Read the store now, as a second tap can come before the dialog has closed.
    dispatch((_, getState) => isLoadingSelector(getState(), 'topUpConfirmation') || dispatch(claim()));
  }

  return (
    <>
      <ConfirmationDialog {...dialog} confirm={confirm} cancel={onClose} />
      <TopUpPostRequestModal />
    </>
  );
}
