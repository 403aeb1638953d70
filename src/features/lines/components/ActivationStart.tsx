import { useState, type ReactNode } from 'react';

import { startActivation, type ActivationPurpose } from '@/features/activation/state';
import { hasVisibleSubscriptionsSelector, subscriptionsToActivateWithPlanSelector } from '@/features/dashboard/state';
import { ModalSelectSubscriptionActivate } from '@/kit';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { WhichSimDialog } from './WhichSimDialog';

/**
 * Draws what starts an activation, and asks what the SIM is for wherever there is a choice: one of the customer's
 * lines, an ordered line that waits for its SIM, or a new line.
 */
export function ActivationStart({ children }: { children: (start: () => void) => ReactNode }) {
  const dispatch = useAppDispatch();
  const hasLines = useAppSelector(hasVisibleSubscriptionsSelector);
  const waitingLines = useAppSelector(state => subscriptionsToActivateWithPlanSelector(state, false));
  const [question, setQuestion] = useState<'whichSim' | 'whichLine'>();

  function start(told: ActivationPurpose) {
    setQuestion(undefined);
    dispatch(startActivation(told));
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
