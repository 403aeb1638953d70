import { createStore } from '@/app/store/createStore';
import type { WatcherTable } from '@/app/store/rootSaga';
import { slices } from '@/app/store/slices';
import { fetchAllSuccess, normaliseSubscriptions } from '@/features/dashboard/state';
import { paymentsSaga } from '@/features/payments/state';
import type { FormattedSubscription } from '@/platform';

/** Makes an active line without any products. */
export const lineOf = (ouid: string, changes: Partial<FormattedSubscription> = {}): FormattedSubscription => ({
  ouid,
  id: ouid,
  status: 'ACTIVE',
  renewalStatus: 'ON',
  line: { alias: '', number: `number of ${ouid}`, rank: 0 },
  agreementSpecificationOuids: [],
  billingAccountOuid: 'account',
  daysLeft: null,
  godfatherExternalId: null,
  options: [],
  plan: null,
  portability: null,
  price: { dutyFreeAmount: 0, taxIncludedAmount: 0 },
  products: [],
  promo: null,
  technicalCharacteristics: {},
  terminationDateTime: null,
  ...changes,
});

export const linesLoaded = (...lines: FormattedSubscription[]) => fetchAllSuccess(normaliseSubscriptions(lines));

function storeAfterLoad(watchers: WatcherTable, lines: FormattedSubscription[]) {
  const { store } = createStore({ slices, keptSlices: [], watchers });
  store.dispatch(linesLoaded(...lines));
  return store;
}

/**
 * Makes a store with every slice but no worker, after these lines have been loaded. The first line is the current one.
 */
export const storeWithLines = (...lines: FormattedSubscription[]) => storeAfterLoad({}, lines);

/**
 * Makes the same store with the worker of payments, which answers the press on a purchase: it orders, or asks how to
 * pay.
 */
export const storeWithCheckout = (...lines: FormattedSubscription[]) => storeAfterLoad({ paymentsSaga }, lines);
