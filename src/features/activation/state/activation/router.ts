import { call, select } from 'typed-redux-saga';

import { orElse } from '@/device/outcomes';
import { eSim } from '@/device/phone/eSim';
import {
  getSelfieCheckStatusSelector,
  hasIdentificationSelector,
  isIndividualValidSelector,
  isLoggedInSelector,
} from '@/features/account/state';
import { currentSubscriptionSelector, shouldChooseAPlanForActivationSelector } from '@/features/dashboard/state';
import { nextActionAfterSwapSIM, SIMSerialNumberSelector } from '@/features/lines/state';
import { signInNewcomer } from '@/features/ordering/state';
import { newOfferPriceSelector } from '@/features/plans/state';
import { isOn, navigate, pageInFront, replace, type RouteName, type RouteParams } from '@/services/navigation';
import type { RootState } from '@/services/store';

export interface RouterOptions {
  /** A parameter for the page that opens. */
  replaceRoute?: boolean;
  /** Opens the choice of a plan, or of the line to swap, before all other pages except the sign-in. */
  choosePlanFirst?: boolean;
  caller?: 'loginDuringActivate';
}

/** Names the navigator, because the dashboard also opens pages of the activation. */
export const openActivationPage = (screen: RouteName, params?: RouteParams) => navigate('activate', { screen, params });

/** Opens the result of an activation. On a phone that supports eSIM, the page can also install it. */
export function* openResultPage(msisdn?: string) {
  if (yield* call(() => orElse(false, eSim.isSupported))) openActivationPage('eSimInstall', { cannotGoBack: true });
  else openActivationPage('congrats', { cannotGoBack: true, msisdn });
}

/** Returns the next page that this activation needs. */
export function nextActivationPageSelector(state: RootState, { choosePlanFirst, caller }: RouterOptions): RouteName {
  if (!isLoggedInSelector(state)) return 'authDuringActivate';
  // The customer has no SIM yet if a link has opened the sign-in.
  if (!SIMSerialNumberSelector(state)) return 'selectSimType';
  if (choosePlanFirst && !currentSubscriptionSelector(state) && shouldChooseAPlanForActivationSelector(state)) {
    const isSwap = caller !== 'loginDuringActivate' && nextActionAfterSwapSIM(state) === 'swapSim';
    return isSwap ? 'selectSubscriptionToSwapSim' : 'recommendedPlanDuringActivate';
  }
  if (newOfferPriceSelector(state) === 0) return 'recommendedPlanDuringActivate';
  if (!hasIdentificationSelector(state)) {
    // After a passed check, the customer in the store still has no identification until she is read again.
    return getSelfieCheckStatusSelector(state) === 'success' ? 'confirmPlanDuringActivate' : 'identityRequirements';
  }
  return isIndividualValidSelector(state) ? 'confirmPlanDuringActivate' : 'idvVerificationFailed';
}

export function* goToNextActivationPageSaga(options: RouterOptions = {}) {
  const current = pageInFront();
  yield* signInNewcomer();
  if (current.isLeft()) return;
  const page = yield* select(nextActivationPageSelector, options);
  const params = { replaceRoute: options.replaceRoute ?? false };
  // The customer must not go back to a sign-in or a registration that has succeeded.
  if (isOn('authDuringActivate', 'signUpSuccessDuringActivate')) replace(page, params);
  else openActivationPage(page, params);
}
