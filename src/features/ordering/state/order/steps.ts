import { isLoggedInSelector } from '@/features/account/state';
import { newOfferOptionsSelector } from '@/features/plans/state';
import { navigate, type RouteName } from '@/services/navigation';
import type { AppThunk, RootState } from '@/services/store';

import { isExpress } from '../deliveryMethod/choices';
import { deliveryMethodSelector } from '../deliveryMethod/selectors';
import { dropAccountPages } from '../registration/flows';
import { isOrderingReplacementSimSelector } from './selectors';

/** A replacement keeps its line's number, and a SIM without a plan gets one with its activation. */
const takesNumber = (state: RootState) =>
  !isOrderingReplacementSimSelector(state) && newOfferOptionsSelector(state).length > 0;

const takesRemark = (state: RootState) => {
  const method = deliveryMethodSelector(state);
  return method !== undefined && isExpress(method.type);
};

interface OrderPage {
  /** What the progress bar counts. */
  readonly step: string;
  readonly page: RouteName;
  readonly isNeeded?: (state: RootState) => boolean;
}

/** The road of a SIM order, once its plan is chosen. Its pages come in this order, and nothing else says so. */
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

/** The first page that has something to do: after the given one, or of all. */
export function nextOrderPageSelector(state: RootState, after?: OrderPageName): RouteName {
  const pages: readonly OrderPage[] = ORDER_PAGES;
  const later = pages.slice(pages.findIndex(({ page }) => page === after) + 1);
  return later.find(({ isNeeded }) => !isNeeded || isNeeded(state))?.page ?? 'confirmPlan';
}

export const openNextOrderPage =
  (after?: OrderPageName): AppThunk =>
  (_, getState) =>
    navigate(nextOrderPageSelector(getState(), after));

/** Goes on after a sign-in or a registration. Their pages are spent, so the way back leads past them. */
export function openPageAfterAccount(state: RootState) {
  navigate(nextOrderPageSelector(state, 'createAccountDuringOrderSIM'));
  dropAccountPages();
}

const ORDER_STEPS: readonly OrderStep[] = [...new Set(ORDER_PAGES.map(({ step }) => step))];
const ORDER_STEPS_SIGNED_IN = ORDER_STEPS.filter(step => step !== 'account');

/** By how the order began, so that the number of steps stays the same along the road. */
export const orderStepsSelector = (state: RootState) =>
  state.signUp.order.isLoggedIn ? ORDER_STEPS_SIGNED_IN : ORDER_STEPS;

/** `nextActivationPageSelector` tells which page follows. Whoever needs an account makes it in the step of the plan. */
const ACTIVATION_STEPS = ['sim', 'plan', 'number', 'identity', 'checkout'] as const;

export type ActivationStep = (typeof ACTIVATION_STEPS)[number];

const ACTIVATION_STEPS_IDENTIFIED = ACTIVATION_STEPS.filter(step => step !== 'identity');

/** Likewise, by how the activation began. */
export const activationStepsSelector = (state: RootState): readonly ActivationStep[] =>
  state.signUp.order.requiredVerification ? ACTIVATION_STEPS : ACTIVATION_STEPS_IDENTIFIED;
