import { createAppStore } from '@/app/store';
import { storage } from '@/device/phone/storage';
import { isLoggedInSelector, loginRequest } from '@/features/account/state';
import { readDashboardAhead } from '@/features/dashboard/state';
import { isLoadingSelector, type OperationKey } from '@/services/loadingStatus';
import { flushPersistedState, getStore, resetCustomerData, untilState, type AppStore } from '@/services/store';

import { credentialsOf, type SampleCustomer } from './customers';

const stores: AppStore[] = [];

/**
 * Signs the stores out, which ends their workers. Call it after each test that leaves a notice on the screen: no
 * customer closes it, and the notices of the next test would wait for that.
 */
export const endWorkers = () => stores.splice(0).forEach(store => store.dispatch(resetCustomerData()));

// A worker that is still waiting after the last test would fail, because the file's modules are gone, and would then
// restart again and again, so that Jest never ends.
afterAll(endWorkers);

export { untilState as until };

/** Resolves when an operation that has started has ended. */
export const untilLoaded = (store: AppStore, key: OperationKey) =>
  untilState(store, state => !isLoadingSelector(state, key));

/** Makes the app's real store, with every slice and worker, as it is after a start. */
export async function appStore(): Promise<AppStore> {
  const { store, persistor } = createAppStore();
  stores.push(store);
  if (!persistor.getState().bootstrapped) await new Promise<void>(resolve => persistor.subscribe(resolve));
  return store;
}

export async function signInTo(store: AppStore, customer: SampleCustomer) {
  store.dispatch(loginRequest(credentialsOf(customer)));
  await untilLoaded(store, 'login');
  if (!isLoggedInSelector(store.getState())) throw new Error(`The local platform did not sign ${customer} in`);
  // The sign-in has also started these reads without waiting for them. Wait here, or they would use up answers that the
  // test prepares.
  await readDashboardAhead();
}

/**
 * Makes a store and signs a customer in. Only the customer's own record is loaded. The test file needs
 * `withLocalPlatform()`.
 */
export async function signedInStore(customer: SampleCustomer) {
  const store = await appStore();
  await signInTo(store, customer);
  return store;
}

/**
 * Deletes what the store has kept of a customer. Call it after a test whose orders would go on in the next test's
 * store.
 */
export async function forgetCustomer() {
  getStore()?.dispatch(resetCustomerData());
  await flushPersistedState();
  await storage.remove('root');
}
