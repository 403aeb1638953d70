// The results that the payment gateway gives to the app, and the platform's check of a result that the app passes on.
import { randomText, type World } from '../world';
import { itemNamed, Refusal } from './order';
import type { Case } from './rules';

export interface GatewayPayment {
  orderId: string;
  /** In ringgit: "10.50". */
  amount: string;
  /** "00" is paid, "22" pending, anything else failed. */
  statusCode: string;
  channel: string;
  /** "C4" unless given. */
  msgType?: string;
  /** Why it failed, where the bank didn't decline it. */
  error?: string;
}

const ledger = () => ({ paymentsByKey: new Map<string, GatewayPayment>(), creditedOrderIds: new Set<string>() });

/** Returns the result as the gateway gives it to the app. Its `chksum` proves order id, amount and status. */
export function gatewayResult(world: World, payment: GatewayPayment) {
  const chksum = randomText();
  world.own(ledger).paymentsByKey.set(chksum, payment);
  const error = ['00', '22'].includes(payment.statusCode)
    ? ''
    : (payment.error ?? 'The bank has declined the payment.');
  return {
    status_code: payment.statusCode,
    amount: payment.amount,
    app_code: 'sample',
    chksum,
    order_id: payment.orderId,
    msgType: payment.msgType ?? 'C4',
    paydate: String(Math.floor(Date.now() / 1000)),
    txn_ID: `G-${world.nextId()}`,
    channel: payment.channel,
    err_desc: error,
    error_message: error,
    error_code: error && 'DECLINED',
  };
}

/** Returns a paid result as the vendor's newer SDKs give it. It proves nothing to the platform. */
export const resultOfNewerSdk = (world: World, { orderId, amount, channel }: Omit<GatewayPayment, 'statusCode'>) => ({
  StatCode: '00',
  StatName: 'captured',
  TranID: world.nextId(),
  Amount: amount,
  Domain: 'sample',
  VrfKey: randomText(),
  Channel: channel,
  OrderID: orderId,
  Currency: 'MYR',
  ErrorCode: null,
  ErrorDesc: null,
});

/** Checks the gateway's result that an order brings, if any, and returns it with the amount in cents. */
export function gatewayPaymentOf({ world, customer, order }: Case) {
  const sent = itemNamed(order, 'DIRECT_BANKING')?.characteristics;
  if (!sent) return undefined;
  const { orderId = '', securityKey = '' } = sent;
  const { paymentsByKey, creditedOrderIds } = world.own(ledger);
  if (!orderId.includes(customer.login.externalId)) throw new Refusal('UNAUTHORIZED_ORDER');
  if (creditedOrderIds.has(orderId)) throw new Refusal('DUPLICATED_DIRECT_BANKING');
  const known = paymentsByKey.get(securityKey);
  if (
    known?.orderId !== orderId ||
    Number(known.amount) !== Number(sent.amount) ||
    known.statusCode !== sent.statusCode
  ) {
    throw new Refusal('BAD_DIRECT_BANKING_SECURITY_KEY');
  }

  const amount = Math.round(Number(known.amount) * 100);
  const outcome = known.statusCode === '00' ? 'paid' : known.statusCode === '22' ? 'pending' : 'failed';
  return {
    orderId,
    amount,
    outcome,
    channel: known.channel,
    creditWallet() {
      creditedOrderIds.add(orderId);
      customer.accountWallet.amount += amount;
    },
  } as const;
}
