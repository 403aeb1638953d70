import { useState, type ReactNode } from 'react';

import { hasVisibleSubscriptionsSelector, subscriptionsToActivateWithPlanSelector } from '@/features/dashboard/state';
import { ModalSelectSubscriptionActivate } from '@/kit';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { startActivation, type ActivationPurpose } from '../state';
import { WhichSimDialog } from './WhichSimDialog';

/**
 * Gives its children the function that starts an activation. If there is a choice, that function first asks what the
 * SIM is for: one of the customer's lines, an ordered line that waits for its SIM, or a new line.
 */
export function ActivationStart({ children }: { children: (start: () => void) => ReactNode }) {
  const dispatch = useAppDispatch();
  const hasLines = useAppSelector(hasVisibleSubscriptionsSelector);
  const waitingLines = useAppSelector(state => subscriptionsToActivateWithPlanSelector(state, false));
  const [question, setQuestion] = useState<'whichSim' | 'whichLine'>();

  function start(purpose: ActivationPurpose) {
    setQuestion(undefined);
    dispatch(startActivation(purpose));
  }

  const startNewSim = () => (waitingLines.length > 0 ? setQuestion('whichLine') : start({ purpose: 'newLine' }));

  return (
    <>
      {children(() => (hasLines ? setQuestion('whichSim') : startNewSim()))}
      <WhichSimDialog
        visible={question === 'whichSim'}
        onNewSim={startNewSim}
        onExistingSim={() => start({ purpose: 'swap' })}
        onDismiss={() => setQuestion(undefined)}
      />
      <ModalSelectSubscriptionActivate
        visible={question === 'whichLine'}
        subscriptions={waitingLines}
        onDismiss={() => setQuestion(undefined)}
        onConfirm={line => start(line ? { purpose: 'orderedLine', line } : { purpose: 'newLine' })}
      />
    </>
  );
}
