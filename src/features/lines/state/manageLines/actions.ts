import { createAction } from '@reduxjs/toolkit';

import { t } from '@/i18n';

import type { ErrorMapForOrderState } from '../productOrderPolling/outcome';

/** What an activation does once the customer has confirmed a SIM. */
export type NextAction = 'swapSim' | 'selectSubscription' | 'activeSelectedPlan';

export const setNextActionSwapSim = createAction('NEXT_ACTION_SWAP_SIM', (nextAction: NextAction | null) => ({
  payload: { nextAction },
}));

function lineOperation(type: ErrorMapForOrderState['type']) {
  const errorMapForOrderState: ErrorMapForOrderState = { key: 'suspendSwapTerminateLine', type };
  return { payload: { errorMapForOrderState } };
}

/** Resumes the current line. */
export const unsuspendLine = createAction('UNSUSPEND_LINE', () =>
  lineOperation({
    FAILED: { title: t('Dashboard.Unsuspension.failureTitle'), text: t('Dashboard.Unsuspension.failureText') },
    IN_PROGRESS: { isPending: true, title: t('Dashboard.Unsuspension.inProgressTitle') },
  }),
);
