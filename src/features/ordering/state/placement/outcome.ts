import { put, select } from 'typed-redux-saga';

import { waitForLateEnd } from '@/features/dashboard/state';
import { deliveryResourcesSelector, isEsimSelector } from '@/features/lines/state';
import { keptCreditsText } from '@/features/payments/state';
import { newOfferOptionsSelector, newOfferPriceSelector, optionOfType } from '@/features/plans/state';
import { t } from '@/i18n';
import { trackAnalyticsEvent } from '@/services/analytics';
import { isLoadingSelector, pageErrorSelector, setError, type PageError } from '@/services/loadingStatus';
import { isOn } from '@/services/navigation';
import { whileLoading, type RootState } from '@/services/store';

import { setPlacedOrderUuid } from '../order/actions';
import { placedOrderUuidSelector } from '../order/selectors';
import { orderStatusCheck, type OrderStatus } from './orderStatusCheck';

const KEY = 'redirectAfterOrderingSIM';
const MOST_DELIVERIES = 5;

function trackPurchase(state: RootState, uuid: string) {
  trackAnalyticsEvent('sim_ordered_success');
  trackAnalyticsEvent('af_purchase', {
    af_revenue: newOfferPriceSelector(state) / 100,
    af_currency: 'MYR',
    af_content_id: optionOfType(newOfferOptionsSelector(state), 'DATA')?.name ?? 'data_plan',
    af_order_id: uuid,
    af_content_type: isEsimSelector(state) ? 'esim_card' : 'sim_card',
  });
}

/** The order counts as failed only if the platform says so. Otherwise the platform may still carry it out. */
function setbackOf(state: RootState, status: OrderStatus): PageError {
  if (status !== 'failed') return { isPending: true, title: t('error.orderInProgress') };
  const texts = [
    deliveryResourcesSelector(state).length >= MOST_DELIVERIES && t('error.orderFailedTooMany'),
    keptCreditsText(state),
  ].filter(Boolean);
  return { type: 'FAILED', title: texts.join(' ') || t('error.orderFailed') };
}

/** Shows the order as in progress. For an order whose answer was lost: without its uuid the app can't wait for it. */
export function* storePendingOrder() {
  yield* put(setError(KEY, yield* select(setbackOf, 'unknown')));
}

function* storeOutcome(status: OrderStatus, uuid = '') {
  const state = yield* select((whole: RootState) => whole);
  const isCompleted = status === 'completed';
  if (isCompleted) trackPurchase(state, uuid);
  if (isCompleted) yield* put(setPlacedOrderUuid());
  yield* put(setError(KEY, isCompleted ? null : setbackOf(state, status)));
}

/** Waits for the end of the last SIM order. If it didn't go well, stores the error for the result page. */
export function* redirectAfterOrderingSIMSaga() {
  if (yield* select(isLoadingSelector, KEY)) return;
  const uuid = yield* select(placedOrderUuidSelector);
  if (uuid) {
    yield* whileLoading(KEY, function* () {
      yield* put(setError(KEY, null));
      yield* storeOutcome(yield* orderStatusCheck(uuid), uuid);
    });
  }
  if (!(yield* select(pageErrorSelector, KEY))?.isPending) return;

  const end = yield* waitForLateEnd('simOrder', 'finalOrder');
  if (end && isOn('finalOrder')) yield* storeOutcome(end.phase, end.uuid);
}
