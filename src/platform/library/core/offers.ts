// Plans with their related offerings, and options in a simple form.

import type { ProductOffering, ProductOrder } from '../../records';
import { groupBy, mapValues } from '../collections';
import { creditsOf, firstValueOf, relationshipsOf, serviceOf } from '../offering';
import { productsOf } from '../product';
import { required } from '../required';
import { getCatalogProduct } from './catalog';
import { getCatalogPeriodicity, getCatalogPrice } from './products';
import type { CatalogReading } from './replaceable';
import type { OfferGroup, OfferingEntry, OfferingEntryOption } from './types';

function relatedOfferings(source: ProductOffering, offerings: readonly ProductOffering[], types: readonly string[]) {
  const targets = new Set(
    relationshipsOf(source)
      .filter(({ type }) => types.includes(type))
      .map(relationship => relationship.productSpecOuid),
  );
  return offerings.filter(offering => targets.has(offering.ouid));
}

const isPlan = (offering: ProductOffering) => offering.category.name === 'PLAN';

const offerOf = (plan: ProductOffering, offerings: readonly ProductOffering[], types: readonly string[]) => ({
  name: plan.name,
  productOfferings: [plan, ...relatedOfferings(plan, offerings, types)],
  service: serviceOf(plan) ?? 'UNDEFINED',
});

export function formatOffers(
  offerings: readonly ProductOffering[],
  relationshipTypes: readonly string[],
): OfferGroup[] {
  return offerings.filter(isPlan).map(plan => offerOf(plan, offerings, relationshipTypes));
}

export function formatOffersWithOptions(
  this: CatalogReading,
  offerings: readonly ProductOffering[],
  relationshipTypes: readonly string[],
): OfferGroup[] {
  const options = required(this.formatCatalog(offerings).OPTION, 'OPTION Product offering');
  return offerings.filter(isPlan).map(plan => {
    const offer = offerOf(plan, offerings, relationshipTypes);
    const related = new Set(offer.productOfferings);
    const relatedOptions = options
      .filter(option => !related.has(option))
      .flatMap(option =>
        relationshipsOf(option)
          .filter(({ type, productSpecOuid }) => type === 'DEPENDENCY' && productSpecOuid === plan.ouid)
          .map(() => option),
      );
    return { ...offer, relatedOptions };
  });
}

export function formatOffersProductOffering(
  offerings: readonly ProductOffering[],
  name: string,
  relationshipTypes: readonly string[],
): OfferGroup[] {
  return offerings
    .filter(offering => offering.name === name)
    .map(offering => ({
      name,
      productOfferings: relatedOfferings(offering, offerings, relationshipTypes).filter(related => !isPlan(related)),
    }));
}

/** Returns one entry for each credit of the offering, or a single entry if it has none. */
export function formatOneProductOffering(offering: ProductOffering): OfferingEntry[] {
  const shared = {
    ouid: offering.ouid,
    periodicity: getCatalogPeriodicity(offering),
    price: getCatalogPrice(offering),
    relationships: mapValues(
      groupBy(relationshipsOf(offering), ({ type }) => type),
      group => group.map(relationship => relationship.productSpecOuid),
    ),
  };
  const credits = creditsOf(offering).map(firstValueOf);
  const { productNumber } = offering.productSpecification;
  if (credits.length === 0) return [{ ...shared, name: productNumber, productNumber }];
  return credits.map(({ unit, value }) => ({ ...shared, name: offering.name, unitType: unit, value }));
}

export function formatOption(entry: OfferingEntry): OfferingEntryOption {
  const { name, ouid, periodicity, price, relationships, unitType = null, value } = entry;
  const characteristic = value ? { unit: unitType, value } : null;
  return { characteristic, name, ouid, periodicity, price, relationships, type: entry.type || 'DEFAULT' };
}

export function getProductOptions(
  this: CatalogReading,
  order: ProductOrder,
  offerings: readonly ProductOffering[],
): OfferingEntryOption[] {
  const options = this.formatCatalog(offerings).OPTION ?? [];
  return productsOf(order)
    .flatMap(product => getCatalogProduct(product, options) ?? [])
    .flatMap(option => formatOneProductOffering(option).map(entry => formatOption({ ...entry, type: option.type })));
}
