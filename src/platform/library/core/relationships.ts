// Which offerings require each other, and which exclude each other.

import type { Ouid, ProductOffering, SpecRelationship } from '../../records';
import { findByOuid } from '../collections';
import { characteristicsOf, isRelatedTo, relationshipsOf } from '../offering';

/** An option that the customer has selected. */
export type SelectedItem = Readonly<{ ouid: Ouid; relationships?: readonly SpecRelationship[] | null }>;

type RelatedQuery = Readonly<{ categoryName: string; relationshipType: string; ouids: readonly Ouid[] }>;

const amountOf = (offering: ProductOffering) =>
  parseInt(characteristicsOf(offering)[0]?.characteristicValues[0]?.value ?? '', 10);

/** Sorts the offerings by amount. One without a readable amount keeps its place in the list. */
function sortByAmount(offerings: readonly ProductOffering[]): ProductOffering[] {
  const entries = offerings.map(offering => ({ offering, amount: amountOf(offering) }));
  const sorted = entries.filter(({ amount }) => !Number.isNaN(amount)).sort((a, b) => a.amount - b.amount);
  let next = 0;
  return entries.map(entry => ((Number.isNaN(entry.amount) ? undefined : sorted[next++]) ?? entry).offering);
}

export function getProductOfferingsByCategoryNameAndRelationshipType(
  offerings: readonly ProductOffering[],
  { categoryName, relationshipType, ouids }: RelatedQuery,
): ProductOffering[] {
  const given = new Set(ouids);
  const targets = ouids
    .flatMap(ouid => findByOuid(offerings, ouid) ?? [])
    .flatMap(relationshipsOf)
    .filter(({ type, productSpecOuid }) => type === relationshipType && !given.has(productSpecOuid))
    .map(relationship => relationship.productSpecOuid);
  return [...new Set(targets)]
    .flatMap(ouid => findByOuid(offerings, ouid) ?? [])
    .filter(offering => offering.category.name === categoryName);
}

/** Returns the offerings that depend on this one, smallest amount first. */
export function getDependencyItems(ouid: Ouid, offerings: readonly ProductOffering[]): ProductOffering[] {
  return sortByAmount(offerings.filter(offering => isRelatedTo(offering, 'DEPENDENCY', ouid)));
}

/** Returns the offerings that don't exclude this one. */
export function getExclusivityItems(ouid: Ouid, offerings: readonly ProductOffering[]): ProductOffering[] {
  return offerings.filter(offering => !isRelatedTo(offering, 'EXCLUSIVITY', ouid));
}

export function getIncompatibleRelationships(
  item: SelectedItem,
): Record<'CUSTOM1' | 'DEPENDENCY' | 'EXCLUSIVITY', SpecRelationship[]> {
  const ofType = (type: string) => (item.relationships ?? []).filter(relationship => relationship.type === type);
  return { CUSTOM1: ofType('CUSTOM1'), DEPENDENCY: ofType('DEPENDENCY'), EXCLUSIVITY: ofType('EXCLUSIVITY') };
}

export function areRelationshipsValid(items: readonly SelectedItem[]): boolean {
  const selected = new Set(items.map(item => item.ouid));
  const hasOne = (targets: readonly SpecRelationship[], isSelected: boolean) =>
    targets.length === 0 || targets.some(target => selected.has(target.productSpecOuid) === isSelected);

  return items.every(item => {
    const { CUSTOM1, DEPENDENCY, EXCLUSIVITY } = getIncompatibleRelationships(item);
    // If an item excludes several offerings, it is enough here that one of them isn't selected. The platform makes the
    // final check.
    return hasOne(CUSTOM1, true) && hasOne(DEPENDENCY, true) && hasOne(EXCLUSIVITY, false);
  });
}
