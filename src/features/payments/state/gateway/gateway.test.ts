import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { preview } from '@/device/standIns/preview';
import { paymentGateway } from '@/device/vendors/payment/paymentGateway';
import { setLoading } from '@/services/loadingStatus';
import { navigate } from '@/services/navigation';
import { toastOutlet } from '@/services/toast';
import { untilLoaded } from '@test/appStore';
import { callsTo } from '@test/device';
import { withLocalPlatform } from '@test/localPlatform';
import { payingStore, purchaseOf } from '@test/payments';

import { canUseGateway, isDuringActivationSelector, paymentFlows, setPaymentAmount, type PurchaseDuring } from '..';

jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

const local = withLocalPlatform();

const account = {
  merchant_id: 'the-merchant',
  username: 'the-user',
  password: 'the-password',
  app_name: 'the-app',
  verification_key: 'the-key',
  currency: 'MYR',
  country: 'MY',
  sandbox_mode: false,
  dev_mode: true,
};

beforeEach(() => jest.replaceProperty(AppConfig, 'envConfig', { ...AppConfig.envConfig, MOLPAY: account }));

afterEach(() => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

const { startMolpay, startEWallet, card } = paymentFlows.topUp;

async function pay(start: { type: string }, result: unknown, during: PurchaseDuring | null = 'topUp') {
  const paying = await payingStore('imran');
  const gateway = jest.spyOn(paymentGateway, 'pay');
  preview.answers['paymentGateway.pay'] =
    typeof result === 'string' || result instanceof Error ? result : JSON.stringify(result);
  await paying.run(setPaymentAmount(1050, during && purchaseOf(during)), start);
  return { ...paying, sent: gateway.mock.calls.map(([parameters]) => parameters) };
}

const credits = ['CREDIT_WALLET', 'CREDIT_WALLET_PENDING_FAILED'];

it('gives the gateway the account, the bill and the order, and leaves no password in the recorded calls', async () => {
  const common = {
    mp_merchant_ID: 'the-merchant',
    mp_username: 'the-user',
    mp_password: 'the-password',
    mp_app_name: 'the-app',
    mp_verification_key: 'the-key',
    mp_currency: 'MYR',
    mp_country: 'MY',
    mp_bill_mobile_edit_disabled: false,
    mp_bill_email_edit_disabled: true,
    mp_bill_name: expect.stringMatching(/^Imran/i),
    mp_bill_email: 'imran@example.com',
    mp_bill_mobile: '0128881000',
    mp_order_ID: expect.stringMatching(/^IMRAN/),
    mp_amount: 10.5,
    mp_bill_description: 'Zorbik Payment',
  };
  const banks = AppConfig.envConfig.MOLPAY_ALLOWED_CHANNELS;
  expect((await pay(startMolpay(), {})).sent).toStrictEqual([
    {
      ...common,
      mp_channel: null,
      mp_express_mode: false,
      mp_allowed_channels: banks,
      mp_sandbox_mode: false,
      mp_dev_mode: true,
    },
  ]);
  expect((await pay(startEWallet('BOOST'), {})).sent.at(-1)).toStrictEqual({
    ...common,
    mp_channel: 'BOOST',
    mp_express_mode: true,
  });
  expect(JSON.stringify(preview.calls)).not.toMatch(/the-password|the-key/);
});

it.each(['creditWallet', 'topUp', 'powerpass', 'roaming', 'activation', 'orderSim', 'turnBackOn'] as const)(
  'a pending payment during %s is shown as pending, even while the platform refuses credits',
  async during => {
    await local.control.nextOrder({ codes: ['CDB_MAINTENANCE'], times: 0 });
    const flow = paymentFlows[during];
    for (const [start, paymentMethod] of [
      [flow.startMolpay(), 'molpay'],
      [flow.startEWallet('alipay'), 'eWallet'],
    ] as const) {
      const { store, dispatched } = await pay(start, { status_code: '22' }, during === 'creditWallet' ? null : during);
      expect(dispatched(...credits)).toMatchObject([
        { type: credits[1], payload: { amount: 1050, during, paymentMethod } },
      ]);
      expect(navigate).toHaveBeenLastCalledWith('paymentPending', { cannotGoBack: true, paymentMethod });
      expect(isDuringActivationSelector(store.getState())).toBe(during === 'activation');
    }
  },
);

it("passes a paid result on under the platform's names, and lets no other payment start in between", async () => {
  const { dispatched, beginnings } = await pay(startMolpay(), {
    status_code: '00',
    amount: '10.50',
    app_code: 'code',
    chksum: 'sum',
    order_id: 'order',
    msgType: 'C4',
    paydate: '1767225600',
    txn_ID: 'G-1',
    channel: 'fpx',
    err_desc: '',
    error_message: 'message',
    error_code: 'none',
  });
  const directBanking = {
    statusCode: '00',
    amount: '10.50',
    appCode: 'code',
    securityKey: 'sum',
    orderId: 'order',
    messageType: 'C4',
    transactionDate: '1767225600',
    transactionId: 'G-1',
    channel: 'fpx',
    errorDesc: 'message',
    errorCode: 'none',
  };
  expect(dispatched(...credits)).toMatchObject([{ type: 'CREDIT_WALLET', payload: { amount: 1050, directBanking } }]);
  expect(beginnings()).toBe(1);
});

it.each([
  [{ StatCode: '00', TranID: '1', VrfKey: 'key' }, paymentFlows.activation.startMolpay(), 'activation', 'molpay'],
  [{ StatCode: '11', ErrorDesc: 'Cancelled' }, paymentFlows.creditWallet.startMolpay(), null, 'molpay'],
  [{ status: '00' }, startEWallet('BOOST'), 'topUp', 'eWallet'],
  [{ status: '408' }, startMolpay(), 'topUp', 'molpay'],
  ['{ "status_code" = 00; }', startMolpay(), 'topUp', 'molpay'],
] as const)("the result %j of another SDK is shown as pending, and isn't credited", async (...row) => {
  const [result, start, during, paymentMethod] = row;
  const { store, dispatched } = await pay(start, result, during);
  expect(dispatched(...credits)).toEqual([]);
  expect(jest.mocked(navigate).mock.calls).toEqual([['paymentPending', { cannotGoBack: true, paymentMethod }]]);
  expect(isDuringActivationSelector(store.getState())).toBe(during === 'activation');
  expect(callsTo('crashReports.recordError')).toHaveLength(1);
});

const declined = { status_code: '11', error_message: 'No funds' };

it.each([
  ['a bank declines', startMolpay(), declined, [['paymentFailed', { errorMsg: 'No funds' }]], false],
  ['an e-wallet declines', startEWallet('BOOST'), declined, [['paymentFailed', undefined]], false],
  [
    'a top-up is declined',
    paymentFlows.creditWallet.startMolpay(),
    declined,
    [['paymentFailedDuringCreditWallet', { errorMsg: 'No funds' }]],
    false,
  ],
  ['an e-wallet is left (C6)', startEWallet('BOOST'), { status_code: '22', msgType: 'C6' }, [], false],
  ['an e-wallet is left (D8)', startEWallet('BOOST'), { status_code: '22', msgType: 'D8' }, [], false],
  ['the result has no known field', startMolpay(), {}, [['paymentFailed', { errorMsg: null }]], false],
  [
    "the payment didn't start",
    startMolpay(),
    { status: false, error_code: 'P03' },
    [['paymentFailed', { errorMsg: null }]],
    false,
  ],
  ['the gateway fails', startMolpay(), new Error('No screen'), [], true],
])('nothing is credited when %s', async (_, start, result, pages, hasToast) => {
  const { dispatched } = await pay(start, result, start.type.endsWith('CREDIT_WALLET') ? null : 'topUp');
  expect(dispatched(...credits)).toEqual([]);
  expect(jest.mocked(navigate).mock.calls).toEqual(pages);
  expect(toastOutlet.current()?.error ?? false).toBe(hasToast);
});

it.each([
  [startMolpay(), { directBankingOrderId: 'STRANGER-1' }, 0],
  [startEWallet('BOOST'), { directBankingOrderId: 'STRANGER-1' }, 1],
  [startEWallet('BOOST'), {}, 0],
])('%j with the order id %j opens the gateway %d times', async (start, body, times) => {
  await local.control.answer({ path: 'directBankingOrderId', body });
  expect((await pay(start, declined)).sent).toHaveLength(times);
});

it.each([
  'refreshPaymentDetails',
  'startMolpay',
  'startEWallet',
  'confirmPayment',
  'addMoney',
  'tellBankPayments',
  'topUpConfirmation',
  'activateSim',
  'confirmPlan',
  'changePlanConfirmation',
] as const)('no payment starts while "%s" runs', async key => {
  const { store, dispatched } = await payingStore('imran');
  await untilLoaded(store, 'tellBankPayments');
  const before = dispatched(setLoading.type).length;
  const starts = [startMolpay(), startEWallet('BOOST'), card.refreshPaymentDetails()];
  [setPaymentAmount(1050), setLoading(key, true), ...starts].forEach(action => store.dispatch(action));
  expect(dispatched(setLoading.type).slice(before)).toEqual([setLoading(key, true)]);
});

it.each([
  ['in the web build', () => jest.replaceProperty(platform, 'os', 'web')],
  ['without its module', () => jest.spyOn(paymentGateway, 'isInstalled').mockReturnValue(false)],
  ['without its settings', () => Object.assign(AppConfig.envConfig, { MOLPAY: undefined })],
  ['where it is turned off', () => jest.replaceProperty(AppConfig, 'canUseOnlineBanking', false)],
])('there is no gateway %s', (_, takeAway) => {
  expect(canUseGateway()).toBe(true);
  takeAway();
  expect(canUseGateway()).toBe(false);
});
