import { runSaga } from 'redux-saga';

import { signedInStore, until, untilLoaded } from '@test/appStore';
import { callsTo } from '@test/device';
import { withIdleClock } from '@test/idleClock';
import { withLocalPlatform } from '@test/localPlatform';
import { voucherApplied } from '@test/promotions';

import { preview } from '@/device/standIns/preview';
import {
  currentSubscriptionOuidSelector,
  fetchDashboardData,
  fetchRoamingBundles,
  snackbarSelector,
  subscriptionByOuidSelector,
} from '@/features/dashboard/state';
import {
  promotionCodeSelector,
  promotionFrom,
  setLoyaltySubscription,
  setLoyaltyType,
  setPromotion,
} from '@/features/loyalty/state';
import { t, type TextKey } from '@/i18n';
import type { OrderSubmissionResult } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { isLoadingSelector, pageErrorSelector, setLoading } from '@/services/loadingStatus';
import { navigate, reset } from '@/services/navigation';
import type { AppStore } from '@/services/store';
import { Toast, toastOutlet } from '@/services/toast';

import {
  addLoyaltyToSelection,
  addTopUpToSelection,
  availableHotspotTopUpsSelector,
  availableNormalTopUpsSelector,
  availableRewardSelector,
  claimBirthday,
  claimReward,
  fetchAvailableRewards,
  fetchAvailableTopUps,
  paidTopUp,
  selectedTopUpsSelector,
  setRoamingCountry,
  setRoamingDays,
  topUp,
  topUpPromoCheck,
  type topUpUsages,
} from '..';

jest.mock('@/services/navigation', () => ({
  ...jest.requireActual('@/services/navigation'),
  navigate: jest.fn(),
  reset: jest.fn(),
}));
jest.mock('@/services/analytics', () => ({
  ...jest.requireActual('@/services/analytics'),
  trackAnalyticsEvent: jest.fn(),
}));

const local = withLocalPlatform();
withIdleClock();

const REWARD_LINE = '50602';

async function withPriceList(customer: 'aina' | 'imran') {
  const store = await signedInStore(customer);
  store.dispatch(fetchDashboardData());
  await untilLoaded(store, 'dashboard');
  store.dispatch(fetchAvailableTopUps());
  await untilLoaded(store, 'fetchTopUps');
  jest.clearAllMocks();
  Toast.hide();
  return store;
}

const check = (store: AppStore, code: string) =>
  runSaga(store, topUpPromoCheck, code).toPromise<OrderSubmissionResult | undefined>();

/** Aina has 5 GB in her basket, and a voucher for it. */
async function withBasket() {
  const store = await withPriceList('aina');
  store.dispatch(addTopUpToSelection(availableNormalTopUpsSelector(store.getState()).DATA?.[0]));
  const items = (await check(store, 'HORSE2026'))?.productOrder?.orderItems;
  const voucher = items?.find(({ product }) => product.name === 'PVOUCHER')?.product;
  store.dispatch(setPromotion(voucher ? promotionFrom(voucher, 'dutyFreeAmount') : null));
  return store;
}

/** Imran has chosen a reward for a line that isn't the current one. */
async function withReward() {
  const store = await withPriceList('imran');
  store.dispatch(setLoyaltyType('ADD_ON'));
  store.dispatch(setLoyaltySubscription(subscriptionByOuidSelector(store.getState(), REWARD_LINE)));
  store.dispatch(fetchAvailableRewards());
  await untilLoaded(store, 'fetchRewards');
  for (const reward of availableRewardSelector(store.getState()).slice(0, 1)) {
    store.dispatch(addLoyaltyToSelection('ADD_ON', reward));
  }
  return store;
}

async function buy(store: AppStore, purchase: ReturnType<typeof topUpUsages>) {
  store.dispatch(purchase);
  expect(isLoadingSelector(store.getState(), 'topUpConfirmation')).toBe(true);
  await untilLoaded(store, 'topUpConfirmation');
}

const snackbarOf = async (store: AppStore) => {
  await until(store, state => snackbarSelector(state).content);
  return snackbarSelector(store.getState()).content;
};

const placedOrders = async () => (await local.control.orders()).filter(({ held }) => !held);
const eventNames = () =>
  jest
    .mocked(trackAnalyticsEvent)
    .mock.calls.map(([name]) => name)
    .filter(name => name.includes('purchase'));

describe('a purchase', () => {
  it('is ordered once with its voucher, and celebrated when it has completed', async () => {
    const store = await withBasket();
    await buy(store, topUp('booster'));

    const [order, ...others] = await placedOrders();
    expect([order?.state, others]).toEqual(['COMPLETED', []]);
    expect(JSON.stringify(order?.order)).toMatch(/TZDATA_5GB.*HORSE2026/);
    expect(trackAnalyticsEvent).toHaveBeenCalledWith('af_purchase', {
      af_revenue: 12.72,
      af_currency: 'MYR',
      af_content_id: 'TZDATA_5GB',
      af_order_id: order?.uuid,
      af_content_type: 'booster',
    });
    expect([selectedTopUpsSelector(store.getState()), promotionCodeSelector(store.getState())]).toEqual([{}, '']);
    expect(reset).toHaveBeenCalledTimes(1);
    expect(await snackbarOf(store)).toBe(t('Dashboard.TopUp.boosterActivated'));
  });

  it('of hotspot data is announced only if the customer had to pay for it first', async () => {
    const store = await withPriceList('aina');
    store.dispatch(addTopUpToSelection(availableHotspotTopUpsSelector(store.getState()).HOTSPOTDATA?.[0]));
    await buy(store, paidTopUp('hotspot'));
    expect(await snackbarOf(store)).toBe(t('Dashboard.TopUp.boosterActivated'));
    expect(eventNames()).toEqual(['topup_purchase_success', 'af_purchase']);
  });

  const accepted = ['booster_purchase_success', 'af_purchase'];
  const refused = ['booster_purchase_fail'];
  const next = (outcome: Parameters<typeof local.control.nextOrder>[0]) => () => local.control.nextOrder(outcome);

  it.each<[string, () => Promise<void>, TextKey, string[]]>([
    ['fails', next({ state: 'FAILED' }), 'Dashboard.TopUp.purchaseFailed', accepted],
    ['still runs', next({ state: 'IN_PROGRESS' }), 'error.orderInProgress', accepted],
    [
      'meets two codes',
      next({ codes: ['KSB_MAINTENANCE', 'RENEWAL_IN_PROGRESS'] }),
      'error.renewalInProgress',
      refused,
    ],
    ['meets one maintenance', next({ codes: ['KSB_MAINTENANCE'] }), 'error.CDB_MAINTENANCE_DESC', refused],
    ['meets the other', next({ codes: ['CDB_MAINTENANCE'] }), 'error.CDB_MAINTENANCE_DESC', refused],
    ['comes too early', next({ codes: ['PRODUCT_TAKEN_TOO_EARLY'] }), 'error.PRODUCT_TAKEN_TOO_EARLY', refused],
    ['meets a code without a row', next({ codes: ['YOUR_LINE_INACTIVE'] }), 'error.YOUR_LINE_INACTIVE', refused],
    ['gets no answer', () => local.control.answer({ path: '/productOrder', status: 500 }), 'error.error500', []],
  ])('that %s says so, and keeps the basket and the voucher', async (_, prepare, toast, events) => {
    const store = await withBasket();
    await prepare();
    await buy(store, topUp('booster'));

    expect(toastOutlet.current()?.message).toBe(t(toast));
    expect(eventNames()).toEqual(events);
    expect(Object.keys(selectedTopUpsSelector(store.getState()))).toHaveLength(1);
    expect(promotionCodeSelector(store.getState())).toBe('HORSE2026');
    expect(reset).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['is still running', 'IN_PROGRESS'],
    ['is being reported as done', 'COMPLETED'],
  ] as const)('that fails while an earlier one %s names what has failed', async (_, state) => {
    const store = await withPriceList('imran');
    const messages = availableNormalTopUpsSelector(store.getState()).SMS?.[0];
    for (const end of [state, 'FAILED'] as const) {
      store.dispatch(addTopUpToSelection(messages));
      await local.control.nextOrder({ state: end });
      await buy(store, topUp('booster'));
    }
    expect(toastOutlet.current()?.message).toBe(`Booster 100 SMS: ${t('Dashboard.TopUp.purchaseFailed')}`);
  });
});

describe('a reward', () => {
  it('is ordered for the line chosen for it, without a left-over voucher, and the dashboard then shows that line', async () => {
    const store = await withReward();
    store.dispatch(voucherApplied('LEFTOVER'));
    await buy(store, claimReward());

    const sent = JSON.stringify((await placedOrders())[0]?.order);
    expect(sent).toContain(`"${REWARD_LINE}"`);
    expect(sent).not.toContain('LEFTOVER');
    expect(currentSubscriptionOuidSelector(store.getState())).toBe(REWARD_LINE);
    expect(await snackbarOf(store)).toBe(t('rewards.claimRewardSuccess'));
  });

  it('whose end is unknown is shown as pending, and a later refusal as failed', async () => {
    const store = await withReward();
    const record = () => pageErrorSelector(store.getState(), 'topUpConfirmation');
    await local.control.answer({ path: 'v1/productOrder', drop: true, times: 3 });
    await buy(store, claimReward());
    expect(record()).toMatchObject({ isPending: true, title: t('error.orderInProgress') });

    await local.control.nextOrder({ codes: ['NOT_ENOUGH_STAMPS'] });
    await buy(store, claimReward());
    expect(record()).toBeUndefined();
    expect(jest.mocked(navigate).mock.calls).toEqual([['rewardsFailed'], ['rewardsFailed']]);
    expect([toastOutlet.current(), jest.mocked(reset).mock.calls]).toEqual([null, []]);
  });

  it('that was never chosen orders nothing, and leaves no page covered', async () => {
    const store = await withPriceList('imran');
    store.dispatch(setLoading('topUpConfirmation', true));
    store.dispatch(claimReward());
    await untilLoaded(store, 'topUpConfirmation');
    expect([await placedOrders(), jest.mocked(navigate).mock.calls]).toEqual([[], []]);
  });
});

it.each<[string, typeof claimReward | typeof claimBirthday, question: TextKey]>([
  ['reward', claimReward, 'SelectPayment.underWay.title'],
  ['birthday gift', claimBirthday, 'Dashboard.LineChange.underWayTitle'],
])('asks the customer before it claims a %s again while the first claim runs', async (_, claim, question) => {
  const store = await withReward();
  await local.control.nextOrder({ state: 'IN_PROGRESS' });
  preview.answers = { 'dialog.show': t('SelectPayment.unconfirmed.wait') };
  await buy(store, claim());
  await buy(store, claim());
  expect(callsTo('dialog.show')).toMatchObject([[{ title: t(question) }]]);
  expect(await placedOrders()).toHaveLength(1);
});

it('orders the birthday gift once, and opens no other page if the platform refuses it', async () => {
  const store = await withPriceList('imran');
  await buy(store, claimBirthday());
  expect(await snackbarOf(store)).toBe(t('Dashboard.TopUp.birthdayRewardAdded'));

  await buy(store, claimBirthday());
  expect(toastOutlet.current()?.message).toBe(t('error.REWARD_ALREADY_REDEEMED'));
  expect(reset).toHaveBeenCalledTimes(1);
  expect(navigate).not.toHaveBeenCalled();
});

it('checks a code against the chosen roaming pass without buying it or filling the basket', async () => {
  const store = await withPriceList('aina');
  store.dispatch(fetchRoamingBundles());
  await untilLoaded(store, 'roamingOffer');
  store.dispatch(setRoamingCountry({ id: 'THA', name: 'Thailand', iddZone: 'A' }));
  store.dispatch(setRoamingDays('OMBREL_ROAMING_ZONEA_7'));

  expect(await check(store, 'HORSE2026')).toMatchObject({ errorCodeList: [] });
  const [checked, ...others] = await local.control.orders();
  expect([checked?.held, others, selectedTopUpsSelector(store.getState())]).toEqual([true, [], {}]);
  expect(JSON.stringify(checked?.order)).toContain('OMBREL_ROAMING_ZONEA_7');
});
