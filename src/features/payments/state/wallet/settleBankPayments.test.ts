import { openDialogs } from '@/device/phone/openDialogs';
import { secureStore } from '@/device/phone/secureStore';
import { preview } from '@/device/standIns/preview';
import { paymentGateway } from '@/device/vendors/payment/paymentGateway';
import { endsAnnounced, runningOrdersSelector, updateOrder } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { responseCache, velmora } from '@/platform';
import { setLoading } from '@/services/loadingStatus';
import { navigate, navigationRef } from '@/services/navigation';
import * as navigationService from '@/services/navigation/service';
import { resetCustomerData } from '@/services/store';
import { toastOutlet } from '@/services/toast';
import { runOn } from '@test/activation';
import { callsTo } from '@test/device';
import { untilTrue, withIdleClock } from '@test/idleClock';
import { withLocalPlatform } from '@test/localPlatform';
import { ORDER, payingStore, purchaseOf } from '@test/payments';

import { checkOut, isPaymentRunningSelector, paymentFlows, setPaymentAmount, setPaymentMethod, topUpWallet } from '..';
import { bankPaymentsOf, noteBankPayment, type BankPaymentState } from '../gateway/bankPayments';
import { tellBankPayments } from './settleBankPayments';

jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

const local = withLocalPlatform();
// Before the idle clock stops, as one test replaces `fetch`.
afterEach(() => jest.restoreAllMocks());
withIdleClock();

const IMRAN = 'IMRAN1009';
const KEY = `@vlmr/payments/${IMRAN}`;
const OWED = { orderId: 'X', amount: 1000, during: 'topUp', state: 'owed', directBanking: { orderId: 'X' } } as const;

/** The customer closes each message. */
beforeEach(() => void (preview.answers['dialog.show'] = t('ok')));

afterEach(async () => {
  await secureStore.remove(KEY);
  jest.clearAllMocks();
});

/** Makes the gateway end each payment with this status, once the test calls `leave`. */
function answerAtBank(statusCode: string) {
  let leave = () => {};
  const isLeft = new Promise<void>(resolve => (leave = resolve));
  const pay = jest.spyOn(paymentGateway, 'pay').mockImplementation(async ({ mp_order_ID, mp_amount }) => {
    await isLeft;
    const payment = { orderId: mp_order_ID, amount: mp_amount.toFixed(2), channel: 'fpx' };
    return JSON.stringify(await local.control.gatewayResult({ ...payment, statusCode }));
  });
  return { leave, isOpen: () => pay.mock.calls.length > 0 };
}

const stateNow = async () => (await bankPaymentsOf(IMRAN)).map(({ state }) => state)[0] ?? null;
const titlesShown = () => callsTo('dialog.show').map(([request]) => Object(request).title);

const ARRIVED = t('Dashboard.MyWallet.creditWallet.arrivedTitle');
const NOT_ARRIVED = t('SelectPayment.notArrived.title');

const refuse =
  (code: string, times = 1) =>
  () =>
    local.control.nextOrder({ codes: [code], times });
const endCredit = (state: 'COMPLETED' | 'FAILED') => async () => {
  const [credit] = await local.control.orders();
  await local.control.endOrder(credit?.uuid ?? '', state);
};

interface Life {
  /** The gateway's status code. Without one the payment is paid. */
  atBank?: '22' | '11';
  prepare?: () => unknown;
  /** Happens between the payment and the next start. */
  meanwhile?: () => unknown;
}

it.each<[string, Life, state: BankPaymentState | null, told: string | null, afterStart: BankPaymentState | null]>([
  ['declined at the bank', { atBank: '11' }, null, null, null],
  ['credited', {}, 'credited', ARRIVED, null],
  ['known to the platform', { prepare: refuse('DUPLICATED_DIRECT_BANKING') }, 'credited', ARRIVED, null],
  ['refused by a maintenance', { prepare: refuse('CDB_MAINTENANCE') }, 'owed', ARRIVED, null],
  [
    'not answered',
    { prepare: () => local.control.answer({ path: 'v1/productOrder', status: 500, times: 4 }) },
    'owed',
    ARRIVED,
    null,
  ],
  [
    'credited after a while',
    { prepare: () => local.control.nextOrder({ state: 'IN_PROGRESS' }), meanwhile: endCredit('COMPLETED') },
    'running',
    ARRIVED,
    null,
  ],
  ['confirmed by the bank later', { atBank: '22', meanwhile: endCredit('COMPLETED') }, 'running', ARRIVED, null],
  ['still open at the bank', { atBank: '22' }, 'running', null, 'running'],
  ['declined by the bank later', { atBank: '22', meanwhile: endCredit('FAILED') }, 'running', NOT_ARRIVED, null],
  [
    'doubted by the platform at first',
    { prepare: refuse('BAD_DIRECT_BANKING_SECURITY_KEY') },
    'unverified',
    ARRIVED,
    null,
  ],
  [
    'always doubted by the platform',
    { prepare: refuse('BAD_DIRECT_BANKING_SECURITY_KEY', 0) },
    'unverified',
    null,
    'unverified',
  ],
  [
    'still open at the bank, but refused by the platform',
    { atBank: '22', prepare: refuse('UNAUTHORIZED_ORDER', 0) },
    'undecided',
    null,
    'undecided',
  ],
  ['refused for good', { prepare: refuse('ANY_CODE', 2) }, 'refused', null, 'refused'],
])(
  'a payment that is %s has the right state, and the next start tells the customer how it ended',
  async (_, life, state, told, afterStart) => {
    const { atBank = '00', prepare, meanwhile } = life;
    const { store, run } = await payingStore('imran');
    answerAtBank(atBank).leave();
    await prepare?.();
    await run(setPaymentAmount(1000, purchaseOf('topUp')), paymentFlows.topUp.startMolpay());
    expect(await stateNow()).toBe(state);

    await meanwhile?.();
    await runOn(store, tellBankPayments);
    expect(titlesShown()).toEqual(told === null ? [] : [told]);
    expect(await stateNow()).toBe(afterStart);
  },
);

it.each<[BankPaymentState, price: number, times: number]>([
  ['refused', 5000, 0],
  ['unverified', 5000, 1],
  // Imran's credits cover it.
  ['unverified', 1000, 0],
  ['owed', 1000, 1],
])(
  'before a purchase, a payment that is %s is sent to the platform again: for %d cents, %d times',
  async (state, price, times) => {
    const { run } = await payingStore('imran');
    const directBanking = { orderId: `${IMRAN}-1`, statusCode: '00' };
    await noteBankPayment(IMRAN, { orderId: `${IMRAN}-1`, amount: 1000, during: 'roaming', state, directBanking });
    await refuse('BAD_DIRECT_BANKING_SECURITY_KEY', 0)();
    await run(checkOut({ ...purchaseOf('topUp'), amount: price }));
    const posts = (await local.control.requests('productOrder')).filter(({ method }) => method === 'POST');
    expect(posts).toHaveLength(times);
  },
);

it('analytics counts a credit that succeeds at the second try as one success', async () => {
  const { run } = await payingStore('imran');
  answerAtBank('00').leave();
  await local.control.nextOrder({ state: 'FAILED' });
  await run(setPaymentAmount(1000, purchaseOf('topUp')), paymentFlows.topUp.startMolpay());
  expect(await stateNow()).toBe('credited');
  const events = callsTo('analytics.logEvent').filter(([name]) => String(name).startsWith('credit_wallet'));
  expect(events).toEqual([['credit_wallet_success', { amount: '1000' }]]);
});

it('a payment whose result the platform cannot check costs nothing more, and holds nothing up for ever', async () => {
  const { store, run, dispatched } = await payingStore('imran');
  const ordersAfter = async (answer: string) => {
    preview.answers['dialog.show'] = answer;
    await run(checkOut({ ...purchaseOf('topUp'), amount: 5000 }));
    return dispatched(ORDER).length;
  };
  jest.spyOn(paymentGateway, 'pay').mockResolvedValue(JSON.stringify({ StatCode: '00', TranID: '1' }));
  await run(setPaymentAmount(5000, purchaseOf('topUp')), paymentFlows.topUp.startMolpay());
  expect(await stateNow()).toBe('undecided');

  await runOn(store, tellBankPayments);
  expect([await stateNow(), await local.control.orders(), titlesShown()]).toEqual(['undecided', [], []]);

  expect(await ordersAfter(t('SelectPayment.unconfirmed.wait'))).toBe(0);
  expect(await ordersAfter(t('SelectPayment.unconfirmed.payAgain'))).toBe(1);
  expect(titlesShown()).toEqual(Array(2).fill(t('SelectPayment.unconfirmed.title')));
  expect(await ordersAfter('No question')).toBe(2);
  expect(titlesShown()).toHaveLength(2);
});

it('once the gateway itself has told the platform, such a payment pays for the purchase', async () => {
  const { run, dispatched } = await payingStore('imran');
  await noteBankPayment(IMRAN, { orderId: 'X', amount: 5000, during: 'topUp', state: 'undecided' });
  const { accountWallet } = await local.control.customer('imran@example.com');
  await local.control.changeCustomer('imran@example.com', { accountWallet: { ...accountWallet, amount: 7000 } });
  await run(checkOut({ ...purchaseOf('topUp'), amount: 5000 }));
  expect(dispatched(ORDER)).toHaveLength(1);
  expect(titlesShown()).toEqual([]);
});

const moveApp = (status: 'active' | 'background') => preview.emit.appState?.(status);

it.each<[string, Life]>([
  ['the platform refuses', { prepare: refuse('ANY_CODE', 2) }],
  ['the bank declines at last', { atBank: '22', meanwhile: endCredit('FAILED') }],
])(
  'the next start says once that a payment has failed, if %s it while the app is in the background',
  async (_, life) => {
    const { atBank = '00', prepare, meanwhile } = life;
    let { store, run } = await payingStore('imran');
    const startAnew = async () => {
      store.dispatch(resetCustomerData());
      ({ store, run } = await payingStore('imran'));
    };
    answerAtBank(atBank).leave();
    await prepare?.();
    moveApp('background');
    await run(setPaymentAmount(1000, purchaseOf('topUp')), paymentFlows.topUp.startMolpay());
    await meanwhile?.();
    if (meanwhile) await startAnew();
    expect(await stateNow()).toBe('refused');

    moveApp('active');
    await startAnew();
    await untilTrue(() => titlesShown().length > 0);
    await runOn(store, tellBankPayments);
    expect(titlesShown()).toEqual([NOT_ARRIVED]);
  },
);

it.each([
  ['a purchase', checkOut({ ...purchaseOf('topUp'), amount: 5000 })],
  ['a top-up', topUpWallet()],
])(
  "while the wallet can't be read, an arrived payment stays on record, and %s asks for no new money",
  async (_, press) => {
    const { run, beginnings } = await payingStore('imran');
    await noteBankPayment(IMRAN, { orderId: 'X', amount: 1000, during: 'topUp', state: 'credited' });
    await local.control.answer({ path: 'accountWallet', status: 500, times: 0 });
    await run(setPaymentAmount(1000), setPaymentMethod('default'), press);
    expect(toastOutlet.current()?.error).toBe(true);
    expect([await stateNow(), beginnings(), await local.control.orders()]).toEqual(['credited', 1, []]);
    expect(navigate).not.toHaveBeenCalled();
  },
);

it('the record of a payment is deleted when its purchase is ordered', async () => {
  const { store, run } = await payingStore('imran');
  answerAtBank('00').leave();
  await run(setPaymentAmount(1000, purchaseOf('topUp')), paymentFlows.topUp.startMolpay());
  store.dispatch(updateOrder(1, { is: 'sent', order: { orderDate: 1, kind: 'booster', line: null } }));
  store.dispatch(updateOrder(1, { is: 'ended', phase: 'failed' }));
  await runOn(store, tellBankPayments);
  expect(titlesShown()).toEqual([]);
  expect(await secureStore.get(KEY)).toBeNull();
});

it('if an activation fails late, the app says that the money is in the credits', async () => {
  const { store, run } = await payingStore('imran');
  answerAtBank('00').leave();
  await run(setPaymentAmount(1000, purchaseOf('activation')), paymentFlows.activation.startMolpay());
  const activation = { orderDate: 1, kind: 'activation', line: null } as const;
  store.dispatch(setLoading('activateSim', true));
  store.dispatch(updateOrder(1, { is: 'sent', order: activation }));
  store.dispatch(setLoading('activateSim', false));
  store.dispatch(updateOrder(1, { is: 'unknown' }));
  expect(await stateNow()).toBe('credited');

  store.dispatch(endsAnnounced([{ ...activation, phase: 'failed' }]));
  await untilTrue(() => titlesShown().includes(ARRIVED));
});

it('the next start asks for the end of an accepted credit, and does not order it again', async () => {
  const { store } = await payingStore('imran');
  answerAtBank('00').leave();
  await local.control.nextOrder({ state: 'IN_PROGRESS' });
  const isAsked = new Promise<void>(resolve => {
    jest.spyOn(velmora, 'getProductOrderBySandBoxUuid').mockImplementationOnce(async () => {
      resolve();
      return new Promise(() => {});
    });
  });
  [setPaymentAmount(1000, purchaseOf('topUp')), paymentFlows.topUp.startMolpay()].forEach(store.dispatch);
  await isAsked;
  store.dispatch(resetCustomerData());
  await endCredit('COMPLETED')();

  await payingStore('imran');
  await untilTrue(() => titlesShown().includes(ARRIVED));
  expect(await local.control.orders()).toHaveLength(1);
});

it('the app keeps reading while a payment that was sent again waits for the bank', async () => {
  const { store, run } = await payingStore('imran');
  answerAtBank('22').leave();
  await refuse('CDB_MAINTENANCE')();
  await run(setPaymentAmount(1000), paymentFlows.creditWallet.startMolpay());
  expect(await stateNow()).toBe('owed');

  const expectChange = jest.spyOn(responseCache, 'expectChange');
  await runOn(store, tellBankPayments);
  expect(await stateNow()).toBe('running');
  expect(expectChange).toHaveBeenCalled();
});

it.each([
  [3000, 'You now have RM30 '],
  [450, 'You now have RM4.50 '],
])(
  'a purchase that fails after its worker has given up says that %d cents are in the credits',
  async (amount, text) => {
    const { store } = await payingStore('imran');
    const { accountWallet } = await local.control.customer('imran@example.com');
    await local.control.changeCustomer('imran@example.com', { accountWallet: { ...accountWallet, amount } });
    await noteBankPayment(IMRAN, { orderId: 'X', amount: 1000, during: 'topUp', state: 'credited' });
    store.dispatch(endsAnnounced([{ orderDate: 1, kind: 'booster', line: null, phase: 'failed' }]));
    await untilTrue(() => titlesShown().includes(ARRIVED));
    expect(callsTo('dialog.show')).toMatchObject([[{ text: expect.stringContaining(text) }]]);
    expect(await stateNow()).toBeNull();
  },
);

it('a payment that is made after the session has ended is credited when the same customer signs in again', async () => {
  const { store } = await payingStore('imran');
  const bank = answerAtBank('00');
  [setPaymentAmount(1000, purchaseOf('topUp')), paymentFlows.topUp.startMolpay()].forEach(store.dispatch);
  await untilTrue(bank.isOpen);
  expect(await stateNow()).toBe('atBank');

  store.dispatch(resetCustomerData());
  await payingStore('ben');
  bank.leave();
  await untilTrue(() => callsTo('secureStore.set').filter(([key]) => key === 'vlmr.payments.IMRAN1009').length > 1);
  expect(await stateNow()).toBe('owed');
  expect(await local.control.orders()).toEqual([]);

  await payingStore('imran');
  await untilTrue(() => titlesShown().includes(ARRIVED));
  expect((await local.control.customer('imran@example.com')).accountWallet.amount).toBe(3000);
});

/** Gives no order an answer. This replaces `fetch` itself, because the idle clock would wait for an open request. */
function holdOrdersBack() {
  const send = globalThis.fetch;
  const fetch = jest.spyOn(globalThis, 'fetch');
  fetch.mockImplementation((...request) => (request[1]?.method === 'POST' ? new Promise(() => {}) : send(...request)));
}

it.each([
  ['run long', () => local.control.nextOrder({ state: 'IN_PROGRESS', times: 2 })],
  ['have no answer yet', holdOrdersBack],
])('a purchase waits only some seconds for earlier payments that %s', async (_, slow) => {
  const { store, run } = await payingStore('imran');
  for (const orderId of [`${IMRAN}-1`, `${IMRAN}-2`]) {
    const result = await local.control.gatewayResult({ orderId, amount: '10.00', statusCode: '00', channel: 'fpx' });
    const { chksum: securityKey, amount, status_code: statusCode } = result;
    const directBanking = { orderId, securityKey, amount, statusCode };
    await noteBankPayment(IMRAN, { orderId, amount: 1000, during: 'topUp', state: 'owed', directBanking });
  }
  await slow();
  const start = Date.now();
  await run(checkOut({ ...purchaseOf('topUp'), amount: 5000 }));
  expect(Date.now() - start).toBeLessThan(10_000);
  expect(titlesShown()).toEqual([t('SelectPayment.unconfirmed.title')]);
  expect(isPaymentRunningSelector(store.getState())).toBe(false);
  // No worker waits for them, so the app announces their ends when they come.
  expect(runningOrdersSelector(store.getState()).filter(({ isAwaited }) => isAwaited)).toEqual([]);
});

it('checks earlier payments only once an open question is answered, or the answer would be ignored', async () => {
  const { store } = await payingStore('imran');
  await noteBankPayment(IMRAN, OWED);
  let answer = () => {};
  void openDialogs.show(() => new Promise<void>(resolve => (answer = resolve)));
  store.dispatch(endsAnnounced([{ orderDate: 1, kind: 'booster', line: null, phase: 'completed' }]));
  await new Promise(resolve => setTimeout(resolve, 1000));
  expect(isPaymentRunningSelector(store.getState())).toBe(false);
  expect(await local.control.orders()).toEqual([]);

  answer();
  await untilTrue(() => isPaymentRunningSelector(store.getState()));
});

it('asks nothing if the customer leaves the page while an earlier payment is being checked', async () => {
  const { run } = await payingStore('imran');
  await noteBankPayment(IMRAN, OWED);
  let name = 'topUp';
  const listeners: (() => void)[] = [];
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigationRef, 'getCurrentRoute').mockImplementation(() => ({ name, key: name }));
  jest.spyOn(navigationRef, 'getRootState').mockImplementation();
  jest.spyOn(navigationRef, 'dispatch').mockImplementation();
  jest.spyOn(navigationService, 'onStep').mockImplementation(listener => {
    listeners.push(listener);
    return () => {};
  });
  jest.spyOn(velmora, 'creditWallet').mockImplementation(async () => {
    name = 'home';
    listeners.forEach(listener => listener());
    return null;
  });
  await run(checkOut({ ...purchaseOf('topUp'), amount: 5000 }));
  await new Promise(resolve => setTimeout(resolve, 1000));
  expect(name).toBe('home');
  expect(titlesShown()).toEqual([]);
});

it('a payment that the platform has doubted for a week is not sent again', async () => {
  const { store } = await payingStore('imran');
  const payment = { ...OWED, state: 'unverified' } as const;
  await noteBankPayment(IMRAN, { ...payment, since: Date.now() - 8 * 86_400_000 });
  await runOn(store, tellBankPayments);
  expect(await local.control.orders()).toEqual([]);
  expect(await secureStore.get(KEY)).toBeNull();
});

it('while the phone cannot read the records, none is lost', async () => {
  const payment = { amount: 1000, during: 'topUp', state: 'owed' } as const;
  await noteBankPayment(IMRAN, { ...payment, orderId: 'X' });
  preview.answers['secureStore.get'] = new Error('locked');
  await noteBankPayment(IMRAN, { ...payment, orderId: 'Y' });
  delete preview.answers['secureStore.get'];
  await noteBankPayment(IMRAN, { ...payment, orderId: 'Z' });
  const stored: { orderId: string }[] = JSON.parse((await secureStore.get(KEY)) ?? '[]');
  expect(stored.map(({ orderId }) => orderId)).toEqual(['X', 'Y', 'Z']);
});

it.each([
  ['was left when the app was closed at the bank', () => [{ orderId: 'X', amount: 1000, state: 'atBank' }], null],
  [
    'an earlier version has stored',
    async () => {
      const orderId = `${IMRAN}-1`;
      const result = await local.control.gatewayResult({ orderId, amount: '10.00', statusCode: '00', channel: 'fpx' });
      const { chksum: securityKey, amount, status_code: statusCode } = result;
      return [{ amount: 1000, directBanking: { orderId, securityKey, amount, statusCode } }];
    },
    ARRIVED,
  ],
])('a record that %s is settled at the next start', async (_, kept, told) => {
  const { store } = await payingStore('imran');
  await secureStore.set(KEY, JSON.stringify(await kept()));
  await runOn(store, tellBankPayments);
  expect(titlesShown()).toEqual(told === null ? [] : [told]);
  expect(await secureStore.get(KEY)).toBeNull();
});
