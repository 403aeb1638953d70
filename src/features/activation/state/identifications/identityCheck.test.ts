import { AppConfig } from '@/config';
import { preview } from '@/device/standIns/preview';
import {
  customerIdNumberSelector,
  customerSelector,
  fetchCustomer,
  getDocumentCheckStatusSelector,
  identificationProcessStartTimestamp,
} from '@/features/account/state';
import { velmora } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { navigate } from '@/services/navigation';
import type { AppStore } from '@/services/store';
import { Toast, toastOutlet } from '@/services/toast';
import { signedInStore, until, untilLoaded } from '@test/appStore';
import { callsTo } from '@test/device';
import { withLocalPlatform } from '@test/localPlatform';

import { confirmPersonalInfo, getDocumentCheck, setNextActionResubmission, submitSelfie } from './actions';
import { identificationDocumentSelector, identificationsSelector, identificationUuidSelector } from './selectors';

jest.mock('@/services/analytics');
jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

const local = withLocalPlatform();

beforeEach(() => {
  Toast.hide();
  preview.answers['dialog.show'] = 'OK';
});
afterEach(() => jest.restoreAllMocks());

async function storeOf(customer: string) {
  const store = await signedInStore(customer);
  store.dispatch(fetchCustomer());
  await until(store, customerSelector);
  return store;
}

const whatFollowed = () => ({
  page: jest.mocked(navigate).mock.calls.map(([name, params]) => params?.screen ?? name)[0],
  events: jest.mocked(trackAnalyticsEvent).mock.calls.map(([name]) => name),
  isErrorShown: Boolean(toastOutlet.current()),
});

async function scan(store: AppStore) {
  jest.clearAllMocks();
  store.dispatch(getDocumentCheck('photo'));
  await untilLoaded(store, 'initValidateIndividual');
  return whatFollowed();
}

function confirm(store: AppStore, edits: Parameters<typeof confirmPersonalInfo>[0] = {}) {
  const state = store.getState();
  const identification = identificationDocumentSelector(state) ?? {};
  const values = { ...customerSelector(state), identification, birthdate: '02/01/1990', useAddressAsBilling: true };
  store.dispatch(confirmPersonalInfo({ ...values, ...edits }));
}

async function selfie(store: AppStore) {
  jest.clearAllMocks();
  store.dispatch(submitSelfie('face'));
  await untilLoaded(store, 'addIndividualIdentificationNote');
  return whatFollowed();
}

describe('the document', () => {
  test.each([
    ['nothing', null],
    ['no type', { idNumber: '900101140001' }],
    ['a card without a number', { documentType: 'Malaysia - Id Card #1' }],
  ])('a scan that finds %s opens the failure page, without a toast', async (_, document) => {
    const store = await storeOf('ben');
    await local.control.nextIdentityCheck({ document });
    expect(await scan(store)).toEqual({ page: 'passportCheckFailed', events: ['scan_id_failed'], isErrorShown: false });
    expect(getDocumentCheckStatusSelector(store.getState())).toBe('failed');
  });

  test('a lost connection gets its own message', async () => {
    const store = await storeOf('ben');
    await local.control.answer({ method: 'POST', path: '/productOrder', drop: true });
    expect(await scan(store)).toMatchObject({ page: 'passportCheckFailed', isErrorShown: true });
    expect(toastOutlet.current()?.message).toBe('You have no connection. Please try again later.');
  });

  test('a document that is not accepted gets an alert, and none of its data are stored', async () => {
    const store = await storeOf('ben');
    await local.control.nextIdentityCheck({ document: { documentType: 'Malaysia - Id Card #3', idNumber: '1' } });
    expect(await scan(store)).toEqual({ page: undefined, events: [], isErrorShown: false });
    expect(callsTo('dialog.show')).toMatchObject([[{ text: 'Please make sure you are using a valid id' }]]);
    expect(identificationDocumentSelector(store.getState())).toBeNull();
  });

  test('with the check bypassed, an unreadable document opens the form with sample data', async () => {
    jest.replaceProperty(AppConfig, 'canBypassIDCheck', true);
    const store = await storeOf('ben');
    await local.control.nextIdentityCheck({ document: null });
    expect((await scan(store)).page).toBe('confirmPersonalInfo');
    expect(customerIdNumberSelector(store.getState())).toBe('900101-14-0001');
  });
});

describe('the selfie', () => {
  test.each([
    [{ scores: { confidence: 75, probability: 0.9 } }, 'selfieCheckFailed', ['selfie_failed_threshold']],
    [{ scores: { confidence: 90, probability: 0.5 } }, 'selfieCheckFailed', ['selfie_failed_threshold']],
    [{ scores: { confidence: 75.1, probability: 0.51 } }, 'confirmPlanDuringActivate', ['selfie_success']],
    [{ verdict: 'CAUTIOUS' }, 'selfieCheckFailed', ['selfie_success', 'ekyc_verification_pending']],
    [{ verdict: 'REFUSED' }, 'selfieCheckFailed', ['selfie_success']],
  ])('%j opens %s', async (outcome, page, events) => {
    const store = await storeOf('ben');
    await scan(store);
    confirm(store);
    await local.control.nextIdentityCheck(outcome);
    expect(await selfie(store)).toEqual({ page, events, isErrorShown: false });
    const isOver = page === 'confirmPlanDuringActivate';
    expect(identificationProcessStartTimestamp(store.getState()) !== null).toBe(isOver);
    // Another try needs the pictures.
    const pictures = identificationsSelector(store.getState()).map(({ contentBase64 }) => contentBase64);
    expect(pictures.includes('photo')).toBe(!isOver);
    expect(customerIdNumberSelector(store.getState())).toBeTruthy();
  });

  test.each([
    ['productOrder/note', ['selfie_failed']],
    ['productOrder/orderItems', ['selfie_success']],
  ])('a failure of %s shows a toast on the failure page', async (path, events) => {
    const store = await storeOf('ben');
    await scan(store);
    confirm(store);
    await local.control.answer({ path, status: 500 });
    expect(await selfie(store)).toEqual({ page: 'selfieCheckFailed', events, isErrorShown: true });
  });

  test.each([
    ['was taken, goes on as accepted', { delivered: true }, undefined, 'confirmPlanDuringActivate', true],
    ['did not arrive, can be tried again', {}, undefined, 'selfieCheckFailed', true],
    ['may have been taken, begins with the document again', { delivered: true }, 503, 'selfieCheckFailed', false],
  ])('a check whose last answer is lost and that %s', async (_, answer, readStatus, page, isOpen) => {
    const store = await storeOf('ben');
    await scan(store);
    confirm(store);
    await local.control.answer({ method: 'POST', path: '/orderItems', drop: true, ...answer });
    if (readStatus) await local.control.answer({ path: '/customer/connected', status: readStatus });
    expect((await selfie(store)).page).toBe(page);
    expect(identificationProcessStartTimestamp(store.getState()) !== null).toBe(page === 'confirmPlanDuringActivate');
    expect(identificationUuidSelector(store.getState()) !== null).toBe(isOpen);
  });

  test('a check that passed after the app had stopped waiting goes on with the next selfie', async () => {
    const store = await storeOf('ben');
    await scan(store);
    confirm(store);
    const before = await velmora.getCustomer();
    await local.control.answer({ method: 'POST', path: '/orderItems', status: 504, delivered: true });
    jest.spyOn(velmora, 'getCustomer').mockResolvedValueOnce(before);
    expect((await selfie(store)).page).toBe('selfieCheckFailed');
    expect((await selfie(store)).page).toBe('confirmPlanDuringActivate');
  });

  test('a check that the platform has closed begins with the document again', async () => {
    const store = await storeOf('ben');
    await scan(store);
    confirm(store);
    await local.control.answer({ method: 'POST', path: '/note', status: 404 });
    expect(await selfie(store)).toMatchObject({ page: 'selfieCheckFailed', isErrorShown: true });
    expect(identificationUuidSelector(store.getState())).toBeNull();
  });

  test('a document that the platform knew before the check does not count as newly accepted', async () => {
    const store = await storeOf('aina');
    store.dispatch(setNextActionResubmission('swapSim'));
    await scan(store);
    confirm(store);
    await local.control.answer({ method: 'POST', path: '/orderItems', drop: true });
    expect((await selfie(store)).page).toBe('selfieCheckFailed');
  });

  test('a known customer who is checked for a swap keeps the name that the platform holds', async () => {
    const store = await storeOf('aina');
    const { fullName } = (await local.control.customer('aina@example.com')).individual;
    store.dispatch(setNextActionResubmission('swapSim'));
    await scan(store);
    confirm(store, { fullName: 'SOMEBODY ELSE' });
    expect((await selfie(store)).page).toBe('idVerificationInProgressDuringSimSwap');
    expect((await local.control.customer('aina@example.com')).individual.fullName).toBe(fullName);
    expect(callsTo('storage.set').flat()).not.toContain('identification_timestamp');
  });
});

test.each([
  [true, { city: 'Perak' }, { city: 'Ipoh', country: 'MYS' }, 'selfieCheck'],
  [false, { city: 'Perak' }, { city: 'Perak' }, 'billingAddress'],
  [false, { city: 'Ipoh', country: 'MYS' }, {}, 'billingAddress'],
])('with the box ticked %p, the billing address %j becomes %j', async (useAddressAsBilling, before, after, page) => {
  const store = await storeOf('ben');
  jest.clearAllMocks();
  confirm(store, { nationality: 'Malaysia', idAddress: { city: 'Ipoh' }, billingAddress: before, useAddressAsBilling });
  expect(customerSelector(store.getState())?.billingAddress).toEqual(after);
  expect(whatFollowed().page).toBe(page);
});
