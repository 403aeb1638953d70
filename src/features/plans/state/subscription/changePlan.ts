import { call, delay, put, select } from 'typed-redux-saga';

import { orElse } from '@/device/outcomes';
import { customerOuidSelector, customerTaxExemptionsSelector } from '@/features/account/state';
import {
  celebratePurchase,
  currentSubscriptionNextRenewalDateSelector,
  currentSubscriptionSelector,
  endFromError,
  fetchDashboardData,
  isLineOFFSelector,
  refusalError,
  refusalReason,
  storeEnd,
  triggerProductOrderPolling,
  type ErrorMapForOrderState,
} from '@/features/dashboard/state';
import {
  activePromotionStateSelector,
  orderVoucherSelector,
  outlivesPlan,
  setPromotion,
} from '@/features/loyalty/state';
import { askForPayment, isPurchaseCreditedSelector, keptCreditsText } from '@/features/payments/state';
import { t } from '@/i18n';
import { velmora, type Ouid, type ProductOffering } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { getRenewalDate } from '@/services/format/days';
import { isLoadingSelector, pageErrorSelector } from '@/services/loadingStatus';
import { navigate, pageOfWork, reset, resetToDashboard } from '@/services/navigation';
import { showEnd } from '@/services/showEnd';
import { whileLoading, type RootState } from '@/services/store';

import { changePlanDateSelector } from '../catalog/selectors';
import { newOfferOptionsSelector, newOfferValiditySelector } from '../newOffer/selectors';
import { ouidsOf, type ChosenOption } from '../options';
import { paidAheadOfferings } from '../paidAhead';
import type { changePlan } from './actions';

const KEY = 'changePlanConfirmation';
/** Milliseconds that the platform may take to list a change for the renewal after it has accepted the order. */
const LISTING_TIME = 1000;

const setbacks = (keptCredits?: string) =>
  ({
    key: KEY,
    type: {
      FAILED: {
        type: 'FAILED',
        pageTitle: t('changePlanFailed.title'),
        title: t('changePlanFailed.subTitle'),
        text: keptCredits ?? t('changePlanFailed.description'),
      },
      IN_PROGRESS: {
        isPending: true,
        pageTitle: t('changePlan'),
        title: t('error.orderInProgress'),
      },
    },
  }) satisfies ErrorMapForOrderState;

/** Builds the fields that the order shares with the price check of a promotion code. */
function orderFor(state: RootState) {
  const line = currentSubscriptionSelector(state);
  const customerOuid = customerOuidSelector(state);
  if (!line || !customerOuid) throw new Error('There is no line whose plan could be changed');
  return {
    customerOuid,
    subscriptionOuid: line.id,
    billingAccountOuid: line.billingAccountOuid,
    options: newOfferOptionsSelector(state),
    taxExemptions: customerTaxExemptionsSelector(state),
    unchangedProducts: activePromotionStateSelector(state),
  };
}

/**
 * A change of plan ends the line's promotions unless the order names them. The store may lack them after a link or a
 * failed read: then they are read here.
 */
function* withPromotions(order: ReturnType<typeof orderFor>) {
  if (order.unchangedProducts) return order;
  // Read them for the order's line: by now the customer may be looking at another one.
  const products = yield* call([velmora, 'getSubscribedOccurrenceLimitedProducts'], order.subscriptionOuid);
  return { ...order, unchangedProducts: products.filter(outlivesPlan) };
}

function completionDateOf(state: RootState, changeNow: boolean) {
  const date = changeNow ? changePlanDateSelector(state) : currentSubscriptionNextRenewalDateSelector(state);
  return typeof date === 'number' ? date : null;
}

async function bonusesFor(options: readonly ChosenOption[], validity: ProductOffering | null) {
  const catalog = await velmora.getCatalog();
  return [...paidAheadOfferings(validity, options, catalog), ...(await velmora.getMandatoryBonuses(ouidsOf(options)))];
}

/**
 * Returns whether the platform lists the change for the renewal. That counts as success, as the order itself may run
 * until then.
 */
function* isListedForRenewal(subscriptionOuid: Ouid) {
  yield* delay(LISTING_TIME);
  return Boolean(yield* call(() => orElse(null, () => velmora.getNextPlan(subscriptionOuid))));
}

/**
 * Returns true if the plan has changed, or will at the renewal. Returns false if not, with the reason stored for the
 * result page, and undefined if the customer has to pay first.
 */
function* orderChange(changeNow: boolean) {
  const isCredited = changeNow && (yield* select(isPurchaseCreditedSelector));
  try {
    // Read the state only once, so that later changes of the offer don't get into this order.
    const state = yield* select((all: RootState) => all);
    const order = yield* withPromotions(orderFor(state));
    const voucher = orderVoucherSelector(state);
    const expectedCompletionDate = completionDateOf(state, changeNow);

    const bonuses = yield* call(bonusesFor, order.options, newOfferValiditySelector(state));
    const answer = yield* call([velmora, 'changePlan'], { ...order, bonuses, voucher, expectedCompletionDate });
    if (yield* askForPayment(answer?.errorCodeList)) return undefined;
    if (answer?.status !== 'VALIDATED' || !answer.uuid) throw refusalError(answer?.errorCodeList);
    if (voucher) trackAnalyticsEvent('af_used_promo_code', { af_coupon_code: voucher.externalId });

    const isBooked = expectedCompletionDate !== null && (yield* isListedForRenewal(order.subscriptionOuid));
    const end = isBooked ? 'completed' : yield* triggerProductOrderPolling(answer.uuid);
    yield* storeEnd(end, setbacks(yield* select(keptCreditsText, isCredited)));
    if (voucher) yield* put(setPromotion(null));
    return end === 'completed';
  } catch (error) {
    console.info('The plan was not changed', error);
    const reason = refusalReason(error);
    const keptCredits = yield* select(keptCreditsText, isCredited);
    const text = reason && keptCredits ? `${reason} ${keptCredits}` : reason;
    yield* storeEnd(endFromError(error), setbacks(keptCredits), text);
    return false;
  }
}

export function* changePlanSaga({ payload: { changeNow } }: ReturnType<typeof changePlan>) {
  trackAnalyticsEvent('change_plan');
  // A second order would be charged a second time.
  if (yield* select(isLoadingSelector, KEY)) return;

  const page = pageOfWork();
  const wasOff = yield* select(isLineOFFSelector);
  const bookedFor = yield* select(completionDateOf, changeNow);
  const hasChanged = yield* whileLoading(KEY, () => orderChange(changeNow));
  if (hasChanged === undefined) return;
  if (!hasChanged) {
    const setback = yield* select(pageErrorSelector, KEY);
    return showEnd({ page, open: () => navigate('changePlanFail', { cannotGoBack: true }), setback });
  }

  const isWaiting = !page.isLeft();
  if (isWaiting && wasOff) {
    yield* put(resetToDashboard());
  } else {
    yield* put(fetchDashboardData());
    const routes = [{ name: 'tabs' }, { name: 'yourPlan' }] as const;
    if (isWaiting) reset({ routes: [{ name: 'connected', state: { routes: [...routes] } }] });
  }
  yield* celebratePurchase({
    text: wasOff ? t('Dashboard.Plan.lineIsBackOn') : successText(bookedFor),
    asksForRating: isWaiting && !wasOff,
    awaitsPage: true,
  });
}

const successText = (bookedFor: number | null) =>
  bookedFor === null
    ? t('Dashboard.Plan.planHasBeenChanged')
    : t('Dashboard.Plan.planIsBooked', { date: getRenewalDate(bookedFor) });

/** Asks the platform what the change costs with a promotion code, without ordering it. Null on a failure. */
export function* changePlanPromo(code: string) {
  try {
    const order = yield* withPromotions(yield* select(orderFor));
    const bonuses = yield* call([velmora, 'getMandatoryBonuses'], ouidsOf(order.options));
    return yield* call([velmora, 'changePlan'], { ...order, bonuses, voucher: { externalId: code }, held: true });
  } catch (error) {
    console.info('The promotion code could not be tried', error);
    return null;
  }
}
