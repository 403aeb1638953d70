/*
 * Checks what the checkout does when an earlier top-up got no answer in time. The test lets the
 * platform's POST fail with 504, gives the order a fate in the platform's list, may restart the
 * app or change the customer, and then checks out a booster again. Either a dialog asks about the
 * earlier order or the new one goes out at once. The last test checks that the reading of open
 * orders ends with the customer's session.
 */
import { preview } from '@/device/standIns/preview';
import { checkOut } from '@/features/payments/state';
import { t, type TextKey } from '@/i18n';
import { velmora, velmoraApi } from '@/platform';
import { flushPersistedState, resetCustomerData } from '@/services/store';
import { signedInStore, until, untilLoaded } from '@test/appStore';
import { callsTo } from '@test/device';
import { untilTrue, withIdleClock } from '@test/idleClock';
import { withLocalPlatform } from '@test/localPlatform';
import { onSale, orderingFor } from '@test/orders';

import { fetchAll, runningOrdersSelector, showSnackbar, snackbarSelector, updateOrder } from '..';

const local = withLocalPlatform();
withIdleClock();

/**
 * `checkOut` gets a snackbar with this text in place of a real order, so finding the text there
 * proves that nothing held the purchase back.
 */
const ORDERED = 'It is ordered';

const RUNS = 'SelectPayment.underWay.title';
const UNKNOWN = 'SelectPayment.underWay.unknownTitle';
const WENT_THROUGH = 'SelectPayment.justBought.title';

/**
 * The names are also instructions: the test looks for `told` and `then` in them to decide which
 * steps to run.
 */
type Fate =
  'IN_PROGRESS' | `COMPLETED${'' | ', and told' | ', told, then UNREADABLE'}` | 'FAILED' | 'LOST' | 'UNREADABLE';

// Null means that the new order goes out without a question. That holds where the platform's list
// shows the first order as failed or doesn't show it at all, and for a customer who didn't send
// it.
test.each<[Fate, since: 'a moment' | 'a restart' | 'another customer', question: TextKey | null]>([
  ['IN_PROGRESS', 'a moment', RUNS],
  ['COMPLETED', 'a moment', WENT_THROUGH],
  ['FAILED', 'a moment', null],
  ['LOST', 'a moment', null],
  ['UNREADABLE', 'a moment', UNKNOWN],
  ['COMPLETED', 'a restart', WENT_THROUGH],
  ['COMPLETED, and told', 'a restart', WENT_THROUGH],
  ['COMPLETED, told, then UNREADABLE', 'a moment', WENT_THROUGH],
  ['UNREADABLE', 'another customer', null],
])('no answer came in time, and the order is %s after %s: the next press asks %s', async (...row) => {
  const [fate, since, question] = row;
  let store = await signedInStore('aina');
  const order = { ...(await orderingFor('0123456701')), topUps: await onSale('TZDATA_5GB') };
  await local.control.answer({ method: 'POST', path: '/productOrder', status: 504 });
  await expect(velmora.topUp(order)).rejects.toMatchObject({ status: 504 });
  // The dashboard doesn't show the order as running.
  expect(runningOrdersSelector(store.getState())).toEqual([]);

  const hideOrders = () => local.control.answer({ method: 'GET', path: '/productOrder', status: 500, times: 9 });
  if (fate === 'UNREADABLE') {
    await hideOrders();
  } else if (fate !== 'LOST') {
    // The listed order takes its date from the app's own record, as the two have no other value in
    // common: the 504 brought no uuid.
    const { orderDate } = store.getState().orders.at(-1) ?? {};
    const state = fate === 'IN_PROGRESS' || fate === 'FAILED' ? fate : ('COMPLETED' as const);
    const productPrices = [{ price: { dutyFreeAmount: 0, taxIncludedAmount: 0 } }];
    const productRelationships = [{ type: 'PARENT', targetProductOuid: '50001' }];
    const item = { product: { name: 'TZDATA_5GB', productPrices, productRelationships } };
    const productOrder = [{ uuid: 'late', category: 'TOPUP', orderDate, state, orderItems: [item] }];
    await local.control.changeCustomer('aina@example.com', { productOrder });
  }
  if (since !== 'a moment') {
    // The new store can know of the order only from storage, so the state must be written before
    // the reset.
    await flushPersistedState();
    store.dispatch(resetCustomerData());
    store = await signedInStore(since === 'a restart' ? 'aina' : 'ben');
  }

  // The notice has to appear while the list can still be read. Hiding the orders first would leave
  // the app without the end that it should remember.
  if (fate.includes('told')) {
    store.dispatch(fetchAll());
    await until(store, state => snackbarSelector(state).visibility);
  }
  if (fate.includes('then')) await hideOrders();

  // The customer closes the dialog without a choice, so after a question the new order must not go
  // out.
  preview.answers = { 'dialog.show': null };
  const subject = { kind: 'booster', line: null } as const;
  store.dispatch(checkOut({ during: 'topUp', subject, amount: 0, basket: [], order: showSnackbar(ORDERED) }));
  await untilLoaded(store, 'checkOut');
  expect(callsTo('dialog.show')).toMatchObject(question === null ? [] : [[{ title: t(question) }]]);
  expect(snackbarSelector(store.getState()).content === ORDERED).toBe(question === null);
});

test('after a sign-out, the app stops reading the orders', async () => {
  const store = await signedInStore('aina');
  await local.control.nextOrder({ state: 'IN_PROGRESS' });
  await velmora.topUp({ ...(await orderingFor('0123456701')), topUps: await onSale('TZDATA_5GB') });
  const { orderDate = 0 } = store.getState().orders.at(-1) ?? {};
  const read = jest.spyOn(velmoraApi, 'fetchPendingProductOrders');
  // Ends the worker's wait. From here on the app itself reads the list to learn the order's end.
  store.dispatch(updateOrder(orderDate, { is: 'unknown' }));
  await untilTrue(() => read.mock.calls.length > 0);
  store.dispatch(resetCustomerData());
  // Forgets the reads made before the sign-out, so that the last check counts only later ones.
  read.mockClear();
  await new Promise(resolve => setTimeout(resolve, 100));
  expect(read).not.toHaveBeenCalled();
});
