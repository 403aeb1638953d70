import { fetchAll, updateOrder } from '@/features/dashboard/state';
import { flushPersistedState, resetCustomerData, type AppStore } from '@/services/store';
import { Toast } from '@/services/toast';
import { appStore, signInTo, untilLoaded } from '@test/appStore';
import type { SampleCustomer } from '@test/customers';
import { withLocalPlatform } from '@test/localPlatform';

import { acceptedInvitationSelector, setGodfatherExternalId, verifyBonuses, verifyGodfather } from '..';

const local = withLocalPlatform();

beforeEach(() => {
  jest.spyOn(Toast, 'showError').mockImplementation();
  jest.spyOn(Toast, 'showMessage').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

type Step = (store: AppStore) => unknown;

const open =
  (code: string): Step =>
  store => {
    store.dispatch(verifyGodfather(code));
    return untilLoaded(store, 'verifyGodfather');
  };

const signIn =
  (customer: SampleCustomer): Step =>
  async store => {
    await signInTo(store, customer);
    store.dispatch(fetchAll());
    await untilLoaded(store, 'fetchAllSubscriptions');
  };

const signOut: Step = store => store.dispatch(resetCustomerData());

const reachCheckout: Step = store => {
  store.dispatch(verifyBonuses());
  return untilLoaded(store, 'verifyBonuses');
};

async function refuse(store: AppStore) {
  await local.control.answer({ path: '/productOrder', status: 200, body: { errorCodeList: ['GODFATHER_ERROR'] } });
  await reachCheckout(store);
}

const AINAS = 'AINAX1001';

/** Without `end`, the order is still running. */
const orderSim =
  (end?: 'completed' | 'failed'): Step =>
  store => {
    store.dispatch(updateOrder(1, { is: 'sent', order: { kind: 'simOrder', orderDate: 1, line: null } }));
    store.dispatch(setGodfatherExternalId(null));
    if (end) store.dispatch(updateOrder(1, { is: 'ended', phase: end }));
  };

test('a customer who begins an activation before her invitation is checked keeps it', async () => {
  const store = await appStore();
  store.dispatch(verifyGodfather(AINAS));
  signOut(store);
  expect(acceptedInvitationSelector(store.getState())).toBe(AINAS);
});

test.each<[string, Step[], SampleCustomer | null, string | null]>([
  ['is there for a newcomer', [], null, AINAS],
  ['is there for a friend who has signed in', [signIn('ben'), reachCheckout], 'ben', AINAS],
  ['is there for a friend who comes back', [signIn('ben'), signOut], 'ben', AINAS],
  ['is not for a newcomer after that friend', [signIn('ben'), signOut], null, null],
  ['is not for the next customer', [signIn('ben'), signOut], 'dina', null],
  ['is not for the next customer, when it was opened signed in', [signIn('ben'), open(AINAS), signOut], 'dina', null],
  ['is gone when a customer with a line signs in', [signIn('chen')], 'chen', null],
  ['is gone when it was used', [store => store.dispatch(setGodfatherExternalId(null))], null, null],
  ['is not there while an order that uses it runs', [signIn('ben'), orderSim()], 'ben', null],
  ['is back when that order has failed', [signIn('ben'), orderSim('failed')], 'ben', AINAS],
  ['is gone when that order has been carried out', [signIn('ben'), orderSim('completed')], 'ben', null],
  ['is gone when it is refused at the checkout', [signIn('ben'), refuse], 'ben', null],
  ['is replaced by a second one', [open('CHENX1003')], null, 'CHENX1003'],
  ['stays when a second one is refused', [open('ENDED1001')], null, AINAS],
])('after a restart an accepted invitation %s', async (_, steps, customer, code) => {
  const store = await appStore();
  for (const step of [open(AINAS), ...steps]) await step(store);
  await flushPersistedState();

  const restarted = await appStore();
  if (customer) await signInTo(restarted, customer);
  expect(acceptedInvitationSelector(restarted.getState())).toBe(code);
});
