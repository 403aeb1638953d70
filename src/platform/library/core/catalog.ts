// Finds offerings in the platform's price list, and reads their credits and prices.

import { platformNow } from '../../clock';
import type {
  CharacteristicValue,
  OrderableOffering,
  Ouid,
  ProductOffering,
  ProductOrder,
  ProductSpecification,
  SpecCharacteristic,
} from '../../records';
import { findByName, findByOuid, groupBy } from '../collections';
import { daysToMillis, isAvailableForDate } from '../dates';
import { creditsOf, firstValueOf, loyaltyPricesOf } from '../offering';
import { productsOf } from '../product';
import { getFullProductOfferingCharacteristicByName } from './characteristics';
import type { Credits, GroupedCatalog } from './types';

/**
 * The offering's ouid is all that the searches here need to know of a product.
 */
type Instantiated = Readonly<{ productOfferingOuid: Ouid }>;

type NameFilter = Readonly<{
  names: readonly string[];
  /** If true, a characteristic fits when its name is in `names`. If false, it fits when its name isn't. */
  included?: boolean;
  /** Whether all characteristics must fit, or one is enough. */
  all?: boolean;
}>;

export function formatCatalog(offerings: readonly ProductOffering[]): GroupedCatalog {
  // Offerings keep their order within a group, which matters to buildBillingAccountOrder, as it
  // takes the first.
  return groupBy(offerings, offering => offering.category.name);
}

/** Returns the first offering with this name. */
export function getCatalogByProductName<Offering extends OrderableOffering>(
  name: string,
  offerings: readonly Offering[],
): Offering | undefined {
  // The search index is kept for each array and rebuilt only when the length changes. Renaming or
  // swapping entries in place would leave old positions in it.
  return findByName(offerings, name);
}

/** Returns the last offering with each name. */
export function getCatalogByProductNames<Offering extends OrderableOffering>(
  names: readonly string[],
  offerings: readonly Offering[],
): Partial<Record<string, Offering>> {
  const wanted = new Set(names);
  // In `fromEntries` a later entry overwrites an earlier one with the same name, unlike in
  // getCatalogByProductName. Names without an offering are left out of the result.
  return Object.fromEntries(
    offerings.filter(offering => wanted.has(offering.name)).map(offering => [offering.name, offering]),
  );
}

export function getCatalogProduct(
  product: Instantiated,
  offerings: readonly ProductOffering[],
): ProductOffering | undefined {
  return findByOuid(offerings, product.productOfferingOuid);
}

export function isProductInCatalog(product: Instantiated, offerings: readonly ProductOffering[]): boolean {
  return getCatalogProduct(product, offerings) !== undefined;
}

export function getProductOfferingCharacteristicValueByName(
  characteristics: readonly SpecCharacteristic[] | null | undefined,
  name: string,
  instant = platformNow(),
): readonly CharacteristicValue[] {
  // The date is part of the search, so an expired entry doesn't hide a later one with the same
  // name that is available.
  const found = characteristics?.find(candidate => candidate.name === name && isAvailableForDate(candidate, instant));
  return found?.characteristicValues ?? [];
}

/** Returns "DATA" for "DATA_CREDIT". */
export function getCharacteristicTypeFromName(name: string): string {
  // Cuts at the first "_CREDIT", and a name without it comes back whole. `split` gives at least
  // one part here, so the default only satisfies the type checker.
  const [type = name] = name.split('_CREDIT');
  return type;
}

/** Returns `Infinity` for an offer without a time limit. */
export function getProductSpecificationValidityInMillis(
  specification: ProductSpecification,
  instant = platformNow(),
): number {
  // A value must be both the default and available at the instant. If there is none, parseInt gets
  // "" and gives NaN.
  const defaultOf = (name: string) => {
    const values = getProductOfferingCharacteristicValueByName(specification.characteristics, name, instant);
    return parseInt(values.find(value => value.default && isAvailableForDate(value, instant))?.value ?? '', 10);
  };
  const millis = defaultOf('VALIDITY_IN_MILLIS');
  // Milliseconds win if they are there, even 0. Otherwise the days count, and `||` turns a missing
  // number of days, but also 0 days, into Infinity.
  return Number.isNaN(millis) ? daysToMillis(defaultOf('VALIDITY_IN_DAY')) || Infinity : millis;
}

export function getCharacteristics(offering: OrderableOffering): Credits {
  // If two credits shorten to the same type, only the later one is left.
  return Object.fromEntries(
    creditsOf(offering).map(credit => [getCharacteristicTypeFromName(credit.name), firstValueOf(credit)]),
  );
}

export function getUnit(name: string, offering: ProductOffering): string | null {
  const characteristic = getFullProductOfferingCharacteristicByName(offering, name);
  return characteristic ? firstValueOf(characteristic).unit : null;
}

export function getCharacteristicUnit(
  name: string,
  product: Instantiated,
  offerings: readonly ProductOffering[],
): string | null {
  const offering = getCatalogProduct(product, offerings);
  return offering ? getUnit(name, offering) : null;
}

export function getUnitMapping(type: string | null | undefined): string | null {
  // Here a type is its own unit. Undefined becomes null, but an empty string stays as it is.
  return type ?? null;
}

export function isCreditOption(offering: OrderableOffering): boolean {
  return creditsOf(offering).length > 0;
}

export function filterProductsByCharacteristicNames(
  offerings: readonly ProductOffering[],
  { names, included = true, all = true }: NameFilter,
): ProductOffering[] {
  // Comparing with `included` can turn the test round: with the names ["SMS"] and `included`
  // false, "DATA" fits and "SMS" doesn't.
  const fits = ({ name }: SpecCharacteristic) => names.includes(name) === included;
  // `every` holds for an empty list, so an offering with no characteristics in its list is kept
  // when `all` is true. If the list itself is missing, the offering is dropped in both modes.
  return offerings.filter(({ productSpecification: { characteristics } }) =>
    all ? characteristics?.every(fits) : characteristics?.some(fits),
  );
}

export function filterProductOfferingsByCategoryAndCharacteristicNames(
  offerings: readonly ProductOffering[],
  { categories, ...filter }: NameFilter & Readonly<{ categories: readonly string[] }>,
): ProductOffering[] {
  return filterProductsByCharacteristicNames(offerings, filter).filter(({ category }) =>
    categories.includes(category.name),
  );
}

export function getProductPlanCharacteristics(
  order: ProductOrder,
  offerings: readonly ProductOffering[],
): Credits | null {
  // Products whose offering isn't in the list are passed over. With several plans, the first in
  // the order counts.
  const plan = productsOf(order)
    .map(product => getCatalogProduct(product, offerings))
    .find(offering => offering?.category.name === 'PLAN');
  return plan ? getCharacteristics(plan) : null;
}

/** Returns the offerings that have a price in points or stamps, which is a negative value. */
export function getProductOfferingsPayableWithLoyalty(
  offerings: readonly ProductOffering[],
  instant = platformNow(),
): ProductOffering[] {
  // One negative value is enough. Text that isn't a number gives NaN, which isn't below 0.
  return offerings.filter(offering =>
    loyaltyPricesOf(offering, instant).some(({ characteristicValues }) =>
      characteristicValues.some(({ value }) => Number(value) < 0),
    ),
  );
}

export function getLoyaltyCheapestOffersMappedByUnits(
  offerings: readonly ProductOffering[],
  instant = platformNow(),
): Record<string, number> {
  const cheapest: Record<string, number> = {};
  for (const { name, characteristicValues } of offerings.flatMap(offering => loyaltyPricesOf(offering, instant))) {
    // Starts far below any real cost. Costs are negative, so the higher one is cheaper: with -80
    // held, an offer at -50 replaces it and one at -90 doesn't.
    const held = cheapest[name] ?? Number.MIN_SAFE_INTEGER;
    const cheaper = characteristicValues
      .filter(value => isAvailableForDate(value, instant))
      .map(({ value }) => Number(value))
      .find(cost => cost < 0 && cost > held);
    if (cheaper !== undefined) cheapest[name] = cheaper;
  }
  return cheapest;
}
