import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { paymentGateway } from '@/device/vendors/payment/paymentGateway';
import { parseJson } from '@/platform';
import { reportError } from '@/services/analytics';
import { isRecord } from '@/services/records';

import type { EWalletChannel, PaymentDuring } from '../selectPayment/types';
import { deleteBankPayments, noteBankPayment, PENDING } from './bankPayments';

export type MolpayBillDetails = Readonly<Record<'mp_bill_name' | 'mp_bill_email' | 'mp_bill_mobile', string>>;

export interface GatewayOrder {
  readonly orderId: string;
  /** Cents. */
  readonly amount: number;
  readonly bill: MolpayBillDetails;
}

/** What the gateway answers. The platform checks it against its checksum, so pass the values on unchanged. */
type MolpayResult = Readonly<Record<string, unknown>>;

/** Whether the customer can pay by bank or e-wallet. This needs a phone, the gateway's module and its settings. */
export const canUseGateway = () =>
  platform.isPhone &&
  AppConfig.canUseOnlineBanking &&
  Boolean(AppConfig.envConfig.MOLPAY) &&
  paymentGateway.isInstalled();

/**
 * Opens the gateway's screen for an e-wallet. Without `channel` the customer picks her bank there. Resolves with null if
 * the result can't be read.
 */
async function openGateway({ orderId, amount, bill }: GatewayOrder, channel?: EWalletChannel) {
  const { MOLPAY: account, MOLPAY_ALLOWED_CHANNELS, PRODUCT_NAME } = AppConfig.envConfig;
  if (!account) throw new Error('The payment gateway has no settings');
  const forBanks = {
    mp_allowed_channels: MOLPAY_ALLOWED_CHANNELS,
    mp_sandbox_mode: account.sandbox_mode,
    mp_dev_mode: account.dev_mode,
  };
  const answer = await paymentGateway.pay({
    mp_merchant_ID: account.merchant_id,
    mp_username: account.username,
    mp_password: account.password,
    mp_app_name: account.app_name,
    mp_verification_key: account.verification_key,
    mp_currency: account.currency,
    mp_country: account.country,
    mp_bill_mobile_edit_disabled: false,
    mp_bill_email_edit_disabled: true,
    ...(!channel && forBanks),
    ...bill,
    mp_order_ID: orderId,
    mp_channel: channel ?? null,
    mp_express_mode: channel !== undefined,
    mp_amount: amount / 100,
    mp_bill_description: `${PRODUCT_NAME} Payment`,
  });
  const result = parseJson(answer);
  return isRecord(result) ? result : null;
}

/** Names the values of the result as the platform does. */
export const getDirectBankingParams = (result: MolpayResult) => ({
  amount: result.amount,
  appCode: result.app_code,
  securityKey: result.chksum,
  orderId: result.order_id,
  messageType: result.msgType,
  statusCode: result.status_code,
  transactionDate: result.paydate,
  transactionId: result.txn_ID,
  channel: result.channel,
  errorDesc: result.err_desc || result.error_message,
  errorCode: result.error_code,
});

const PAID = '00';

/** An e-wallet reports a payment that the customer has abandoned as pending, with one of these message types. */
const ABANDONED: readonly unknown[] = ['D8', 'C6'];

/** The fields by which the results of the vendor's other SDKs are recognised. They all lack `status_code`. */
const FIELDS_OF_OTHER_SDKS = ['StatCode', 'TranID', 'VrfKey', 'status'];

function endingOf(result: MolpayResult | null, channel?: EWalletChannel) {
  if (!result) return 'unknown';
  const { status_code: status, msgType } = result;
  if (!status && FIELDS_OF_OTHER_SDKS.some(name => result[name])) return 'unknown';
  if (status === PAID) return 'paid';
  if (status !== PENDING) return 'failed';
  return channel && ABANDONED.includes(msgType) ? 'abandoned' : 'pending';
}

/**
 * Opens the gateway, and keeps the payment's record up to date. This is no worker, because a sign-out cancels workers:
 * if the session ends while the customer is paying, the payment must still be recorded. Her next sign-in credits it.
 */
export async function payAtBank(
  ownerId: string | undefined,
  order: GatewayOrder,
  during: PaymentDuring,
  channel?: EWalletChannel,
) {
  const payment = { orderId: order.orderId, amount: order.amount, during };
  await noteBankPayment(ownerId, { ...payment, state: 'atBank' });
  const result = await openGateway(order, channel);
  const ending = endingOf(result, channel);
  const directBanking = getDirectBankingParams(result ?? {});
  if (ending === 'paid' || ending === 'pending') {
    await noteBankPayment(ownerId, { ...payment, state: 'owed', directBanking });
  } else if (ending === 'unknown') {
    // The platform can't check such a result, so it only hears from the gateway itself whether the customer has paid.
    reportError(new Error("The payment gateway's module gives results that can't be checked"));
    await noteBankPayment(ownerId, { ...payment, state: 'undecided' });
  } else {
    await deleteBankPayments(ownerId, ({ orderId }) => orderId === payment.orderId);
  }
  return { ending, directBanking, reason: result?.error_message };
}
