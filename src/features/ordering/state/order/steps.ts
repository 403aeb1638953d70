import { isLoggedInSelector } from '@/features/account/state';
import { newOfferOptionsSelector } from '@/features/plans/state';
import { navigate, type RouteName } from '@/services/navigation';
import type { AppThunk, RootState } from '@/services/store';

import { isExpress } from '../deliveryMethod/choices';
import { deliveryMethodSelector } from '../deliveryMethod/selectors';
import { dropAccountPages } from '../registration/flows';
import { isOrderingReplacementSimSelector } from './selectors';

/** A replacement keeps its line's number, and a SIM without a plan gets its number at the activation. */
const takesNumber = (state: RootState) =>
  !isOrderingReplacementSimSelector(state) && newOfferOptionsSelector(state).length > 0;

const takesRemark = (state: RootState) => {
  const method = deliveryMethodSelector(state);
  return method !== undefined && isExpress(method.type);
};

interface OrderPage {
  /** The step that the progress bar shows on this page. */
  readonly step: string;
  readonly page: RouteName;
  readonly isNeeded?: (state: RootState) => boolean;
}

/** The pages of a SIM order after the choice of the plan. Only this list decides their order. */
const ORDER_PAGES = [
  { step: 'line', page: 'chooseNumber', isNeeded: takesNumber },
  { step: 'account', page: 'createAccountDuringOrderSIM', isNeeded: state => !isLoggedInSelector(state) },
  { step: 'delivery', page: 'deliveryMap' },
  { step: 'delivery', page: 'deliveryAddress' },
  { step: 'delivery', page: 'deliveryMethod' },
  { step: 'delivery', page: 'deliveryContact', isNeeded: takesRemark },
  { step: 'delivery', page: 'deliveryDropship', isNeeded: state => deliveryMethodSelector(state)?.type === 'DROPSHIP' },
  { step: 'checkout', page: 'confirmPlan' },
] as const satisfies readonly OrderPage[];

export type OrderStep = (typeof ORDER_PAGES)[number]['step'];
type OrderPageName = (typeof ORDER_PAGES)[number]['page'];

/** Returns the next page that this order needs: the first one after `after`, or the first of all. */
export function nextOrderPageSelector(state: RootState, after?: OrderPageName): RouteName {
  const pages: readonly OrderPage[] = ORDER_PAGES;
  const later = pages.slice(pages.findIndex(({ page }) => page === after) + 1);
  return later.find(({ isNeeded }) => !isNeeded || isNeeded(state))?.page ?? 'confirmPlan';
}

export const openNextOrderPage =
  (after?: OrderPageName): AppThunk =>
  (_, getState) =>
    navigate(nextOrderPageSelector(getState(), after));

/** Opens the next page after a sign-in or a registration. The pages for both are removed from the way back. */
export function openPageAfterAccount(state: RootState) {
  navigate(nextOrderPageSelector(state, 'createAccountDuringOrderSIM'));
  dropAccountPages();
}

const ORDER_STEPS: readonly OrderStep[] = [...new Set(ORDER_PAGES.map(({ step }) => step))];
const ORDER_STEPS_SIGNED_IN = ORDER_STEPS.filter(step => step !== 'account');

/** Depends on how the order began, so that the number of steps stays the same on all pages. */
export const orderStepsSelector = (state: RootState) =>
  state.signUp.order.isLoggedIn ? ORDER_STEPS_SIGNED_IN : ORDER_STEPS;

/** Only for the progress bar; `nextActivationPageSelector` picks the page. "plan" includes creating an account. */
const ACTIVATION_STEPS = ['sim', 'plan', 'number', 'identity', 'checkout'] as const;

export type ActivationStep = (typeof ACTIVATION_STEPS)[number];

const ACTIVATION_STEPS_IDENTIFIED = ACTIVATION_STEPS.filter(step => step !== 'identity');

/** Depends on how the activation began, so that the number of steps stays the same on all pages. */
export const activationStepsSelector = (state: RootState): readonly ActivationStep[] =>
  state.signUp.order.requiredVerification ? ACTIVATION_STEPS : ACTIVATION_STEPS_IDENTIFIED;
