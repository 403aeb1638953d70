/*
 * Runs the plan sagas in a signed-in store against a local platform, from the dispatched action to
 * the orders sent, the page opened and the message shown. Tests first bring the store to a known
 * state with the helpers below, then set up how the platform will answer, dispatch, and wait for
 * the saga's loading key to be released. That order matters: an answer set up too early could be
 * used up by a request of the preparation.
 */
import { waitFor } from '@testing-library/react-native';

import { signedInStore, until, untilLoaded } from '@test/appStore';
import { linesLoaded } from '@test/lines';
import { withLocalPlatform } from '@test/localPlatform';
import { namesSent } from '@test/orders';
import { namesOf } from '@test/records';

import {
  currentSubscriptionSelector,
  dismissSnackbar,
  fetchDashboardData,
  selectSubscription,
  snackbarSelector,
  subscriptionByOuidSelector,
  touchPlanFrame,
} from '@/features/dashboard/state';
import { responseCache } from '@/platform';
import { pageErrorSelector } from '@/services/loadingStatus';
import { navigate, openAnew } from '@/services/navigation';
import { rateApp } from '@/services/rateApp';
import type { AppStore } from '@/services/store';
import { Toast, toastOutlet } from '@/services/toast';

import { amountToPaySelector } from '../screens/ChangePlanConfirmation/quote';
import {
  cancelPlanRequest,
  changePlan,
  hasAvailableOptionsSelector,
  isSubscriptionEnabledSelector,
  nextPlanSelector,
  offerCurrentPlan,
  readAvailableOptionsAhead,
  switchMode,
} from '.';

// The rest of the navigation stays real, as the sagas also use it to find out whether their page
// was left. The two replaced functions record which page was asked for.
jest.mock('@/services/navigation', () => ({
  ...jest.requireActual('@/services/navigation'),
  navigate: jest.fn(),
  openAnew: jest.fn(),
}));
jest.mock('@/services/rateApp');

const local = withLocalPlatform();

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(Toast, 'showError').mockImplementation();
});

/**
 * Waits for the upcoming plan as well as the dashboard, so that no read of it is still running
 * when a test prepares its own answers.
 */
async function onDashboard(customer: string) {
  const store = await signedInStore(customer);
  store.dispatch(fetchDashboardData());
  await untilLoaded(store, 'dashboard');
  await until(store, ({ nextPlan }) => !nextPlan.fetching);
  return store;
}

async function withOwnPlanOffered(customer: string) {
  const store = await onDashboard(customer);
  store.dispatch(offerCurrentPlan());
  await until(store, ({ newOffer }) => newOffer.options.length > 0);
  // Without this, the catalogue read for the offer could be served from the cache, and a failure
  // or delay that a test sets up for `productOffering` would never be met.
  responseCache.invalidate();
  return store;
}

/**
 * Returns when the loading key is released. The snackbar comes later in the saga, so tests that
 * check it have to wait for it separately.
 */
async function changeNow(store: AppStore) {
  store.dispatch(changePlan(true));
  await untilLoaded(store, 'changePlanConfirmation');
}

test('a failure to read the options ahead shows no message, and the next read brings them', async () => {
  const store = await signedInStore('aina');
  responseCache.invalidate();
  await local.control.answer({ path: 'productOffering', status: 500 });
  store.dispatch(readAvailableOptionsAhead());
  // The options are missing before the read as well, so the check below means something only once
  // the failed request has been recorded.
  await waitFor(async () =>
    expect(await local.control.requests('productOffering')).toContainEqual(expect.objectContaining({ status: 500 })),
  );
  expect(hasAvailableOptionsSelector(store.getState())).toBe(false);

  store.dispatch(readAvailableOptionsAhead());
  await until(store, hasAvailableOptionsSelector);
  expect(Toast.showError).not.toHaveBeenCalled();
});

test('a second change during a slow read of the catalogue is ignored, and a change at once has no date', async () => {
  const store = await withOwnPlanOffered('aina');
  // The delay of 200 ms holds the first change in `bonusesFor`, before its order is sent. The
  // second one then finds `changePlanConfirmation` loading and returns, which leaves one order.
  await local.control.answer({ path: 'productOffering', delay: 200 });
  await local.control.nextOrder({ state: 'FAILED' });
  store.dispatch(changePlan(true));
  await changeNow(store);

  const orders = await local.control.orders();
  expect(orders).toHaveLength(1);
  expect(Object(orders[0]?.order).expectedCompletionDate ?? null).toBeNull();
});

// The first case throws in `bonusesFor`, the second in `orderFor`. Both come before the call that
// sends the order, so the list of orders stays empty and the catch stores the reason for the
// failure page.
test.each<[string, (store: AppStore) => unknown]>([
  ["the catalogue can't be read", () => local.control.answer({ path: 'productOffering', status: 500 })],
  ['no line is current', store => store.dispatch(selectSubscription(null))],
])('a change ends on the failure page, unsent and without a toast, when %s', async (_, spoil) => {
  const store = await withOwnPlanOffered('aina');
  await spoil(store);
  await changeNow(store);

  expect(await local.control.orders()).toEqual([]);
  expect(navigate).toHaveBeenLastCalledWith('changePlanFail', { cannotGoBack: true });
  expect(pageErrorSelector(store.getState(), 'changePlanConfirmation')).toMatchObject({ type: 'FAILED' });
  expect(Toast.showError).not.toHaveBeenCalled();
});

test("a change keeps its line's promotions, even if they are read late and another line is shown", async () => {
  const store = await onDashboard('aina');
  const showLine = (ouid: string) =>
    store.dispatch(selectSubscription(subscriptionByOuidSelector(store.getState(), ouid)));
  showLine('50002');
  store.dispatch(offerCurrentPlan());
  await until(store, ({ newOffer }) => newOffer.options.length > 0);
  store.dispatch(changePlan(true));
  showLine('50001');
  await untilLoaded(store, 'changePlanConfirmation');
  expect(await namesSent(local.control)).toContain('BZPROMO');
});

test('a refused change says why, if the app has a text for the reason', async () => {
  const store = await withOwnPlanOffered('aina');
  // A code without a text must not hide a later one that has a text. With the unknown code alone,
  // as in the second half, the page falls back to the general description from `setbacks`.
  await local.control.nextOrder({ codes: ['UNHEARD_OF', 'CHANGE_PLAN_FOUND'] });
  await changeNow(store);
  expect(pageErrorSelector(store.getState(), 'changePlanConfirmation')?.text).toMatch(/already on its way/);

  await local.control.nextOrder({ codes: ['UNHEARD_OF'] });
  await changeNow(store);
  expect(pageErrorSelector(store.getState(), 'changePlanConfirmation')?.text).toMatch(/Try again in a few minutes/);
});

// The saga asks for a rating if the customer is still on the page and the line was not off before:
// once for ON, not at all for OFF. The text depends on the same earlier state, which is why the
// line is loaded again before the change.
test.each([
  ['ON', 'Your plan has been changed', 1],
  ['OFF', 'Your line is active again', 0],
])('a change of a line that was %s says "%s", and asks for %i ratings', async (renewalStatus, text, times) => {
  const store = await withOwnPlanOffered('aina');
  const line = currentSubscriptionSelector(store.getState());
  if (line) store.dispatch(linesLoaded({ ...line, renewalStatus }));
  await changeNow(store);
  await until(store, ({ dashboard }) => dashboard.snackbar.visibility);
  expect(snackbarSelector(store.getState()).content).toBe(text);
  store.dispatch(dismissSnackbar());
  expect(rateApp).toHaveBeenCalledTimes(times);
});

// The saga looks for the booked change 1000 ms after the order was accepted. At 1500 ms it is not
// listed yet, so the saga polls the order instead and must still end without a setback. The
// failing order takes the same way and ends on the failure page.
test.each([
  ['is filed', {}, undefined],
  ['takes long to be filed', { after: 1500 }, undefined],
  ['fails all the same', { state: 'FAILED' }, 'FAILED'],
] as const)('a change for the renewal that was accepted and %s', async (_, course, setback) => {
  const store = await withOwnPlanOffered('aina');
  await local.control.nextOrder(course);
  store.dispatch(changePlan());
  await untilLoaded(store, 'changePlanConfirmation');

  expect(pageErrorSelector(store.getState(), 'changePlanConfirmation')?.type).toBe(setback);
  expect(jest.mocked(navigate).mock.calls.flat().includes('changePlanFail')).toBe(Boolean(setback));
});

test('a line that is paid ahead can order its own plan again, at the quoted price', async () => {
  // Spreading the wallet keeps its other fields and replaces the amount alone. From 20,000 the
  // quoted 10,017 is taken, which leaves 9,983.
  await local.control.changeCustomer('chen@example.com', {
    accountWallet: { ...(await local.control.customer('chen@example.com')).accountWallet, amount: 20_000 },
  });
  const store = await withOwnPlanOffered('chen');
  expect(jest.mocked(openAnew).mock.calls).toEqual([['changePlanConfirmation']]);
  expect(amountToPaySelector(store.getState())).toBe(10_017);

  await changeNow(store);
  // The upfront payment has to be in the order exactly once: a second one would charge the
  // customer twice.
  expect((await namesSent(local.control)).filter(name => name === 'UPFRONT_PAYMENT')).toHaveLength(1);
  expect(await local.control.customer('chen@example.com')).toMatchObject({
    accountWallet: { amount: 20_000 - 10_017 },
  });
  await until(store, ({ dashboard }) => dashboard.snackbar.visibility);
});

test.each<[string, object, string[], boolean]>([
  [
    'a refusal leaves it booked, and shows a message',
    { status: 500 },
    ["Your upcoming plan wasn't cancelled. Please try again."],
    true,
  ],
  ['it is cancelled even if the answer is lost', { delivered: true, drop: true }, [], false],
])('cancelling the upcoming plan: %s', async (_, fault, toasts, isStillThere) => {
  const store = await onDashboard('aina');
  store.dispatch(selectSubscription(subscriptionByOuidSelector(store.getState(), '50002')));
  await until(store, ({ nextPlan }) => nextPlan.data);
  // Limiting the answer to DELETE leaves reads of the upcoming plan on the same path unaffected.
  // In the second case the request arrives but its answer is dropped, so the app has to find out
  // by other means that the plan is gone.
  await local.control.answer({ method: 'DELETE', path: 'sandBox', ...fault });

  store.dispatch(cancelPlanRequest());
  await untilLoaded(store, 'cancelPlan');
  expect(jest.mocked(Toast.showError).mock.calls.flat()).toEqual(toasts);
  expect(nextPlanSelector(store.getState()) !== null).toBe(isStillThere);
});

// Both outcomes hang on `cancelPlan`: if it fails, `switchModeSaga` returns before it flips the
// switch or sends an order. The plan and the renewal therefore stay or go together, and one flag
// describes both.
test.each([
  ['is cancelled before the renewal is switched off', {}, ['SWITCH_MODE'], false],
  ['keeps the renewal on when it could not be cancelled', { status: 500 }, [], true],
])('the upcoming plan %s', async (_, fault, sent, isOn) => {
  const store = await onDashboard('aina');
  store.dispatch(selectSubscription(subscriptionByOuidSelector(store.getState(), '50002')));
  await until(store, ({ nextPlan }) => nextPlan.data);
  if ('status' in fault) await local.control.answer({ method: 'DELETE', path: 'sandBox', ...fault });

  store.dispatch(switchMode(false));
  await untilLoaded(store, 'switchPlanMode');
  expect((await local.control.orders()).map(({ order }) => Object(order).category)).toEqual(sent);
  expect([nextPlanSelector(store.getState()) !== null, isSubscriptionEnabledSelector(store.getState())]).toEqual([
    isOn,
    isOn,
  ]);
});

test('an upcoming plan that could not be read is shown before the renewal is switched off', async () => {
  const store = await onDashboard('aina');
  responseCache.invalidate();
  await local.control.answer({ path: 'sandBox', status: 500 });
  store.dispatch(selectSubscription(subscriptionByOuidSelector(store.getState(), '50002')));
  await until(store, ({ nextPlan }) => nextPlan.failure);

  // The store holds no upcoming plan here because its read failed, which must not be taken for
  // having none. No order may go out, and the plan has to appear so that the customer learns of it
  // first.
  store.dispatch(switchMode(false));
  await untilLoaded(store, 'switchPlanMode');
  expect(nextPlanSelector(store.getState())).not.toBeNull();
  expect(await local.control.orders()).toEqual([]);
});

test("after a failure the switch shows the line's state, even with a refresh in between", async () => {
  const store = await onDashboard('aina');
  await local.control.nextOrder({ state: 'FAILED' });
  // The 300 ms leave time for the refresh to set the switch from the line while the order is under
  // way. The switch goes off with the request and may come back on with the refresh; the flip in
  // `switchModeFailure` would then turn it off, so `moveSwitchBack` has to set it from the line
  // once more.
  await local.control.answer({ method: 'POST', path: 'v1/productOrder', delay: 300 });
  store.dispatch(switchMode(false));
  expect(isSubscriptionEnabledSelector(store.getState())).toBe(false);
  store.dispatch(fetchDashboardData());
  await untilLoaded(store, 'switchPlanMode');

  expect(isSubscriptionEnabledSelector(store.getState())).toBe(true);
  expect(toastOutlet.current()?.message).toBe('Order Failed');
});

describe('a tap on the card of a line that is off', () => {
  it('starts an offer from the base plan and opens the ready-made plans', async () => {
    const store = await onDashboard('mei');
    store.dispatch(touchPlanFrame());
    await untilLoaded(store, 'loadingPlanForTurnBackOn');

    const { newOffer, availableOptions } = store.getState();
    expect(newOffer).toMatchObject({ plan: { periodicity: expect.anything() }, options: [] });
    expect(namesOf(availableOptions.creditableOptions?.DATA)).toContain('OZDATA20GB');
    // Comparing the whole list of calls also proves that `yourPlan`, the page for a line that is
    // on, was not opened along the way.
    expect(jest.mocked(navigate).mock.calls).toEqual([['recommendedPlanDuringChangePlanModeOff']]);
  });

  it("shows a message and stays when the plans can't be read", async () => {
    const store = await onDashboard('mei');
    // Emptying the cache forces the offer to read the catalogue from the platform, where it meets
    // the failure. `initStateWithOffer` returns that failure instead of throwing it, and the saga
    // shows it once.
    responseCache.invalidate();
    await local.control.answer({ path: 'productOffering', status: 500 });
    store.dispatch(touchPlanFrame());
    await untilLoaded(store, 'loadingPlanForTurnBackOn');

    expect(Toast.showError).toHaveBeenCalledTimes(1);
    expect(navigate).not.toHaveBeenCalled();
  });
});
