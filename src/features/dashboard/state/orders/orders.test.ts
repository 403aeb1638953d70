import { REHYDRATE } from 'redux-persist';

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
import { forgetCustomer, signedInStore, signInTo, until } from '@test/appStore';
import { withLocalPlatform } from '@test/localPlatform';
import { onSale, orderingFor } from '@test/orders';

import {
  basePlanSelector,
  untoldEndsSelector,
  fetchAll,
  isFetchingSelector,
  runningOrdersSelector,
  selectSubscription,
  snackbarSelector,
  subscriptionByOuidSelector,
} from '..';
import { updateOrder, updateOrders } from './actions';
import { ordersReducer } from './reducer';
import { subjectOf } from './subject';

const local = withLocalPlatform();

afterEach(Toast.hide);
afterEach(forgetCustomer);

const item = (name: string, more: object = {}) => ({ product: { name, ...more } });
const ofLine = { productRelationships: [{ type: 'PARENT', targetProductOuid: '50001' }] };
const serial = { productSerialNumber: '896000000000500001' };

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
])('an order %s of %j, %j, is of the kind %s', (category, orderItems, head, kind, line) => {
  const order = subjectOf({ category, orderDate: 1, ...head, orderItems } as never);
  expect([order?.kind, order?.line ?? null]).toEqual([kind, line]);
});

type Know =
  | 'sent it, and waits'
  | 'gave it up as lost'
  | 'sent it, and waits no more'
  | 'was closed meanwhile'
  | 'has told its end';

/** An order for Aina's line, which runs until a test ends it. */
async function orderTopUp(name: string) {
  await local.control.nextOrder({ state: 'IN_PROGRESS' });
  return velmora.topUp({ ...(await orderingFor('0123456701')), topUps: await onSale(name) });
}

/** Aina's order for a booster, and a store in which the app knows so much of it. */
async function orderBooster(knows: Know) {
  let store = await signedInStore('aina');
  const answer = await orderTopUp('TZDATA_5GB');
  const [order] = runningOrdersSelector(store.getState());
  if (!order || !answer?.uuid) throw new Error('The store has heard of no order');
  const { orderDate, uuid } = order;
  expect(uuid).toBe(answer.uuid);

  if (knows === 'sent it, and waits no more') store.dispatch(updateOrder(orderDate, { is: 'unknown' }));
  if (knows === 'was closed meanwhile') {
    await flushPersistedState();
    store.dispatch(resetCustomerData());
    store = await signedInStore('aina');
  }
  if (knows === 'gave it up as lost') store.dispatch(updateOrder(orderDate, { is: 'lost' }));
  if (knows === 'has told its end') store.dispatch(updateOrder(orderDate, { is: 'ended', phase: 'failed' }));

  async function readLines() {
    responseCache.invalidate();
    store.dispatch(fetchAll());
    await until(store, state => !isFetchingSelector(state));
    await until(store, state => untoldEndsSelector(state).length === 0);
    return runningOrdersSelector(store.getState()).map(({ kind, line }) => [kind, line]);
  }
  /** Nobody waits for that one either. */
  async function orderMore(name: string) {
    const more = await orderTopUp(name);
    const last = runningOrdersSelector(store.getState()).at(-1);
    store.dispatch(updateOrder(last?.orderDate ?? 0, { is: 'unknown' }));
    return more?.uuid ?? '';
  }
  return { store, uuid: answer.uuid, readLines, orderMore };
}

test.each<[Know, 'COMPLETED' | 'FAILED', told: 'success' | 'failure' | null]>([
  ['sent it, and waits', 'COMPLETED', null],
  ['sent it, and waits no more', 'COMPLETED', 'success'],
  ['sent it, and waits no more', 'FAILED', 'failure'],
  ['was closed meanwhile', 'COMPLETED', 'success'],
  ['was closed meanwhile', 'FAILED', 'failure'],
  ['gave it up as lost', 'COMPLETED', 'success'],
  ['gave it up as lost', 'FAILED', 'failure'],
  ['has told its end', 'COMPLETED', null],
])('of an order the app %s: it is listed until it has ended as %s, and tells %s', async (knows, end, told) => {
  const { store, uuid, readLines } = await orderBooster(knows);
  expect(await readLines()).toEqual([['booster', '50001']]);

  await local.control.endOrder(uuid, end);
  const isLeftToItsWorker = knows === 'sent it, and waits';
  expect(await readLines()).toHaveLength(isLeftToItsWorker ? 1 : 0);
  expect(snackbarSelector(store.getState()).content).toBe(
    told === 'success' ? t('Dashboard.TopUp.boosterActivated') : null,
  );
  expect(toastOutlet.current()?.message).toBe(told === 'failure' ? t('Dashboard.TopUp.purchaseFailed') : undefined);
});

test.each(['COMPLETED', 'FAILED'] as const)('the late end %s of another line names it', async end => {
  const { store, uuid, readLines } = await orderBooster('sent it, and waits no more');
  await readLines();
  const line = subscriptionByOuidSelector(store.getState(), '50002');
  store.dispatch(selectSubscription(line, true));
  await local.control.endOrder(uuid, end);
  await readLines();
  const told = end === 'FAILED' ? toastOutlet.current()?.message : snackbarSelector(store.getState()).content;
  expect(told).toBe(
    `Mine: ${t(end === 'FAILED' ? 'Dashboard.TopUp.purchaseFailed' : 'Dashboard.TopUp.boosterActivated')}`,
  );
});

test('of orders that end at once, each is told', async () => {
  const { store, uuid, readLines, orderMore } = await orderBooster('sent it, and waits no more');
  const pass = await orderMore('OMBREL_ROAMING_ZONEA_1');
  for (const ended of [uuid, pass]) await local.control.endOrder(ended, 'COMPLETED');
  await readLines();
  expect(snackbarSelector(store.getState()).content?.split('\n').sort()).toEqual([
    t('Dashboard.TopUp.boosterActivated'),
    t('Dashboard.TopUp.roamingPlanPurchased'),
  ]);
});

test('of two boosters that end at once, the failure names the one that has failed', async () => {
  const { store, uuid, readLines, orderMore } = await orderBooster('sent it, and waits no more');
  await local.control.endOrder(await orderMore('TZDATA_10GB'), 'FAILED');
  await local.control.endOrder(uuid, 'COMPLETED');
  await readLines();
  expect(snackbarSelector(store.getState()).content).toBe(t('Dashboard.TopUp.boosterActivated'));
  expect(toastOutlet.current()?.message).toBe(`Booster 10 GB: ${t('Dashboard.TopUp.purchaseFailed')}`);
});

test('an order that fails while the same runs once more is told only if that fails, too', async () => {
  const { store, uuid, readLines, orderMore } = await orderBooster('sent it, and waits no more');
  const again = await orderMore('TZDATA_5GB');
  await local.control.endOrder(uuid, 'FAILED');
  await readLines();
  expect(toastOutlet.current()).toBeNull();
  await local.control.endOrder(again, 'COMPLETED');
  await readLines();
  expect(snackbarSelector(store.getState()).content).toBe(t('Dashboard.TopUp.boosterActivated'));
  expect(toastOutlet.current()).toBeNull();
});

test("an order's end reads the allowances anew, and leaves a reward to the line that was chosen for it", async () => {
  const { store, uuid, readLines } = await orderBooster('sent it, and waits no more');
  await readLines();
  store.dispatch(setLoyaltySubscription(subscriptionByOuidSelector(store.getState(), '50002')));

  await local.control.endOrder(uuid, 'COMPLETED');
  await readLines();
  await until(store, state => basePlanSelector(state).length > 0);
  expect(loyaltyCurrentSubscriptionOuidSelector(store.getState())).toBe('50002');
});

test('the points that paid for an order are there again when it fails late', async () => {
  const { store, uuid, readLines } = await orderBooster('sent it, and waits no more');
  await until(store, isLoyaltyBalanceKnownSelector);
  expect(loyaltyPointsBalanceSelector(store.getState())).toBe(0);

  await local.control.endOrder(uuid, 'FAILED');
  await readLines();
  await until(store, state => loyaltyPointsBalanceSelector(state) === 1200);
});

test('an order that never reached the platform is told as failed by the next read', async () => {
  const store = await signedInStore('aina');
  const orderDate = Date.now();
  const order = { orderDate, kind: 'plan', line: '50001', owner: ownerIdSelector(store.getState()) } as const;
  store.dispatch(updateOrder(orderDate, { is: 'sent', order }));
  store.dispatch(updateOrder(orderDate, { is: 'unknown' }));
  store.dispatch(fetchAll());
  await until(store, state => state.orders.some(({ told }) => told === 'failed'));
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
    orderNews.tellAll({ order, is: 'sent' });
    orderNews.tellAll({ order, is: 'unknown' });

    const productOrder = [{ ...Object(order), uuid: 'late', state: 'COMPLETED' }];
    await local.control.changeCustomer('mei@example.com', { productOrder });
    if (since === 'a restart') {
      store.dispatch(resetCustomerData());
      await signInTo(store, 'mei');
    }
    await readLines();
    expect(snackbarSelector(store.getState()).content).toBe(t('Dashboard.Plan.lineIsBackOn'));
  },
);

test("orders of other devices that never end push none of this device's out", () => {
  const listed = (orderDate: number) =>
    ({ orderDate, is: 'listed', order: { orderDate, kind: 'booster', line: '50001', phase: 'running' } }) as const;
  const own = { orderDate: 100, kind: 'booster', line: '50001', owner: 'AINAX1001' } as const;
  const news = [
    { orderDate: 100, is: 'sent', order: own } as const,
    ...Array.from({ length: 25 }, (_, at) => listed(at)),
  ];
  expect(ordersReducer([], updateOrders(news))).toContainEqual(expect.objectContaining(own));
});

describe('of the orders, the device keeps', () => {
  const own = { orderDate: 1, kind: 'booster', line: '50001', owner: 'AINAX1001' } as const;

  test('no product after a sign-out, and nothing that another device has sent', () => {
    const running = { ...own, names: ['TZDATA_5GB'], phase: 'running', isAwaited: true } as const;
    const orders = [running, { ...running, orderDate: 2, owner: undefined }];
    expect(ordersReducer(orders, resetCustomerData())).toEqual([{ ...own, phase: 'running', isAwaited: false }]);
  });

  test.each([
    [{}, { phase: 'sent' }],
    [{ uuid: 'u' }, { phase: 'running' }],
    [{ told: 'failed' }, { phase: 'failed', wasLost: true }],
    [{ told: 'completed' }, { phase: 'completed', wasLost: true }],
  ])('what an earlier version has stored as %j', (stored, order) => {
    const payload = { untoldOrders: [{ ...own, ...stored, esim: '896000000000009001', credits: 1272 }] };
    const wasLost = 'wasLost' in order;
    expect(ordersReducer([], { type: REHYDRATE, payload })).toEqual([
      { ...own, ...stored, isAwaited: false, wasLost, ...order },
    ]);
  });
});
