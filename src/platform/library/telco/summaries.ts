// More ways to show offers, plans and usage. They belong to the library's given interface, but no screen uses them
// today.

import { parseJson } from '../../json';
import type {
  Amounts,
  Ouid,
  Product,
  ProductOffering,
  Resource,
  ResourceSpecification,
  Usage,
  UsageAggregate,
} from '../../records';
import { compareText, mapValues } from '../collections';
import { getCharacteristicTypeFromName, getCharacteristicUnit } from '../core/catalog';
import { getPeriodicity, getPrice } from '../core/products';
import type { GroupedCatalog, Periodicity } from '../core/types';
import { characteristicsOf, firstValueOf } from '../offering';
import { creditEntriesOf } from '../product';
import { addAmounts } from '../taxes';
import { formatOneProductOffering } from './catalog';
import { asLinePreference } from './linePreference';
import type { FormattedOption, FormattedSubscription, Groups, MsisdnSubscription } from './types';

/**
 * Reshapes offerings, a line's products and usage records into simple structures for display.
 * Offerings go through the shared formatter, if wanted behind an extra first entry. A plan and its
 * options are either added up, for the price, or reduced to the largest amount of each credit.
 * Usage becomes two parallel lists, labels and points, in which the same index means the same day.
 * The functions share no changing state and can be called in any order.
 */
type PlanAndOptions = Readonly<{ plan: Product; options: readonly Product[] }>;
type PlanDetail = Readonly<{ key: string; unitType: string | null; value: number }>;
type Graph = Readonly<{ labels: string[]; points: number[] }>;

const NO_TOP_UP = { ouid: '0', price: 0, unitType: null, value: 0 } as const;

export function formatProductOffering<First = never>(
  offerings: readonly ProductOffering[],
  first?: First,
): (First | FormattedOption)[] {
  const formatted = offerings.map(offering => formatOneProductOffering(offering));
  // A falsy `first`, such as 0 or an empty string, counts as not given.
  return first ? [first, ...formatted] : formatted;
}

export function formatProductOfferings<First = never>(
  groups: Groups<ProductOffering>,
  firstEntries?: Readonly<Record<string, First>>,
): Groups<First | FormattedOption> {
  return mapValues(groups, (offerings, key) => formatProductOffering(offerings, firstEntries?.[key]));
}

/** Puts the choice of no top-up first in each group. */
export function formatTopUps(groups: Groups<ProductOffering>): Groups<typeof NO_TOP_UP | FormattedOption> {
  return mapValues(groups, offerings => formatProductOffering(offerings, NO_TOP_UP));
}

/** Returns, for each characteristic of a plan, a free option that stands for the amount in the plan itself. */
export function getOptionOrigins(offering: ProductOffering, periodicity: Periodicity) {
  // If two characteristics lead to the same type name, the later one replaces the earlier.
  return Object.fromEntries(
    characteristicsOf(offering).map(characteristic => {
      const unit = characteristic.valueType;
      const { value } = firstValueOf(characteristic);
      const origin = { characteristic: { unit, value }, ouid: '0', periodicity, price: 0, unitType: unit, value };
      return [getCharacteristicTypeFromName(characteristic.name), origin];
    }),
  );
}

export function findTopUpInFormattedCatalogById(ouid: Ouid, groups: Groups<ProductOffering>): ProductOffering | null {
  const topUps = Object.values(groups).flat();
  // If the ouid occurs in several groups, the last occurrence wins.
  return topUps.filter(topUp => topUp.ouid === ouid).at(-1) ?? null;
}

/**
 * `id` is the ouid of the offering, not of the product on the line. Null or undefined products
 * give an empty list.
 */
export function formatInstanciateOptions(products?: readonly Product[] | null) {
  return (products ?? []).map(product => ({
    characteristics: product.characteristics,
    id: product.productOfferingOuid,
    name: product.name,
    periodicity: getPeriodicity(product).type,
    price: getPrice(product),
  }));
}

export function getOfferPrice({
  plan,
  options,
}: PlanAndOptions): Readonly<{ periodicity: Periodicity; price: Amounts }> {
  // The sum starts from the plan's price, so a line without options gets exactly that. The
  // periodicity returned is the plan's, and options are added without comparing theirs.
  const price = options.reduce((sum: Amounts, option) => addAmounts(sum, getPrice(option)), getPrice(plan));
  return { periodicity: getPeriodicity(plan), price };
}

export function checkResourceSpecificationOuid(ouid: Ouid): (specification: ResourceSpecification) => boolean {
  return specification => specification.ouid === ouid;
}

export function checkResourceCharacteristicsValue(value: string): (resource: Resource) => boolean {
  // Compares the first characteristic only. A resource without characteristics doesn't match.
  return resource => resource.resourceCharacteristics?.[0]?.value === value;
}

export function getRegions(): string[] {
  return [];
}

/** Reads a preference that keeps all lines in one JSON string. A stored rank of 0 becomes 1. */
export function getMsisdnsAliasAndRank(
  lines: readonly MsisdnSubscription[],
  preference: Readonly<{ characteristics?: string | null }>,
): Pick<MsisdnSubscription, 'alias' | 'msisdn' | 'rank'>[] {
  // A missing preference gives an empty map, so each line still gets an entry. In a map, a number
  // is found only if it was stored, whereas a plain object would also answer to inherited names.
  const stored = new Map<unknown, unknown>(Object.entries(parseJson(preference.characteristics) ?? {}));
  return lines.map(({ msisdn }) => {
    const { alias, rank } = asLinePreference(stored.get(msisdn));
    return { alias, msisdn, rank: rank || 1 };
  });
}

export function addHasUnavailbleOffersKeyToSubscriptions(
  catalog: GroupedCatalog,
  subscriptions: readonly FormattedSubscription[],
): (FormattedSubscription & Readonly<{ hasUnavailableOffers: boolean }>)[] {
  // Offers are compared by name, not by ouid. If the catalogue has no OPTION group the set is
  // empty, and every subscription with at least one option is flagged.
  const onSale = new Set(catalog.OPTION?.map(option => option.name));
  return subscriptions.map(subscription => ({
    ...subscription,
    hasUnavailableOffers: subscription.options.some(option => !onSale.has(option.name)),
  }));
}

/** Returns the largest amount of each credit, followed by the products without credits. */
export function getDetailedPlan(offerings: readonly ProductOffering[], { plan, options }: PlanAndOptions) {
  const products = [plan, ...options];
  const largest = new Map<string, PlanDetail>();
  for (const product of products) {
    for (const [name, text] of creditEntriesOf(product)) {
      const key = `${name}_DETAIL`;
      const value = parseInt(text, 10);
      const held = largest.get(key);
      // Written as a negation so that an amount that isn't a number is skipped too, as comparing
      // with NaN gives false. On a tie the earlier entry stays: with 500, 2000 and 2000, the first
      // 2000 is kept with its unit.
      if (held && !(value > held.value)) continue;
      largest.set(key, { key, unitType: getCharacteristicUnit(name, product, offerings), value });
    }
  }
  // Credits are sorted by key, while products without credits keep their order, with the plan
  // before the options. The latter carry empty objects as unit and value, so callers can't treat
  // these fields as text or numbers in every entry.
  return [
    ...[...largest.values()].sort((first, second) => compareText(first.key, second.key)),
    ...products
      .filter(product => creditEntriesOf(product).length === 0)
      .map(({ name }) => ({ key: name, unitType: {}, value: {} })),
  ];
}

export function getShortPlan({ plan, options }: PlanAndOptions): Readonly<{ data: number; voice: number }> {
  // Takes the maximum, not the sum: a plan with 1000 and an option with 5000 give 5000. `|| 0`
  // covers a missing or unreadable amount, because a single NaN would make the whole maximum NaN.
  const largest = (name: string) =>
    Math.max(...[plan, ...options].map(product => Number(product.characteristics?.[name]) || 0));
  return { data: largest('DATA_CREDIT'), voice: largest('VOICE_CREDIT') };
}

/** Returns the running total, day by day. */
export function getUsageGraph(aggregates: Readonly<Record<string, UsageAggregate>>, counterName: string): Graph {
  const { labels, points } = getHistoryGraph(Object.values(aggregates), counterName);
  let total = 0;
  // Daily points 5, 0 and 7 become 5, 5 and 12. This depends on the order of the aggregates:
  // `Object.values` returns keys such as 20260131 in ascending order, and keys that aren't whole
  // numbers in the order of insertion.
  return { labels, points: points.map(point => (total += point)) };
}

export function getHistoryGraph(aggregates: readonly UsageAggregate[], counterName: string): Graph {
  // Aggregates are looked up by the part before the first underscore, so "DATA_CREDIT" reads
  // "DATA". A name without an underscore is used whole, and a day without that value counts as 0.
  const [service = counterName] = counterName.split('_');
  return {
    labels: aggregates.map(aggregate => formatDate(aggregate.dateAggregate)),
    points: aggregates.map(aggregate => parseInt(String(aggregate.aggregateValues?.[service]), 10) || 0),
  };
}

/** Returns "2026-01-31" for 20260131. */
export function formatDate(date: number | string): string {
  // Anything after the eighth digit is dropped, so 20260131120000 gives the same result. Text that
  // doesn't begin with eight digits comes back unchanged.
  return String(date).replace(/^(\d{4})(\d{2})(\d{2}).*$/, '$1-$2-$3');
}

export function getExtraUsage(usages: readonly Usage[]): Usage[] {
  const dateOf = (usage: Usage) => parseInt(String(usage.dateUsage), 10);
  // Puts the highest date number first. `filter` makes a new array, so the sort leaves the
  // caller's list in its order.
  return usages.filter(usage => usage.type === 'EXTRA').sort((first, second) => dateOf(second) - dateOf(first));
}
