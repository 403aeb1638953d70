import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { paymentGateway } from '@/device/vendors/payment/paymentGateway';
import { isRecord } from '@/services/records';

import type { EWalletChannel } from '../selectPayment/types';

export type MolpayBillDetails = Readonly<Record<'mp_bill_name' | 'mp_bill_email' | 'mp_bill_mobile', string>>;

export interface GatewayOrder {
  readonly orderId: string;
  /** Cents. */
  readonly amount: number;
  readonly bill: MolpayBillDetails;
}

/** The gateway's own words. The platform checks them against their checksum, so they are handed on untouched. */
export type MolpayResult = Readonly<Record<string, unknown>>;

export const PAID = '00';
export const PENDING = '22';

/** Banks and e-wallets need a phone, the gateway's module and the merchant's account. */
export const canUseGateway = () =>
  platform.isPhone &&
  AppConfig.canUseOnlineBanking &&
  Boolean(AppConfig.envConfig.MOLPAY) &&
  paymentGateway.isInstalled();

async function pay({ orderId, amount, bill }: GatewayOrder, channel: EWalletChannel | null, extras?: object) {
  const account = AppConfig.envConfig.MOLPAY;
  if (!account) throw new Error('The payment gateway has no settings');
  const text = await paymentGateway.pay({
    mp_merchant_ID: account.merchant_id,
    mp_username: account.username,
    mp_password: account.password,
    mp_app_name: account.app_name,
    mp_verification_key: account.verification_key,
    mp_currency: account.currency,
    mp_country: account.country,
    mp_bill_mobile_edit_disabled: false,
    mp_bill_email_edit_disabled: true,
    ...extras,
    ...bill,
    mp_order_ID: orderId,
    mp_channel: channel,
    mp_express_mode: channel !== null,
    mp_amount: amount / 100,
    mp_bill_description: `${AppConfig.envConfig.PRODUCT_NAME} Payment`,
  });
  return readResult(text);
}

function readResult(text: string): MolpayResult {
  try {
    const result: unknown = JSON.parse(text);
    if (isRecord(result)) return result;
  } catch {
    // The parser's own message would quote the result in a crash report.
  }
  throw new Error("The gateway's result can't be read");
}

/** Online banking: the customer picks the bank on the gateway's screen. */
export function initializeMolpay(order: GatewayOrder) {
  const { MOLPAY, MOLPAY_ALLOWED_CHANNELS } = AppConfig.envConfig;
  return pay(order, null, {
    mp_allowed_channels: MOLPAY_ALLOWED_CHANNELS,
    mp_sandbox_mode: MOLPAY?.sandbox_mode,
    mp_dev_mode: MOLPAY?.dev_mode,
  });
}

export const initializeEWallet = (order: GatewayOrder, channel: EWalletChannel) => pay(order, channel);

/** The result in the platform's terms. */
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
