import { createStore } from '@/app/store/createStore';
import type { WatcherTable } from '@/app/store/rootSaga';
import { slices } from '@/app/store/slices';
import { fetchAllSuccess, normaliseSubscriptions } from '@/features/dashboard/state';
import { paymentsSaga } from '@/features/payments/state';
import type { FormattedSubscription } from '@/platform';

/** An active line without any products. */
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

/** Every slice of the app but no worker, after a load that brought these lines. The first one is current. */
export const storeWithLines = (...lines: FormattedSubscription[]) => storeAfterLoad({}, lines);

/** The same with the worker that turns the press of a purchase into its order, or into the choice of how to pay. */
export const storeWithCheckout = (...lines: FormattedSubscription[]) => storeAfterLoad({ paymentsSaga }, lines);
