/*
 * Runs the line operations in a signed-in store against a local platform, and checks the page that
 * opens, the stored error and the orders sent. Apart from the check of the identity's age, a test
 * loads a customer's dashboard, prepares the answers of platform and device, and then dispatches
 * an action, since the saga may need those answers at once. The loading key becomes free when the
 * result page is due, not when the saga ends: with an order in progress, the worker goes on
 * waiting for a late end, which some tests bring about by hand.
 */
import { AppConfig } from '@/config';
import { preview } from '@/device/standIns/preview';
import { individualSelector } from '@/features/account/state';
import {
  fetchDashboardData,
  selectSubscription,
  subscriptionByOuidSelector,
  updateOrder,
} from '@/features/dashboard/state';
import { t } from '@/i18n';
import { platformNow, velmora } from '@/platform';
import { errorTitleSelector, pageErrorSelector, setError } from '@/services/loadingStatus';
import { isOn, navigate, resetToDashboard } from '@/services/navigation';
import type { AppStore, RootState } from '@/services/store';
import { toastOutlet } from '@/services/toast';
import { signedInStore, until, untilLoaded } from '@test/appStore';
import { callsTo } from '@test/device';
import { untilTrue, withIdleClock } from '@test/idleClock';
import { withLocalPlatform } from '@test/localPlatform';

import { setIsEsim, setSIMCardNumber } from '..';
import { suspendLine, swapSim, terminateLine, unsuspendLine } from './actions';
import { isIdentityFreshSelector } from './selectors';

// The saga puts what `resetToDashboard` returns, so that mock still calls the real function. The
// bare `isOn` returns undefined, which means that no page counts as open until a test gives it an
// implementation.
jest.mock('@/services/navigation', () => {
  const actual = jest.requireActual('@/services/navigation');
  return { ...actual, navigate: jest.fn(), isOn: jest.fn(), resetToDashboard: jest.fn(actual.resetToDashboard) };
});

const local = withLocalPlatform();
withIdleClock();

beforeEach(() => void jest.spyOn(console, 'info').mockImplementation());

/**
 * The lines must be loaded before one can be chosen, because `choose` looks up the ouid in the
 * store. Without `lineOuid`, the line that the load made current stays current.
 */
async function loadedStore(customer: string, lineOuid?: string) {
  const store = await signedInStore(customer);
  store.dispatch(fetchDashboardData());
  await untilLoaded(store, 'dashboard');
  if (lineOuid) choose(store, lineOuid);
  return store;
}

const choose = (store: AppStore, ouid: string) =>
  store.dispatch(selectSubscription(subscriptionByOuidSelector(store.getState(), ouid), true));

const untilEnded = (store: AppStore) => untilLoaded(store, 'suspendSwapTerminateLine');

/**
 * Returns a function because the table below is built before the tests run. The answer is thus set
 * after the dashboard has loaded, just before the order.
 */
const answerWith = (answer: object) => () => local.control.answer({ path: 'v1/productOrder', ...answer });

// With no current line, the saga skips the question about an earlier order and still runs the
// steps, so this case too must end on the failure page rather than do nothing.
test.each<[string, (store: AppStore) => unknown]>([
  ['the platform refuses it', () => local.control.nextOrder({ codes: ['SUSPENDED_BY_OPERATOR'] })],
  ['the platform is down', answerWith({ status: 500 })],
  ['the answer has no list of errors', answerWith({ status: 200, body: { status: 'VALIDATED', uuid: 'u' } })],
  ['no line is current', store => store.dispatch(selectSubscription(null))],
])("resuming a line ends on the failure page, and its order isn't polled, when %s", async (_, spoil) => {
  const store = await loadedStore('jia');
  await spoil(store);

  store.dispatch(unsuspendLine());
  await untilLoaded(store, 'unsuspendSuccess');

  expect(errorTitleSelector(store.getState(), 'suspendSwapTerminateLine')).toBe(
    t('Dashboard.Unsuspension.failureTitle'),
  );
  expect(navigate).toHaveBeenLastCalledWith('connected', expect.objectContaining({ screen: 'unsuspendSuccess' }));
  expect(await local.control.requests('sandBoxUuid')).toEqual([]);
});

// The worker reads the current line before it first waits, so choosing 50002 right after the
// dispatch doesn't change the order for 50001. The termination finds the loading key taken and
// returns, which leaves one order and one navigation.
test('an operation stays with the line of its start, and a second one is ignored while it runs', async () => {
  const store = await loadedStore('aina', '50001');
  store.dispatch(suspendLine());
  choose(store, '50002');
  store.dispatch(terminateLine());
  await untilEnded(store);

  const orders = await local.control.orders();
  expect(orders).toHaveLength(1);
  expect(JSON.stringify(orders[0]?.order)).toContain('"50001"');
  expect(jest.mocked(navigate).mock.calls).toEqual([
    ['connected', { screen: 'suspendSuccess', params: { cannotGoBack: true, phoneNo: '0123456701' } }],
  ]);
});

describe('a swap', () => {
  const [WORKS, FAILS] = ['50301', '50302'];
  // Stored before the swap to tell three results apart: this title means that the activation's
  // error was left alone, undefined that it was cleared, and `FAILED` that it was overwritten.
  const EARLIER = 'of an earlier activation';
  const FAILED = 'Oops! Something went wrong.';
  const card = { isEsim: false, serial: '896000000000000099' };
  // This serial is a marker, not a number to send: the test replaces it with a serial that it gets
  // from the platform.
  const eSim = { isEsim: true, serial: 'a free eSIM' };

  // A physical card leaves the activation's error alone, as the outcome is copied just for the
  // routes `eSimInstall` and `congrats`. A device that can't tell whether it supports eSIMs counts
  // as one that doesn't, so the Error leads to `congrats`. The page is the same for success and
  // failure; the stored error makes the difference.
  test.each([
    { ...card, line: WORKS, supports: true, route: 'swapSimSuccess', own: undefined, activation: EARLIER },
    { ...card, line: FAILS, supports: true, route: 'swapSimSuccess', own: FAILED, activation: EARLIER },
    { ...eSim, line: WORKS, supports: true, route: 'eSimInstall', own: undefined, activation: undefined },
    { ...eSim, line: FAILS, supports: true, route: 'eSimInstall', own: FAILED, activation: FAILED },
    { ...eSim, line: WORKS, supports: false, route: 'congrats', own: undefined, activation: undefined },
    { ...eSim, line: FAILS, supports: new Error('unknown'), route: 'congrats', own: FAILED, activation: FAILED },
    { ...eSim, serial: '', line: WORKS, supports: true, route: 'eSimInstall', own: FAILED, activation: FAILED },
  ])('of $line to "$serial" ends on $route (%#)', async ({ isEsim, serial, line, supports, ...end }) => {
    const store = await loadedStore('fara', line);
    preview.answers['eSim.isSupported'] = supports;
    store.dispatch(setError('redirectAfterActivating', { title: EARLIER }));
    store.dispatch(setIsEsim(isEsim));
    store.dispatch(
      setSIMCardNumber(serial === eSim.serial ? ((await velmora.getAvailableEsimSerialNumber()) ?? '') : serial),
    );

    store.dispatch(swapSim());
    await untilEnded(store);

    const state = store.getState();
    // `end` holds the columns that the parameters don't name: route, own and activation. A column
    // added to the table must be named there, or it becomes part of this comparison.
    expect({
      route: jest.mocked(navigate).mock.lastCall?.[1]?.screen,
      own: errorTitleSelector(state, 'suspendSwapTerminateLine'),
      activation: errorTitleSelector(state, 'redirectAfterActivating'),
    }).toEqual(end);
    // An empty serial makes the saga's `order` function throw before it calls the platform. The
    // swap fails like a refused one, but no order exists.
    expect(await local.control.orders()).toHaveLength(serial ? 1 : 0);
  });

  // The page opens while the order is still in progress. The saga then waits for the end, stores
  // it and copies it to the activation's key again, which is where the waiting page reads it.
  test.each([
    ['COMPLETED', undefined],
    ['FAILED', FAILED],
  ] as const)('to an eSIM that ends late as %s shows its end on the waiting page', async (end, title) => {
    const store = await loadedStore('fara', WORKS);
    store.dispatch(setIsEsim(true));
    store.dispatch(setSIMCardNumber((await velmora.getAvailableEsimSerialNumber()) ?? ''));
    await local.control.nextOrder({ state: 'IN_PROGRESS' });
    store.dispatch(swapSim());
    await untilEnded(store);
    const shown = (state: RootState) => pageErrorSelector(state, 'redirectAfterActivating');
    expect(shown(store.getState())).toMatchObject({ isPending: true });

    const [order] = await local.control.orders();
    await local.control.endOrder(order?.uuid ?? '', end);
    // A completed order clears the error and a failed one replaces it. Neither leaves `isPending`
    // set, so this one condition waits for both ends.
    await until(store, state => !shown(state)?.isPending);
    expect(shown(store.getState())?.title).toBe(title);
  });

  // Zero is the last moment at which the identity of fara is accepted; one second later it is too
  // old. The selector also requires a valid individual, so a recent update isn't enough by itself.
  test.each([
    ['fara', 0, true],
    ['fara', 1000, false],
    ['emir', 0, false],
    ['ben', 0, false],
  ])('accepts the identity of %s, %d ms after the limit: %s', async (customer, past, isFresh) => {
    const state = (await loadedStore(customer)).getState();
    const changed = individualSelector(state)?.dateTimeLastModif ?? 0;
    // The platform's clock may differ from the device's. If it is 5000 ms ahead, the mocked
    // `Date.now` must return 5000 ms less for `platformNow` to land on the limit. The difference
    // has to be measured before the mock is in place.
    const ahead = platformNow() - Date.now();
    const clock = jest.spyOn(Date, 'now').mockReturnValue(changed - AppConfig.simSwapIdvDelay + past - ahead);
    const answer = isIdentityFreshSelector(state);
    clock.mockRestore();
    expect(answer).toBe(isFresh);
  });
});

// The first order's result page has opened, so the loading key is free and the second suspension
// isn't ignored. An order that runs or has just completed leads to a question; after a failed one,
// the second order goes out at once.
test.each([
  ['IN_PROGRESS', 'Dashboard.LineChange.underWayTitle'],
  ['COMPLETED', 'Dashboard.LineChange.justDoneTitle'],
  ['FAILED', null],
] as const)('when the first order is %s, a second suspension asks %s', async (state, question) => {
  const store = await loadedStore('aina', '50001');
  await local.control.nextOrder({ state: 'IN_PROGRESS' });
  store.dispatch(suspendLine());
  await untilEnded(store);
  const [first] = await local.control.orders();
  if (state !== 'IN_PROGRESS') await local.control.endOrder(first?.uuid ?? '', state);

  // Null is a dialog closed without a choice. It counts as a no, so the number of orders stays at
  // one where a question is asked.
  preview.answers['dialog.show'] = null;
  store.dispatch(suspendLine());
  await untilEnded(store);
  expect(callsTo('dialog.show')).toMatchObject(question ? [[{ title: t(question) }]] : []);
  expect(await local.control.orders()).toHaveLength(question ? 1 : 2);
});

/** Sends a suspension that doesn't end, and a second one. Returns the function that answers the app's question. */
async function hangingSuspension() {
  const store = await loadedStore('aina', '50001');
  await local.control.nextOrder({ state: 'IN_PROGRESS' });
  store.dispatch(suspendLine());
  await untilEnded(store);
  // The promise below runs its callback at once, so by the time of the return this placeholder has
  // been replaced by the function that resolves the dialog.
  let answer = (_: string) => {};
  preview.answers['dialog.show'] = new Promise<string>(resolve => (answer = resolve));
  store.dispatch(suspendLine());
  // The tests act while the question is open, so the dialog must have been requested before they
  // get control.
  await untilTrue(() => callsTo('dialog.show').length > 0);
  const [first] = await local.control.orders();
  return { store, answer, end: (state: 'COMPLETED' | 'FAILED') => local.control.endOrder(first?.uuid ?? '', state) };
}

test('an order that completes while the customer reads the question is not sent again', async () => {
  const { store, answer, end } = await hangingSuspension();
  await end('COMPLETED');
  // The open dialog already holds its own promise, so this answer is for the next one. It must be
  // set before `answer` lets the saga go on to ask again.
  preview.answers['dialog.show'] = null;
  answer(t('Dashboard.LineChange.sendAgain'));
  await untilEnded(store);
  const title = t('Dashboard.LineChange.justDoneTitle');
  expect(callsTo('dialog.show').at(-1)).toMatchObject([{ title, buttons: [t('ok')] }]);
  expect(await local.control.orders()).toHaveLength(1);
});

test('no failure is told when a second order for the same has succeeded', async () => {
  const { store, answer, end } = await hangingSuspension();
  answer(t('Dashboard.LineChange.sendAgain'));
  await untilEnded(store);
  expect(await local.control.orders()).toHaveLength(2);
  await end('FAILED');
  // The toast can be judged once the app has dealt with both ends. Without this wait, the check
  // would pass simply because the failure hadn't been noticed yet.
  await until(store, state => state.orders.length === 0);
  expect(toastOutlet.current()).toBeNull();
});

test('a customer who sends no second swap after the identity check gets back to the dashboard', async () => {
  const store = await loadedStore('fara', '50301');
  // This order is put into the store alone and the platform's reads fail, so the app can't find
  // out how it ended and has to ask the customer.
  const order = { orderDate: platformNow(), kind: 'swap', line: '50301' } as const;
  store.dispatch(updateOrder(order.orderDate, { is: 'sent', order }));
  await local.control.answer({ method: 'GET', path: 'v1/productOrder', status: 500 });
  jest.mocked(isOn).mockImplementation((...names) => names.includes('idVerificationInProgressDuringSimSwap'));
  preview.answers['dialog.show'] = t('SelectPayment.unconfirmed.wait');
  store.dispatch(swapSim());
  await untilEnded(store);
  // Declining leaves the saga without a route, so no result page opens. The reset is what takes
  // the customer off the identity page.
  expect(resetToDashboard).toHaveBeenCalledTimes(1);
  expect(navigate).not.toHaveBeenCalled();
});

// Clears the recorded calls, which the tests count from zero, but keeps the implementations given
// to the mocks.
afterEach(() => jest.clearAllMocks());
