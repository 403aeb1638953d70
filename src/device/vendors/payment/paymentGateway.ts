import { platform } from '@/config/platform';

import { recordCall } from '../../standIns/preview';
import { rehearse } from '../../standIns/rehearsal';

/** The gateway's parameters. They contain the merchant's password, so never put them into a log or an address. */
interface GatewayParameters {
  readonly mp_order_ID: string;
  /** In ringgit. */
  readonly mp_amount: number;
  /** The bank or e-wallet. If it is missing, the customer picks one on the gateway's screen. */
  readonly mp_channel?: string | null;
  readonly [other: `mp_${string}`]: unknown;
}

export interface PaymentGateway {
  isInstalled: () => boolean;
  /** Shows the gateway's own screen, and returns its result as JSON text. Rejects if there is no result. */
  pay: (parameters: GatewayParameters) => Promise<string>;
}

async function rehearsePayment(payment: Record<string, string>) {
  const result = await rehearse('gateway', payment);
  if (!result) throw new Error('The gateway was closed before it had opened');
  return JSON.stringify(result);
}

export const paymentGateway: PaymentGateway = {
  isInstalled: () => platform.isPreview,
  async pay({ mp_order_ID: order, mp_amount, mp_channel: channel }) {
    if (!paymentGateway.isInstalled()) throw new Error('The web build has no payment gateway');
    const payment = { order, amount: mp_amount.toFixed(2), ...(channel && { channel }) };
    return recordCall('paymentGateway.pay', [payment], () => rehearsePayment(payment));
  },
};
