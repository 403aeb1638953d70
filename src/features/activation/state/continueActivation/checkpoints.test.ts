import { platform } from '@/config/platform';
import { storage } from '@/device/phone/storage';
import { customerSelector, identificationProcessStartTimestamp } from '@/features/account/state';
import { currentSubscriptionSelector, fetchDashboardData, selectSubscription } from '@/features/dashboard/state';
import { setIsEsim, setNextActionSwapSim, setSIMCardNumber, SIMSerialNumberSelector } from '@/features/lines/state';
import {
  chosenPhoneNumberSelector,
  setKeptPhoneNumber,
  setPickedPhoneNumber,
  showNewPhoneNumbers,
  storePhoneNumbers,
} from '@/features/ordering/state';
import { newOfferSelector, setNewOffer, type NewOffer } from '@/features/plans/state';
import { setLoading } from '@/services/loadingStatus';
import { navigate } from '@/services/navigation';
import type { AppStore } from '@/services/store';
import { Toast, toastOutlet } from '@/services/toast';
import { signedInStore, until, untilLoaded } from '@test/appStore';
import { withLocalPlatform } from '@test/localPlatform';
import { voucherApplied } from '@test/promotions';

import { checkIdStatus } from '../identifications/actions';
import {
  clearContinueActivationCheckpoint,
  continueActivationCheckpoint,
  restoreLastCheckpoint,
  saveContinueActivationCheckpoint,
  type ActivationCheckpoint,
} from './actions';
import { checkpointQueue } from './checkpointStore';
import { ContinueActivationStorage } from './ContinueActivationStorage';
import { lastCheckpointSelector } from './selectors';

jest.mock('@/services/analytics');
jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

const local = withLocalPlatform();
const { keys, getItem, setItem, currentDate } = ContinueActivationStorage;

const SERIAL = '896000000000000099';
const NUMBERS = [1, 2, 3].map(last => ({ ouid: `N${last}`, phoneNumber: `012888100${last}` }));

const offerOf = (cents: number): NewOffer => ({
  plan: null,
  options: [],
  validity: null,
  price: { dutyFreeAmount: cents, taxIncludedAmount: cents },
});

beforeEach(() => ContinueActivationStorage.clear());
afterEach(() => jest.restoreAllMocks());

/** Makes a store as it is after the start of the app. */
async function storeOf(customer: string) {
  const store = await signedInStore(customer);
  store.dispatch(fetchDashboardData());
  await untilLoaded(store, 'dashboard');
  return store;
}

/** An activation with a SIM card, an offer and the first of three numbers. The wheel shows the third in its middle. */
async function activationOf(customer: string, offer = offerOf(2500)) {
  const store = await storeOf(customer);
  store.dispatch(selectSubscription(null));
  store.dispatch(setSIMCardNumber(SERIAL));
  store.dispatch(setNewOffer(offer));
  store.dispatch(storePhoneNumbers(NUMBERS));
  store.dispatch(showNewPhoneNumbers());
  store.dispatch(setPickedPhoneNumber('N1'));
  return store;
}

/** Waits for all saves, and returns the keys that have a value. */
async function stored() {
  const values = await checkpointQueue.add(() => Promise.all(keys.map(getItem)));
  return Object.fromEntries(keys.flatMap((key, at) => (values[at] == null ? [] : [[key, values[at]]])));
}

function save(store: AppStore, step: ActivationCheckpoint) {
  store.dispatch(saveContinueActivationCheckpoint(step));
  return stored();
}

async function resume(store: AppStore) {
  jest.mocked(navigate).mockClear();
  Toast.hide();
  store.dispatch(continueActivationCheckpoint());
  await untilLoaded(store, 'continueActivation');
  return jest.mocked(navigate).mock.calls.map(([, params]) => params?.screen);
}

describe('the storage', () => {
  test.each([
    [47, 'step1'],
    [23, null],
    [-1, null],
  ])('an entry that expires %d hours after the start reads as %p and clears all if null', async (hours, value) => {
    await setItem('external_id', 'A');
    const expireAt = new Date(currentDate.getTime() + hours * 3_600_000);
    await storage.set('last_checkpoint', JSON.stringify({ value: 'step1', expireAt }));
    expect([await getItem('last_checkpoint'), await getItem('external_id')]).toEqual([value, value ? 'A' : undefined]);
  });

  test('another version of the app removes everything, the same version nothing', async () => {
    await setItem('app_version', '0.0.0');
    await setItem('external_id', 'A');
    await ContinueActivationStorage.validateAppVersion();
    expect(Object.keys(await stored())).toEqual(['app_version']);
    await setItem('external_id', 'A');
    await ContinueActivationStorage.validateAppVersion();
    expect(await getItem('external_id')).toBe('A');
  });
});

describe('a save', () => {
  test('stores its own step and all before it', async () => {
    const store = await activationOf('dina');
    store.dispatch(voucherApplied('SAVE5'));
    const external_id = customerSelector(store.getState())?.externalId;
    const step1 = { external_id, simcard_type: 'physical_simcard', simcard_serial_number: SERIAL };
    const step2 = { ...step1, selected_subscription: offerOf(2500) };
    const step3 = { ...step2, phone_number: 'N1', phone_number_entities: NUMBERS };
    const step4 = { ...step3, activation_code: 'SAVE5' };
    for (const [step, entries] of [
      ['step1', step1],
      ['step2', step2],
      ['step3', step3],
      ['step4', step4],
    ] as const) {
      await ContinueActivationStorage.clear();
      expect(await save(store, step)).toEqual({ ...entries, last_checkpoint: step });
    }
  });

  test.each<[string, (store: AppStore) => unknown]>([
    ['without a SIM', store => store.dispatch(setSIMCardNumber(''))],
    ['during a swap', store => store.dispatch(setNextActionSwapSim('swapSim'))],
    ['while the order is followed', store => store.dispatch(setLoading('redirectAfterActivating', true))],
    ['in the web build', () => jest.replaceProperty(platform, 'os', 'web')],
    [
      'while a line is current',
      store => {
        store.dispatch(fetchDashboardData());
        return untilLoaded(store, 'dashboard');
      },
    ],
  ])('stores nothing %s', async (_, prepare) => {
    const store = await activationOf('gita');
    await prepare(store);
    expect(await save(store, 'step3')).toEqual({});
  });

  test('stores nothing if a clear follows at once', async () => {
    const store = await activationOf('dina');
    store.dispatch(saveContinueActivationCheckpoint('step3'));
    store.dispatch(clearContinueActivationCheckpoint());
    expect(await stored()).toEqual({});
  });
});

describe('a replay', () => {
  test.each([
    ['dina', 'step1', 2500, 'recommendedPlanDuringActivate'],
    ['dina', 'step2', 4100, 'chooseNumberDuringActivate'],
    ['dina', 'step3', 3000, 'confirmPlanDuringActivate'],
    ['ben', 'step3', 2500, 'identityRequirements'],
  ] as const)('of %s after %s with a plan of %d cents opens %s', async (customer, step, cents, page) => {
    await save(await activationOf(customer, offerOf(cents)), step);
    const store = await storeOf(customer);
    expect(await resume(store)).toEqual([page]);
    expect(SIMSerialNumberSelector(store.getState())).toBe(SERIAL);
    if (step !== 'step1') expect(newOfferSelector(store.getState())).toEqual(offerOf(cents));
    if (step === 'step3') expect(chosenPhoneNumberSelector(store.getState())).toBe('0128881001');
  });

  test('takes a new eSIM, and restores the kept number, the time of the check and the voucher', async () => {
    const before = await activationOf('dina');
    before.dispatch(setIsEsim(true));
    before.dispatch(setKeptPhoneNumber('0191234567'));
    before.dispatch(voucherApplied('HORSE2026'));
    await save(before, 'step4');
    await setItem('identification_timestamp', 1234);

    const store = await storeOf('dina');
    expect(await resume(store)).toEqual(['confirmPlanDuringActivate']);
    await untilLoaded(store, 'verifyPromotionCode');
    const state = store.getState();
    expect(['', SERIAL]).not.toContain(SIMSerialNumberSelector(state));
    expect([chosenPhoneNumberSelector(state), identificationProcessStartTimestamp(state)]).toEqual([
      '0191234567',
      1234,
    ]);
    expect(JSON.stringify(await local.control.orders())).toContain('HORSE2026');
  });

  test('starts after a successful identity check', async () => {
    await save(await activationOf('dina'), 'step3');
    const store = await storeOf('dina');
    store.dispatch(restoreLastCheckpoint());
    await until(store, state => lastCheckpointSelector(state) !== null);
    jest.mocked(navigate).mockClear();
    store.dispatch(checkIdStatus());
    await untilLoaded(store, 'checkIdStatus');
    await untilLoaded(store, 'continueActivation');
    expect(jest.mocked(navigate).mock.calls.map(([, params]) => params?.screen)).toEqual(['confirmPlanDuringActivate']);
    expect(SIMSerialNumberSelector(store.getState())).toBe(SERIAL);
  });

  test('opens the number page when the number was taken', async () => {
    await save(await activationOf('dina'), 'step3');
    await setItem('phone_number', null);
    expect(await resume(await storeOf('dina'))).toEqual(['chooseNumberDuringActivate']);
  });

  test('waits for a running load of the dashboard before it deselects the line', async () => {
    await save(await activationOf('aina'), 'step1');
    const store = await storeOf('aina');
    await local.control.answer({ path: 'private/v1/individual', delay: 1000 });
    store.dispatch(fetchDashboardData());
    await resume(store);
    await untilLoaded(store, 'dashboard');
    expect(currentSubscriptionSelector(store.getState())).toBeFalsy();
  });

  test.each<[string, () => Promise<unknown>, string[], ActivationCheckpoint | null]>([
    ['a SIM that was used', () => setItem('simcard_serial_number', '896000000000000001'), ['selectSimType'], null],
    ['text that is no JSON', () => storage.set('selected_subscription', '{oops'), ['selectSimType'], null],
    ['a failing platform', () => local.control.answer({ path: 'productOrder/signup', status: 500 }), [], 'step3'],
  ])('stops with a toast at %s', async (_, spoil, pages, checkpoint) => {
    await save(await activationOf('dina'), 'step3');
    const store = await storeOf('dina');
    await spoil();
    expect(await resume(store)).toEqual(pages);
    expect(toastOutlet.current()?.error).toBe(true);
    expect([lastCheckpointSelector(store.getState()), (await stored()).last_checkpoint ?? null]).toEqual([
      checkpoint,
      checkpoint,
    ]);
  });

  test("removes another customer's checkpoint, and opens nothing", async () => {
    await save(await activationOf('dina'), 'step3');
    expect(await resume(await storeOf('ben'))).toEqual([]);
    expect(await stored()).toEqual({});
  });
});
