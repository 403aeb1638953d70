import {
  fetchCustomerWalletSuccess,
  hasModifiedIdNumber,
  ownerIdSelector,
  setIdentificationTimestamp,
} from '@/features/account/state';
import {
  currentSubscriptionSelector,
  fetchAll,
  selectSubscription,
  subscriptionsSelector,
} from '@/features/dashboard/state';
import { setLineToActivate, setSIMCardNumber, SIMSerialNumberSelector } from '@/features/lines/state';
import { acceptedInvitationSelector, promotionSelector, verifyGodfather } from '@/features/loyalty/state';
import { clearChosenPhoneNumber } from '@/features/ordering/state';
import { purchaseCredited, purchaseOrdered, setPaymentAmount } from '@/features/payments/state';
import { bankPaymentsOf, noteBankPayment } from '@/features/payments/state/gateway/bankPayments';
import { addOptionToNewOffer, newOfferOptionsSelector, setPlanValidity } from '@/features/plans/state';
import { t } from '@/i18n';
import { platformNow, velmora, type OrderAnswer } from '@/platform';
import { isLoadingSelector } from '@/services/loadingStatus';
import { navigate } from '@/services/navigation';
import { resetCustomerData, type AppStore } from '@/services/store';
import { Toast, toastOutlet } from '@/services/toast';
import { runOn, storeAtCheckout } from '@test/activation';
import { signInTo, until, untilLoaded } from '@test/appStore';
import { withLocalPlatform } from '@test/localPlatform';
import { purchaseOf } from '@test/payments';
import { voucherApplied } from '@test/promotions';

import { acceptSimCard, activateSimCall, activateSimSaga, activationAmountSelector, setActivationPurpose } from '..';
import { activateSim, confirmSubscriptionDuringActivate } from './actions';

jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

const local = withLocalPlatform();

afterEach(() => {
  Toast.hide();
  jest.restoreAllMocks();
  jest.mocked(navigate).mockClear();
});

const refusal = (...errorCodeList: string[]): OrderAnswer => ({ uuid: 'uuid', status: 'REFUSED', errorCodeList });
const answering = (answer: OrderAnswer) => jest.spyOn(velmora, 'activateSim').mockResolvedValue(answer);
const openedPages = () => jest.mocked(navigate).mock.calls.map(([, params]) => params?.screen);
const toast = () => toastOutlet.current()?.message;

/** Resolves when the app no longer waits for the order's end. */
async function activate(store: AppStore) {
  store.dispatch(activateSim());
  await until(store, state => isLoadingSelector(state, 'redirectAfterActivating'));
  await untilLoaded(store, 'redirectAfterActivating');
}

test.each([
  [['OTHER', 'MSISDN_NOT_AVAILABLE'], false, 1, 'SignUp.ChooseNumber.numberNotAvailable', 'chooseNumberDuringActivate'],
  [['PASSWORD_STRENGTH_TOO_LOW'], false, 1, 'error.passwordStrengthLow', undefined],
  [['ESIM_NOT_AVAILABLE'], true, 2, 'error.default', undefined],
  [['PLAN_EXPIRED_OFFER_1'], true, 1, 'SignUp.ConfirmPlan.expiredOffer', undefined],
  [['OTHER', 'EXPIRED_OFFER'], true, 1, 'error.default', undefined],
  [['VALIDATED_IDENTIFICATION_NOT_FOUND'], false, 1, undefined, 'idvVerificationFailed'],
  [['NO_INDIVIDUAL_IDENTIFICATION'], true, 2, 'error.default', undefined],
  [
    ['NOT_FIRST_SUBSCRIPTION'],
    true,
    1,
    'SignUp.ConfirmPlan.referralPromotion.invalid.notEligibleActivationBonus',
    undefined,
  ],
] as const)('the refusal %j gives error: %s after %i orders', async (codes, error, orders, text, page) => {
  const store = await storeAtCheckout('dina', { isEsim: true });
  const sent = answering(refusal(...codes));

  expect(await runOn(store, activateSimSaga)).toEqual({ error, errorCodeList: codes });
  expect(sent).toHaveBeenCalledTimes(orders);
  expect(toast()).toBe(text && t(text));
  expect(openedPages()).toEqual(page ? [page] : []);
  expect(isLoadingSelector(store.getState(), 'activateSim')).toBe(false);
});

test.each<OrderAnswer>([null, { errorCodeList: [] }, refusal()])('the answer %j means a failure', async answer => {
  const store = await storeAtCheckout('dina');
  answering(answer);
  expect(await runOn(store, activateSimSaga)).toEqual({ error: true, errorCodeList: [] });
  expect(openedPages()).toEqual([]);
});

test('a taken eSIM is replaced by a free one with the same offer, and the last answer counts', async () => {
  const store = await storeAtCheckout('dina', { isEsim: true });
  const sent = answering(refusal('PASSWORD_STRENGTH_TOO_LOW')).mockResolvedValueOnce(refusal('ESIM_NOT_AVAILABLE'));
  store.dispatch(hasModifiedIdNumber());

  expect(await runOn(store, activateSimSaga)).toEqual({ error: false, errorCodeList: ['PASSWORD_STRENGTH_TOO_LOW'] });
  const same = { options: [{ name: 'OZDATA20GB' }, { name: 'OZVOICE_2_100' }], customer: { hasEditedNRIC: true } };
  expect(sent.mock.calls).toMatchObject([
    [{ ...same, simSerialNumber: '896000000000009002' }],
    [{ ...same, simSerialNumber: '896000000000009001' }],
  ]);
});

test('with no eSIM left, the activation fails and keeps its serial', async () => {
  const store = await storeAtCheckout('dina', { isEsim: true });
  answering(refusal('ESIM_NOT_AVAILABLE'));
  jest.spyOn(velmora, 'getAvailableEsimSerialNumber').mockResolvedValue(null);

  expect(await runOn(store, activateSimSaga)).toMatchObject({ error: true });
  expect(toast()).toBe(t('error.noESim'));
  expect(SIMSerialNumberSelector(store.getState())).toBe('896000000000009002');
});

test.each<[string, (store: AppStore) => unknown]>([
  ['a serial', store => store.dispatch(setSIMCardNumber(''))],
  ['a number', store => store.dispatch(clearChosenPhoneNumber())],
  ['a plan', store => store.dispatch(addOptionToNewOffer(null, newOfferOptionsSelector(store.getState())))],
])('without %s nothing is sent', async (_, takeAway) => {
  const store = await storeAtCheckout('dina');
  takeAway(store);
  expect(await runOn(store, activateSimSaga)).toMatchObject({ error: true });
  expect(await local.control.orders()).toEqual([]);
});

test('two starts send one order, which charges what was quoted for 90 days and an eSIM', async () => {
  const store = await storeAtCheckout('dina', { isEsim: true, options: ['OZDATA40GB'] });
  const { BONUS = [] } = await velmora.getCatalog();
  store.dispatch(setPlanValidity(BONUS.find(({ name }) => name === 'UPFRONT_DISCOUNT_90DAYS')));
  expect(activationAmountSelector(store.getState())).toBe(8630);

  store.dispatch(activateSim());
  await activate(store);

  expect(await local.control.orders()).toMatchObject([{ state: 'COMPLETED' }]);
  expect((await local.control.customer('dina@example.com')).paymentRequest).toMatchObject([{ amount: 8630 }]);
});

test('an accepted order is not placed again, although its SIM, plan and number are still in the store', async () => {
  const store = await storeAtCheckout('dina', { isEsim: true });
  await activate(store);

  const sent = answering(null);
  expect(await runOn(store, activateSimSaga)).toMatchObject({ error: true });
  expect(sent).not.toHaveBeenCalled();
});

test('money that was paid before the identity check counts as spent by the order that follows the check', async () => {
  const { accountWallet } = await local.control.customer('dina@example.com');
  await local.control.changeCustomer('dina@example.com', { accountWallet: { ...accountWallet, amount: 10_000 } });
  const store = await storeAtCheckout('dina');
  const owner = ownerIdSelector(store.getState()) ?? '';
  await noteBankPayment(owner, { orderId: 'X', amount: 5000, during: 'activation', state: 'credited' });
  store.dispatch(setPaymentAmount(5000, { ...purchaseOf('activation'), subject: { kind: 'activation', line: null } }));
  store.dispatch(purchaseOrdered());

  store.dispatch(setIdentificationTimestamp(platformNow()));
  await runOn(store, activateSimSaga);
  expect(openedPages()).toEqual(['idVerificationInProgress']);
  // The payment pages must not take it for a purchase that they belong to.
  expect(store.getState().selectPayment).toMatchObject({ amount: null, purchase: null, isOrdered: false });
  store.dispatch(setIdentificationTimestamp(null));
  await activate(store);
  expect(await bankPaymentsOf(owner)).toEqual([]);
});

test('a customer who has paid by bank reads that her money is safe only if the activation fails', async () => {
  const store = await storeAtCheckout('dina');
  [purchaseCredited(), fetchCustomerWalletSuccess({ amount: 3180 })].forEach(store.dispatch);
  store.dispatch(setIdentificationTimestamp(platformNow()));
  await runOn(store, activateSimSaga);
  expect([openedPages(), toast()]).toEqual([['idVerificationInProgress'], undefined]);

  store.dispatch(setIdentificationTimestamp(null));
  for (const answer of [refusal('PASSWORD_STRENGTH_TOO_LOW'), null]) {
    Toast.hide();
    answering(answer);
    await runOn(store, activateSimSaga);
    expect(toast()).toContain(t('SelectPayment.keptSafe'));
  }
});

test('a payment that is still open is not taken for paid when the identity check ends', async () => {
  const store = await storeAtCheckout('ben');
  store.dispatch(setPaymentAmount(5000, { ...purchaseOf('activation'), subject: { kind: 'activation', line: null } }));
  store.dispatch(setIdentificationTimestamp(platformNow()));
  await runOn(store, activateSimSaga);
  store.dispatch(setIdentificationTimestamp(null));
  answering(refusal('PAYMENT_REFUSED'));
  await runOn(store, activateSimSaga);
  // The chooser would let the customer pay again without asking about the open payment.
  expect(navigate).toHaveBeenCalledTimes(1);
  expect(openedPages()).toEqual(['idVerificationInProgress']);
});

describe('an activation with an invitation', () => {
  async function accepted() {
    const store = await storeAtCheckout('dina');
    store.dispatch(verifyGodfather('AINAX1001'));
    await untilLoaded(store, 'verifyGodfather');
    return store;
  }

  test.each([
    ['COMPLETED', null],
    ['FAILED', 'AINAX1001'],
  ] as const)('that ends as %s leaves %s', async (state, code) => {
    const store = await accepted();
    await local.control.nextOrder({ state });
    await activate(store);
    expect(JSON.stringify(await local.control.orders())).toContain('AINAX1001');
    expect(acceptedInvitationSelector(store.getState())).toBe(code);
  });

  test('gives the invitation back even if it fails after the customer has signed out and in again', async () => {
    const store = await accepted();
    await local.control.nextOrder({ state: 'IN_PROGRESS' });
    store.dispatch(activateSim());
    await until(store, state => isLoadingSelector(state, 'redirectAfterActivating'));
    store.dispatch(resetCustomerData());
    await signInTo(store, 'dina');
    expect(acceptedInvitationSelector(store.getState())).toBeNull();

    const [order] = await local.control.orders();
    await local.control.endOrder(order?.uuid ?? '', 'FAILED');
    store.dispatch(fetchAll());
    await until(store, state => acceptedInvitationSelector(state) === 'AINAX1001');
  });
});

test('a serial whose check got no answer is not accepted', async () => {
  const store = await storeAtCheckout('dina');
  jest.spyOn(velmora, 'validateSim').mockResolvedValue(null);
  jest.spyOn(console, 'error').mockImplementation();
  await expect(runOn(store, acceptSimCard, '896000000000000099')).rejects.toThrow('not checked');
});

describe('a customer who has lines', () => {
  async function ainaAtCheckout() {
    const store = await storeAtCheckout('aina');
    store.dispatch(fetchAll());
    await untilLoaded(store, 'fetchAllSubscriptions');
    const lines = subscriptionsSelector(store.getState());
    const [inUse, ordered] = ['ACTIVE', 'CREATED'].map(wanted => lines.find(({ status }) => status === wanted));
    if (!inUse || !ordered) throw new Error('Aina has lost a line');
    return { store, inUse, ordered };
  }

  async function finishSimStep(store: AppStore) {
    store.dispatch(confirmSubscriptionDuringActivate());
    await untilLoaded(store, 'confirmSubscriptionSelectionDuringActivate');
  }

  test('gets a new line even if the dashboard has selected an old one meanwhile', async () => {
    const { store, inUse } = await ainaAtCheckout();
    store.dispatch(selectSubscription(inUse, true));
    const sent = answering(null);
    await runOn(store, activateSimSaga);
    expect(sent.mock.calls).toMatchObject([[{ subscription: null }]]);
  });

  test('activates the ordered line that was chosen, without the voucher of an earlier purchase', async () => {
    const { store, ordered } = await ainaAtCheckout();
    store.dispatch(voucherApplied('HORSE2026', 800));
    store.dispatch(setActivationPurpose({ purpose: 'orderedLine', line: ordered }));
    await finishSimStep(store);
    expect(promotionSelector(store.getState())).toBeNull();

    const sent = answering(null);
    await runOn(store, activateSimCall);
    expect(sent.mock.calls).toMatchObject([[{ subscription: { ouid: ordered.ouid, status: 'CREATED' } }]]);
  });

  test('is asked for the line again if she has selected a line in use after choosing an ordered one', async () => {
    const { store, inUse, ordered } = await ainaAtCheckout();
    store.dispatch(setActivationPurpose({ purpose: 'orderedLine', line: ordered }));
    store.dispatch(selectSubscription(inUse, true));
    await finishSimStep(store);
    expect(currentSubscriptionSelector(store.getState())).toBeNull();
    expect(openedPages()).toEqual(['selectSubscriptionToActivatePage']);
  });
});

describe('the platform holds the order only if it has to check a code', () => {
  const stored = { externalId: 'HORSE2026' };

  test.each([
    { code: 'TYPED', lineHasVoucher: false, held: true, sent: { externalId: 'TYPED' } },
    { code: '', lineHasVoucher: false, held: true, sent: { externalId: '' } },
    { code: 'TYPED', lineHasVoucher: true, held: true, sent: undefined },
    { code: undefined, lineHasVoucher: false, held: false, sent: expect.objectContaining(stored) },
    { code: undefined, lineHasVoucher: true, held: false, sent: undefined },
  ])('code $code, a voucher on the line: $lineHasVoucher', async ({ code, lineHasVoucher, held, sent }) => {
    const store = await storeAtCheckout('gita');
    const lines = await velmora.getSubscriptions();
    jest.spyOn(velmora, 'getSubscriptions').mockResolvedValue(
      lines.map(line => ({
        ...line,
        products: line.products.map(product => (lineHasVoucher ? { ...product, name: 'PVOUCHER' } : product)),
      })),
    );
    store.dispatch(fetchAll());
    await untilLoaded(store, 'fetchAllSubscriptions');
    store.dispatch(setLineToActivate({ ouid: lines[0]?.ouid ?? '' }));
    store.dispatch(voucherApplied('HORSE2026', 800));
    const order = answering(null);

    await runOn(store, activateSimCall, code);
    const [[request] = []] = order.mock.calls;
    expect([request?.held, request?.voucher]).toEqual([held, sent]);
  });
});
