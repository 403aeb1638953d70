import type { OrderableOffering, Ouid, SpecCharacteristic, SpecRelationship } from '../records';
import { isAvailableForDate } from './dates';

/** The part of an offering that these functions read. The platform may leave out the lists in it. */
type Specified = Pick<OrderableOffering, 'productSpecification'>;

export const characteristicsOf = (offering: Specified): readonly SpecCharacteristic[] =>
  offering.productSpecification.characteristics ?? [];

export const relationshipsOf = (offering: Specified): readonly SpecRelationship[] =>
  offering.productSpecification.relationships ?? [];

/** The service that the offering realises, such as "DATA" or "ROAMING_ZONEA". */
export const serviceOf = (offering: Specified): string | undefined =>
  offering.productSpecification.servicesSpecificationsRef?.[0]?.serviceSpecification;

export const isRelatedTo = (offering: Specified, type: string, ouid: Ouid): boolean =>
  relationshipsOf(offering).some(relationship => relationship.type === type && relationship.productSpecOuid === ouid);

export const isCreditName = (name: string): boolean => name.includes('CREDIT');

export const creditsOf = (offering: Specified): SpecCharacteristic[] =>
  characteristicsOf(offering).filter(({ name }) => isCreditName(name));

/** Returns the prices in points or stamps that are valid at the instant. */
export const loyaltyPricesOf = (offering: Specified, instant: number): SpecCharacteristic[] =>
  characteristicsOf(offering).filter(
    characteristic => characteristic.name.endsWith('_LOYALTY') && isAvailableForDate(characteristic, instant),
  );

/** Returns the amount and the unit of a characteristic, which are those of its first value. */
export function firstValueOf({ characteristicValues: [first] }: SpecCharacteristic) {
  return { unit: first?.valueType ?? null, value: first?.value ?? '' };
}
