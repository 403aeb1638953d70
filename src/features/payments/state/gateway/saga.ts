import { call, put, select } from 'typed-redux-saga';

import { customerExternalIdSelector } from '@/features/account/state';
import { velmora } from '@/platform';
import { setError } from '@/services/loadingStatus';
import { navigate, untilPageIsLeft, type RouteParams } from '@/services/navigation';
import { onEvery, whileLoading } from '@/services/store';

import { paymentFlows } from '../flows';
import { checkOut } from '../selectPayment/actions';
import { checkOutSaga } from '../selectPayment/checkout';
import { checkAmount, unlessPaymentRuns } from '../selectPayment/guards';
import { duringSelector, paymentAmountSelector } from '../selectPayment/selectors';
import type { EWalletChannel, WalletPaymentMethod } from '../selectPayment/types';
import { creditWallet, creditWalletPendingFailed } from '../wallet/actions';
import {
  getDirectBankingParams,
  initializeEWallet,
  initializeMolpay,
  PAID,
  PENDING,
  type GatewayOrder,
  type MolpayResult,
} from './gateway';
import { customerMolpayDetailSelector } from './selectors';

/** With these an e-wallet calls a payment pending that the customer never made. */
const ABANDONED: readonly unknown[] = ['D8', 'C6'];

/** Nothing when there is nothing to pay. */
function* prepareOrder() {
  const amount = yield* select(paymentAmountSelector);
  if (!checkAmount(amount)) return undefined;
  yield* put(setError('addMoney', null));
  const orderId = yield* call([velmora, 'getDirectBankingOrderId']);
  if (!orderId) throw new Error('no orderid');
  const order: GatewayOrder = { orderId, amount, bill: yield* select(customerMolpayDetailSelector) };
  return order;
}

/** Called while the gateway's key is still set, so that the credit takes over without an idle moment. */
function* handOn(amount: number, method: WalletPaymentMethod, result: MolpayResult, failureParams?: RouteParams) {
  const during = yield* select(duringSelector);
  const directBanking = getDirectBankingParams(result);
  if (result.status_code === PAID) yield* put(creditWallet(amount, during, directBanking, method));
  else if (result.status_code === PENDING) yield* put(creditWalletPendingFailed(amount, during, directBanking, method));
  else navigate(during === 'creditWallet' ? 'paymentFailedDuringCreditWallet' : 'paymentFailed', failureParams);
}

function* startMolpay() {
  yield* whileLoading('startMolpay', function* () {
    const order = yield* untilPageIsLeft(prepareOrder);
    if (!order) return;
    const externalId = yield* select(customerExternalIdSelector);
    if (!externalId || !order.orderId.includes(externalId)) throw new Error('wrong orderid');

    const result = yield* call(initializeMolpay, order);
    yield* handOn(order.amount, 'molpay', result, { errorMsg: result.error_message || null });
  });
}

function* startEWallet(channel: EWalletChannel) {
  yield* whileLoading('startEWallet', function* () {
    const order = yield* untilPageIsLeft(prepareOrder);
    if (!order) return;

    const result = yield* call(initializeEWallet, order, channel);
    if (result.status_code === PENDING && ABANDONED.includes(result.msgType)) return;
    yield* handOn(order.amount, 'eWallet', result);
  });
}

export function* selectPaymentSaga() {
  yield* onEvery(checkOut, unlessPaymentRuns(checkOutSaga));
  for (const flow of Object.values(paymentFlows)) {
    yield* onEvery(flow.startMolpay, unlessPaymentRuns(startMolpay));
    yield* onEvery(
      flow.startEWallet,
      unlessPaymentRuns(({ payload }: ReturnType<typeof flow.startEWallet>) => startEWallet(payload.channel)),
    );
  }
}
