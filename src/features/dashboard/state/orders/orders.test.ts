/*
 * Checks how the app follows its orders and tells the customer how they ended. Most tests send an
 * order that stays in progress, bring the store to some point in its life, end the order on the
 * local platform and then let the app read the list again. That sequence matters, as the app
 * learns of a late end only by reading. Successes are expected in the store's snackbar and
 * failures in the toast. The last tests give the reducer its actions directly, without a platform.
 */
import { REHYDRATE } from 'redux-persist';
import { runSaga } from 'redux-saga';
import { delay } from 'typed-redux-saga';

import { ownerIdSelector } from '@/features/account/state';
import {
  isLoyaltyBalanceKnownSelector,
  loyaltyCurrentSubscriptionOuidSelector,
  loyaltyPointsBalanceSelector,
  setLoyaltySubscription,
} from '@/features/loyalty/state';
import { t } from '@/i18n';
import { orderNews, responseCache, velmora } from '@/platform';
import { flushPersistedState, resetCustomerData } from '@/services/store';
import { Toast, toastOutlet } from '@/services/toast';
import { inTurn } from '@/services/turns';
import { signedInStore, signInTo, until } from '@test/appStore';
import { withLocalPlatform } from '@test/localPlatform';
import { onSale, orderingFor } from '@test/orders';

import {
  basePlanSelector,
  fetchAll,
  isFetchingSelector,
  runningOrdersSelector,
  selectSubscription,
  snackbarSelector,
  subscriptionByOuidSelector,
  untoldEndsSelector,
} from '..';
import { updateOrder, updateOrders } from './actions';
import { ordersReducer } from './reducer';
import { subjectOf } from './subject';

const local = withLocalPlatform();

// The toast lives outside the store, so a new store alone wouldn't remove one that an earlier test
// left.
afterEach(Toast.hide);

const item = (name: string, more: object = {}) => ({ product: { name, ...more } });
const ofLine = { productRelationships: [{ type: 'PARENT', targetProductOuid: '50001' }] };
const serial = { productSerialNumber: '896000000000500001' };

// An undefined kind marks an order that the app doesn't follow. A plan change whose completion
// date (2) lies after its order date (1) is one of these. In a sign-up, the serial number makes
// the difference: without it the order is a `simOrder`, with it an `activation`. A sign-up that
// also holds `SPELVAR` yields no line, though its SIM's item names 50001.
test.each<[string, object[], object, string | undefined, line: string | null]>([
  ['TOPUP', [item('TZDATA_5GB', ofLine)], {}, 'booster', '50001'],
  ['TOPUP', [item('TZUPHOTSPOTDATA3GB', ofLine)], {}, 'hotspot', '50001'],
  ['TOPUP', [item('TZDATASP12H100GB', ofLine)], {}, 'powerPass', '50001'],
  ['TOPUP', [item('TZIDDVOICE_60A', ofLine)], {}, 'idd', '50001'],
  ['TOPUP', [item('OMBREL_ROAMING_ZONEA_7', ofLine)], {}, 'roaming', '50001'],
  ['TOPUP', [item('KORLH2', ofLine)], {}, 'reward', '50001'],
  ['TOPUP', [item('BZREWARD2GB', ofLine)], {}, 'gift', '50001'],
  ['CHANGEPLAN', [item('PPELVAR', ofLine)], {}, 'plan', '50001'],
  ['CHANGEPLAN', [item('PPELVAR', ofLine)], { expectedCompletionDate: 2 }, undefined, null],
  ['SIGNUP', [item('SPELVAR'), item('RZSIM', ofLine)], {}, 'simOrder', null],
  ['SIGNUP', [item('SPELVAR'), item('RZESIM', { ...ofLine, ...serial })], {}, 'activation', null],
  ['SIGNUP', [item('RZSIM', { ...ofLine, ...serial })], {}, 'activation', '50001'],
  ['ACT', [item('ACT_WALLET')], {}, 'credit', null],
  ['ACT', [item('ACT_WALLET'), item('DIRECT_BANKING')], {}, 'bankCredit', null],
  ['ACT', [item('ACTNOTIFICATION')], {}, undefined, null],
  ['PAYMENT_MEAN', [item('BRAINTREEPAYMENTMEAN')], {}, 'card', null],
  ['PAYMENT_MEAN', [item('UPDATE_PAYMENT_MEAN')], {}, undefined, null],
  ['REACTIVATION', [item('AZREACTIVATION', ofLine)], {}, 'resumption', '50001'],
  ['SUSPENSION', [item('AZSUSPENSION', ofLine)], {}, 'suspension', '50001'],
  ['INDIVIDUAL', [item('INDIVIDUAL')], {}, undefined, null],
])('an order "%s" with %j and %j has the kind %s', (category, orderItems, head, kind, line) => {
  const order = subjectOf({ category, orderDate: 1, ...head, orderItems } as never);
  // An order without a subject compares as `[undefined, null]`, so the rows can write null for its
  // line.
  expect([order?.kind, order?.line ?? null]).toEqual([kind, line]);
});

/** What the app has done since it sent the order. */
type Since = 'waits for its end' | 'reported it as lost' | 'stopped waiting' | 'was closed' | 'reported its end';

/** Orders a top-up for Aina's line. It runs until the test ends it. */
async function orderTopUp(name: string) {
  // Must come before the top-up, as it sets the state of the next order that the platform
  // receives.
  await local.control.nextOrder({ state: 'IN_PROGRESS' });
  return velmora.topUp({ ...(await orderingFor('0123456701')), topUps: await onSale(name) });
}

/** Orders a booster for Aina's line, and brings the store to the given point. */
async function orderBooster(since: Since) {
  let store = await signedInStore('aina');
  const answer = await orderTopUp('TZDATA_5GB');
  const [order] = runningOrdersSelector(store.getState());
  if (!order || !answer?.uuid) throw new Error('The store has heard of no order');
  const { orderDate, uuid } = order;
  // The platform's uuid must have reached the store's record, because the tests use it to end the
  // very order that the store follows.
  expect(uuid).toBe(answer.uuid);

  // For 'waits for its end' none of these branches applies, so the order stays with its worker.
  // The news `unknown` means that the worker has given up waiting, while `lost` and `ended` make
  // the app count the order as failed although the platform still runs it.
  if (since === 'stopped waiting') store.dispatch(updateOrder(orderDate, { is: 'unknown' }));
  if (since === 'was closed') {
    // The order has to be in storage before the reset, as the second store can learn of it only
    // from there.
    await flushPersistedState();
    store.dispatch(resetCustomerData());
    store = await signedInStore('aina');
  }
  if (since === 'reported it as lost') store.dispatch(updateOrder(orderDate, { is: 'lost' }));
  if (since === 'reported its end') store.dispatch(updateOrder(orderDate, { is: 'ended', phase: 'failed' }));

  // Lets the app read everything again and returns the orders that still run. Without the
  // invalidation, `fetchAll` could be served from the cache and miss the new end. The second wait
  // lasts until `announceEnds` has dispatched `endsAnnounced`. It shows a failure's toast before
  // that and puts the notice of a success right after it, so the tests can check both when this
  // returns.
  async function readLines() {
    responseCache.invalidate();
    store.dispatch(fetchAll());
    await until(store, state => !isFetchingSelector(state));
    await until(store, state => untoldEndsSelector(state).length === 0);
    return runningOrdersSelector(store.getState()).map(({ kind, line }) => [kind, line]);
  }
  /** Sends another order, for which no worker waits either. */
  async function orderMore(name: string) {
    const more = await orderTopUp(name);
    // The newest order is taken to be the last of the running ones, so this must follow the top-up
    // directly.
    const last = runningOrdersSelector(store.getState()).at(-1);
    store.dispatch(updateOrder(last?.orderDate ?? 0, { is: 'unknown' }));
    return more?.uuid ?? '';
  }
  return { store, uuid: answer.uuid, readLines, orderMore };
}

// Null means that nothing new is told: either the worker is still there to report the end, or the
// customer has already heard of one.
test.each<[Since, 'COMPLETED' | 'FAILED', told: 'success' | 'failure' | null]>([
  ['waits for its end', 'COMPLETED', null],
  ['stopped waiting', 'COMPLETED', 'success'],
  ['stopped waiting', 'FAILED', 'failure'],
  ['was closed', 'COMPLETED', 'success'],
  ['was closed', 'FAILED', 'failure'],
  ['reported it as lost', 'COMPLETED', 'success'],
  ['reported it as lost', 'FAILED', 'failure'],
  ['reported its end', 'COMPLETED', null],
])('the app sent an order and %s: when it ends as %s, the customer is told %s', async (since, end, told) => {
  const { store, uuid, readLines } = await orderBooster(since);
  // The platform still runs the order, so this read brings it back as running even where the app
  // had counted it as lost or failed.
  expect(await readLines()).toEqual([['booster', '50001']]);

  await local.control.endOrder(uuid, end);
  // An awaited order stays in the list of running ones after the platform has ended it, until its
  // worker reports the end. The other orders leave the list with the read.
  const isLeftToItsWorker = since === 'waits for its end';
  expect(await readLines()).toHaveLength(isLeftToItsWorker ? 1 : 0);
  expect(snackbarSelector(store.getState()).content).toBe(
    told === 'success' ? t('Dashboard.TopUp.boosterActivated') : null,
  );
  expect(toastOutlet.current()?.message).toBe(told === 'failure' ? t('Dashboard.TopUp.purchaseFailed') : undefined);
});

test.each(['COMPLETED', 'FAILED'] as const)(
  'the notice of a late end %s names a line that is not current',
  async end => {
    const { store, uuid, readLines } = await orderBooster('stopped waiting');
    await readLines();
    const line = subscriptionByOuidSelector(store.getState(), '50002');
    store.dispatch(selectSubscription(line, true));
    await local.control.endOrder(uuid, end);
    await readLines();
    const told = end === 'FAILED' ? toastOutlet.current()?.message : snackbarSelector(store.getState()).content;
    expect(told).toBe(
      `Mine: ${t(end === 'FAILED' ? 'Dashboard.TopUp.purchaseFailed' : 'Dashboard.TopUp.boosterActivated')}`,
    );
  },
);

test('one notice tells of all orders that ended at the same time', async () => {
  const { store, uuid, readLines, orderMore } = await orderBooster('stopped waiting');
  const pass = await orderMore('OMBREL_ROAMING_ZONEA_1');
  // Both orders end before the next read, so a single run of `announceEnds` finds them together
  // and joins their texts with a line break.
  for (const ended of [uuid, pass]) await local.control.endOrder(ended, 'COMPLETED');
  await readLines();
  // The sorting makes the check independent of the order in which the ends were found, but the
  // expected texts must then stand in alphabetical order.
  expect(snackbarSelector(store.getState()).content?.split('\n').sort()).toEqual([
    t('Dashboard.TopUp.boosterActivated'),
    t('Dashboard.TopUp.roamingPlanPurchased'),
  ]);
});

test('when two boosters end at the same time, the failure names the one that failed', async () => {
  const { store, uuid, readLines, orderMore } = await orderBooster('stopped waiting');
  // With two untold ends, `isOneOfSeveral` is true and `textOf` adds the product to the failure,
  // giving `Booster 10 GB: ` and the text. A success never gets the product's name.
  await local.control.endOrder(await orderMore('TZDATA_10GB'), 'FAILED');
  await local.control.endOrder(uuid, 'COMPLETED');
  await readLines();
  expect(snackbarSelector(store.getState()).content).toBe(t('Dashboard.TopUp.boosterActivated'));
  expect(toastOutlet.current()?.message).toBe(`Booster 10 GB: ${t('Dashboard.TopUp.purchaseFailed')}`);
});

test('a late failure names its product while another success waits to be told', async () => {
  const { uuid, readLines } = await orderBooster('stopped waiting');
  // Keeps a second notice about `orderEnd` open for up to a minute. `countOpenReports` then gives
  // 2, the worker's own notice and this one, so the failure names its product though only one
  // order has ended.
  const success = runSaga(
    {},
    inTurn,
    'orderEnd',
    function* () {},
    function* () {
      yield* delay(60_000);
    },
  );
  await local.control.endOrder(uuid, 'FAILED');
  await readLines();
  // Otherwise the delay would run on after the test.
  success.cancel();
  expect(toastOutlet.current()?.message).toBe(`Booster 5 GB: ${t('Dashboard.TopUp.purchaseFailed')}`);
});

test('no failure is told when the same order, sent again, succeeds', async () => {
  const { store, uuid, readLines, orderMore } = await orderBooster('stopped waiting');
  const again = await orderMore('TZDATA_5GB');
  await local.control.endOrder(uuid, 'FAILED');
  await readLines();
  // `readLines` returns only when no end is left untold, so the first order's failure isn't merely
  // late: while the same booster is ordered again, it doesn't count as an end to tell.
  expect(toastOutlet.current()).toBeNull();
  await local.control.endOrder(again, 'COMPLETED');
  await readLines();
  expect(snackbarSelector(store.getState()).content).toBe(t('Dashboard.TopUp.boosterActivated'));
  // The success must not bring up the earlier failure after all.
  expect(toastOutlet.current()).toBeNull();
});

test('when an order ends, the allowances are read again and a reward keeps its chosen line', async () => {
  const { store, uuid, readLines } = await orderBooster('stopped waiting');
  await readLines();
  store.dispatch(setLoyaltySubscription(subscriptionByOuidSelector(store.getState(), '50002')));

  await local.control.endOrder(uuid, 'COMPLETED');
  await readLines();
  await until(store, state => basePlanSelector(state).length > 0);
  expect(loyaltyCurrentSubscriptionOuidSelector(store.getState())).toBe('50002');
});

test('when an order fails late, the points that paid for it are shown again', async () => {
  const { store, uuid, readLines } = await orderBooster('stopped waiting');
  // Before the balance is known, a 0 would prove nothing. Afterwards it shows that the points are
  // spent.
  await until(store, isLoyaltyBalanceKnownSelector);
  expect(loyaltyPointsBalanceSelector(store.getState())).toBe(0);

  await local.control.endOrder(uuid, 'FAILED');
  await readLines();
  // The wait is the check itself: it fails if the balance doesn't return to 1200.
  await until(store, state => loyaltyPointsBalanceSelector(state) === 1200);
});

test('the next read reports an order that never reached the platform as failed', async () => {
  const store = await signedInStore('aina');
  const orderDate = Date.now();
  // Only the store hears of this order. The platform's list doesn't contain it, so the next read
  // finds it unlisted, which `endFromNews` counts as failed.
  const order = { orderDate, kind: 'plan', line: '50001', owner: ownerIdSelector(store.getState()) } as const;
  store.dispatch(updateOrder(orderDate, { is: 'sent', order }));
  store.dispatch(updateOrder(orderDate, { is: 'unknown' }));
  store.dispatch(fetchAll());
  await until(store, state => state.orders.some(({ told }) => told === 'failed'));
  // Lets callbacks that are already queued run before the toast is read.
  await new Promise(setImmediate);
  expect(toastOutlet.current()?.message).toBe(t('changePlanFailed.subTitle'));
});

test.each(['the app was open', 'a restart'])(
  'after %s, the end of a plan says that it has turned a line on',
  async since => {
    const store = await signedInStore('mei');
    const readLines = async () => {
      responseCache.invalidate();
      store.dispatch(fetchAll());
      await until(store, state => !isFetchingSelector(state) && untoldEndsSelector(state).length === 0);
    };
    await readLines();
    const productPrices = [{ price: { dutyFreeAmount: 0, taxIncludedAmount: 0 } }];
    const productRelationships = [{ type: 'PARENT', targetProductOuid: '50704' }];
    const orderItems = [item('PPELVAR', { productPrices, productRelationships })];
    const order = { category: 'CHANGEPLAN', orderDate: Date.now(), orderItems } as never;
    // This news takes the way of real orders, through the platform's `orderNews`, and so carries
    // the platform's form of an order instead of a finished record.
    orderNews.tellAll({ order, is: 'sent' });
    orderNews.tellAll({ order, is: 'unknown' });

    // `Object` makes the value spreadable, as its type is `never`. The copy keeps `orderDate`, by
    // which the listed order is matched to the one sent.
    const productOrder = [{ ...Object(order), uuid: 'late', state: 'COMPLETED' }];
    await local.control.changeCustomer('mei@example.com', { productOrder });
    if (since === 'a restart') {
      store.dispatch(resetCustomerData());
      await signInTo(store, 'mei');
    }
    await readLines();
    // `turnsLineOn` takes precedence over the usual text for a completed plan. After the sign-out,
    // it must still be known from the stored record.
    expect(snackbarSelector(store.getState()).content).toBe(t('Dashboard.Plan.lineIsBackOn'));
  },
);

test("the orders of other devices never take the place of this device's", () => {
  const listed = (orderDate: number) =>
    ({ orderDate, is: 'listed', order: { orderDate, kind: 'booster', line: '50001', phase: 'running' } }) as const;
  const own = { orderDate: 100, kind: 'booster', line: '50001', owner: 'AINAX1001' } as const;
  // The device's own order comes first and 25 listed ones follow, so a reducer that simply kept
  // the latest arrivals would push it out.
  const news = [
    { orderDate: 100, is: 'sent', order: own } as const,
    ...Array.from({ length: 25 }, (_, at) => listed(at)),
  ];
  expect(ordersReducer([], updateOrders(news))).toContainEqual(expect.objectContaining(own));
});

describe('the stored orders', () => {
  const own = { orderDate: 1, kind: 'booster', line: '50001', owner: 'AINAX1001' } as const;

  test('name no product after a sign-out, and include none of another device', () => {
    const running = { ...own, names: ['TZDATA_5GB'], phase: 'running', isAwaited: true } as const;
    // The second order has no owner, which marks it as one that this device didn't send.
    const orders = [running, { ...running, orderDate: 2, owner: undefined }];
    // No worker outlives the sign-out, so the order that remains is no longer awaited and its end
    // is left to `watchForEnds`.
    expect(ordersReducer(orders, resetCustomerData())).toEqual([{ ...own, phase: 'running', isAwaited: false }]);
  });

  // The phase is derived from what was stored: an end already told becomes the phase, otherwise a
  // uuid means `running` and its absence `sent`. For example, `{ told: 'failed' }` becomes
  // `failed` with `wasLost` set.
  test.each([
    [{}, { phase: 'sent' }],
    [{ uuid: 'u' }, { phase: 'running' }],
    [{ told: 'failed' }, { phase: 'failed', wasLost: true }],
    [{ told: 'completed' }, { phase: 'completed', wasLost: true }],
  ])('include one that an earlier version stored as %j', (stored, order) => {
    // The earlier form kept its orders under `untoldOrders`. Its `esim` and `credits` have no
    // place in the new record, and `toEqual` would fail if they were carried over.
    const payload = { untoldOrders: [{ ...own, ...stored, esim: '896000000000009001', credits: 1272 }] };
    const wasLost = 'wasLost' in order;
    expect(ordersReducer([], { type: REHYDRATE, payload })).toEqual([
      { ...own, ...stored, isAwaited: false, wasLost, ...order },
    ]);
  });
});
