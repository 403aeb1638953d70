import { setNextActionSwapSim } from '@/features/lines/state';
import type { FormattedSubscription } from '@/platform';
import type { AppThunk } from '@/services/store';

import { selectSubscription } from './actions';

/** Tells the activation which ordered line the SIM is for; null stands for a new line. */
export const chooseLineToActivate =
  (line: FormattedSubscription | null): AppThunk =>
  dispatch => {
    dispatch(selectSubscription(line));
    dispatch(setNextActionSwapSim(line ? 'activeSelectedPlan' : 'selectSubscription'));
  };
