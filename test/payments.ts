import { isAction, type Action, type Middleware } from '@reduxjs/toolkit';

import { createStore } from '@/app/store/createStore';
import { slices } from '@/app/store/slices';
import { fetchCustomerSuccess, signInSuccess } from '@/features/account/state';
import { dashboardSaga } from '@/features/dashboard/state';
import { isPaymentRunningSelector, paymentsSaga, type Purchase, type PurchaseDuring } from '@/features/payments/state';
import { velmora } from '@/platform';
import { isLoadingSelector } from '@/services/loadingStatus';
import { resetCustomerData } from '@/services/store';
import { Toast } from '@/services/toast';

import { until } from './appStore';
import { credentialsOf, type SampleCustomer } from './customers';

let endSession = () => {};

afterEach(() => {
  endSession();
  Toast.hide();
});

const OWN_STEPS = [
  'checkOut',
  'refreshPaymentDetails',
  'startMolpay',
  'startEWallet',
  'confirmPayment',
  'addMoney',
] as const;

/**
 * Makes a signed-in customer's store with only the workers of payments, so that a purchase ends with the dispatch of
 * its order's action. The test file needs `withLocalPlatform()`.
 */
export async function payingStore(customer: SampleCustomer) {
  const actions: Action[] = [];
  const record: Middleware = () => next => action => {
    if (isAction(action)) actions.push(action);
    return next(action);
  };
  // These answer whether the customer has ordered the same before.
  const watchers = { dashboardSaga: () => dashboardSaga([]), paymentsSaga };
  const { store } = createStore({ slices, keptSlices: [], watchers, middleware: [record] });
  endSession = () => void store.dispatch(resetCustomerData());

  await velmora.login({ ...credentialsOf(customer), rememberMe: true });
  const data = await velmora.getCustomer();
  store.dispatch(signInSuccess({ token: 'token', externalId: data.externalId }));
  store.dispatch(fetchCustomerSuccess(data));
  // After the sign-in the app first checks earlier payments.
  await new Promise(setImmediate);
  await until(store, state => !isLoadingSelector(state, 'tellBankPayments'));

  const changes: boolean[] = [];
  store.subscribe(() => {
    const isRunning = isPaymentRunningSelector(store.getState());
    if (isRunning !== (changes.at(-1) ?? false)) changes.push(isRunning);
  });

  return {
    store,
    /** Dispatches the actions at once, and waits until no step of a payment is running. */
    async run(...sent: Action[]) {
      sent.forEach(action => store.dispatch(action));
      await until(store, state => !OWN_STEPS.some(key => isLoadingSelector(state, key)));
    },
    /** Returns the dispatched actions of these types, in their order. */
    dispatched: (...types: string[]) => actions.filter(({ type }) => types.includes(type)),
    /** Returns how often a payment began. A pause between two steps counts as another beginning. */
    beginnings: () => changes.filter(Boolean).length,
  };
}

/** The types of the actions with which a test's purchase fills the basket and orders. */
export const ORDER = 'TEST_ORDER';
export const BASKET = 'TEST_BASKET';

export const purchaseOf = (during: PurchaseDuring): Purchase => ({
  during,
  subject: { kind: 'booster', line: null },
  basket: [{ type: BASKET }],
  order: { type: ORDER },
  phoneNumber: '0128881000',
});
