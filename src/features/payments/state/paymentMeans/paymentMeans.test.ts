import { take } from 'typed-redux-saga';

import { customPaymentMeanSelector } from '@/features/account/state';
import { activateSimSaga } from '@/features/activation/state';
import { confirmSignUp } from '@/features/ordering/state';
import { changePlan, updateChangePlanDate } from '@/features/plans/state';
import { buyRoamingPackage, topUp } from '@/features/topup/state';
import { t } from '@/i18n';
import { back, navigate, pop, reset } from '@/services/navigation';
import { toastOutlet } from '@/services/toast';
import { untilLoaded } from '@test/appStore';
import { withLocalPlatform } from '@test/localPlatform';
import { payingStore, PURCHASES } from '@test/payments';

import * as payments from '..';
import { changePaymentMeanOnDashboard, paymentMeanSelector, removePaymentMean } from '..';

jest.mock('@/services/navigation', () => ({
  ...jest.requireActual('@/services/navigation'),
  ...{ navigate: jest.fn(), pop: jest.fn(), back: jest.fn(), reset: jest.fn() },
}));
jest.mock('@/features/activation/state/activation/activateSimSaga', () => ({ activateSimSaga: jest.fn() }));
jest.mock('@/features/ordering/state/placement/confirmSignUp', () => ({ confirmSignUp: jest.fn() }));

const local = withLocalPlatform();

afterEach(() => jest.clearAllMocks());

const card = (kind = 'sample-card') => ({ braintreeNonce: `${kind}.1` });
const pagesOpened = () => jest.mocked(navigate).mock.calls.map(([name]) => name);
const categories = async () => (await local.control.orders()).map(({ order }) => Object(order).category).reverse();

it.each([
  [payments.refreshPaymentDetailsDuringOrderSim(), 'payment'],
  [payments.refreshPaymentDetailsDuringActivate(), 'paymentDuringActivate'],
  [payments.refreshPaymentDetailsDuringCreditWallet(), 'newPaymentMeanCreditWallet'],
  [payments.refreshPaymentDetailsDuringTopUp(), 'newPaymentMeanTopUp'],
  [payments.refreshPaymentDetailsDuringRoaming(), 'newPaymentMeanRoaming'],
  [payments.refreshPaymentDetailsDuringTurnBackOn(), 'newPaymentMeanTurnBackOn'],
  [payments.refreshPaymentDetailsOnDashboard(), 'newPaymentMean'],
])('%j fetches a token and opens "%s" once', async (action, page) => {
  const { store, run } = await payingStore('chen');
  await run(action, action);
  expect(pagesOpened()).toEqual([page]);
  expect(payments.braintreeClientTokenSelector(store.getState())).toBeTruthy();
});

it.each([
  [payments.addPaymentMeanDuringTopUp(card()), [topUp()]],
  [payments.addPaymentMeanDuringRoaming(card()), [buyRoamingPackage()]],
  [payments.addPaymentMeanDuringTurnBackOn(card()), [updateChangePlanDate(null), changePlan(true)]],
])('%j registers the card once, and buys without a credit', async (action, purchase) => {
  const { run, dispatched, beginnings } = await payingStore('chen');
  await run(action, action);
  expect(dispatched(...PURCHASES)).toEqual(purchase);
  expect(await categories()).toEqual(['PAYMENT_MEAN']);
  expect(beginnings()).toBe(1);
});

it('credits the wallet from a card that was registered for it', async () => {
  const { run, beginnings } = await payingStore('chen');
  await run(payments.setPaymentAmount(2000), payments.addPaymentMeanDuringCreditWallet(card()));
  expect(await categories()).toEqual(['PAYMENT_MEAN', 'ACT']);
  expect(navigate).toHaveBeenCalledWith(
    'walletSuccess',
    expect.objectContaining({ amount: 2000, paymentMethod: 'braintree' }),
  );
  expect(beginnings()).toBe(1);
});

it.each([
  [false, [], [], 0],
  [true, ['PAYMENT_REFUSED'], [[3]], 0],
  [true, ['GODFATHER_GODCHILD_NRIC'], [[3]], 1],
])(
  'an activation by card (failing: %s, with %j) pops %j and goes back %d more',
  async (error, errorCodeList, pops, backs) => {
    jest.mocked(activateSimSaga).mockImplementation(function* () {
      return { error, errorCodeList };
    });
    await (await payingStore('chen')).run(payments.addPaymentMeanDuringActivate(card()));
    expect(activateSimSaga).toHaveBeenCalledTimes(1);
    expect(jest.mocked(pop).mock.calls).toEqual(pops);
    expect(back).toHaveBeenCalledTimes(backs);
  },
);

describe.each([
  ['is refused', 'sample-card-refused', undefined, true],
  ['fails', 'sample-card-declined', undefined, true],
  [
    'is only acknowledged',
    'sample-card',
    { path: 'productOrder', body: { status: 'ACKNOWLEDGED', errorCodeList: [] } },
    true,
  ],
  ['meets a 500', 'sample-card', { path: 'productOrder', status: 500 }, true],
  ["can't be followed", 'sample-card', { path: 'sandBoxUuid', status: 500 }, false],
])('a registration that %s', (_, kind, answer, hasFailed) => {
  async function register(action: (info: payments.PaymentInfo) => { type: string }) {
    const { run, dispatched } = await payingStore('chen');
    if (answer) await local.control.answer(answer);
    await run(action(card(kind)));
    expect(dispatched(...PURCHASES)).toEqual([]);
    expect(activateSimSaga).not.toHaveBeenCalled();
  }

  it.each([
    ['cardRegistrationIssue', payments.addPaymentMeanDuringTopUp],
    ['cardRegistrationIssueDuringActivate', payments.addPaymentMeanDuringActivate],
  ])(`buys nothing, and opens %s: ${hasFailed}`, async (page, action) => {
    await register(action);
    expect(pagesOpened()).toEqual(hasFailed ? [page] : []);
  });

  it('is told by a toast in payments management', async () => {
    await register(changePaymentMeanOnDashboard);
    expect(toastOutlet.current()?.message).toBe(t(hasFailed ? 'error.changePaymentFailed' : 'error.orderInProgress'));
    expect(pagesOpened()).toEqual([]);
    expect(reset).toHaveBeenCalledTimes(1);
  });
});

it('a new means takes the place of the old one in payments management', async () => {
  const { store, run } = await payingStore('aina');
  const old = customPaymentMeanSelector(store.getState());
  await run(changePaymentMeanOnDashboard(card('sample-paypal')));
  expect(JSON.stringify(await local.control.orders())).toContain(`"OLD_PAYMENT_MEAN_OUID":"${old?.ouid}"`);
  expect(customPaymentMeanSelector(store.getState())?.characteristics?.type).toBe('PAYPAL');
});

it('keeps the nonce for the SIM order, and no longer', async () => {
  const { store } = await payingStore('chen');
  jest.mocked(confirmSignUp).mockImplementation(function* () {
    yield* take('ANSWERED');
    return { error: true };
  });
  store.dispatch(payments.addPaymentMeanDuringOrderSim(card()));
  expect(paymentMeanSelector(store.getState())).toEqual(card());

  store.dispatch({ type: 'ANSWERED' });
  expect(paymentMeanSelector(store.getState())).toBeNull();
  expect(payments.isPaymentRunningSelector(store.getState())).toBe(false);
});

it.each([
  [[], false, undefined],
  [['PAYMENT_MEAN_NOT_REMOVABLE'], true, "We couldn't change your payment method. Try again."],
])('a removal that meets %j keeps the means: %s', async (codes, isKept, toast) => {
  const { store } = await payingStore('aina');
  await local.control.nextOrder({ codes });
  store.dispatch(removePaymentMean());
  await untilLoaded(store, 'removePayment');
  expect(customPaymentMeanSelector(store.getState()) !== undefined).toBe(isKept);
  expect(toastOutlet.current()?.message).toBe(toast);
});
