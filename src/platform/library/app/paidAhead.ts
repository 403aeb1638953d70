// Plans paid ahead: the customer pays several cycles at once, and gets a discount.

import { platformNow } from '../../clock';
import type { Amounts, OrderableOffering, Price, TaxExemption, WireAmount } from '../../records';
import { sumOf } from '../collections';
import { setCharacteristicInValueListByName } from '../core/characteristics';
import { isPaidOnce } from '../core/products';
import { findAvailable, isAvailableForDate } from '../dates';
import { DEFAULT_GROUP, SALES_TAX } from '../names';
import { required } from '../required';
import type { TaxExemptions } from '../telco/orderTypes';
import type { FormattedCatalog } from '../telco/types';
import { findInFormattedCatalog, upfrontDiscountCharacValue } from './reads';

const DAYS_PER_CYCLE = 30;

const exemptsFromSalesTax = (exemption: TaxExemption, now: number) =>
  isAvailableForDate(exemption, now) &&
  exemption.issuingJurisdiction === SALES_TAX.jurisdiction &&
  exemption.reason === SALES_TAX.exemptionReason;

function withFirstPrice(offering: OrderableOffering, figures: Partial<Price<WireAmount>>): OrderableOffering {
  const [first, ...others] = offering.productsOfferingPrices;
  const { price, ...terms } = required(first, `Price of ${offering.name}`);
  return { ...offering, productsOfferingPrices: [{ ...terms, price: { ...price, ...figures } }, ...others] };
}

/** What the selected offerings cost for each cycle, and what they cost only once. */
type Sums = Readonly<{ monthly: number; once: number }>;

/**
 * Returns copies of three offerings, with new prices as decimal strings. The first costs the payment for all cycles.
 * The second has the monthly price, which the customer needn't pay again at each renewal. The third is the validity,
 * and its price is the discount. Returns none if the catalogue lacks one of them.
 */
export function updateUpfrontProductOfferings(
  validityOffering: OrderableOffering | null | undefined,
  selectedOfferings: readonly OrderableOffering[],
  formattedCatalog: FormattedCatalog | null | undefined,
  taxExemptions?: TaxExemptions,
): OrderableOffering[] {
  const payment = findInFormattedCatalog(formattedCatalog?.allOptions[DEFAULT_GROUP], 'UPFRONT_PAYMENT');
  const adjustment = findInFormattedCatalog(formattedCatalog?.allBonus, 'UPFRONT_ADJUST_RENEW');
  if (!validityOffering || !payment || !adjustment) return [];

  const now = platformNow();
  const cycles = Number(upfrontDiscountCharacValue(validityOffering, 'DURATION')) / DAYS_PER_CYCLE;
  const discount = Number(upfrontDiscountCharacValue(validityOffering, 'DISCOUNT'));
  const isExempt = !!taxExemptions?.some(exemption => exemptsFromSalesTax(exemption, now));

  const prices = selectedOfferings
    .filter(({ name }) => name !== 'PVOUCHER')
    .flatMap(offering => findAvailable(offering.productsOfferingPrices, now) ?? []);
  const sums = (key: keyof Amounts): Sums => {
    const sumOfThose = (once: boolean) =>
      sumOf(
        prices.filter(price => isPaidOnce(price) === once),
        ({ price }) => Number(price[key]),
      );
    return { monthly: sumOfThose(false), once: sumOfThose(true) };
  };
  const dutyFree = sums('dutyFreeAmount');
  const taxIncluded = isExempt ? dutyFree : sums('taxIncludedAmount');
  const priced = (offering: OrderableOffering, amountFor: (sums: Sums) => number) =>
    withFirstPrice(offering, {
      dutyFreeAmount: String(amountFor(dutyFree)),
      taxIncludedAmount: String(amountFor(taxIncluded)),
      ...(isExempt && { taxRate: '0' }),
    });

  const productSpecification = Object.entries({ MAX_OCCURRENCE_NUMBER: cycles, DISCOUNT: discount }).reduce(
    (specification, [name, value]) => setCharacteristicInValueListByName(specification, name, String(value)),
    adjustment.productSpecification,
  );
  return [
    priced(payment, ({ monthly, once }) => monthly * cycles + once),
    priced({ ...adjustment, productSpecification }, ({ monthly }) => monthly),
    priced(validityOffering, ({ monthly }) => Math.round((monthly * cycles * discount) / 100)),
  ];
}
