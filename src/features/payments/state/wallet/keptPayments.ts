// A payment made at the gateway stays written down until its credit has ended: closing the app must lose no money.

import { secureStore } from '@/device/phone/secureStore';
import { parseJson, type DirectBankingParams } from '@/platform';

export interface GatewayPayment {
  /** Cents. */
  readonly amount: number;
  /** The gateway's signed result. */
  readonly directBanking: DirectBankingParams;
}

/** Each customer's own: nobody else's session may send them. */
const keyOf = (externalId: string) => `@vlmr/payments/${externalId}`;

export async function keptPayments(externalId: string) {
  const stored = parseJson(await secureStore.get(keyOf(externalId)));
  return Array.isArray(stored) ? (stored as readonly GatewayPayment[]) : [];
}

const allBut = async (externalId: string, { directBanking: { orderId } }: GatewayPayment) =>
  (await keptPayments(externalId)).filter(({ directBanking }) => directBanking.orderId !== orderId);

async function store(externalId: string, payments: readonly GatewayPayment[]) {
  try {
    if (payments.length > 0) await secureStore.set(keyOf(externalId), JSON.stringify(payments));
    else await secureStore.remove(keyOf(externalId));
  } catch (error) {
    // The credit itself needs no store.
    console.info('The list of payments could not be changed', error);
  }
}

export async function keepPayment(externalId: string, { amount, directBanking }: GatewayPayment) {
  const payment = { amount, directBanking };
  await store(externalId, [...(await allBut(externalId, payment)), payment]);
}

export async function forgetPayment(externalId: string, payment: GatewayPayment) {
  await store(externalId, await allBut(externalId, payment));
}
