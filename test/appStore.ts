import { createAppStore } from '@/app/store';
import { storage } from '@/device/phone/storage';
import { isLoggedInSelector, loginRequest } from '@/features/account/state';
import { readDashboardAhead } from '@/features/dashboard/state';
import { isLoadingSelector, type OperationKey } from '@/services/loadingStatus';
import { flushPersistedState, getStore, resetCustomerData, untilState, type AppStore } from '@/services/store';

import { credentialsOf, type SampleCustomer } from '../e2e/support/customers';

const stores: AppStore[] = [];

/** For after each test that leaves a notice: nobody reads it, and those of the next test would wait for that. */
export const endWorkers = () => stores.splice(0).forEach(store => store.dispatch(resetCustomerData()));

// A worker that still waits would go on when the file's modules are gone, fail, be started again, and keep Jest from ending.
afterAll(endWorkers);

export { untilState as until };

/** Resolves when an operation that has been started has ended. */
export const untilLoaded = (store: AppStore, key: OperationKey) =>
  untilState(store, state => !isLoadingSelector(state, key));

/** The app's real store, with every slice and worker, as after a start. */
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
  // The sign-in has begun these reads too, and nobody waits for them. They would go on among the test's own answers.
  await readDashboardAhead();
}

/** For a file that runs `withLocalPlatform()`. Of the customer only the record is loaded. */
export async function signedInStore(customer: SampleCustomer) {
  const store = await appStore();
  await signInTo(store, customer);
  return store;
}

/** After a test whose orders would go on in the next one's store. */
export async function forgetCustomer() {
  getStore()?.dispatch(resetCustomerData());
  await flushPersistedState();
  await storage.remove('root');
}
