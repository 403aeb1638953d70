// Which offerings need each other, and which rule each other out.

import type { Ouid, ProductOffering, SpecRelationship } from '../../records';
import { findByOuid } from '../collections';
import { characteristicsOf, isRelatedTo, relationshipsOf } from '../offering';

/** One of the options being composed. */
export type SelectedItem = Readonly<{ ouid: Ouid; relationships?: readonly SpecRelationship[] | null }>;

type RelatedQuery = Readonly<{ categoryName: string; relationshipType: string; ouids: readonly Ouid[] }>;

const amountOf = (offering: ProductOffering) =>
  parseInt(characteristicsOf(offering)[0]?.characteristicValues[0]?.value ?? '', 10);

/** An offering without a readable amount can't be compared: it keeps its place, and the others sort around it. */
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

/** The offerings that depend on this one, by rising amount. */
export function getDependencyItems(ouid: Ouid, offerings: readonly ProductOffering[]): ProductOffering[] {
  return sortByAmount(offerings.filter(offering => isRelatedTo(offering, 'DEPENDENCY', ouid)));
}

/** The offerings that this one leaves possible. */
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
    // One excluded offering that isn't chosen is enough here; the platform has the last word.
    return hasOne(CUSTOM1, true) && hasOne(DEPENDENCY, true) && hasOne(EXCLUSIVITY, false);
  });
}
