import { useState } from 'react';

import { setNextActionResubmission } from '@/features/activation/state';
import { currentSubscriptionOuidSelector } from '@/features/dashboard/state';
import { ConfirmationDialog, FullButton, PostRequestModal } from '@/kit';
import type { FormattedSubscription } from '@/platform';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { OnceLinesAreKnown } from './LinesUnread';
import { SelectSubscriptionPage, type SelectSubscriptionPageProps } from './SelectSubscriptionPage';

export interface PickLineProps extends Pick<SelectSubscriptionPageProps, 'select'> {
  /**
   * Those that the operation can be asked for. The first one is made current when the page opens, which lists the
   * store's lines all the same.
   */
  subscriptions: readonly FormattedSubscription[];
  confirmButtonText: string;
  modalTitle: string;
  modalContent: string;
  /** Stands below a dialog's text that doesn't name the line itself. */
  modalNumber?: string;
  isDestructive?: boolean;
  onConfirm: () => void;
  /** The operation runs. */
  isLoading?: boolean;
  /**
   * For an operation that needs a valid identity: without one, confirming leads to a new identity check.
   * Validity runs out with time, so it is asked at the press.
   */
  isValidIndividual?: () => boolean;
}

/** The choice of a line for an operation, which is confirmed before it starts. */
export function PickLine({ subscriptions, select, isLoading, isValidIndividual, ...props }: PickLineProps) {
  const dispatch = useAppDispatch();
  const current = useAppSelector(currentSubscriptionOuidSelector);
  const hasLine = subscriptions.some(({ ouid }) => ouid === current);
  const [isAsking, setAsking] = useState(false);

  function confirm() {
    setAsking(false);
    if (!isValidIndividual || isValidIndividual()) return props.onConfirm();
    dispatch(setNextActionResubmission('swapSim'));
    navigate('identityRequirementsSimSwap', { replaceRoute: true });
  }

  return (
    <OnceLinesAreKnown>
      <SelectSubscriptionPage
        select={select}
        firstLine={subscriptions[0]}
        buttons={
          <FullButton
            gradient={hasLine && !props.isDestructive}
            destructiveColors={hasLine && props.isDestructive}
            inactiveColors={!hasLine}
            disabled={!hasLine}
            isLoading={isLoading}
            text={props.confirmButtonText}
            onPress={() => setAsking(true)}
          />
        }
      />
      <ConfirmationDialog
        opened={isAsking}
        icon={isValidIndividual && 'question'}
        title={props.modalTitle}
        confirmContent={props.modalContent}
        additionalDescription={props.modalNumber}
        isDestructive={props.isDestructive}
        confirm={confirm}
        cancel={() => setAsking(false)}
      />
      <PostRequestModal isLoading={isLoading} />
    </OnceLinesAreKnown>
  );
}
