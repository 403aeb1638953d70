/*
 * Checks the number, time, method and amount that the receipt of a wallet top-up shows. The
 * history varies around one answer, and an entry lends its number only if its kind, status,
 * account and time all fit.
 */
import type { OrderSubmissionResult, PaymentRequest } from '@/platform';
import { aPaymentRequest, aProduct } from '@test/records';

import { creditedText, methodTextOf, referenceOf } from './creditReceipt';

const answer = {
  dateTimeCreate: 5000,
  characteristics: { billingAccountOuid: 'account', walletExternalReference: 'REF' },
};

/**
 * The defaults of aPaymentRequest must agree with `answer` on the account and give the number
 * "T-1", or the first case would find no entry.
 */
const credit = (fields: Partial<PaymentRequest> = {}) => ({
  balances: [],
  paidItems: [],
  paymentRequests: [aPaymentRequest({ bpmEventName: 'paymentCreditWalletResultMsg', dateTimeCreate: 5000, ...fields })],
});

it.each([
  ['its own entry', [credit({ billingAccountOuid: 'other', transactionId: 'T-2' }), credit()], 'T-1'],
  ['an earlier top-up', [credit({ dateTimeCreate: 4999 })], 'REF'],
  ['a later purchase', [credit({ bpmEventName: 'paymentTopUpResultMsg' })], 'REF'],
  ['a rejected top-up', [credit({ status: 'REJECTED' })], 'REF'],
])('with %s in the history', (_, payments, number) => {
  expect(referenceOf(answer, undefined, payments)).toEqual({ number, time: 5000 });
});

// This answer has neither an account nor a reference, so the time decides: 5000 fits, while 4999
// leaves "-".
it.each([
  ['its own entry', [credit()], 'T-1'],
  ['an earlier top-up', [credit({ dateTimeCreate: 4999 })], '-'],
])('after a lost answer, with %s in the history', (_, payments, number) => {
  expect(referenceOf({ productOrder: { orderDate: 5000 } }, undefined, payments)).toEqual({ number, time: 5000 });
});

const byBank = (characteristics: Record<string, string>) => ({
  ...answer,
  productOrder: {
    orderItems: [{ product: aProduct('ACT_WALLET') }, { product: aProduct('DIRECT_BANKING', { characteristics }) }],
  },
});

// toEqual ignores undefined fields, so a case without `time` expects none. An empty answer has no
// time, which counts as Infinity, so no entry is late enough. "soon" becomes NaN and gives no time
// either.
it.each<[string, OrderSubmissionResult, object]>([
  ['eWallet', {}, { number: '-' }],
  ['molpay', byBank({ orderId: 'ORDER', transactionDate: '1700000000' }), { number: 'ORDER', time: 1_700_000_000_000 }],
  ['molpay', byBank({ orderId: 'ORDER', transactionDate: 'soon' }), { number: 'ORDER' }],
  ['molpay', answer, { number: '' }],
])('%#: paid by %s, the receipt shows the reference in the answer', (method, data, reference) => {
  expect(referenceOf(data, method, [credit()])).toEqual(reference);
});

it.each([
  ['braintree', 'PAYPAL', 'PayPal'],
  ['braintree', undefined, 'Credit/Debit Card'],
  [undefined, 'CREDIT_CARD', 'Credit card (Default)'],
  [undefined, undefined, '-'],
])('the method %s with the default means %s reads %s', (method, type, text) => {
  expect(methodTextOf(method, type ? { type: 'BRAINTREE', characteristics: { type } } : undefined)).toBe(text);
});

// undefined becomes NaN, which is falsy and leads to the dash.
it.each([
  [1050, '+RM10.5'],
  [1099, '+RM10.99'],
  [undefined, '+RM-'],
])('%s cents read %s', (cents, text) => expect(creditedText(cents)).toBe(text));
