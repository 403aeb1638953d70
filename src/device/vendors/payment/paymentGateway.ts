import { platform } from '@/config/platform';

import { recordCall } from '../../standIns/preview';
import { rehearse } from '../../standIns/rehearsal';

/** The gateway's parameters. They hold the merchant's password, so they go to no log and into no address. */
interface GatewayParameters {
  readonly mp_order_ID: string;
  /** Ringgit. */
  readonly mp_amount: number;
  /** Without one the customer picks a bank. */
  readonly mp_channel?: string | null;
  readonly [other: `mp_${string}`]: unknown;
}

export interface PaymentGateway {
  isInstalled: () => boolean;
  /** Shows the gateway's own screen, and gives its result as JSON text. Fails when there is no result. */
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
