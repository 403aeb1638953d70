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

/** Puts the selection back as it was, unless it still holds the same. A voucher was checked for the other one. */
export const restoreBasket =
  (earlier: ReturnType<typeof selectedTopUpsSelector>): AppThunk =>
  (dispatch, getState) => {
    const held = selectedTopUpsSelector(getState());
    if (Object.keys(held).join() === Object.keys(earlier).join()) return;
    dispatch(chooseTopUps(Object.values(earlier), Object.values(held), true, true));
  };

function basketOf(state: RootState) {
  const line = currentSubscriptionSelector(state);
  const { country, days = '' } = state.international.roaming;
  return [
    ...(line ? [setCurrentSubscription(line)] : []),
    initTopUp(),
    addTopUpToSelection(Object.values(selectedTopUpsSelector(state)), null, true),
    setRoamingCountry(country),
    setRoamingDays(days),
    setPromotion(promotionSelector(state)),
  ];
}

interface TopUpCheckout {
  /** The flow that pays. What is bought is named by its order. */
  during: PurchaseDuring;
  /** In cents, what a voucher leaves to pay. */
  total: number;
  order: Action;
  /** Where a purchase that needs no payment goes by another name. */
  orderAtOnce?: Action;
}

/** Buys what is chosen for the current line: at once, or once it is paid. */
export const payForTopUps =
  ({ during, total, ...orders }: TopUpCheckout): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const names = basketSelector(state).map(({ name }) => name);
    const subject = { kind: kindOfTopUps(names), line: currentSubscriptionOuidSelector(state), names };
    dispatch(checkOut({ during, subject, amount: total, basket: basketOf(state), ...orders }));
  };
