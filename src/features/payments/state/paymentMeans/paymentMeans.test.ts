import { customPaymentMeanSelector } from '@/features/account/state';
import { t, type TextKey } from '@/i18n';
import { navigate, reset } from '@/services/navigation';
import { Toast, toastOutlet } from '@/services/toast';
import { untilLoaded } from '@test/appStore';
import { withIdleClock } from '@test/idleClock';
import { withLocalPlatform } from '@test/localPlatform';
import { BASKET, ORDER, payingStore, purchaseOf } from '@test/payments';

import { braintreeClientTokenSelector, managedCard, paymentFlows, removePaymentMean, setPaymentAmount } from '..';

jest.mock('@/services/navigation', () => ({
  ...jest.requireActual('@/services/navigation'),
  ...{ navigate: jest.fn(), reset: jest.fn() },
}));

const local = withLocalPlatform();
withIdleClock();

afterEach(() => jest.clearAllMocks());

const card = (kind = 'sample-card') => ({ braintreeNonce: `${kind}.1` });
const pagesOpened = () => jest.mocked(navigate).mock.calls.map(([name]) => name);
const categories = async () => (await local.control.orders()).map(({ order }) => Object(order).category).reverse();

it.each([
  [paymentFlows.powerpass.card, 'newPaymentMeanTopUp'],
  [paymentFlows.activation.card, 'paymentDuringActivate'],
  [managedCard, 'newPaymentMean'],
])('%j fetches a token and opens "%s" once', async ({ refreshPaymentDetails }, page) => {
  const { store, run } = await payingStore('chen');
  await run(refreshPaymentDetails(), refreshPaymentDetails());
  expect(pagesOpened()).toEqual([page]);
  expect(braintreeClientTokenSelector(store.getState())).toBeTruthy();
});

it.each(['powerpass', 'turnBackOn', 'activation'] as const)(
  'a card registered during %s is registered once, and its purchase is ordered without a credit',
  async during => {
    const { run, dispatched, beginnings } = await payingStore('chen');
    const add = paymentFlows[during].card.addPaymentMean(card());
    await run(setPaymentAmount(2000, purchaseOf(during)), add, add);
    expect(dispatched(BASKET, ORDER).map(({ type }) => type)).toEqual([BASKET, ORDER]);
    expect(await categories()).toEqual(['PAYMENT_MEAN']);
    expect(beginnings()).toBe(1);
  },
);

it('credits the wallet from a card registered for it, and keeps a toast that came while the form was open', async () => {
  const { run, beginnings } = await payingStore('chen');
  Toast.showError('Your ticket was not sent.');
  await run(setPaymentAmount(2000), paymentFlows.creditWallet.card.addPaymentMean(card()));
  expect(await categories()).toEqual(['PAYMENT_MEAN', 'ACT']);
  expect(navigate).toHaveBeenCalledWith(
    'walletSuccess',
    expect.objectContaining({ amount: 2000, paymentMethod: 'braintree' }),
  );
  expect(toastOutlet.current()?.message).toBe('Your ticket was not sent.');
  expect(beginnings()).toBe(1);
});

describe.each([
  ['is refused', 'sample-card-refused', undefined, 'declined'],
  ['fails', 'sample-card-declined', undefined, 'declined'],
  [
    'is only acknowledged',
    'sample-card',
    { path: 'productOrder', body: { status: 'ACKNOWLEDGED', errorCodeList: [] } },
    'unanswered',
  ],
  ['meets a 500', 'sample-card', { path: 'productOrder', status: 500 }, 'unanswered'],
  ['may have been taken', 'sample-card', { path: 'v1/productOrder', drop: true, times: 0 }, null],
])('a registration that %s', (_, kind, answer, setback) => {
  it.each([
    ['cardRegistrationIssue', 'topUp'],
    ['cardRegistrationIssueDuringActivate', 'activation'],
  ] as const)(`buys nothing, and opens %s as ${setback}`, async (page, during) => {
    const { run, dispatched } = await payingStore('chen');
    if (answer) await local.control.answer(answer);
    await run(setPaymentAmount(2000, purchaseOf(during)), paymentFlows[during].card.addPaymentMean(card(kind)));
    expect(dispatched(ORDER)).toEqual([]);
    const opened = [page, { isUnanswered: setback === 'unanswered' }];
    expect(jest.mocked(navigate).mock.calls).toEqual(setback ? [opened] : []);
    // No toast beside the page, because it would cover the page's message.
    expect(toastOutlet.current()?.message).toBe(setback ? undefined : t('SelectPayment.cardPending'));
  });

  it('shows a toast in payments management', async () => {
    const { run } = await payingStore('chen');
    if (answer) await local.control.answer(answer);
    await run(managedCard.addPaymentMean(card(kind)));
    expect(toastOutlet.current()?.message).toBe(t(setback ? 'error.changePaymentFailed' : 'error.orderInProgress'));
    expect(pagesOpened()).toEqual([]);
    expect(reset).toHaveBeenCalledTimes(1);
  });
});

it('a new means takes the place of the old one in payments management', async () => {
  const { store, run } = await payingStore('aina');
  const old = customPaymentMeanSelector(store.getState());
  await run(managedCard.addPaymentMean(card('sample-paypal')));
  expect(JSON.stringify(await local.control.orders())).toContain(`"OLD_PAYMENT_MEAN_OUID":"${old?.ouid}"`);
  expect(customPaymentMeanSelector(store.getState())?.characteristics?.type).toBe('PAYPAL');
});

it('leaves the card of a SIM order to that order', async () => {
  const { store, run, dispatched } = await payingStore('chen');
  await run(setPaymentAmount(1000, purchaseOf('orderSim')), paymentFlows.orderSim.card.addPaymentMean(card()));
  expect(store.getState().payment).toMatchObject(card());
  expect(dispatched(ORDER)).toHaveLength(1);
  expect(await categories()).toEqual([]);
});

it.each<[string, () => Promise<unknown>, isKept: boolean, toast: TextKey | null]>([
  ['is accepted', async () => {}, false, null],
  [
    'is accepted, before every read fails',
    () => local.control.answer({ method: 'GET', path: '/private/', status: 500, times: 99 }),
    false,
    null,
  ],
  ['is refused', () => local.control.nextOrder({ codes: ['ANY_CODE'] }), true, 'error.changePaymentFailed'],
  [
    'gets no answer',
    () => local.control.answer({ path: 'v1/productOrder', drop: true, times: 0 }),
    true,
    'error.mayRepeat',
  ],
])('a removal that %s', async (_, prepare, isKept, toastKey) => {
  const { store } = await payingStore('aina');
  await prepare();
  store.dispatch(removePaymentMean());
  await untilLoaded(store, 'removePayment');
  expect(customPaymentMeanSelector(store.getState()) !== undefined).toBe(isKept);
  expect(toastOutlet.current()?.message).toBe(toastKey ? t(toastKey) : undefined);
});
