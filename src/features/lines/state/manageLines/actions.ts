import { createAction } from '@reduxjs/toolkit';

import type { ErrorMapForOrderState } from '@/features/dashboard/state';
import { t } from '@/i18n';

/** What an activation does once the customer has confirmed a SIM: moves a line to it, or opens a new or an ordered one. */
export type NextAction = 'swapSim' | 'selectSubscription' | 'activeSelectedPlan';

/** Takes away what an activation that was given up has left. The next one's SIM step then asks what it is for. */
export const forgetActivation = createAction('FORGET_ACTIVATION');

export const setNextActionSwapSim = createAction('NEXT_ACTION_SWAP_SIM', (nextAction: NextAction | null) => ({
  payload: { nextAction },
}));

function lineOperation(type: ErrorMapForOrderState['type']) {
  const errorMapForOrderState: ErrorMapForOrderState = { key: 'suspendSwapTerminateLine', type };
  return { payload: { errorMapForOrderState } };
}

// The operations carry no line: each acts on the one that is current when it starts.

export const suspendLine = createAction('SUSPEND_LINE', () =>
  lineOperation({
    FAILED: {
      title: t('Dashboard.LostAndStolen.suspensionFailureTitle'),
      text: t('Dashboard.LostAndStolen.suspensionFailureText'),
    },
    IN_PROGRESS: { isPending: true, title: t('Dashboard.LostAndStolen.suspensionInProgressTitle') },
  }),
);

export const unsuspendLine = createAction('UNSUSPEND_LINE', () =>
  lineOperation({
    FAILED: { title: t('Dashboard.Unsuspension.failureTitle'), text: t('Dashboard.Unsuspension.failureText') },
    IN_PROGRESS: { isPending: true, title: t('Dashboard.Unsuspension.inProgressTitle') },
  }),
);

export const terminateLine = createAction('TERMINATE_LINE', () =>
  lineOperation({
    FAILED: {
      title: t('Dashboard.LineTermination.terminationFailureTitle'),
      text: t('Dashboard.LineTermination.terminationFailureText'),
    },
    IN_PROGRESS: {
      isPending: true,
      title: t('Dashboard.LineTermination.terminationInProgressTitle'),
      text: t('Dashboard.LineTermination.terminationInProgressText'),
    },
  }),
);

/** Moves the line onto the SIM or eSIM that the activation's SIM step has accepted. */
export const swapSim = createAction('SWAP_SIM', () =>
  lineOperation({
    FAILED: {
      pageTitle: t('SignUp.SwapSim.failureTitle'),
      title: t('SignUp.SwapSim.failureSubtitle'),
      text: t('SignUp.SwapSim.failureText'),
    },
    IN_PROGRESS: {
      isPending: true,
      pageTitle: t('SignUp.SwapSim.inProgressPageTitle'),
      title: t('SignUp.SwapSim.inProgressTitle'),
      text: t('SignUp.SwapSim.inProgressText'),
    },
  }),
);
