/*
 * Writes a customer's history: payments with their charges, balance entries and the timeline.
 * `addPayment` files one payment in up to three lists, tied together by `transactionId`, while
 * `listCharge` and `sumOf` work out amounts. The functions that begin with `about` build
 * parameters for `addActivity`, which stores them in the timeline.
 */
import { offeringNamed } from '../data/catalogue';
import { creditsIn, defaultsOf, priceOf } from '../data/offering';
import type { Fields } from '../input';
import type { Customer, Line, PaymentRequest } from '../records';
import { numberOf } from './lines';

export interface Charge {
  /** The code of an offering. */
  name: string;
  /** Includes the tax. Negative for a voucher. */
  amount: number;
  tax: number;
}

export const sumOf = (charges: Charge[]) => charges.reduce((sum, { amount }) => sum + amount, 0);

/**
 * The tax is what the amount holds above the duty-free price. With prices of 1000 and 1060 the
 * charge is 1060 with a tax of 60, or 1000 with a tax of 0 for an exempt customer.
 */
export function listCharge(name: string, isExempt: boolean): Charge {
  const { dutyFreeAmount, taxIncludedAmount } = priceOf(offeringNamed(name));
  const amount = isExempt ? dutyFreeAmount : taxIncludedAmount;
  return { name, amount, tax: amount - dutyFreeAmount };
}

export interface Payment {
  transactionId: string;
  at: number;
  event: string;
  amount: number;
  charges: Charge[];
  /** Begins with "WALLET" or "LOYALTY" where the wallet or points paid: the app reads it there. */
  reference: string;
  meanOuid?: string;
  line?: Line;
  /** A payment that is rejected or pending has charged nothing. */
  status?: PaymentRequest['status'];
}

export function addBalance(customer: Customer, transactionId: string, at: number) {
  customer.billingAccountBalance.DUE_LETTERED.push({
    ouid: `BA${transactionId}`,
    transactionId,
    status: 'DUE_LETTERED',
    startDateTime: at,
    openAmount: 0,
  });
}

export function addPayment(customer: Customer, { transactionId, at, line, status = 'DONE', ...payment }: Payment) {
  customer.paymentRequest.push({
    ouid: `PR${transactionId}`,
    transactionId,
    status,
    amount: payment.amount,
    dateRequest: at,
    dateTimeCreate: at,
    bpmEventName: payment.event,
    externalReference: payment.reference,
    paymentMeanOuid: payment.meanOuid,
    billingAccountOuid: line?.billingAccountOuid,
  });
  // The request is stored whatever its status, but only a payment that is done, which is the
  // default, gets a balance entry and charges.
  if (status !== 'DONE') return;
  addBalance(customer, transactionId, at);
  customer.appliedBillingCharge.push(
    ...payment.charges.map(({ name, amount, tax }) => ({
      transactionId,
      productSpecificationsRef: [{ name }],
      taxIncludedAmount: amount,
      appliedBillingTaxRates: [{ amount: tax }],
      subscriptionOuid: line?.ouid,
    })),
  );
}

/**
 * The default ouid counts the entries, N4 after three, so removing entries would hand out a number
 * twice. An `order` in `parameters` replaces the empty one.
 */
export function addActivity(
  customer: Customer,
  type: string,
  parameters: Fields = {},
  { at = Date.now(), ouid = `N${customer.notification.TIMELINE.length + 1}` } = {},
) {
  customer.notification.TIMELINE.push({
    ouid,
    type,
    title: null,
    body: null,
    notificationDate: at,
    dateTimeCreate: at,
    parameters: { order: { orderItems: [] }, ...parameters },
  });
}

// The functions below build the parameters of an activity entry.

export const aboutLine = (customer: Customer, line: Line | undefined) => ({
  primaryResourceValue: line && numberOf(customer, line),
});

export const aboutPayment = (payment: Payment | undefined) => ({
  transactionId: payment?.transactionId,
  amountToPay: payment?.amount ?? 0,
  paymentMeanOuid: payment?.meanOuid,
});

export function aboutOfferings(names: string[]) {
  const offerings = names.map(offeringNamed);
  const credits: Record<string, string> = {};
  // Values are strings, so they go through Number before they are added: '5' and '10' make '15',
  // not '510'.
  for (const [name, value] of offerings.flatMap(offering => creditsIn(defaultsOf(offering)))) {
    credits[name] = name in credits ? String(Number(credits[name]) + Number(value)) : value;
  }
  return { ...credits, order: { orderItems: offerings.map(({ ouid }) => ({ productOfferingOuid: ouid })) } };
}
