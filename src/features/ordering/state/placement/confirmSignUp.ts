import { call, delay, put, select } from 'typed-redux-saga';

import { orElse } from '@/device/outcomes';
import { customerOuidSelector, fetchCustomerSaga, isLoggedInSelector, setOrderUuid } from '@/features/account/state';
import { deliveryResourcesSelector, getDeliveryResources, rememberReplacementDelivery } from '@/features/lines/state';
import {
  promotionCodeSelector,
  setGodfatherExternalId,
  setGodfatherValidity,
  setPromotion,
} from '@/features/loyalty/state';
import { askForPayment, setPaymentInfo, tellCredits } from '@/features/payments/state';
import { t, type TextKey } from '@/i18n';
import { OrderOutcomeUnknown, velmora } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { HandleErrorService } from '@/services/errors';
import { isLoadingSelector } from '@/services/loadingStatus';
import { reset } from '@/services/navigation';
import { rateApp } from '@/services/rateApp';
import { whileLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import { confirmPlanSuccess } from '../actions';
import { setPlacedOrderUuid } from '../order/actions';
import { isOrderingReplacementSimSelector } from '../order/selectors';
import { orderSimAPICall } from './orderSimAPICall';
import { storePendingOrder } from './outcome';

/** Milliseconds. The platform lists the delivery only a moment after it has accepted the order. */
const DELIVERY_DELAY = 4000;

/** The first entry that matches one of the answer's codes counts. */
const REFUSALS: readonly { code: RegExp; text: TextKey; refusesReferral?: boolean }[] = [
  { code: /^MSISDN_NOT_AVAILABLE$/, text: 'SignUp.ChooseNumber.numberNotAvailable' },
  { code: /GODFATHER/, text: 'SignUp.FriendInvitation.invalid', refusesReferral: true },
  { code: /^DELIVERY_PARTNER_CLOSED$/, text: 'error.expressDeliveryClosed' },
  { code: /^PRICE_PB$/, text: 'error.priceExceedLimit' },
  { code: /^PASSWORD_STRENGTH_TOO_LOW$/, text: 'error.passwordStrengthLow' },
];

/** Reads the customer if she isn't in the store yet, as after a link. Returns false, after a toast, if that fails. */
export function* loadOrderingCustomer() {
  const isMissing = (yield* select(isLoggedInSelector)) && !(yield* select(customerOuidSelector));
  return !isMissing || (yield* fetchCustomerSaga());
}

/** Returns null if the deliveries can't be read. The new one can't be told from the older ones then. */
function* earlierDeliveryIds() {
  if (!(yield* select(isLoggedInSelector))) return [];
  const deliveries = yield* call(() => orElse(null, () => velmora.getResourceDeliveries()));
  return deliveries && deliveries.map(({ deliveryId }) => deliveryId);
}

/** Opens the result page and closes the pages of the order. On an open checkout, the customer could order once more. */
function* openResult(uuid?: string | null, orderID?: string) {
  yield* put(setGodfatherExternalId(null));
  yield* put(setPromotion(null));
  yield* put(setPlacedOrderUuid(uuid));
  // Otherwise, checking a voucher later would change this order.
  yield* put(setOrderUuid(null));
  yield* put(confirmPlanSuccess());
  const result = { name: 'finalOrder', params: { cannotGoBack: true, orderID } } as const;
  reset({ routes: [{ name: 'signUp', state: { routes: [result] } }] });
}

function* showResult(uuid: string | null | undefined, earlierIds: readonly unknown[] | null) {
  const code = yield* select(promotionCodeSelector);
  if (code) trackAnalyticsEvent('af_used_promo_code', { af_coupon_code: code });
  yield* delay(DELIVERY_DELAY);
  yield* getDeliveryResources();
  const deliveries = yield* select(deliveryResourcesSelector);
  const delivery = deliveries.find(({ deliveryId }) => earlierIds && !earlierIds.includes(deliveryId));
  const isReplacement = yield* select(isOrderingReplacementSimSelector);
  if (delivery && isReplacement) yield* put(rememberReplacementDelivery(delivery.ouid));

  trackAnalyticsEvent('sim_ordered');
  yield* openResult(uuid, delivery?.deliveryId);
  rateApp();
}

/** Throws if there is no text for any of the codes. */
function* tellRefusal(codes: readonly string[]) {
  const refusal = REFUSALS.find(({ code }) => codes.some(given => code.test(given)));
  if (!refusal) throw new Error(codes.join(', '));
  if (refusal.refusesReferral) yield* put(setGodfatherValidity(false));
  Toast.showError(t(refusal.text));
}

/** Returns true if the order was sent or has to be paid first. Otherwise the customer has been told what went wrong. */
function* placeOrder() {
  try {
    if (!(yield* loadOrderingCustomer())) return false;
    const earlierIds = yield* earlierDeliveryIds();
    const answer = yield* orderSimAPICall();
    if (!answer?.errorCodeList) throw new Error('no response or error code list');
    if (answer.status !== 'VALIDATED') {
      if (yield* askForPayment(answer.errorCodeList)) return true;
      yield* tellRefusal(answer.errorCodeList);
      return false;
    }
    yield* showResult(answer.uuid, earlierIds);
    return true;
  } catch (error) {
    if (error instanceof OrderOutcomeUnknown) {
      yield* storePendingOrder();
      yield* openResult();
      return true;
    }
    HandleErrorService.showToastError(error);
    return false;
  }
}

/** Places the SIM order and opens its result page. Never throws, and does nothing while another placement runs. */
export function* confirmSignUp() {
  if (yield* select(isLoadingSelector, 'confirmPlan')) return;
  yield* whileLoading('confirmPlan', function* () {
    const isPlaced = yield* placeOrder();
    // A card's nonce works only once. Left in the store, it would make the next order fail, however that one is paid.
    yield* put(setPaymentInfo({ braintreeNonce: '' }));
    if (!isPlaced) yield* tellCredits();
  });
}
