import type { Action } from '@reduxjs/toolkit';
import type { Effect } from 'redux-saga/effects';
import { call, delay, put, race, select, take } from 'typed-redux-saga';

import { AppConfig } from '@/config';
import {
  fetchCustomerSaga,
  isIdentityInProcessSelector,
  isIndividualValidSelector,
  priceKeySelector,
} from '@/features/account/state';
import { currentSubscriptionsHavePVoucherSelector } from '@/features/dashboard/state';
import { has, t } from '@/i18n';
import type { OrderAnswer } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { clearSubmitErrors, setSubmitErrors } from '@/services/forms';
import { whileLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import { setPromotion, type verifyPromotionCode } from './actions';
import { promotionFrom, type PromotionFlow } from './promotion';
import { verifyAndSetReferralCode } from './referral';

type Request = ReturnType<typeof verifyPromotionCode>['payload'];

const FORM = 'PromotionCodePage';
const AFTER_CUSTOMER_REFRESH = 100;

function* fail(text: string) {
  Toast.showError(text);
  yield* put(setSubmitErrors(FORM, { fields: { code: text } }));
}

function* refuse(reason = 'default') {
  const key = `promotion.error.${reason}`;
  yield* fail(t(has(key) ? key : 'promotion.error.default'));
}

// The configured pattern has the "g" flag, so a shared RegExp would start the next search where the last one ended.
const hasReferralForm = (code: string) => new RegExp(AppConfig.EXTERNAL_ID_REGEX).test(code);

/** Codes for all other flows are checked with the order of an activation. */
const isPurchaseOnALine = (during?: PromotionFlow): during is 'topUp' | 'changePlan' =>
  during === 'topUp' || during === 'changePlan';

/** Sends the customer's purchase with the code as a held order: the platform prices it, but doesn't carry it out. */
type HeldOrder = (code: string) => Generator<Effect, OrderAnswer | undefined>;

export type HeldOrders = Readonly<Record<'topUp' | 'changePlan' | 'activateSim', HeldOrder>>;

function* verifyAndSetPromotionCode(code: string, heldOrders: HeldOrders, during?: PromotionFlow) {
  // A line can have only one voucher, and this one has it already.
  if (!isPurchaseOnALine(during) && (yield* select(currentSubscriptionsHavePVoucherSelector))) {
    return yield* refuse('PROMO_NOT_AVAILABLE');
  }

  const answer = yield* heldOrders[isPurchaseOnALine(during) ? during : 'activateSim'](code);
  if (!answer?.errorCodeList) return yield* fail(t('error.default'));
  if (answer.errorCodeList.length > 0) return yield* refuse(answer.errorCodeList[0]);

  const voucher = answer.productOrder?.orderItems?.find(({ product }) => product.name === 'PVOUCHER')?.product;
  if (!voucher?.characteristics) return yield* refuse();

  yield* put(clearSubmitErrors(FORM));
  yield* put(setPromotion(promotionFrom(voucher, yield* select(priceKeySelector))));
}

function* check(heldOrders: HeldOrders, { promotionCode: code, during, isReferralCode }: Request) {
  if (isReferralCode && hasReferralForm(code)) {
    const refusal = yield* verifyAndSetReferralCode(code);
    if (refusal) yield* refuse(refusal);
    return;
  }

  if (during === 'orderSim') return yield* refuse('ORDER_SIM_PROMO_NOT_AVAILABLE');
  if (!code.trim()) return yield* refuse();
  if (yield* select(isIdentityInProcessSelector)) return yield* refuse('PENDING_ID_VERIFICATION');

  // A failed refresh shows its own toast. The identity is then unknown, so stop here.
  if (!(yield* fetchCustomerSaga())) return;
  yield* delay(AFTER_CUSTOMER_REFRESH);
  if (!(yield* select(isIndividualValidSelector))) return yield* refuse('ID_VERIFICATION_INVALID');
  if (isReferralCode) return yield* refuse('DEPENDENCY_PB');

  yield* verifyAndSetPromotionCode(code.toUpperCase(), heldOrders, during);
}

/**
 * Whether an action cancels the check of a code, because the customer has changed the purchase that the code is checked
 * for. A check without a flow goes on: it is for an interrupted activation, whose plan is being restored.
 */
const endsCheck = (action: Action, during?: PromotionFlow) =>
  during !== undefined && setPromotion.match(action) && action.payload.promotion === null;

export function* verifyPromotionCodeSaga(heldOrders: HeldOrders, { payload }: ReturnType<typeof verifyPromotionCode>) {
  yield* whileLoading('verifyPromotionCode', function* () {
    try {
      yield* race([take((action: Action) => endsCheck(action, payload.during)), call(check, heldOrders, payload)]);
    } catch (error) {
      yield* fail(HandleErrorService.getErrorMessage(error));
    }
  });
}
