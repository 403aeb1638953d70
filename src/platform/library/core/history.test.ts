/*
 * Checks how the payment history is built: the order of the transactions, the merging of a plan
 * and its credit options into one item, and the listing of the other charges. Small builders make
 * requests, charges and offerings that are tied together by name, and itemsOf formats the charges
 * of a single transaction. The tests use VlmrLibrary, and one compares it with VlmrCoreLibrary.
 */
import { anOffering, namesOf } from '@test/records';

import { VlmrLibrary } from '..';
import type { AppliedCharge, PaymentRequest } from '../../records';
import { VlmrCoreLibrary } from '.';

const request = (transactionId: string, dateRequest: number): PaymentRequest => ({
  ouid: transactionId,
  transactionId,
  dateRequest,
  status: 'DONE',
  amount: 0,
});

/**
 * Each charge carries a tax of 6, so the vat of an item shows how many charges went into it: 12
 * means two.
 */
const charge = (name: string, taxIncludedAmount = 100): AppliedCharge => ({
  transactionId: 'T',
  productSpecificationsRef: [{ name }],
  taxIncludedAmount,
  appliedBillingTaxRates: [{ amount: 6 }],
});

const withData = (category: string, name: string, DATA_CREDIT: string) =>
  anOffering(category, name, { service: 'DATA', characteristics: { DATA_CREDIT } });

const offerings = [
  anOffering('SUBSCRIPTION', 'SPELVAR'),
  withData('PLAN', 'PPELVAR', '1024'),
  withData('OPTION', 'LARGER', '2048'),
  withData('OPTION', 'LARGER_AS_NUMBER', '10000'),
  withData('BONUS', 'BONUS', '4096'),
  anOffering('OPTION', 'SERVICE'),
];

const paymentOf = (...charges: AppliedCharge[]) => ({ paymentRequests: [request('T', 1)], balances: [], charges });
const itemsOf = (...charges: AppliedCharge[]) => VlmrLibrary.formatPayment(paymentOf(...charges), offerings).paidItems;

it('dates a transaction by its first request, else by its first balance; equal dates put whole numbers first', () => {
  const groups = VlmrLibrary.getPayments({
    paymentRequests: [
      ...['b', '10', 'a', '9'].map(id => request(id, 50)),
      request('retried', 90),
      request('retried', 10),
    ],
    balances: [
      { transactionId: 'retried', startDateTime: 99 },
      { transactionId: 'balance', startDateTime: 70 },
      { transactionId: 'balance', startDateTime: 30 },
    ],
    charges: [charge('PPELVAR')],
  });
  const ids = groups.map(group => (group.paymentRequests[0] ?? group.balances[0])?.transactionId);
  // Whole-number keys come first in ascending order, then the others as inserted, which gives 9,
  // 10, b, a for the date 50. "balance" follows with its earliest date 30, then "retried" with 10,
  // as its balance of 99 isn't looked at. The charge of "T" has neither a request nor a balance,
  // so it forms no group.
  expect(ids).toEqual(['9', '10', 'b', 'a', 'balance', 'retried']);
});

it.each([
  ['LARGER', ['2048']],
  ['LARGER_AS_NUMBER', ['1024', '10000']],
])('compares the credits of a plan and of %s as text', (option, values) => {
  // As text, "2048" is greater than "1024" and replaces it. "10000" is smaller, because its third
  // character is 0 against 2, so both values stay in the detail.
  const [plan] = itemsOf(charge('PPELVAR'), charge(option, 50));
  expect(plan).toMatchObject({ name: 'PPELVAR', amount: 150, vat: 12, detail: values.map(value => ({ value })) });
});

it('lists a bonus beside the plan when the telecom layer is in use', () => {
  const payment = paymentOf(charge('SPELVAR'), charge('PPELVAR'), charge('BONUS'), charge('SERVICE'));

  // In the core the bonus counts as a credit of the plan, so the plan's item adds up to 100 + 100
  // = 200. The subscription SPELVAR appears in neither list.
  const core = VlmrCoreLibrary.formatPayment(payment, offerings).paidItems;
  expect(namesOf(core)).toEqual(['PPELVAR', 'SERVICE']);
  expect(core[0]?.amount).toBe(200);

  expect(VlmrLibrary.formatPayment(payment, offerings).paidItems).toMatchObject([
    { name: 'PPELVAR', amount: 100 },
    { name: 'BONUS', type: 'DATA', unit: 'VOLUME', value: '4096' },
    { name: 'SERVICE', unit: null },
  ]);
});

it('keeps a charge of an unknown offering, and one without a tax rate', () => {
  // An empty list of rates counts as a tax of 0. "GONE" matches no offering, so its item takes the
  // name and amount from the charge itself and is listed beside the plan.
  const untaxed = { ...charge('PPELVAR'), appliedBillingTaxRates: [] };
  expect(itemsOf(untaxed, charge('GONE', 700))).toMatchObject([
    { name: 'PPELVAR', amount: 100, vat: 0 },
    { name: 'GONE', amount: 700, vat: 6 },
  ]);
});
