// What a payment's row in the history and its own page have in common.
import { t, type TextKey } from '@/i18n';
import type { GlyphName } from '@/kit';
import type { PaidItem, PaymentRequest } from '@/platform';

import { isPaidInPoints } from '../../state';

/** An entry of the history. Only its first request is shown. */
export interface Payment {
  readonly request: PaymentRequest;
  readonly paidItems: readonly PaidItem[];
}

const kinds = new Map<unknown, Exclude<Kind, 'other'>>([
  ['paymentCreditWalletResultMsg', 'credit'],
  ['paymentRenewalResultMsg', 'renewal'],
  ['paymentChangePlanResultMsg', 'changePlan'],
  ['paymentTopUpResultMsg', 'topUp'],
  ['paymentSignupResultMsg', 'activation'],
  ['paymentDeliveryResultMsg', 'delivery'],
]);

export type Kind = 'credit' | 'renewal' | 'changePlan' | 'topUp' | 'activation' | 'delivery' | 'other';

export const kindOf = ({ bpmEventName }: PaymentRequest): Kind => kinds.get(bpmEventName) ?? 'other';

export const isRejected = ({ status }: PaymentRequest) => status === 'REJECTED';

/** Returns "+" or "-", or no sign if nothing was charged, as when a voucher paid for everything. */
export function signOf(request: PaymentRequest) {
  if (request.amount === 0) return '';
  return kindOf(request) === 'credit' ? '+' : '-';
}

/** Points have the same format on both pages. Money hasn't, so the caller formats it. */
export const amountOf = (request: PaymentRequest, asMoney: (cents: number) => string) =>
  isPaidInPoints(request) ? t('Dashboard.points', { value: request.amount }) : asMoney(request.amount);

export const isRoamingOrIDD = ({ type = '' }: PaidItem) => /RLH|ROAMING|IDDVOICE|IDDSMS/.test(type);

export interface Look {
  readonly title: TextKey;
  readonly glyph: GlyphName;
}

const looks: Record<Kind, Look> = {
  credit: { title: 'Dashboard.Payments.walletTopUp', glyph: 'topup' },
  renewal: { title: 'Dashboard.Payments.monthlyPlan', glyph: 'validity' },
  changePlan: { title: 'Dashboard.Payments.changePlan', glyph: 'select-plan' },
  topUp: { title: 'Dashboard.Payments.planBooster', glyph: 'data' },
  activation: { title: 'Dashboard.Payments.simActivation', glyph: 'sim-card' },
  delivery: { title: 'Dashboard.Payments.premiumDelivery', glyph: 'otw' },
  other: { title: 'payment', glyph: 'payment' },
};

/** `isPass` says which items are power passes. The row and the page have different rules for that. */
export function lookOf({ request, paidItems }: Payment, isPass: (item: PaidItem) => boolean): Look {
  const kind = kindOf(request);
  if (kind !== 'topUp') return looks[kind];
  if (paidItems.some(isPass)) return { title: 'Dashboard.Payments.powerPass', glyph: 'power-pass' };
  if (paidItems.some(isRoamingOrIDD)) return { title: 'Dashboard.Payments.roamingIDD', glyph: 'phone-plane' };
  return looks.topUp;
}
