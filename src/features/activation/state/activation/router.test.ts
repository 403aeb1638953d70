import { fetchAllSuccess, normaliseSubscriptions, selectSubscription } from '@/features/dashboard/state';
import { setNextActionSwapSim } from '@/features/lines/state';
import { setLogin } from '@/features/ordering/state';
import { initNewOffer } from '@/features/plans/state';
import { velmora } from '@/platform';
import { runOn, storeAtCheckout } from '@test/activation';
import { appStore } from '@test/appStore';
import { credentialsOf } from '@test/customers';
import { withLocalPlatform } from '@test/localPlatform';

import { goToNextActivationPageSaga, nextActivationPageSelector, type RouterOptions } from './router';

withLocalPlatform();

test('a guest signs in first', async () => {
  expect(nextActivationPageSelector((await appStore()).getState(), {})).toBe('authDuringActivate');
});

test('a new customer whose first sign-in has failed is signed in with the typed password', async () => {
  const store = await appStore();
  store.dispatch(setLogin(credentialsOf('ben')));
  await runOn(store, goToNextActivationPageSaga);
  // No SIM is chosen yet.
  expect(nextActivationPageSelector(store.getState(), {})).toBe('selectSimType');
});

interface Case extends RouterOptions {
  customer: string;
  isSwap?: boolean;
  hasCurrentLine?: boolean;
  hasNoOffer?: boolean;
}

test.each<[Case, string]>([
  [{ customer: 'aina', choosePlanFirst: true }, 'recommendedPlanDuringActivate'],
  [{ customer: 'aina', choosePlanFirst: true, isSwap: true }, 'selectSubscriptionToSwapSim'],
  [
    { customer: 'aina', choosePlanFirst: true, isSwap: true, caller: 'loginDuringActivate' },
    'recommendedPlanDuringActivate',
  ],
  [{ customer: 'aina', isSwap: true }, 'confirmPlanDuringActivate'],
  [{ customer: 'gita', choosePlanFirst: true, hasCurrentLine: true }, 'confirmPlanDuringActivate'],
  [{ customer: 'dina', choosePlanFirst: true }, 'confirmPlanDuringActivate'],
  [{ customer: 'emir', hasNoOffer: true }, 'recommendedPlanDuringActivate'],
  [{ customer: 'emir' }, 'idvVerificationFailed'],
  [{ customer: 'ben' }, 'identityRequirements'],
])('%j leads to %s', async ({ customer, isSwap, hasCurrentLine, hasNoOffer, ...options }, page) => {
  const store = await storeAtCheckout(customer);
  store.dispatch(fetchAllSuccess(normaliseSubscriptions(await velmora.getSubscriptions())));
  if (!hasCurrentLine) store.dispatch(selectSubscription(null));
  if (isSwap) store.dispatch(setNextActionSwapSim('swapSim'));
  if (hasNoOffer) store.dispatch(initNewOffer({ options: [], price: 0 }, true));

  expect(nextActivationPageSelector(store.getState(), options)).toBe(page);
});
