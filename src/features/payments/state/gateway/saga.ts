import { call, put, select } from 'typed-redux-saga';

import { customerExternalIdSelector } from '@/features/account/state';
import { velmora } from '@/platform';
import { setError } from '@/services/loadingStatus';
import { navigate, untilPageIsLeft, type RouteParams } from '@/services/navigation';
import { onEvery, whileLoading } from '@/services/store';

import { checkAmount, unlessPaymentRuns } from '../selectPayment/guards';
import { paymentAmountSelector } from '../selectPayment/selectors';
import type { EWalletChannel, PaymentDuring, WalletPaymentMethod } from '../selectPayment/types';
import { creditWallet, creditWalletPendingFailed } from '../wallet/actions';
import * as actions from './actions';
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

interface Payment {
  amount: number;
  during: PaymentDuring;
  method: WalletPaymentMethod;
}

/** Called while the gateway's key is still set, so that the credit takes over without an idle moment. */
function* handOn(result: MolpayResult, { amount, during, method }: Payment, failureParams?: RouteParams) {
  const directBanking = getDirectBankingParams(result);
  if (result.status_code === PAID) yield* put(creditWallet(amount, during, directBanking, method));
  else if (result.status_code === PENDING) yield* put(creditWalletPendingFailed(amount, during, directBanking, method));
  else navigate(during === 'creditWallet' ? 'paymentFailedDuringCreditWallet' : 'paymentFailed', failureParams);
}

function* startMolpay(during: PaymentDuring) {
  yield* whileLoading('startMolpay', function* () {
    const order = yield* untilPageIsLeft(prepareOrder);
    if (!order) return;
    const externalId = yield* select(customerExternalIdSelector);
    if (!externalId || !order.orderId.includes(externalId)) throw new Error('wrong orderid');

    const result = yield* call(initializeMolpay, order);
    yield* handOn(
      result,
      { amount: order.amount, during, method: 'molpay' },
      { errorMsg: result.error_message || null },
    );
  });
}

function* startEWallet(during: PaymentDuring, channel: EWalletChannel) {
  yield* whileLoading('startEWallet', function* () {
    const order = yield* untilPageIsLeft(prepareOrder);
    if (!order) return;

    const result = yield* call(initializeEWallet, order, channel);
    if (result.status_code === PENDING && ABANDONED.includes(result.msgType)) return;
    yield* handOn(result, { amount: order.amount, during, method: 'eWallet' });
  });
}

export function* selectPaymentSaga() {
  const flows = [
    ['creditWallet', actions.startMolpayCreditWallet, actions.startEWalletCreditWallet],
    ['topUp', actions.startMolpayTopUp, actions.startEWalletTopUp],
    ['powerpass', actions.startMolpayPowerPass, actions.startEWalletPowerPass],
    ['roaming', actions.startMolpayRoaming, actions.startEWalletRoaming],
    ['activation', actions.startMolpayActivation, actions.startEWalletActivation],
    ['orderSim', actions.startMolpayOrderSim, actions.startEWalletOrderSim],
    ['turnBackOn', actions.startMolpayTurnBackOn, actions.startEWalletTurnBackOn],
  ] as const;

  type EWalletStart = ReturnType<(typeof flows)[number][2]>;
  for (const [during, byBank, byEWallet] of flows) {
    yield* onEvery<ReturnType<typeof byBank>>(
      byBank,
      unlessPaymentRuns(() => startMolpay(during)),
    );
    yield* onEvery<EWalletStart>(
      byEWallet,
      unlessPaymentRuns(({ payload }) => startEWallet(during, payload.channel)),
    );
  }
}
