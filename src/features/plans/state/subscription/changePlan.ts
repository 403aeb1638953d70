import { call, delay, put, select } from 'typed-redux-saga';

import { orElse } from '@/device/outcomes';
import { customerOuidSelector, customerTaxExemptionsSelector } from '@/features/account/state';
import {
  celebratePurchase,
  currentSubscriptionNextRenewalDateSelector,
  currentSubscriptionSelector,
  fetchDashboardData,
  isLineOFFSelector,
} from '@/features/dashboard/state';
import {
  endAfter,
  reasonOf,
  refusalOf,
  storeEnd,
  triggerProductOrderPolling,
  type ErrorMapForOrderState,
} from '@/features/lines/state';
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
/** The platform lists a change for the renewal a moment after it has accepted the order. */
const FILING_TIME = 1000;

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

/** What the order and its trial have in common. */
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

/** A change that doesn't name the line's promotions would end them. A link or a failed read leaves them unknown. */
function* withPromotions(order: ReturnType<typeof orderFor>) {
  if (order.unchangedProducts) return order;
  // The customer may look at another line by the time of the answer.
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

/** The order of a change for the renewal may run until then. Once it is listed, the change is booked. */
function* isFiled(subscriptionOuid: Ouid) {
  yield* delay(FILING_TIME);
  return Boolean(yield* call(() => orElse(null, () => velmora.getNextPlan(subscriptionOuid))));
}

/**
 * Gives whether the plan has changed, or will at the renewal. If not, the record for the result page is stored. Nothing
 * when the customer has to pay first.
 */
function* orderChange(changeNow: boolean) {
  const isCredited = changeNow && (yield* select(isPurchaseCreditedSelector));
  try {
    // Read once: what is done to the offer from here on doesn't reach the order.
    const state = yield* select((all: RootState) => all);
    const order = yield* withPromotions(orderFor(state));
    const voucher = orderVoucherSelector(state);
    const expectedCompletionDate = completionDateOf(state, changeNow);

    const bonuses = yield* call(bonusesFor, order.options, newOfferValiditySelector(state));
    const answer = yield* call([velmora, 'changePlan'], { ...order, bonuses, voucher, expectedCompletionDate });
    if (yield* askForPayment(answer?.errorCodeList)) return undefined;
    if (answer?.status !== 'VALIDATED' || !answer.uuid) throw refusalOf(answer?.errorCodeList);
    if (voucher) trackAnalyticsEvent('af_used_promo_code', { af_coupon_code: voucher.externalId });

    const isBooked = expectedCompletionDate !== null && (yield* isFiled(order.subscriptionOuid));
    const end = isBooked ? 'completed' : yield* triggerProductOrderPolling(answer.uuid);
    yield* storeEnd(end, setbacks(yield* select(keptCreditsText, isCredited)));
    if (voucher) yield* put(setPromotion(null));
    return end === 'completed';
  } catch (error) {
    console.info('The plan was not changed', error);
    const reason = reasonOf(error);
    const keptCredits = yield* select(keptCreditsText, isCredited);
    const text = reason && keptCredits ? `${reason} ${keptCredits}` : reason;
    yield* storeEnd(endAfter(error), setbacks(keptCredits), text);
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

/** Has the platform price the change with a promotion code, without carrying it out. Null when that fails. */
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
