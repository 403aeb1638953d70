import { createAction } from '@reduxjs/toolkit';

import type { ErrorMapForOrderState } from '@/features/dashboard/state';
import { t } from '@/i18n';

/**
 * What happens after the activation's SIM step: "swapSim" moves a line to the SIM, "selectSubscription" activates a new
 * line, and "activeSelectedPlan" an ordered one.
 */
export type NextAction = 'swapSim' | 'selectSubscription' | 'activeSelectedPlan';

/** Clears the data of an activation that the customer gave up. The next SIM step then asks what the SIM is for. */
export const forgetActivation = createAction('FORGET_ACTIVATION');

/** Stores what the SIM is for, not only for a swap. */
export const setNextActionSwapSim = createAction('NEXT_ACTION_SWAP_SIM', (nextAction: NextAction | null) => ({
  payload: { nextAction },
}));

function lineOperation(type: ErrorMapForOrderState['type']) {
  const errorMapForOrderState: ErrorMapForOrderState = { key: 'suspendSwapTerminateLine', type };
  return { payload: { errorMapForOrderState } };
}

// Each operation acts on the line that is current when it starts.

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

/** Moves the line to the SIM or eSIM that the activation's SIM step has accepted. */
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
