/*
 * Presses "Buy" against a local platform and checks whether that ends in an order, the page to
 * choose a payment, a question or nothing. The tests prepare two sides, the platform through
 * `local.control` and the app through its store, because the two may disagree, for example on the
 * balance. The outcome is read from the dispatched actions, the mocked `navigate`, the toast and
 * the recorded dialogs. Later tests follow an order that fails after the purchase, and a refusal
 * that makes the customer choose again.
 */
import { secureStore } from '@/device/phone/secureStore';
import { preview } from '@/device/standIns/preview';
import {
  balanceSelector,
  customerExternalIdSelector,
  customerOuidSelector,
  fetchCustomerWalletSuccess,
} from '@/features/account/state';
import {
  fetchAll,
  runningOrdersSelector,
  updateOrder,
  updateOrders,
  updatesFromList,
} from '@/features/dashboard/state';
import { setLoyaltybalance } from '@/features/loyalty/state';
import { t } from '@/i18n';
import { responseCache, velmora } from '@/platform';
import { setLoading } from '@/services/loadingStatus';
import { navigate } from '@/services/navigation';
import { Toast, toastOutlet } from '@/services/toast';
import { runOn } from '@test/activation';
import { signedInStore, until } from '@test/appStore';
import { credentialsOf } from '@test/customers';
import { callsTo } from '@test/device';
import { untilTrue } from '@test/idleClock';
import { withLocalPlatform } from '@test/localPlatform';
import { onSale, orderingFor } from '@test/orders';
import { BASKET, ORDER, payingStore, purchaseOf } from '@test/payments';

import {
  askForPayment,
  checkOut,
  payerSelector,
  paymentAmountSelector,
  purchaseToPaySelector,
  setPaymentAmount,
} from '..';
import { bankPaymentsOf, noteBankPayment, type BankPayment } from '../gateway/bankPayments';
import { getDirectBankingParams } from '../gateway/gateway';
import { purchaseOrdered } from '../selectPayment/actions';

// Only `navigate` is replaced. It opens no page, so the chooser shows up as a recorded call.
jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

const local = withLocalPlatform();

// The tests compare the whole list of calls to `navigate`, so a call left over from one test would
// fail the next.
afterEach(() => jest.clearAllMocks());

const CHOOSER = 'selectPaymentDuringTopUp';
const BY_BOOST = { type: 'PAY_BY_BOOST' };

interface Case {
  /** Chen has nothing to pay with, Aina a card. */
  customer?: 'chen' | 'aina';
  /**
   * In cents: 1272 is RM 12.72, which is also the price if this is left out.
   */
  amount?: number;
  points?: number;
  /** The balance that the app knows, and the real one. */
  wallet?: [known: number, real: number];
  payment?: typeof BY_BOOST;
  /** The request that the platform answers with an error. */
  unread?: [path: 'customer/connected' | 'accountWallet', status: 404 | 500];
}

/**
 * Gives the platform the real balance and the store the known one. The store comes last, so that
 * the known balance replaces whatever payingStore has read. The rest of the wallet is copied, as
 * only its amount should differ.
 */
async function storeWith({ customer = 'chen', points = 0, wallet: [known, real] = [0, 0] }: Case) {
  const paying = await payingStore(customer);
  const { email } = credentialsOf(customer);
  const { accountWallet } = await local.control.customer(email);
  await local.control.changeCustomer(email, { accountWallet: { ...accountWallet, amount: real } });
  paying.store.dispatch(fetchCustomerWalletSuccess({ amount: known }));
  paying.store.dispatch(setLoyaltybalance([{ unit: 'MYR_LOYALTY', balance: points }]));
  return paying;
}

// The last column tells whether the customer is read again before the decision. That is spared if
// a card, the credits or the points that the app knows suffice, or if nothing is to be paid.
// Credits of 1271 for a price of 1272 don't suffice, and a voucher that demands Boost needs the
// read even if there is a card.
it.each<[string, Case, 'ordered' | 'chooser' | 'asks by Boost' | 'nothing', readsWallet: boolean]>([
  ['nothing to pay', { amount: 0 }, 'ordered', false],
  ['a registered card', { customer: 'aina' }, 'ordered', false],
  ['enough credits', { wallet: [1272, 1272] }, 'ordered', false],
  ['enough points', { points: 1272 }, 'ordered', false],
  ['nothing to pay with', {}, 'chooser', true],
  ['credits that are a cent short', { wallet: [1271, 1271] }, 'chooser', true],
  ['credits that have arrived since the last read', { wallet: [0, 1272] }, 'ordered', true],
  ["a customer who can't be read", { unread: ['customer/connected', 500], wallet: [0, 1272] }, 'nothing', true],
  ["only the wallet that can't be read", { unread: ['accountWallet', 500], wallet: [0, 1272] }, 'nothing', true],
  ['no wallet yet, as a new customer', { unread: ['accountWallet', 404] }, 'chooser', true],
  ['a card, but a voucher that demands Boost', { customer: 'aina', payment: BY_BOOST }, 'asks by Boost', true],
  [
    'a voucher that demands Boost, and that payment in the credits',
    { payment: BY_BOOST, wallet: [0, 1272] },
    'ordered',
    true,
  ],
  ['a voucher that demands Boost, and nothing left to pay', { payment: BY_BOOST, amount: 0 }, 'ordered', false],
])('pressing "Buy" with %s', async (_, given, ending, readsWallet) => {
  const { amount = 1272, payment, unread } = given;
  const { store, run, dispatched } = await storeWith(given);
  // Preparing the store may already have read the customer, so only requests beyond this count
  // belong to the purchase.
  const before = (await local.control.requests('customer/connected')).length;
  // The error is set up only now, so that it hits the purchase and not the preparation above.
  if (unread) await local.control.answer({ path: unread[0], status: unread[1] });
  // The customer has just read this about an earlier order. If this purchase fails, she must read that, too.
  Toast.showPending(t('error.orderInProgress'));

  await run(checkOut({ ...purchaseOf('topUp'), amount, payment }));

  // The order of the types matters: the basket must come before the order. The chooser and a
  // failed read may dispatch none of the three.
  expect(dispatched(BASKET, ORDER, BY_BOOST.type).map(({ type }) => type)).toEqual(
    { ordered: [BASKET, ORDER], 'asks by Boost': [BY_BOOST.type], chooser: [], nothing: [] }[ending],
  );
  expect(jest.mocked(navigate).mock.calls).toEqual(ending === 'chooser' ? [[CHOOSER]] : []);
  // The amount is kept however the purchase goes on, as the chooser needs it, too.
  expect(paymentAmountSelector(store.getState())).toBe(amount);
  expect(toastOutlet.current()?.error ?? false).toBe(ending === 'nothing');
  expect((await local.control.requests('customer/connected')).length > before).toBe(readsWallet);
});

it('charges no card if the page said that the credits would pay', async () => {
  const { store, run, dispatched } = await storeWith({ customer: 'aina', wallet: [1272, 0] });
  store.dispatch(setLoading('fetchCustomerWallet', true));
  // Not awaited yet, because the wallet's read has to end while the purchase is under way. The app
  // knows 1272 at the press and 0 afterwards. Aina's card could pay, but she must choose instead
  // and be told why.
  const hasEnded = run(checkOut({ ...purchaseOf('topUp'), amount: 1272 }));
  store.dispatch(fetchCustomerWalletSuccess({ amount: 0 }));
  store.dispatch(setLoading('fetchCustomerWallet', false));
  await hasEnded;
  expect(dispatched(ORDER)).toEqual([]);
  expect(jest.mocked(navigate).mock.calls).toEqual([[CHOOSER]]);
  expect(toastOutlet.current()?.message).toBe(t('SelectPayment.notCovered'));
});

/** Returns the gateway's result for RM 12.72 that are paid ("00") or not yet confirmed ("22"). */
async function gatewayPayment(statusCode: '00' | '22') {
  // With a cached answer, two payments would share an order id.
  responseCache.invalidate();
  // The gateway gets the price as text in RM, while the app counts cents, so "12.72" here and 1272
  // below must change together.
  const payment = { orderId: (await velmora.getDirectBankingOrderId()) ?? '', amount: '12.72', channel: 'fpx' };
  const result = await local.control.gatewayResult({ ...payment, statusCode });
  return { amount: 1272, directBanking: getDirectBankingParams(result) };
}

const UNCONFIRMED = 'You have an unconfirmed payment';
const NOT_ARRIVED = "Your payment hasn't arrived";
const ARRIVED = 'Your payment is in your credits';

interface Earlier {
  customer?: 'chen' | 'aina';
  /**
   * Replaces parts of the payment that the test notes, which otherwise is paid, owed and made
   * during a top-up.
   */
  payment?: Partial<BankPayment>;
  /** Cents. */
  price?: number;
  /**
   * Runs once the payment is noted and before "Buy" is pressed.
   */
  prepare?: () => unknown;
}

/**
 * The table is built before a test runs, so this returns a function, and the refusal is set up
 * only when the test calls it. `times` tells how many orders get the code.
 */
const refusing =
  (code: string, times = 2) =>
  () =>
    local.control.nextOrder({ codes: [code], times });

// The noted payment is worth 1272. At that price it covers the purchase, and no dialog appears. At
// 1500 it arrives as credits but is 228 short, so the customer hears of it and has to choose a
// payment. The other cases keep it from arriving, and the state, the kind of purchase and the
// bank's result decide whether she is asked.
it.each<[string, Earlier, 'ordered' | 'chooser' | 'nothing', title: string | null]>([
  ['pays once the platform answers', {}, 'ordered', null],
  ['is announced if the price is higher', { price: 1500 }, 'chooser', ARRIVED],
  [
    'makes her confirm a new payment while it is owed',
    { prepare: refusing('CDB_MAINTENANCE') },
    'nothing',
    UNCONFIRMED,
  ],
  [
    'makes her confirm a payment by card, too',
    { customer: 'aina', prepare: refusing('CDB_MAINTENANCE') },
    'nothing',
    UNCONFIRMED,
  ],
  ['makes her confirm a new payment once it is refused', { prepare: refusing('ANY_CODE') }, 'nothing', NOT_ARRIVED],
  [
    "doesn't hold up another kind of purchase once it is refused",
    { payment: { during: 'roaming' }, prepare: refusing('ANY_CODE') },
    'chooser',
    null,
  ],
  [
    'makes her confirm a new payment while the bank decides, though the platform has refused it',
    { payment: { state: 'undecided', directBanking: { statusCode: '22' } }, prepare: refusing('UNAUTHORIZED_ORDER') },
    'nothing',
    UNCONFIRMED,
  ],
  [
    "doesn't hold up a purchase if the gateway gave no result",
    { payment: { state: 'atBank', directBanking: undefined } },
    'chooser',
    null,
  ],
])('an earlier bank payment %s', async (_, earlier, ending, title) => {
  const { customer = 'chen', payment, price = 1272, prepare } = earlier;
  const { store, run, dispatched } = await storeWith({ customer });
  const payer = customerExternalIdSelector(store.getState()) ?? '';
  const paid = await gatewayPayment('00');
  const orderId = String(paid.directBanking.orderId);
  // `payment` is spread last, so that a case can replace the state or take away the bank's result
  // with an explicit undefined.
  await noteBankPayment(payer, { ...paid, orderId, during: 'topUp', state: 'owed', ...payment });
  await prepare?.();

  // A dialog is answered with "Wait", so a purchase that needs her confirmation ends in nothing.
  preview.answers = { 'dialog.show': 'Wait' };
  await run(checkOut({ ...purchaseOf('topUp'), amount: price }));
  expect(dispatched(ORDER)).toHaveLength(ending === 'ordered' ? 1 : 0);
  expect(jest.mocked(navigate).mock.calls).toEqual(ending === 'chooser' ? [[CHOOSER]] : []);
  expect(callsTo('dialog.show')).toMatchObject(title ? [[{ title }]] : []);
  // The note is stored under the payer and not in the store, so a later test with the same
  // customer could find it.
  await secureStore.remove(`@vlmr/payments/${payer}`);
});

it('says that one bank payment has arrived before it asks about another one', async () => {
  const { store, run } = await storeWith({});
  const payer = customerExternalIdSelector(store.getState()) ?? '';
  // gatewayPayment clears the cached answers each time, so the two payments get different order
  // ids and are noted separately.
  for (const paid of [await gatewayPayment('00'), await gatewayPayment('00')]) {
    const orderId = String(paid.directBanking.orderId);
    await noteBankPayment(payer, { ...paid, orderId, during: 'topUp', state: 'owed' });
  }
  // One refusal for two payments: one becomes credits, and the other stays owed and leads to the
  // question.
  await refusing('CDB_MAINTENANCE', 1)();

  let read = (_: string) => {};
  // The first dialog stays open until `read` is called. The second one gets the same promise,
  // which is settled by then, and so closes at once.
  preview.answers = { 'dialog.show': new Promise<string>(resolve => (read = resolve)) };
  const titles = () => callsTo('dialog.show').map(([request]) => Object(request).title);
  const hasEnded = run(checkOut({ ...purchaseOf('topUp'), amount: 5000 }));
  await untilTrue(() => titles().length > 0);
  // Gives waiting work a turn, in which a second dialog that didn't wait for the first would
  // appear.
  await new Promise(setImmediate);
  expect(titles()).toEqual([ARRIVED]);
  read('Wait');
  await hasEnded;
  expect(titles()).toEqual([ARRIVED, UNCONFIRMED]);
  await secureStore.remove(`@vlmr/payments/${payer}`);
});

it.each([
  ['the bank has yet to confirm', 'chen', 'SelectPayment.unconfirmed.wait', 'nothing'],
  ['the bank has yet to confirm', 'chen', 'SelectPayment.unconfirmed.payAgain', 'chooser'],
  ['her card is being charged for', 'aina', 'SelectPayment.unconfirmed.wait', 'nothing'],
  ['her card is being charged for', 'aina', 'SelectPayment.unconfirmed.payAgain', 'ordered'],
] as const)('asks before a new payment about credits that %s: %s, "%s"', async (_, customer, answer, ending) => {
  const { store, run, dispatched } = await storeWith({ customer });
  const isByCard = customer === 'aina';
  // Chen's credit carries a bank result that isn't confirmed yet. Aina's has none and becomes an
  // order in progress, which stands for a card that is being charged.
  const paid = isByCard ? { amount: 1272 } : await gatewayPayment('22');
  if (isByCard) await local.control.nextOrder({ state: 'IN_PROGRESS' });
  const credit = { billingAccountOuid: '0', sendNotification: false, ...paid };
  await velmora.creditWallet({ customerOuid: customerOuidSelector(store.getState()) ?? 0, ...credit });
  // The credit went straight to the platform, so the store learns of the running order only from
  // this list.
  const listed = await velmora.api.fetchPendingProductOrders();
  store.dispatch(updateOrders(updatesFromList(listed, [])));

  preview.answers = { 'dialog.show': t(answer) };
  await run(checkOut({ ...purchaseOf('topUp'), amount: 1272 }));
  expect(callsTo('dialog.show')).toMatchObject([[{ title: t('SelectPayment.unconfirmed.title') }]]);
  expect(jest.mocked(navigate).mock.calls).toEqual(ending === 'chooser' ? [[CHOOSER]] : []);
  expect(dispatched(ORDER)).toHaveLength(ending === 'ordered' ? 1 : 0);
});

/** Chen has RM 20 and buys a booster for RM 12.72. Its order still runs, but no worker waits for it any more. */
async function boosterUnderWay() {
  const { email } = credentialsOf('chen');
  const { accountWallet } = await local.control.customer(email);
  await local.control.changeCustomer(email, { accountWallet: { ...accountWallet, amount: 2000 } });
  const store = await signedInStore('chen');
  const payer = customerExternalIdSelector(store.getState()) ?? '';
  // Notes a payment that has already become credits, so that a test can see the note disappear
  // once an order takes them.
  await noteBankPayment(payer, { orderId: 'X', amount: 1272, during: 'topUp', state: 'credited' });

  [setPaymentAmount(1272, purchaseOf('topUp')), purchaseOrdered()].forEach(store.dispatch);
  // Must come before the order, which would otherwise not be held in progress.
  await local.control.nextOrder({ state: 'IN_PROGRESS' });
  const answer = await velmora.topUp({ ...(await orderingFor('0123456711')), topUps: await onSale('TZDATA_5GB') });
  const [order] = runningOrdersSelector(store.getState());
  store.dispatch(updateOrder(order?.orderDate ?? 0, { is: 'unknown' }));
  // The app must show 728, that is 2000 less the 1272 of the running order, before a test goes on.
  await until(store, state => balanceSelector(state) === 2000 - 1272);
  return { store, end: (state: 'COMPLETED' | 'FAILED') => local.control.endOrder(answer?.uuid ?? '', state), payer };
}

it('an order takes the credits, and its failure says that they are back', async () => {
  const { store, end, payer } = await boosterUnderWay();
  // 954 lies between the two balances: 728 can't pay it, but the 2000 after the failure can. The
  // same price therefore gives "choice" here and "credits" at the end.
  expect(payerSelector(store.getState(), 954)).toBe('choice');
  expect(await bankPaymentsOf(payer)).toEqual([]);

  await end('FAILED');
  // Without this, fetchAll could get a cached answer from before the order failed.
  responseCache.invalidate();
  store.dispatch(fetchAll());
  const text = t('SelectPayment.keptAsCredits', { amount: 'RM20' });
  await untilTrue(() => Boolean(toastOutlet.current()?.message.endsWith(text)));
  expect(toastOutlet.current()?.stays).toBe(true);
  expect(payerSelector(store.getState(), 954)).toBe('credits');
});

it("says that the credits are back without naming the sum if the wallet can't be read", async () => {
  const { store, end } = await boosterUnderWay();
  await end('FAILED');
  responseCache.invalidate();
  // Set up after the purchase, whose balance had to be read, and before fetchAll, so that only the
  // news of the failure meets the error.
  await local.control.answer({ path: 'accountWallet', status: 500 });
  store.dispatch(fetchAll());
  await untilTrue(() => Boolean(toastOutlet.current()?.message.includes('credits')));
  // The message has several lines, and the one about the credits comes last.
  expect(toastOutlet.current()?.message.split('\n').at(-1)).toBe(t('SelectPayment.keptSafe'));
});

// Credits of 5000 would cover the 1272, so only the running payment can hold the order back.
// `toBe` demands the very same purchase object, not an equal one.
it('starts nothing while another payment runs, and keeps the purchase that it pays for', async () => {
  const { store, run, dispatched } = await storeWith({ wallet: [5000, 5000] });
  const running = purchaseOf('roaming');
  store.dispatch(setPaymentAmount(14_840, running));
  store.dispatch(setLoading('topUpConfirmation', true));

  await run(checkOut({ ...purchaseOf('topUp'), amount: 1272 }));
  expect(dispatched(ORDER)).toEqual([]);
  expect(purchaseToPaySelector(store.getState())).toBe(running);
});

// Only a refused payment can lead to the chooser, and only if the real balance doesn't cover the
// price. With 1272 known but 300 left she is asked, so the app's own figure isn't enough to
// decide.
it.each<[string, string[], Case, asks: boolean]>([
  ['the card is refused', ['PAYMENT_REFUSED'], { customer: 'aina' }, true],
  ['the credits were used up meanwhile', ['PAYMENT_REFUSED'], { wallet: [1272, 300] }, true],
  ['the credits cover it', ['PAYMENT_REFUSED'], { wallet: [1272, 1272] }, false],
  ['it is refused for another reason', ['RENEWAL_IN_PROGRESS'], {}, false],
])('after a refused order, the customer may have to choose a payment: %s, %j', async (_, codes, given, asks) => {
  const { store } = await storeWith(given);
  const purchase = purchaseOf('topUp');
  // Puts the store in the state of an order under way: first the amount with its purchase, then
  // the order, then the loading flag.
  [setPaymentAmount(1272, purchase), purchaseOrdered(), setLoading('topUpConfirmation', true)].forEach(store.dispatch);

  expect(await runOn(store, askForPayment, codes)).toBe(asks);
  expect(jest.mocked(navigate).mock.calls).toEqual(asks ? [[CHOOSER]] : []);
  expect(Boolean(toastOutlet.current())).toBe(asks);

  // Once the loading ends, a purchase that nobody has to pay for again is forgotten with its
  // amount. If the chooser is open, both must survive, or it would have nothing to charge.
  store.dispatch(setLoading('topUpConfirmation', false));
  expect(purchaseToPaySelector(store.getState())).toBe(asks ? purchase : null);
  expect(paymentAmountSelector(store.getState())).toBe(asks ? 1272 : null);
});
