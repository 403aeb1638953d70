import { chooseLineToActivate } from '@/features/dashboard/state';
import { ModalSelectSubscriptionActivate } from '@/kit';
import type { FormattedSubscription } from '@/platform';
import { navigate } from '@/services/navigation';
import { useAppDispatch } from '@/services/store';

interface WhichLineDialogProps {
  visible: boolean;
  /** Ordered, and waiting for their SIM. */
  lines: readonly FormattedSubscription[];
  onClose: () => void;
}

/** Asks whether the SIM is for an ordered line or a new one, and opens the activation. */
export function WhichLineDialog({ visible, lines, onClose }: WhichLineDialogProps) {
  const dispatch = useAppDispatch();

  function activate(line: FormattedSubscription | null) {
    onClose();
    dispatch(chooseLineToActivate(line));
    navigate('activate');
  }

  return (
    <ModalSelectSubscriptionActivate visible={visible} subscriptions={lines} onDismiss={onClose} onConfirm={activate} />
  );
}
