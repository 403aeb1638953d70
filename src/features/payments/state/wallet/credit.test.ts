import { dialog } from '@/device/phone/dialog';
import { secureStore } from '@/device/phone/secureStore';
import { preview } from '@/device/standIns/preview';
import { balanceSelector, customerExternalIdSelector } from '@/features/account/state';
import { t } from '@/i18n';
import { OrderOutcomeUnknown, responseCache, velmora } from '@/platform';
import { hasErrorSelector, pageErrorSelector, setError, setLoading } from '@/services/loadingStatus';
import { navigate } from '@/services/navigation';
import { resetCustomerData } from '@/services/store';
import { toastOutlet } from '@/services/toast';
import { callsTo } from '@test/device';
import { untilTrue, withIdleClock } from '@test/idleClock';
import { withLocalPlatform } from '@test/localPlatform';
import { BASKET, ORDER, payingStore, purchaseOf } from '@test/payments';

import {
  creditWallet,
  isPurchase,
  purchaseToPaySelector,
  setPaymentAmount,
  setPaymentMethod,
  topUpWallet,
  type PaymentDuring,
} from '..';
import { bankPaymentsOf, noteBankPayment } from '../gateway/bankPayments';
import { getDirectBankingParams } from '../gateway/gateway';

jest.mock('@/services/navigation', () => ({
  ...jest.requireActual('@/services/navigation'),
  navigate: jest.fn(),
}));

const local = withLocalPlatform();
withIdleClock();

/** The customer closes each message. */
beforeEach(() => void (preview.answers['dialog.show'] = t('ok')));

afterEach(async () => {
  // Otherwise the sign-in of the next test would send the payments that this one has left.
  await secureStore.remove('@vlmr/payments/IMRAN1009');
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

async function paidAtGateway() {
  const orderId = (await velmora.getDirectBankingOrderId()) ?? '';
  const payment = { orderId, amount: '10.00', statusCode: '00', channel: 'fpx' };
  return getDirectBankingParams(await local.control.gatewayResult(payment));
}

const refuse =
  (code: string, times = 1) =>
  () =>
    local.control.nextOrder({ codes: [code], times });
const answer = (given: object) => () => local.control.answer({ method: 'POST', path: 'productOrder', ...given });

/** Returns what the customer sees in the end, in the words of the table below. */
async function endingOf(during: PaymentDuring, paidBy: string, prepare: () => unknown) {
  const { store, run, dispatched } = await payingStore('imran');
  store.dispatch(setPaymentAmount(1000, isPurchase(during) ? purchaseOf(during) : null));
  // The errors of an earlier credit must not show.
  store.dispatch(setError('addMoney', { isPending: true }));
  store.dispatch(setError('redirectAfterCreditWallet', { type: 'FAILED' }));
  const directBanking = paidBy === 'bank' ? await paidAtGateway() : undefined;
  await prepare();
  await run(creditWallet(1000, during, directBanking, directBanking && 'molpay'));

  const posts = (await local.control.requests('productOrder')).filter(({ method }) => method === 'POST');
  // A second request would charge the card again. A bank payment may be repeated: the platform credits it only once.
  if (!directBanking) expect(posts).toHaveLength(1);
  const page = jest.mocked(navigate).mock.lastCall?.[0];
  const state = store.getState();
  if (dispatched(ORDER).length > 0) return page ?? 'goes on';
  if (page === 'walletSuccess') return hasErrorSelector(state, 'redirectAfterCreditWallet') ? 'notice' : 'receipt';
  if (page !== 'paymentFailedDuringCreditWallet') return page;
  const error = pageErrorSelector(state, 'addMoney');
  if (error?.title === t('SelectPayment.notArrived.title')) return 'not arrived';
  return error?.isPending ? 'in progress' : 'failure page';
}

describe.each([
  ['completed', 'card', () => {}, 'receipt', 'goes on'],
  ['completed', 'bank', () => {}, 'receipt', 'goes on'],
  ['credited before', 'bank', refuse('DUPLICATED_DIRECT_BANKING'), 'receipt', 'goes on'],
  ['validated before', 'bank', refuse('ALREADY_VALIDATED_ORDER'), 'receipt', 'goes on'],
  ["another customer's", 'bank', refuse('UNAUTHORIZED_ORDER'), 'not arrived', 'not arrived'],
  ['badly signed', 'bank', refuse('BAD_DIRECT_BANKING_SECURITY_KEY'), 'not arrived', 'not arrived'],
  ['refused once', 'bank', refuse('ANY_CODE'), 'receipt', 'goes on'],
  ['refused for ever', 'bank', refuse('ANY_CODE', 0), 'not arrived', 'not arrived'],
  ['refused during a maintenance', 'bank', refuse('CDB_MAINTENANCE'), 'paymentPending', 'paymentPending'],
  ['refused', 'card', refuse('ANY_CODE'), 'failure page', 'notice'],
  ['failed', 'card', () => local.control.nextOrder({ state: 'FAILED' }), 'failure page', 'notice'],
  [
    'accepted without an id',
    'card',
    answer({ body: { status: 'VALIDATED', errorCodeList: [] } }),
    'in progress',
    'paymentPending',
  ],
  ['cut off once', 'bank', answer({ drop: true }), 'receipt', 'goes on'],
  ['answered with 429 for ever', 'bank', answer({ status: 429, times: 0 }), 'paymentPending', 'paymentPending'],
  ['cut off for ever', 'bank', answer({ drop: true, times: 0 }), 'paymentPending', 'paymentPending'],
  ['taken, though the answer is lost', 'card', answer({ drop: true, delivered: true }), 'receipt', 'goes on'],
  [
    'perhaps taken',
    'card',
    () => local.control.answer({ path: 'v1/productOrder', drop: true, times: 0 }),
    'in progress',
    'paymentPending',
  ],
  ['answered with 503', 'card', answer({ status: 503 }), 'failure page', 'notice'],
  ['cut off', 'card', answer({ drop: true }), 'failure page', 'notice'],
])('a credit that is %s, paid by %s', (_, paidBy, prepare, inWalletFlow, inPurchase) => {
  it(`ends a top-up of the wallet with: ${inWalletFlow}`, async () => {
    expect(await endingOf('creditWallet', paidBy, prepare)).toBe(inWalletFlow);
  });

  it(`ends in a purchase with: ${inPurchase}`, async () => {
    const expectChange = jest.spyOn(responseCache, 'expectChange');
    expect(await endingOf('topUp', paidBy, prepare)).toBe(inPurchase);
    if (inPurchase === 'paymentPending') expect(expectChange).toHaveBeenCalled();
  });
});

it.each([
  ['topUp', [BASKET, ORDER], 'false'],
  ['activation', [BASKET, ORDER], 'false'],
  ['creditWallet', [], 'true'],
  ['creditWalletBraintree', [], 'true'],
] as const)('a credit during %s is followed by %j', async (during, orders, notifies) => {
  const { store, run, dispatched } = await payingStore('imran');
  store.dispatch(setPaymentAmount(1000, isPurchase(during) ? purchaseOf(during) : null));
  await run(creditWallet(1000, during));
  expect(dispatched(BASKET, ORDER).map(({ type }) => type)).toEqual(orders);
  expect(purchaseToPaySelector(store.getState())).toBeNull();
  expect(JSON.stringify(await local.control.orders())).toContain(`"sendNotification":"${notifies}"`);
});

it("adds the credit to the balance even if the wallet can't be read afterwards", async () => {
  const { store, run } = await payingStore('imran');
  await local.control.answer({ path: 'accountWallet', status: 500, times: 5 });
  await run(creditWallet(1000, 'topUp'));
  expect(balanceSelector(store.getState())).toBe(3000);
});

it('ignores a second press, but never a result of the gateway', async () => {
  const { store, run } = await payingStore('imran');
  await run(creditWallet(1000, 'creditWallet'), creditWallet(1000, 'creditWallet'));
  expect(await local.control.orders()).toHaveLength(1);

  store.dispatch(setLoading('activateSim', true));
  await run(creditWallet(1000, 'creditWallet', await paidAtGateway(), 'molpay'));
  expect(await local.control.orders()).toHaveLength(2);
});

it.each([
  ['imran', 0, 'default', true],
  ['imran', -500, 'onlinebanking', true],
  ['imran', 0.4, 'creditcard', true],
  ['imran', 1000, null, false],
  ['chen', 1000, 'default', false],
] as const)("%s can't top up %d cents by %s", async (customer, cents, method, isTold) => {
  const { run, beginnings } = await payingStore(customer);
  await run(setPaymentAmount(cents), setPaymentMethod(method), topUpWallet());
  expect(beginnings()).toBe(0);
  expect(toastOutlet.current()?.error ?? false).toBe(isTold);
});

it.each<[string, () => unknown]>([
  [
    'may have reached the platform or not',
    () => jest.spyOn(velmora, 'creditWallet').mockRejectedValueOnce(new OrderOutcomeUnknown()),
  ],
  ['was refused during a maintenance', refuse('CDB_MAINTENANCE')],
  ['was accepted without an id', answer({ body: { status: 'VALIDATED', errorCodeList: [] } })],
])("a payment that %s is credited once, after the same customer's next sign-in", async (_, prepare) => {
  const { store, run } = await payingStore('imran');
  const directBanking = await paidAtGateway();
  await prepare();
  await run(creditWallet(1000, 'creditWallet', directBanking, 'molpay'));
  store.dispatch(resetCustomerData());

  await payingStore('ben');
  const next = await payingStore('imran');
  await untilTrue(() => callsTo('dialog.show').length > 0);
  expect(callsTo('dialog.show')).toMatchObject([[{ text: expect.stringContaining('RM10') }]]);
  const credits = (await local.control.orders()).filter(({ state }) => state);
  expect(credits.map(({ customer }) => customer)).toEqual(['imran@example.com']);
  expect((await local.control.customer('imran@example.com')).accountWallet.amount).toBe(3000);
  expect(await bankPaymentsOf(customerExternalIdSelector(next.store.getState()) ?? 'nobody')).toEqual([]);
});

it.each([
  ['arrives first, and is announced', () => {}, 3000],
  ["isn't paid again while the platform refuses it", refuse('CDB_MAINTENANCE', 2), 2000],
])('an earlier payment %s when the customer tops up her wallet again', async (_, prepare, balance) => {
  const { store, run } = await payingStore('imran');
  await prepare();
  const directBanking = await paidAtGateway();
  const payment = { orderId: String(directBanking.orderId), amount: 1000, during: 'topUp', directBanking } as const;
  await noteBankPayment('IMRAN1009', { ...payment, state: 'owed' });

  await run(setPaymentAmount(1000), setPaymentMethod('default'), topUpWallet());
  await untilTrue(() => callsTo('dialog.show').length > 0 || toastOutlet.current() !== null);
  expect((await local.control.customer('imran@example.com')).accountWallet.amount).toBe(balance);
  expect(balanceSelector(store.getState())).toBe(balance);
});

it('asks only once before a second top-up while her card is still being charged for the first', async () => {
  const { run, dispatched } = await payingStore('imran');
  await local.control.nextOrder({ state: 'IN_PROGRESS' });
  await run(creditWallet(1000, 'creditWallet'));
  preview.answers['dialog.show'] = t('SelectPayment.unconfirmed.payAgain');
  await run(setPaymentAmount(1000), setPaymentMethod('default'), topUpWallet());
  expect(dispatched(creditWallet.type)).toHaveLength(2);
  expect(callsTo('dialog.show')).toMatchObject([[{ title: t('SelectPayment.underWay.title') }]]);
});

it('makes no new payment if the earlier one arrives while she is being asked about it', async () => {
  const { run } = await payingStore('imran');
  const directBanking = await paidAtGateway();
  const payment = { orderId: String(directBanking.orderId), amount: 1000, during: 'topUp', directBanking } as const;
  await noteBankPayment('IMRAN1009', { ...payment, state: 'owed' });
  await local.control.nextOrder({ state: 'IN_PROGRESS' });
  jest.spyOn(dialog, 'show').mockImplementationOnce(async () => {
    const [credit] = await local.control.orders();
    await local.control.endOrder(credit?.uuid ?? '', 'COMPLETED');
    return t('SelectPayment.unconfirmed.payAgain');
  });

  await run(setPaymentAmount(1000), setPaymentMethod('default'), topUpWallet());
  await untilTrue(() => callsTo('dialog.show').length > 0);
  expect(callsTo('dialog.show')).toMatchObject([[{ title: t('Dashboard.MyWallet.creditWallet.arrivedTitle') }]]);
  expect((await local.control.customer('imran@example.com')).accountWallet.amount).toBe(3000);
});
