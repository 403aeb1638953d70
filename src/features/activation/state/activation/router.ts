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
  /** Only handed on to the page. */
  replaceRoute?: boolean;
  /** Lets the choice of a plan, or of the line to swap, come before everything but the sign-in. */
  choosePlanFirst?: boolean;
  caller?: 'loginDuringActivate';
}

/** Names the navigator, since the dashboard starts steps of the activation too. */
export const openActivationPage = (screen: RouteName, params?: RouteParams) => navigate('activate', { screen, params });

/** The eSIM's page asks on which device to install it. */
export function* openResultPage(msisdn?: string) {
  if (yield* call(() => orElse(false, eSim.isSupported))) openActivationPage('eSimInstall', { cannotGoBack: true });
  else openActivationPage('congrats', { cannotGoBack: true, msisdn });
}

/** The first page of the activation that still has something to do. */
export function nextActivationPageSelector(state: RootState, { choosePlanFirst, caller }: RouterOptions): RouteName {
  if (!isLoggedInSelector(state)) return 'authDuringActivate';
  // A link may open the sign-in.
  if (!SIMSerialNumberSelector(state)) return 'selectSimType';
  if (choosePlanFirst && !currentSubscriptionSelector(state) && shouldChooseAPlanForActivationSelector(state)) {
    const isSwap = caller !== 'loginDuringActivate' && nextActionAfterSwapSIM(state) === 'swapSim';
    return isSwap ? 'selectSubscriptionToSwapSim' : 'recommendedPlanDuringActivate';
  }
  if (newOfferPriceSelector(state) === 0) return 'recommendedPlanDuringActivate';
  if (!hasIdentificationSelector(state)) {
    // The customer's record shows a check that has just been passed only once it is read again.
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
  // A sign-in or a registration that has succeeded is spent, so no way back leads to it.
  if (isOn('authDuringActivate', 'signUpSuccessDuringActivate')) replace(page, params);
  else openActivationPage(page, params);
}
