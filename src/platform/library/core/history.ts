import type { AccountBalance, AppliedCharge, ProductOffering } from '../../records';
import { compareText, groupBy } from '../collections';
import { creditsOf, firstValueOf, serviceOf } from '../offering';
import { required } from '../required';
import { Offers } from './offers';
import type { CreditDetail, PaidItem, PaymentGroup, PaymentTransaction } from './types';

const chargedNameOf = (charge: AppliedCharge) => charge.productSpecificationsRef?.[0]?.name ?? '';
const taxOf = (charge: AppliedCharge) => charge.appliedBillingTaxRates?.[0]?.amount ?? 0;
const transactionOf = (record: Readonly<{ transactionId: string }>) => record.transactionId;

/** Joins payment requests, balances and charges into the transactions of the payment history. */
export class PaymentHistory extends Offers {
  static getFormattedPayments(records: PaymentGroup, offerings: readonly ProductOffering[]): PaymentTransaction[] {
    return this.getPayments(records).map(group => this.formatPayment(group, offerings));
  }

  /** Newest first. A charge without request and balance is dropped. */
  static getPayments(records: PaymentGroup): PaymentGroup[] {
    const paymentRequests = groupBy(records.paymentRequests, transactionOf);
    const balances = groupBy(records.balances, transactionOf);
    const charges = groupBy(records.charges, transactionOf);
    // Transactions of equal date stay in the order of an object's keys: whole numbers first, then as met.
    return Object.keys({ ...paymentRequests, ...balances })
      .map(id => ({
        balances: balances[id] ?? [],
        charges: charges[id] ?? [],
        paymentRequests: paymentRequests[id] ?? [],
      }))
      .sort((first, second) => this.comparePayment(first, second));
  }

  static comparePayment(first: PaymentGroup, second: PaymentGroup): number {
    const dateOf = ({ paymentRequests, balances }: PaymentGroup) =>
      paymentRequests.length > 0
        ? this.getMinObjectsFieldByKey(paymentRequests, 'dateRequest')
        : this.getMinObjectsFieldByKey(balances, 'startDateTime');
    return Math.sign(dateOf(second) - dateOf(first));
  }

  static getMinObjectsFieldByKey<Key extends string>(
    records: readonly Readonly<Record<Key, number>>[],
    key: Key,
  ): number {
    return records.map((record): number => record[key]).reduce((least, value) => Math.min(least, value));
  }

  static formatPayment(group: PaymentGroup, offerings: readonly ProductOffering[]): PaymentTransaction {
    const { balances, charges, paymentRequests } = group;
    const paysPlan = charges.some(charge => this.getChargedOffering(charge, offerings)?.category.name === 'PLAN');
    const paidItems = paysPlan
      ? [this.getPlanItem(charges, offerings), ...this.getFormattedChargesItems(charges, offerings, false)]
      : this.getFormattedChargesItems(charges, offerings, true);
    return { balances, paidItems, paymentRequests };
  }

  static getChargedOffering(charge: AppliedCharge, offerings: readonly ProductOffering[]): ProductOffering | undefined {
    return this.getCatalogByProductName(chargedNameOf(charge), offerings);
  }

  /** One item for the plan and every charge that gives credits. */
  static getPlanItem(charges: readonly AppliedCharge[], offerings: readonly ProductOffering[]): PaidItem {
    const detail: CreditDetail[] = [];
    let plan: ProductOffering | undefined;
    let amount = 0;
    let vat = 0;

    for (const charge of charges) {
      const offering = this.getChargedOffering(charge, offerings);
      if (offering?.category.name === 'PLAN') plan = offering;
      if (!offering || !this.isCreditOption(offering)) continue;

      for (const credit of creditsOf(offering)) {
        const { unit, value } = firstValueOf(credit);
        const held = detail.find(({ label }) => label === credit.name);
        // Compared as text, so two entries of one label may stay: the payment page shows plan and pass apart.
        if (held && value > held.value) detail.splice(detail.indexOf(held), 1);
        detail.push({ label: credit.name, unitType: unit, value });
      }
      amount += charge.taxIncludedAmount;
      vat += taxOf(charge);
    }

    detail.sort((first, second) => compareText(first.label, second.label));
    return { amount, detail, name: required(plan, 'Charge of the plan').name, vat };
  }

  /** Without `includeAll`: only what the plan item doesn't hold. */
  static getFormattedChargesItems(
    charges: readonly AppliedCharge[],
    offerings: readonly ProductOffering[],
    includeAll: boolean,
  ): PaidItem[] {
    return charges.flatMap(charge => {
      const offering = this.getChargedOffering(charge, offerings);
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

  static isListedBesidePlan(offering: ProductOffering): boolean {
    return offering.category.name !== 'SUBSCRIPTION' && !this.isCreditOption(offering);
  }

  /** How much a paid item says was bought. */
  static getChargedValue(offering: ProductOffering): string | undefined {
    return creditsOf(offering).map(firstValueOf)[0]?.value;
  }

  static getBalance(balances: readonly AccountBalance[]): number | null {
    return balances[0]?.newAccountWalletAmount ?? null;
  }
}
