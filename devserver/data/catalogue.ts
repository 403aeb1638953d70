import { NUMBERS, SIMS, toOffering, type Offering } from './offering';
import { priceList } from './priceList';

const entries = Object.entries(priceList).flatMap(([first, group]) =>
  group.map((entry, index) => ({ ...entry, ouid: String(Number(first) + index) })),
);

function named<Named extends { name: string }>(list: Named[], name: string): Named {
  const match = list.find(candidate => candidate.name === name);
  if (!match) throw new Error(`The price list has no ${name}`);
  return match;
}

const offerings = entries.map(entry => toOffering(entry, name => named(entries, name).ouid));

export const retiredOfferings = offerings.filter(({ name }) => named(entries, name).retired);
export const offeringsOnSale = offerings.filter(offering => !retiredOfferings.includes(offering));

/**
 * Returns the offering for a name that is written in the code, and throws if there is none. For an offering that an
 * order names, use `findOffering`.
 */
export const offeringNamed = (name: string) => named(offerings, name);

export const findOffering = (ouid: string | undefined): Offering | undefined =>
  offerings.find(offering => offering.ouid === ouid);

export const resourceKinds = [
  { ouid: NUMBERS, name: 'Msisdn' },
  { ouid: SIMS, name: 'Sim' },
];
