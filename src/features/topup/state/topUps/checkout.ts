import type { Action } from '@reduxjs/toolkit';

import {
  currentSubscriptionOuidSelector,
  currentSubscriptionSelector,
  kindOfTopUps,
  setCurrentSubscription,
} from '@/features/dashboard/state';
import { promotionSelector, setPromotion } from '@/features/loyalty/state';
import { checkOut, type PurchaseDuring } from '@/features/payments/state';
import type { AppThunk, RootState } from '@/services/store';

import { setRoamingCountry, setRoamingDays } from '../roaming/actions';
import { addTopUpToSelection, chooseTopUps, initTopUp } from './actions';
import { basketSelector } from './order';
import { selectedTopUpsSelector } from './selectors';

/** Restores an earlier selection if it has changed, and removes the voucher, which was checked for the other one. */
export const restoreBasket =
  (earlier: ReturnType<typeof selectedTopUpsSelector>): AppThunk =>
  (dispatch, getState) => {
    const current = selectedTopUpsSelector(getState());
    if (Object.keys(current).join() === Object.keys(earlier).join()) return;
    dispatch(chooseTopUps(Object.values(earlier), Object.values(current)));
  };

/** Returns the actions that restore the line, the selection and the voucher as they are now. */
function basketOf(state: RootState) {
  const line = currentSubscriptionSelector(state);
  const { country, days = '' } = state.international.roaming;
  return [
    ...(line ? [setCurrentSubscription(line)] : []),
    initTopUp(),
    addTopUpToSelection(Object.values(selectedTopUpsSelector(state))),
    setRoamingCountry(country),
    setRoamingDays(days),
    setPromotion(promotionSelector(state)),
  ];
}

interface TopUpCheckout {
  /** The payment flow. */
  during: PurchaseDuring;
  /** In cents, after the voucher's discount. */
  total: number;
  order: Action;
  /** Replaces `order` if the customer needn't make a payment first. */
  orderAtOnce?: Action;
}

/** Buys the selection for the current line. If the platform can't charge the customer, she pays first. */
export const payForTopUps =
  ({ during, total, ...orders }: TopUpCheckout): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const names = basketSelector(state).map(({ name }) => name);
    const subject = { kind: kindOfTopUps(names), line: currentSubscriptionOuidSelector(state), names };
    dispatch(checkOut({ during, subject, amount: total, basket: basketOf(state), ...orders }));
  };
