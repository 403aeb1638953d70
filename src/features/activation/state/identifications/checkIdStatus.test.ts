import { setSIMCardNumber } from '@/features/lines/state';
import { activationDelayed, purchaseCredited, purchaseOrdered, setPaymentAmount } from '@/features/payments/state';
import { t } from '@/i18n';
import { trackAnalyticsEvent } from '@/services/analytics';
import { pageErrorSelector } from '@/services/loadingStatus';
import { getCurrentRoute, navigate } from '@/services/navigation';
import type { AppStore } from '@/services/store';
import { Toast, toastOutlet } from '@/services/toast';
import { storeAtCheckout } from '@test/activation';
import { signedInStore, untilLoaded } from '@test/appStore';
import { withIdleClock } from '@test/idleClock';
import { withLocalPlatform } from '@test/localPlatform';
import { purchaseOf } from '@test/payments';

import { activateSimSaga, type ActivationOutcome } from '../activation/activateSimSaga';
import { checkIdStatus, setNextActionResubmission, type IdResubmissionNextAction } from './actions';
import { nextPageAfterIdResubmission } from './selectors';

jest.mock('@/services/analytics');
jest.mock('@/services/navigation', () => ({
  ...jest.requireActual('@/services/navigation'),
  navigate: jest.fn(),
  getCurrentRoute: jest.fn(),
}));
jest.mock('../activation/activateSimSaga');

const local = withLocalPlatform();
withIdleClock();
const SERIAL = '896000000000000099';

async function storeOf(customer: string, serial = '', resubmission: IdResubmissionNextAction = null) {
  const store = await signedInStore(customer);
  store.dispatch(setSIMCardNumber(serial));
  store.dispatch(setNextActionResubmission(resubmission));
  return store;
}

async function check(store: AppStore) {
  jest.clearAllMocks();
  Toast.hide();
  store.dispatch(checkIdStatus());
  await untilLoaded(store, 'checkIdStatus');
  return {
    pages: jest.mocked(navigate).mock.calls.map(([name, params]) => params?.screen ?? name),
    events: jest.mocked(trackAnalyticsEvent).mock.calls.flat(),
    resubmission: nextPageAfterIdResubmission(store.getState()),
  };
}

const VALID = ['id_verification_success', 'ekyc_verification_success'];
const INVALID = ['id_verification_failed', 'ekyc_verification_fail'];

test.each([
  ['aina', '', null, 'selectSimType', VALID],
  ['aina', SERIAL, null, 'selectSimType', VALID],
  ['aina', SERIAL, 'selectSimType', 'selectSimType', VALID],
  ['emir', SERIAL, null, 'idvVerificationFailed', INVALID],
  ['emir', SERIAL, 'swapSim', 'swapSimFailed', INVALID],
] as const)(
  '%s with the serial "%s" and the resubmission %p gets to %s',
  async (customer, serial, next, page, events) => {
    const store = await storeOf(customer, serial, next);
    expect(await check(store)).toEqual({ pages: [page], events, resubmission: null });
    expect(activateSimSaga).not.toHaveBeenCalled();
    const record = pageErrorSelector(store.getState(), 'suspendSwapTerminateLine');
    expect(record?.pageTitle).toBe(page === 'swapSimFailed' ? 'SIM Swap Failed' : undefined);
  },
);

test.each<[ActivationOutcome, string, string[]]>([
  [{ error: false, errorCodeList: [] }, 'idVerificationInProgress', []],
  [{ error: true, errorCodeList: [] }, 'idVerificationInProgress', ['confirmPlanDuringActivate']],
  [
    { error: false, errorCodeList: ['PASSWORD_STRENGTH_TOO_LOW'] },
    'idVerificationInProgress',
    ['confirmPlanDuringActivate'],
  ],
  [{ error: false, errorCodeList: ['MSISDN_NOT_AVAILABLE'] }, 'chooseNumberDuringActivate', []],
  [{ error: true, errorCodeList: [] }, 'dashboard', []],
])('an activation that ends as %j with %s in front opens %j', async (outcome, name, pages) => {
  jest.mocked(getCurrentRoute).mockReturnValue({ key: name, name });
  jest.mocked(activateSimSaga).mockImplementation(function* () {
    return { ...outcome, errorCodeList: [...outcome.errorCodeList] };
  });
  expect((await check(await storeAtCheckout('dina'))).pages).toEqual(pages);
  expect(activateSimSaga).toHaveBeenCalledTimes(1);
});

test('a customer who has paid by bank reads that her money is safe if her identity is refused', async () => {
  const { accountWallet } = await local.control.customer('emir@example.com');
  await local.control.changeCustomer('emir@example.com', { accountWallet: { ...accountWallet, amount: 3180 } });
  const store = await storeAtCheckout('emir');
  const paid = [setPaymentAmount(3180, purchaseOf('activation')), purchaseCredited(), purchaseOrdered()];
  [...paid, activationDelayed(true)].forEach(store.dispatch);
  expect((await check(store)).pages).toEqual(['idvVerificationFailed']);
  expect(toastOutlet.current()?.message).toBe(t('SelectPayment.keptAsCredits', { amount: 'RM31.80' }));
});

test('a customer who cannot be read gets a toast but no verdict, and can still swap after another try', async () => {
  const store = await storeOf('aina', SERIAL, 'swapSim');
  await local.control.answer({ path: 'private/v1/individual', status: 500 });
  expect(await check(store)).toEqual({ pages: [], events: [], resubmission: 'swapSim' });
  expect(toastOutlet.current()?.error).toBe(true);
});
