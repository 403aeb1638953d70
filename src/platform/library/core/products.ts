// Reads one product or offering: its parent, its price, and whether it is still running.

import { platformNow } from '../../clock';
import type {
  ExistingProductDraft,
  OfferingPrice,
  Ouid,
  Price,
  PriceTerms,
  Product,
  ProductOffering,
  ProductRelationship,
  TaxLine,
} from '../../records';
import { daysToMillis, hasEnded } from '../dates';
import { required } from '../required';
import type { Periodicity } from './types';

type Related<Target> = Readonly<{ productRelationships?: readonly ProductRelationship<Target>[] | null }>;
type PricedOffering = Readonly<{ name: string; productsOfferingPrices: readonly OfferingPrice<unknown>[] }>;

const periodicityOf = (price: PriceTerms): Periodicity => ({
  number: price.recurringChargePeriodNumber,
  type: price.recurringChargePeriod,
});

/**
 * Returns the target of the first PARENT relationship, or null if there is none.
 */
export function getParentOuid<Target>(product: Related<Target>): Target | null {
  return product.productRelationships?.find(({ type }) => type === 'PARENT')?.targetProductOuid ?? null;
}

/**
 * Looks at every PARENT relationship, so it also finds a parent that `getParentOuid` would not
 * return because another one comes first.
 */
export function isProductParent(product: Related<unknown>, parent: Readonly<{ ouid: Ouid }>): boolean {
  return (product.productRelationships ?? []).some(
    ({ type, targetProductOuid }) => type === 'PARENT' && targetProductOuid === parent.ouid,
  );
}

// These functions read the first price, even if it isn't valid now.

export function getCatalogPrice<Amount>(offering: ProductOffering<Amount>): Price<Amount> | null {
  return offering.productsOfferingPrices?.[0]?.price ?? null;
}

export function getCatalogTaxes(offering: PricedOffering): readonly TaxLine[] | null {
  return offering.productsOfferingPrices?.[0]?.tax ?? null;
}

/**
 * A missing price goes to `required` here, while the two functions above answer null.
 */
export function getCatalogPeriodicity(offering: PricedOffering): Periodicity {
  return periodicityOf(required(offering.productsOfferingPrices?.[0], `Price of ${offering.name}`));
}

export const isPaidOnce = ({ priceType }: PriceTerms): boolean => priceType === 'ONE_TIME';

export function getPrice(product: Product): Price {
  return required(product.productPrices?.[0], `Price of ${product.name}`).price;
}

export function getPeriodicity(product: Product): Periodicity {
  return periodicityOf(required(product.productPrices?.[0], `Price of ${product.name}`));
}

/** A product that has characteristics, but no validity among them, is valid for one day. */
export function getProductValidityInMillis({ characteristics }: Product): number {
  // Without characteristics the validity is zero, so the product is over at the moment it starts.
  if (!characteristics) return 0;
  const { VALIDITY_IN_MILLIS: millis, VALIDITY_IN_DAY: days } = characteristics;
  // Milliseconds win over days: with '5' and '3' the result is 5. The one-day default applies only
  // if the days are null or missing. A text that isn't a number gives NaN, which the last step
  // turns into 0.
  return (millis ? Number(millis) : daysToMillis(Number(days ?? 1))) || 0;
}

export function checkProductValidityInMillis(product: Product, instant: number): boolean {
  // The end is exclusive, and a missing start counts as 0. With a start of 100 and a validity of
  // 50, instant 149 is valid and 150 is not.
  return instant < (product.startDateTime ?? 0) + getProductValidityInMillis(product);
}

export function productHasReachedMaximumOccurrence(product: Product): boolean {
  const { MAX_OCCURRENCE_NUMBER: maximum, CURRENT_OCCURRENCE_NUMBER: current } = product.characteristics ?? {};
  // Both numbers must be present, otherwise there is no limit. They are compared as numbers: 9 of
  // 10 still runs, 3 of 3 has reached the maximum.
  return !!maximum && !!current && Number(current) >= Number(maximum);
}

/**
 * All four conditions must hold. A product with no characteristics therefore stops running at its
 * start, whatever its status.
 */
export function productIsNotTerminated(product: Product, instant = platformNow()): boolean {
  return (
    product.status !== 'TERMINATED' &&
    !hasEnded(product, instant) &&
    !productHasReachedMaximumOccurrence(product) &&
    checkProductValidityInMillis(product, instant)
  );
}

/**
 * Changes the given product in place and stores the number as text, so '9' becomes '10'. A product
 * without a current number stays without one.
 */
export function incrementCurrentOccurrenceCharacteristic({ characteristics }: ExistingProductDraft): void {
  const current = characteristics?.CURRENT_OCCURRENCE_NUMBER;
  if (current) characteristics.CURRENT_OCCURRENCE_NUMBER = String(parseInt(String(current), 10) + 1);
}
