import { call, put, select } from 'typed-redux-saga';

import { customerEmailSelector, customerFullNameSelector, ownerIdSelector } from '@/features/account/state';
import { currentSubscriptionPhoneNumberSelector } from '@/features/dashboard/state';
import { velmora } from '@/platform';
import { FormatService } from '@/services/format';
import { setError } from '@/services/loadingStatus';
import { navigate, pageOfWork, untilPageIsLeft } from '@/services/navigation';
import { onEvery, whileLoading, type RootState } from '@/services/store';

import { payAtBank, type GatewayOrder, type MolpayBillDetails } from '../gateway/gateway';
import { checkOut } from '../selectPayment/actions';
import { paymentFlows } from '../selectPayment/flows';
import { duringSelector, paymentAmountSelector, purchaseToPaySelector } from '../selectPayment/selectors';
import { checkAmount, unlessPaymentRuns } from '../selectPayment/steps';
import type { EWalletChannel } from '../selectPayment/types';
import { creditWallet, creditWalletPendingFailed, topUpWallet } from '../wallet/actions';
import { showPending } from '../wallet/saga';
import { checkOutSaga } from './checkout';
import { topUpWalletSaga } from './topUpWallet';

const customerMolpayDetailSelector = (state: RootState): MolpayBillDetails => ({
  mp_bill_name: FormatService.removeSpecialCharacters(customerFullNameSelector(state)),
  mp_bill_email: customerEmailSelector(state) ?? '',
  mp_bill_mobile: currentSubscriptionPhoneNumberSelector(state) || purchaseToPaySelector(state)?.phoneNumber || '',
});

/** Gets an order id for the gateway. Returns undefined if there is nothing to pay. */
function* prepareOrder() {
  const amount = yield* select(paymentAmountSelector);
  if (!checkAmount(amount)) return undefined;
  yield* put(setError('addMoney', null));
  const orderId = yield* call([velmora, 'getDirectBankingOrderId']);
  if (!orderId) throw new Error('no orderid');
  const order: GatewayOrder = { orderId, amount, bill: yield* select(customerMolpayDetailSelector) };
  return order;
}

/** The customer pays at the gateway: by the e-wallet `channel`, or by a bank that she picks there. */
function* payAtGateway(channel?: EWalletChannel) {
  yield* whileLoading(channel ? 'startEWallet' : 'startMolpay', function* () {
    const order = yield* untilPageIsLeft(prepareOrder);
    if (!order) return;
    const ownerId = yield* select(ownerIdSelector);
    if (!channel && !(ownerId && order.orderId.includes(ownerId))) throw new Error('wrong orderid');

    const { amount } = order;
    const during = yield* select(duringSelector);
    const { ending, directBanking, reason } = yield* call(() => payAtBank(ownerId, order, during, channel));

    // Still within `whileLoading`, so that no other payment can start before the credit sets its own key.
    const method = channel ? 'eWallet' : 'molpay';
    if (ending === 'paid') yield* put(creditWallet(amount, during, directBanking, method));
    if (ending === 'pending') yield* put(creditWalletPendingFailed(amount, during, directBanking, method));
    if (ending === 'unknown') yield* showPending({ page: pageOfWork(), during, paymentMethod: method });
    if (ending !== 'failed') return;
    const page = during === 'creditWallet' ? 'paymentFailedDuringCreditWallet' : 'paymentFailed';
    navigate(page, channel ? undefined : { errorMsg: reason || null });
  });
}

/** Runs the workers of all presses that start a payment. */
export function* paymentStartsSaga() {
  yield* onEvery(checkOut, unlessPaymentRuns(checkOutSaga));
  yield* onEvery(topUpWallet, unlessPaymentRuns(topUpWalletSaga));
  for (const flow of Object.values(paymentFlows)) {
    yield* onEvery(
      flow.startMolpay,
      unlessPaymentRuns(() => payAtGateway()),
    );
    yield* onEvery(
      flow.startEWallet,
      unlessPaymentRuns(({ payload }: ReturnType<typeof flow.startEWallet>) => payAtGateway(payload.channel)),
    );
  }
}
