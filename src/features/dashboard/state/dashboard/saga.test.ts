/*
 * Runs the app's store and sagas against a local platform whose answers can be delayed or made to
 * fail. A test signs a customer in, dispatches a load or a choice of line, waits until the loading
 * flags in the state have settled, and then reads the result through selectors. The response cache
 * is shared by the stores, so a test that needs a fresh or failing answer empties it before the
 * next load.
 */
import { call } from 'typed-redux-saga';

import { watchers } from '@/app/store/watchers';
import { platform } from '@/config/platform';
import { customerFullNameSelector } from '@/features/account/state';
import {
  deliveryResourcesAvailableSelector,
  deliveryResourcesSelector,
  dismissDeliveryResource,
} from '@/features/lines/state';
import { loyaltyPointsBalanceSelector } from '@/features/loyalty/state';
import { isSubscriptionEnabledSelector, nextPlanSelector } from '@/features/plans/state';
import { responseCache, velmora } from '@/platform';
import type { AppStore } from '@/services/store';
import { Toast, toastOutlet } from '@/services/toast';
import { appStore, signedInStore, until, untilLoaded } from '@test/appStore';
import { lineOf } from '@test/lines';
import { withLocalPlatform } from '@test/localPlatform';

import {
  allOptionsSelector,
  basePlanSelector,
  currentSubscriptionOuidSelector,
  dashboardSaga,
  fetchDashboardData,
  getAllOptions,
  hasRefreshedAtLeastOnceSelector,
  isNetworkFailureSelector,
  selectSubscription,
  subscriptionByOuidSelector,
  subscriptionsSelector,
} from '..';

const local = withLocalPlatform();

// Aina's lines. Only the unlimited one has a next plan.
const [MINE, UNLIMITED, SUSPENDED, ORDERED] = ['50001', '50002', '50003', '50004'] as const;

/**
 * The 'dashboard' loading status does not cover these two reads: they follow from the
 * selectSubscription that the load puts at its end.
 */
const untilLineLoaded = (store: AppStore) =>
  until(store, state => !state.usage.summarizedUsages.fetching && !state.nextPlan.fetching);

async function load(store: AppStore) {
  store.dispatch(fetchDashboardData());
  await untilLoaded(store, 'dashboard');
  // Without a current line, selectSubscriptionSaga returns early and starts neither read.
  if (currentSubscriptionOuidSelector(store.getState())) await untilLineLoaded(store);
  return store;
}

const dashboardOf = async (customer: string) => load(await signedInStore(customer));

/**
 * An ouid that is not in the store, such as 'none', finds no subscription, which amounts to
 * choosing no line. The skip flag is left out, so choosing a line also saves it as the first.
 */
const choose = (store: AppStore, ouid: string) =>
  store.dispatch(selectSubscription(subscriptionByOuidSelector(store.getState(), ouid)));

const labels = (store: AppStore) => basePlanSelector(store.getState()).map(({ label }) => label);

/** Waits for the answers to all calls so far, and until the workers have handled them. */
async function answersOf({ mock }: jest.SpyInstance) {
  // Uses allSettled because a rejected answer counts as an answer too.
  await Promise.allSettled(mock.results.map(({ value }) => value));
  // A timer fires after the promise callbacks that are already queued, which gives the sagas their
  // turn to store the answers.
  await new Promise(resolve => setTimeout(resolve));
}

// A toast left by an earlier test could otherwise satisfy an expectation about errors.
beforeEach(() => Toast.hide());
// Also puts back the platform's os, which one test replaces.
afterEach(() => jest.restoreAllMocks());

describe('the load', () => {
  it("brings the customer, the first line with its usage, deliveries and points, and doesn't store the line", async () => {
    // The spy still calls the real method. It is in place before sign-in, so a save at any point
    // up to the end of the load would be noticed.
    const save = jest.spyOn(velmora, 'changePhoneLinesPreferences');
    const store = await dashboardOf('aina');
    const state = store.getState();

    expect(customerFullNameSelector(state)).toMatch(/Aina/);
    expect(currentSubscriptionOuidSelector(state)).toBe(MINE);
    expect(labels(store)).toContain('FACEBOOK_DATA_CREDIT');
    expect(isSubscriptionEnabledSelector(state)).toBe(true);
    expect(state.phoneLinesEditing.data.map(({ number }) => number)).toEqual(['0123456701', '01123456702']);
    expect(deliveryResourcesSelector(state)).toMatchObject([{ status: 'shipped' }]);
    expect(loyaltyPointsBalanceSelector(state)).toBe(1200);
    expect(save).not.toHaveBeenCalled();
  });

  it('lists deliveries newest first, without those that the customer dismissed', async () => {
    const store = await dashboardOf('fara');
    const [newest] = deliveryResourcesSelector(store.getState());
    expect(newest?.status).toBe('delivered');

    store.dispatch(dismissDeliveryResource(newest?.ouid ?? ''));
    const statuses = deliveryResourcesAvailableSelector(store.getState()).map(({ status }) => status);
    expect(statuses).toEqual(['shipped', 'confirmPicking', 'expired']);
  });

  it('leaves deliveries and points out in the web build', async () => {
    const store = await signedInStore('aina');
    // The saga checks platform.isPhone anew for each load, so replacing the system after sign-in
    // is early enough.
    jest.replaceProperty(platform, 'os', 'web');
    await load(store);

    expect(currentSubscriptionOuidSelector(store.getState())).toBe(MINE);
    expect(store.getState().deliveryResources).toEqual([]);
    expect(loyaltyPointsBalanceSelector(store.getState())).toBe(0);
  });

  it('ends although every read fails', async () => {
    const store = await signedInStore('aina');
    // An answer still in the cache would be served without ever meeting the 503.
    responseCache.invalidate();
    await local.control.answer({ path: '/private/', status: 503, times: 100 });
    await load(store);

    expect(hasRefreshedAtLeastOnceSelector(store.getState())).toBe(true);
    expect(toastOutlet.current()).toMatchObject({ error: true });
  });

  it('shows the failure of a read that throws, and goes on', async () => {
    function* brokenRead() {
      yield* call(() => Promise.reject(new Error('broken')));
    }
    // Must precede the creation of the store, as a saga that is already running would not be
    // replaced. The broken read takes the place of the phone's reads, beside those of the customer
    // and the lines.
    jest.spyOn(watchers, 'dashboardSaga').mockImplementation(() => dashboardSaga([brokenRead]));
    const store = await dashboardOf('aina');

    expect(currentSubscriptionOuidSelector(store.getState())).toBe(MINE);
    expect(hasRefreshedAtLeastOnceSelector(store.getState())).toBe(true);
    expect(toastOutlet.current()).toMatchObject({ error: true });
  });

  it("keeps the line's data on screen through a reload that fails", async () => {
    const store = await dashboardOf('aina');
    // Only this line has a next plan; with another one, the comparison at the end would hold null
    // on both sides and prove less.
    choose(store, UNLIMITED);
    await untilLineLoaded(store);
    const shown = () => [subscriptionsSelector, basePlanSelector, nextPlanSelector].map(read => read(store.getState()));
    const before = shown();
    expect(nextPlanSelector(store.getState())).not.toBeNull();

    responseCache.invalidate();
    await local.control.answer({ path: '/private/', status: 503, times: 100 });
    await load(store);

    // Proves that the reload did fail, so the equality below is not due to a successful second
    // read. The same line stays current, and forCurrentLine then returns its state untouched.
    expect(store.getState().usage.summarizedUsages.failure).toBe(true);
    expect(shown()).toEqual(before);
  });

  // Either path makes the usage fail; the rows differ only in whether that counts as a network
  // failure.
  it.each([
    ['networkBucket', true],
    ['product', false],
  ])('takes a failed read of %s for a failure of the network: %s', async (path, isNetworkFailure) => {
    const store = await dashboardOf('aina');
    responseCache.invalidate();
    await local.control.answer({ path, status: 500, times: 10 });
    await load(store);

    expect(store.getState().usage.summarizedUsages.failure).toBe(true);
    expect(isNetworkFailureSelector(store.getState())).toBe(isNetworkFailure);
  });

  // The app knows the platform's time only to the second, and that clock runs on while the phone's stands still here.
  it.each([
    [-10_000, false],
    [10_000, true],
    [290_000, true],
    [310_000, false],
  ])("%d ms after the line's renewal, empties the cache and reads the line again: %s", async (passed, empties) => {
    // Signs in before the spies are set, so that steps records the load alone.
    const store = await signedInStore('aina');
    const now = Date.now();
    const steps: string[] = [];
    jest.spyOn(Date, 'now').mockReturnValue(now);
    jest.spyOn(velmora, 'getSubscriptions').mockImplementation(async () => {
      steps.push('line');
      // For 290_000 the renewal lies 290 seconds back, still within the cache duration; for
      // -10_000 it lies 10 seconds ahead, so renewal <= now fails in hasJustRenewed.
      return [lineOf(MINE, { nextRenewalDate: now - passed })];
    });
    jest.spyOn(responseCache, 'invalidate').mockImplementation(() => void steps.push('empty'));
    jest.spyOn(velmora, 'getUsages').mockImplementation(async () => {
      steps.push('usage');
      return [];
    });
    await load(store);

    // The cache has to be emptied between the two reads of the line, or the second could repeat
    // the old answer. Usage is read once, after the line is final. The second read returns the
    // same recent renewal, yet causes no third, as the check runs once per load.
    expect(steps).toEqual(empties ? ['line', 'empty', 'line', 'usage'] : ['line', 'usage']);
  });
});

describe('choosing a line', () => {
  it.each([
    ['an active line', UNLIMITED, UNLIMITED],
    ['a suspended line', SUSPENDED, MINE],
  ])('%s %s: after a restart %s is current', async (_, chosen, currentAfterRestart) => {
    const store = await dashboardOf('aina');
    const save = jest.spyOn(velmora, 'changePhoneLinesPreferences');
    choose(store, chosen);
    await untilLineLoaded(store);
    // The restart must not overtake the save, or it could still read the former order.
    await answersOf(save);
    expect(labels(store)).not.toEqual([]);

    // The cache outlives the store, so without this the restarted app could be given the lines as
    // they were before the save.
    responseCache.invalidate();
    const restarted = await load(await appStore());
    expect(currentSubscriptionOuidSelector(restarted.getState())).toBe(currentAfterRestart);
    // Saving the choice must not lose the names that the customer gave to the lines.
    expect(subscriptionsSelector(restarted.getState()).map(({ line }) => line.alias)).toContain('Mine');
  });

  it('empties the buckets and the next plan of the line before at once', async () => {
    const store = await dashboardOf('aina');
    choose(store, UNLIMITED);
    await untilLineLoaded(store);
    expect(labels(store)).toContain('UNL_DATA_CREDIT');
    expect(nextPlanSelector(store.getState())).not.toBeNull();

    choose(store, SUSPENDED);
    // Nothing is awaited since the choice, so the old data must go with the action itself, not
    // when the new answers arrive.
    expect(labels(store)).toEqual([]);
    expect(nextPlanSelector(store.getState())).toBeNull();
    // Lets the reads of the suspended line finish within this test.
    await untilLineLoaded(store);
  });

  it.each([
    ['another line', SUSPENDED, ['DATA_CREDIT']],
    ['a line without usage', ORDERED, []],
    ['no line', 'none', []],
  ])('drops late answers about the line before when the customer has gone on to %s', async (_, next, expected) => {
    const store = await dashboardOf('aina');
    const reads = [jest.spyOn(velmora, 'getUsages'), jest.spyOn(velmora, 'getNextPlan')];
    // Holds back the usage of the unlimited line until after the second choice, which follows at
    // once.
    await local.control.answer({ path: 'networkBucket', delay: 200 });
    choose(store, UNLIMITED);
    choose(store, next);
    await Promise.all(reads.map(answersOf));

    expect(labels(store)).toEqual(expected);
    // None of the next lines has a next plan, so a value here could only be the late answer for
    // the unlimited line.
    expect(nextPlanSelector(store.getState())).toBeNull();
  });
});

it('keeps the catalogue through a read that fails, and says so', async () => {
  const store = await signedInStore('aina');
  store.dispatch(getAllOptions());
  await untilLoaded(store, 'getAllOption');
  const catalog = allOptionsSelector(store.getState());
  // Makes sure that there is a catalogue to lose before the failing read.
  expect(catalog?.BONUS?.length).toBeGreaterThan(0);

  responseCache.invalidate();
  await local.control.answer({ path: 'productOffering', status: 503 });
  store.dispatch(getAllOptions());
  await untilLoaded(store, 'getAllOption');
  // Compares identity: a failed read puts no getAllOptionsSuccess, so the very same object stays
  // in the state.
  expect(allOptionsSelector(store.getState())).toBe(catalog);
  // The toast depends on the error having a status, here 503; getAllOption shows none for an error
  // without one.
  expect(toastOutlet.current()).toMatchObject({ error: true });
});
