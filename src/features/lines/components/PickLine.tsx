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
   * The lines for which the customer can start the operation. The first one becomes current when the page opens. The
   * page lists all visible lines, but the customer can only confirm one of these.
   */
  subscriptions: readonly FormattedSubscription[];
  confirmButtonText: string;
  modalTitle: string;
  modalContent: string;
  /** Shown below the dialog's text, if that doesn't name the line. */
  modalNumber?: string;
  isDestructive?: boolean;
  onConfirm: () => void;
  /** True while the operation runs. */
  isLoading?: boolean;
  /**
   * For an operation that needs a valid identity. If this returns false, confirming leads to a new identity check. A
   * function, because the identity can expire while the page is open.
   */
  isValidIndividual?: () => boolean;
}

/** Lets the customer choose a line for an operation, and asks her to confirm before it starts. */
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
