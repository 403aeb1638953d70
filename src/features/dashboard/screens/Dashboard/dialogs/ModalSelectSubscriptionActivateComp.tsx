import { useState } from 'react';

import { confirmSubscriptionDuringActivate, setActivationPurpose } from '@/features/activation/state';
import { ModalSelectSubscriptionActivate } from '@/kit';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import {
  isRoadShowActivationSelector,
  setRoadshowActivation,
  subscriptionsToActivateWithPlanSelector,
} from '../../../state';

/** Asks a customer who signed in during an activation, and has ordered lines, which of them the SIM is for. */
export function ModalSelectSubscriptionActivateComp() {
  const dispatch = useAppDispatch();
  const isAsked = useAppSelector(isRoadShowActivationSelector);
  const lines = useAppSelector(state => subscriptionsToActivateWithPlanSelector(state, false));
  const isLoading = useIsLoading('fetchAllSubscriptions');

  const [visible, setVisible] = useState(isAsked);
  if (visible !== isAsked && (!isAsked || lines.length > 0)) setVisible(isAsked);

  return (
    <ModalSelectSubscriptionActivate
      visible={visible}
      subscriptions={lines}
      isLoading={isLoading}
      onDismiss={() => dispatch(setRoadshowActivation(false))}
      onConfirm={line => {
        dispatch(setRoadshowActivation(false));
        dispatch(setActivationPurpose(line ? { purpose: 'orderedLine', line } : { purpose: 'newLine' }));
        dispatch(confirmSubscriptionDuringActivate());
      }}
    />
  );
}
