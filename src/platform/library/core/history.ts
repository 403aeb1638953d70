// Joins payment requests, balances and charges into the transactions of the payment history.

import type { AccountBalance, AppliedCharge, ProductOffering } from '../../records';
import { compareText, groupBy } from '../collections';
import { creditsOf, firstValueOf, serviceOf } from '../offering';
import { required } from '../required';
import { getCatalogByProductName, isCreditOption } from './catalog';
import type { PaymentReading } from './replaceable';
import type { CreditDetail, PaidItem, PaymentGroup, PaymentTransaction } from './types';

const chargedNameOf = (charge: AppliedCharge) => charge.productSpecificationsRef?.[0]?.name ?? '';
const taxOf = (charge: AppliedCharge) => charge.appliedBillingTaxRates?.[0]?.amount ?? 0;
const transactionOf = (record: Readonly<{ transactionId: string }>) => record.transactionId;

export function getFormattedPayments(
  this: PaymentReading,
  records: PaymentGroup,
  offerings: readonly ProductOffering[],
): PaymentTransaction[] {
  return getPayments(records).map(group => formatPayment.call(this, group, offerings));
}

/** Groups the records by transaction, newest first. Leaves out charges without a payment request and a balance. */
export function getPayments(records: PaymentGroup): PaymentGroup[] {
  const paymentRequests = groupBy(records.paymentRequests, transactionOf);
  const balances = groupBy(records.balances, transactionOf);
  const charges = groupBy(records.charges, transactionOf);
  // The order of these keys decides between transactions with the same date: whole numbers come first.
  return Object.keys({ ...paymentRequests, ...balances })
    .map(id => ({
      balances: balances[id] ?? [],
      charges: charges[id] ?? [],
      paymentRequests: paymentRequests[id] ?? [],
    }))
    .sort((first, second) => comparePayment(first, second));
}

export function comparePayment(first: PaymentGroup, second: PaymentGroup): number {
  const dateOf = ({ paymentRequests, balances }: PaymentGroup) =>
    paymentRequests.length > 0
      ? getMinObjectsFieldByKey(paymentRequests, 'dateRequest')
      : getMinObjectsFieldByKey(balances, 'startDateTime');
  return Math.sign(dateOf(second) - dateOf(first));
}

export function getMinObjectsFieldByKey<Key extends string>(
  records: readonly Readonly<Record<Key, number>>[],
  key: Key,
): number {
  return records.map((record): number => record[key]).reduce((least, value) => Math.min(least, value));
}

export function formatPayment(
  this: PaymentReading,
  group: PaymentGroup,
  offerings: readonly ProductOffering[],
): PaymentTransaction {
  const { balances, charges, paymentRequests } = group;
  const paysPlan = charges.some(charge => getChargedOffering(charge, offerings)?.category.name === 'PLAN');
  const paidItems = paysPlan
    ? [this.getPlanItem(charges, offerings), ...getFormattedChargesItems.call(this, charges, offerings, false)]
    : getFormattedChargesItems.call(this, charges, offerings, true);
  return { balances, paidItems, paymentRequests };
}

export function getChargedOffering(
  charge: AppliedCharge,
  offerings: readonly ProductOffering[],
): ProductOffering | undefined {
  return getCatalogByProductName(chargedNameOf(charge), offerings);
}

/** Returns one item for the plan and all charges that give credits. */
export function getPlanItem(charges: readonly AppliedCharge[], offerings: readonly ProductOffering[]): PaidItem {
  const detail: CreditDetail[] = [];
  let plan: ProductOffering | undefined;
  let amount = 0;
  let vat = 0;

  for (const charge of charges) {
    const offering = getChargedOffering(charge, offerings);
    if (offering?.category.name === 'PLAN') plan = offering;
    if (!offering || !isCreditOption(offering)) continue;

    for (const credit of creditsOf(offering)) {
      const { unit, value } = firstValueOf(credit);
      const held = detail.find(({ label }) => label === credit.name);
      // This compares strings, and adds a smaller value too. So a label may appear twice, and the payment page shows a
      // plan and a pass separately.
      if (held && value > held.value) detail.splice(detail.indexOf(held), 1);
      detail.push({ label: credit.name, unitType: unit, value });
    }
    amount += charge.taxIncludedAmount;
    vat += taxOf(charge);
  }

  detail.sort((first, second) => compareText(first.label, second.label));
  return { amount, detail, name: required(plan, 'Charge of the plan').name, vat };
}

/** Returns an item for each charge. Without `includeAll`, leaves out charges that belong to the plan's item. */
export function getFormattedChargesItems(
  this: PaymentReading,
  charges: readonly AppliedCharge[],
  offerings: readonly ProductOffering[],
  includeAll: boolean,
): PaidItem[] {
  return charges.flatMap(charge => {
    const offering = getChargedOffering(charge, offerings);
    if (offering && !includeAll && !this.isListedBesidePlan(offering)) return [];

    const type = offering && serviceOf(offering);
    return {
      amount: charge.taxIncludedAmount,
      detail: null,
      name: chargedNameOf(charge),
      subscriptionOuid: charge.subscriptionOuid,
      type,
      unit: this.getUnitMapping(type),
      value: offering && this.getChargedValue(offering),
      vat: taxOf(charge),
    };
  });
}

export function isListedBesidePlan(offering: ProductOffering): boolean {
  return offering.category.name !== 'SUBSCRIPTION' && !isCreditOption(offering);
}

/** Returns the amount of credit that the payment history shows for an offering. */
export function getChargedValue(offering: ProductOffering): string | undefined {
  return creditsOf(offering).map(firstValueOf)[0]?.value;
}

export function getBalance(balances: readonly AccountBalance[]): number | null {
  return balances[0]?.newAccountWalletAmount ?? null;
}
