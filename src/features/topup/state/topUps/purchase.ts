import { call, put, select } from 'typed-redux-saga';

import {
  celebratePurchase,
  currentSubscriptionSelector,
  endFromError,
  fetchDashboardData,
  mayOrderAgain,
  purchaseFailure,
  selectSubscription,
  storeEnd,
  toastSetback,
  triggerProductOrderPolling,
  type ErrorMapForOrderState,
} from '@/features/dashboard/state';
import { loyaltyCurrentSubscriptionSelector, orderVoucherSelector, setPromotion } from '@/features/loyalty/state';
import { askForPayment, tellCredits } from '@/features/payments/state';
import { t, type TextKey } from '@/i18n';
import { platformNow, velmora, type Amounts, type Ouid } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { HandleErrorService } from '@/services/errors';
import { pageErrorSelector, setError } from '@/services/loadingStatus';
import { navigate, pageOfWork, resetToDashboard } from '@/services/navigation';
import { showEnd } from '@/services/showEnd';
import { whileLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import { topUpSuccess, type TopUpDuring, type topUpUsages } from './actions';
import { sendTopUpOrder } from './order';
import { selectedLoyaltySelector, selectedTopUpsSelector } from './selectors';

/** Null if the dashboard shows the purchase. It then gets a message only after a payment. */
const SUCCESS_TEXTS: Readonly<Record<TopUpDuring, TextKey | null>> = {
  topup: 'Dashboard.TopUp.boosterActivated',
  booster: 'Dashboard.TopUp.boosterActivated',
  addons_booster: 'Dashboard.TopUp.boosterActivated',
  idd: 'Dashboard.TopUp.iddPlanActivated',
  powerpass: 'Sachet.powerPassActivated',
  powerPass: 'Dashboard.TopUp.powerPassActivated',
  rlh: 'Dashboard.TopUp.roamingPlanPurchased',
  rewards: 'rewards.claimRewardSuccess',
  birthday: 'Dashboard.TopUp.birthdayRewardAdded',
  hotspot: null,
};

/** If the platform gives several codes, the customer reads the text that comes first here. */
const REFUSALS: readonly (readonly [code: string, text: TextKey])[] = [
  ['RENEWAL_IN_PROGRESS', 'error.renewalInProgress'],
  ['PRODUCT_TAKEN_TOO_EARLY', 'error.PRODUCT_TAKEN_TOO_EARLY'],
  ['KSB_MAINTENANCE', 'error.CDB_MAINTENANCE_DESC'],
  ['CDB_MAINTENANCE', 'error.CDB_MAINTENANCE_DESC'],
  ['NOT_CUSTOMER_BIRTHDAY', 'error.NOT_CUSTOMER_BIRTHDAY'],
  ['LINE_JUST_ACTIVATED', 'error.LINE_JUST_ACTIVATED'],
  ['LINE_TOO_RECENT', 'error.LINE_TOO_RECENT'],
  ['REWARD_ALREADY_REDEEMED', 'error.REWARD_ALREADY_REDEEMED'],
];

/** What the order needs of a product. The birthday gift comes from the raw catalogue and has no such price. */
type Ordered = Readonly<{ ouid: Ouid; name: string; price?: Amounts }>;

const isClaim = (during: TopUpDuring) => during === 'rewards' || during === 'birthday';

function* birthdayGift() {
  const { allBonus } = yield* call([velmora, 'getCatalog']);
  const gifts = allBonus.filter(({ name }) => name.includes('BZREWARD2GB'));
  const [first] = gifts;
  if (first && (first.startDateTime ?? 0) <= platformNow()) return gifts;
  Toast.showError(t('error.REWARD_NOT_YET_AVAILABLE'));
  return undefined;
}

/** Returns what to order. Undefined if there is nothing to claim. The platform itself refuses an empty selection. */
function* productsOf(during: TopUpDuring) {
  if (during === 'birthday') return yield* birthdayGift();
  if (during !== 'rewards') return Object.values(yield* select(selectedTopUpsSelector));
  const reward = yield* select(selectedLoyaltySelector);
  return reward && [reward];
}

function trackPurchase(kind: string, products: readonly Ordered[], uuid?: string) {
  trackAnalyticsEvent(`${kind}_purchase_success`);
  trackAnalyticsEvent('af_purchase', {
    af_revenue: products.reduce((sum, { price }) => sum + (price?.taxIncludedAmount ?? 0), 0) / 100,
    af_currency: 'MYR',
    af_content_id: products.map(({ name }) => name).join(', ') || kind,
    af_order_id: uuid,
    af_content_type: kind,
  });
}

/** A claim that may still succeed must not be shown as failed: another try would cost ten more stamps. */
const pendingClaim = (): ErrorMapForOrderState => ({
  key: 'topUpConfirmation',
  type: {
    IN_PROGRESS: {
      isPending: true,
      title: t('error.orderInProgress'),
      pageTitle: t('rewards.title'),
    },
  },
});

/** Waits for the order's end, and returns whether it has completed. If not, tells the customer. */
function* waitForOrderEnd(during: TopUpDuring, uuid: string, topUps: readonly Ordered[]) {
  const end = yield* triggerProductOrderPolling(uuid);
  if (during === 'rewards') {
    yield* storeEnd(end, pendingClaim());
  } else {
    const isFailedPurchase = end === 'failed' && during !== 'birthday';
    toastSetback(end, isFailedPurchase ? yield* purchaseFailure(topUps.map(({ name }) => name)) : undefined);
  }
  return end === 'completed';
}

/**
 * Sends the order and returns whether it has completed. If not, the customer has read a message, or the page
 * "rewardsFailed" will tell her. Returns undefined if she must pay first.
 */
function* placeOrder({ during, eventKind: kind }: ReturnType<typeof topUpUsages>, topUps: readonly Ordered[]) {
  const hasResultPage = during === 'rewards';
  const tell = (error?: unknown) => hasResultPage || HandleErrorService.showToastError(error);

  try {
    const line = yield* select(isClaim(during) ? loyaltyCurrentSubscriptionSelector : currentSubscriptionSelector);
    // A claim is free, so it would waste a voucher.
    const voucher = isClaim(during) ? undefined : yield* select(orderVoucherSelector);
    const { status, uuid, errorCodeList } = (yield* sendTopUpOrder(line, { topUps, voucher })) ?? {};

    if (!errorCodeList) {
      tell();
    } else if (status === 'VALIDATED' && uuid) {
      trackPurchase(kind, topUps, uuid);
      return yield* waitForOrderEnd(during, uuid, topUps);
    } else {
      trackAnalyticsEvent(`${kind}_purchase_fail`);
      if (yield* askForPayment(errorCodeList)) return undefined;
      const [, text] = REFUSALS.find(([code]) => errorCodeList.includes(code)) ?? [];
      if (text) Toast.showError(t(text));
      else tell(errorCodeList.length > 0 ? new Error(errorCodeList.join(',')) : undefined);
    }
  } catch (error) {
    if (hasResultPage) yield* storeEnd(endFromError(error), pendingClaim());
    else HandleErrorService.showToastError(error);
  }
  return false;
}

/** Asks before a second claim, because claims skip the checkout, which asks before a second purchase. */
function* mayClaim(during: TopUpDuring) {
  if (during === 'birthday') return yield* mayOrderAgain({ kind: 'gift', line: null });
  const reward = yield* select(selectedLoyaltySelector);
  const line = yield* select(loyaltyCurrentSubscriptionSelector);
  return yield* mayOrderAgain({ kind: 'reward', line: line?.ouid ?? null, names: reward && [reward.name] });
}

function* celebrate({ during, needsMessage }: ReturnType<typeof topUpUsages>, hasStayed: boolean) {
  yield* put(setPromotion(null));
  yield* put(topUpSuccess());
  yield* put(hasStayed ? resetToDashboard() : fetchDashboardData());
  const text = SUCCESS_TEXTS[during] ?? (needsMessage ? SUCCESS_TEXTS.topup : null);
  yield* celebratePurchase({ text: text && t(text), asksForRating: hasStayed });
}

/** Buys or claims something for a line without changing its plan. */
export function* topUpUsagesSaga(action: ReturnType<typeof topUpUsages>) {
  const { during } = action;
  const page = pageOfWork();
  // The loading key covers the page, and tells the payment flow when the purchase has ended.
  const isCompleted = yield* whileLoading('topUpConfirmation', function* () {
    yield* put(setError('topUpConfirmation', null));
    if (isClaim(during) && !(yield* mayClaim(during))) return undefined;
    const products = yield* productsOf(during);
    if (!products) return undefined;
    const hasCompleted = yield* placeOrder(action, products);
    if (hasCompleted === false && !isClaim(during)) yield* tellCredits();
    return hasCompleted;
  });
  if (isCompleted === undefined) return;

  const hasStayed = !page.isLeft();
  if (during === 'rewards' && hasStayed) {
    yield* put(selectSubscription(yield* select(loyaltyCurrentSubscriptionSelector)));
  }

  if (isCompleted) {
    yield* celebrate(action, hasStayed);
  } else if (during === 'rewards') {
    const pending = yield* select(pageErrorSelector, 'topUpConfirmation');
    const failure = { title: t('rewards.failedSubTitle'), text: t('rewards.failedText') };
    showEnd({ page, open: () => navigate('rewardsFailed'), setback: pending ?? failure });
  } else if (during !== 'birthday' && hasStayed) {
    yield* put(resetToDashboard());
  }
}
