import { currentSubscriptionSelector, setCurrentSubscription } from '@/features/dashboard/state';
import { promotionSelector, setPromotion } from '@/features/loyalty/state';
import { checkOut } from '@/features/payments/state';
import type { AppThunk } from '@/services/store';

import { setNewOffer } from '../newOffer/actions';
import { changePlan, updateChangePlanDate } from './actions';

/** Changes the plan of the current line at once, for `amount` cents. This also turns a line that is off on again. */
export const payForNewPlan =
  (amount: number): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const line = currentSubscriptionSelector(state);
    const basket = [
      ...(line ? [setCurrentSubscription(line)] : []),
      setNewOffer(state.newOffer),
      setPromotion(promotionSelector(state)),
      updateChangePlanDate(null),
    ];
    const subject = { kind: 'plan', line: line?.ouid ?? null } as const;
    dispatch(checkOut({ during: 'turnBackOn', subject, amount, basket, order: changePlan(true) }));
  };
