// Which options a plan allows, and which top-ups a line may buy.

import type { Product, ProductOffering } from '../../records';
import { filterEntries, mapValues } from '../collections';
import { filterProductOfferingsByCategoryAndCharacteristicNames } from '../core/catalog';
import {
  areRelationshipsValid,
  getDependencyItems,
  getExclusivityItems,
  type SelectedItem,
} from '../core/relationships';
import { DEFAULT_GROUP } from '../names';
import { characteristicsOf } from '../offering';
import { required } from '../required';
import { formatCatalog, formatOneProductOffering, formatOption } from './catalog';
import type { TopUpKinds } from './replaceable';
import type { AvailableTopUps, CatalogOption, Groups, MsisdnOffer, OptionGroups, TopUpOffer } from './types';

/**
 * Narrows groups of catalogue offerings by their relationships, then turns what is left into
 * offers with a price and a type. Options are tested against a plan's offering alone, while
 * top-ups are tested against the line's plan and then against the options and top-ups that the
 * line already holds. The two functions that start from raw offerings choose different catalogue
 * groups, but share the same check and formatting. A group's key survives each step and ends up as
 * the `type` of its offers.
 */
type Holdings = Readonly<{ plan: Product | null; options: readonly Product[]; topUps: readonly Product[] }>;

/**
 * BOOSTER must match the whole key, so "DATA" passes and "SACHET_DATA" doesn't. The other two are
 * tied to the end of the key only. No pattern has the `g` flag, so these shared objects carry no
 * position from one `test` to the next.
 */
const TOP_UP_KINDS = {
  BOOSTER: /^SMS$|^VOICE$|^DATA$/,
  IDD: /IDD[A-Z]*$/,
  ROAMING: /ROAMING(SMS|VOICE|DATA)[A-Z]$/,
};

const withoutEmpty = <Item>(groups: Groups<Item>) => filterEntries(groups, group => group.length > 0);

export function getAllowedOptions(
  plan: ProductOffering,
  allOptions: Groups<ProductOffering>,
): OptionGroups<ProductOffering> {
  const allowed = withoutEmpty(mapValues(allOptions, options => getDependencyItems(plan.ouid, options)));
  // The default is needed because `withoutEmpty` removes the key of a group in which nothing is
  // allowed. Without it, `serviceOptions` would be undefined for such a plan.
  const { [DEFAULT_GROUP]: serviceOptions = [], ...creditableOptions } = allowed;
  return { creditableOptions, serviceOptions };
}

/**
 * Credit groups are sorted by price with tax, cheapest first, while service options keep the order
 * they came in. The sort works on the array that `map` has just made, so the catalogue's own
 * arrays stay as they are.
 */
export function formatOptions({ creditableOptions, serviceOptions }: OptionGroups<ProductOffering>): OptionGroups {
  return {
    creditableOptions: mapValues(creditableOptions, (options, type) =>
      options
        .map(option => formatTopUpAsOption(option, type))
        .sort((first, second) => first.price.taxIncludedAmount - second.price.taxIncludedAmount),
    ),
    serviceOptions: serviceOptions.map(option => formatTopUpAsOption(option, DEFAULT_GROUP)),
  };
}

export function areOptionsRelationshipsValid(options: readonly SelectedItem[]): boolean {
  return areRelationshipsValid(options);
}

export function formatTopUpAsOption(offering: ProductOffering, type: string): TopUpOffer {
  // `type` comes after the spread, so the group given by the caller wins over a type in the
  // formatted offering.
  return formatOption({ ...formatOneProductOffering(offering), type });
}

/** Returns the candidates that depend on the line's plan and don't exclude a product on the line. */
export function getAutorizedTopUps(line: Holdings, candidates: readonly ProductOffering[]): ProductOffering[] {
  const plan = required(line.plan, 'Plan of the line');
  // Starts from the candidates that the plan allows, and each held product can only narrow that
  // list. If the plan allows A and B, and a held option excludes B, A is left. Products are
  // compared by the ouid of their offering, because relationships are between offerings.
  return [...line.options, ...line.topUps].reduce(
    (allowed, product) => getExclusivityItems(product.productOfferingOuid, allowed),
    getDependencyItems(plan.productOfferingOuid, candidates),
  );
}

export function getAllowedTopUps(line: Holdings, groups: Groups<ProductOffering>): Groups<ProductOffering> {
  return withoutEmpty(mapValues(groups, candidates => getAutorizedTopUps(line, candidates)));
}

function formatAllowedTopUps(offer: MsisdnOffer, groups: Groups<ProductOffering>): AvailableTopUps {
  return mapValues(getAllowedTopUps(offer, groups), (topUps, type) =>
    topUps.map(topUp => formatTopUpAsOption(topUp, type)),
  );
}

export function getFormattedAllowedTopUps(
  offer: MsisdnOffer,
  offerings: readonly ProductOffering[],
  permanent = false,
): AvailableTopUps {
  const { allInternationalAndPremiums, allTopUps } = formatCatalog(offerings);
  return formatAllowedTopUps(offer, permanent ? allInternationalAndPremiums : allTopUps);
}

/** If the kind has no pattern, returns the top-ups of all groups. */
export function filterTopUpsForType(
  this: TopUpKinds,
  offer: MsisdnOffer,
  offerings: readonly ProductOffering[],
  kind: string,
  permanent = false,
): AvailableTopUps {
  const { allInternationalAndPremiums, allTopUps, allRoaming } = formatCatalog(offerings);
  // Roaming groups take part only in the non-permanent case. If a key is in both sets, the roaming
  // list replaces the other.
  const groups = permanent ? allInternationalAndPremiums : { ...allTopUps, ...allRoaming };
  // Read through `this`, so that a replaced map takes effect. The function must therefore be
  // called as a method of an object that has `getTopUpRegexMap`.
  const pattern = this.getTopUpRegexMap()[kind];
  const ofKind = filterEntries(groups, (_, key) => !pattern || pattern.test(key));
  return formatAllowedTopUps(offer, ofKind);
}

/** Returns, for each kind of top-up, the pattern that its groups match. */
export function getTopUpRegexMap(): Readonly<Record<string, RegExp>> {
  return TOP_UP_KINDS;
}

export function getNonAddonsProductCharacteristicNames(): string[] {
  return ['DATA_CREDIT', 'SMS_CREDIT', 'VOICE_CREDIT'];
}

/**
 * After the catalogue filter, an option stays only if the name of at least one characteristic ends
 * in "_CREDIT", so one without characteristics drops out. Each result gets the default group as
 * its type, whichever credit it carries.
 */
export function extractAddons(offerings: readonly ProductOffering[]): CatalogOption[] {
  const filter = { names: getNonAddonsProductCharacteristicNames(), categories: ['OPTION'], included: false };
  return filterProductOfferingsByCategoryAndCharacteristicNames(offerings, filter)
    .filter(option => characteristicsOf(option).some(({ name }) => name.endsWith('_CREDIT')))
    .map(option => formatTopUpAsOption(option, DEFAULT_GROUP));
}
