import { createAppStore } from '@/app/store';
import { storage } from '@/device/phone/storage';
import { isLoggedInSelector, loginRequest } from '@/features/account/state';
import { readDashboardAhead } from '@/features/dashboard/state';
import { clearToken } from '@/platform';
import { isLoadingSelector, type OperationKey } from '@/services/loadingStatus';
import { resetCustomerData, untilState, type AppStore } from '@/services/store';

import { credentialsOf, type SampleCustomer } from './customers';
import { resetDevice } from './device';

const apps: ReturnType<typeof createAppStore>[] = [];

// The next test must not find what this one has stored, nor the notices that no customer has closed. The sign-out also
// ends the workers. After the last test they would fail, because the file's modules are gone, and would restart again
// and again, so that Jest never ends.
afterEach(async () => {
  // Some files make one store by themselves, for all their tests.
  if (apps.length === 0) return;
  // The test may have prepared failures of the storage.
  resetDevice();
  // With a token the sign-out would also send a request, which might reach the platform during the next test.
  await clearToken();
  for (const { store, persistor } of apps.splice(0)) {
    persistor.pause();
    await persistor.flush();
    store.dispatch(resetCustomerData());
  }
  await storage.remove('root');
});

export { untilState as until };

/** Resolves when an operation that has started has ended. */
export const untilLoaded = (store: AppStore, key: OperationKey) =>
  untilState(store, state => !isLoadingSelector(state, key));

/** Makes the app's real store, with every slice and worker, as it is after a start. */
export async function appStore(): Promise<AppStore> {
  const app = createAppStore();
  apps.push(app);
  const { store, persistor } = app;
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
