import type { Product, ProductOffering } from '../../records';
import { filterEntries, mapValues } from '../collections';
import type { SelectedItem } from '../core/relationships';
import { characteristicsOf } from '../offering';
import { required } from '../required';
import { CatalogFormats, DEFAULT_GROUP } from './catalog';
import type { AvailableTopUps, CatalogOption, Groups, MsisdnOffer, OptionGroups, TopUpOffer } from './types';

type Holdings = Readonly<{ plan: Product | null; options: readonly Product[]; topUps: readonly Product[] }>;

const TOP_UP_KINDS = {
  BOOSTER: /^SMS$|^VOICE$|^DATA$/,
  IDD: /IDD[A-Z]*$/,
  ROAMING: /ROAMING(SMS|VOICE|DATA)[A-Z]$/,
};

const withoutEmpty = <Item>(groups: Groups<Item>) => filterEntries(groups, group => group.length > 0);

/** Which options a plan allows, and which top-ups a line may buy. */
export class AvailableOffers extends CatalogFormats {
  static getAllowedOptions(plan: ProductOffering, allOptions: Groups<ProductOffering>): OptionGroups<ProductOffering> {
    const allowed = withoutEmpty(mapValues(allOptions, options => this.getDependencyItems(plan.ouid, options)));
    const { [DEFAULT_GROUP]: serviceOptions = [], ...creditableOptions } = allowed;
    return { creditableOptions, serviceOptions };
  }

  static formatOptions({ creditableOptions, serviceOptions }: OptionGroups<ProductOffering>): OptionGroups {
    return {
      creditableOptions: mapValues(creditableOptions, (options, type) =>
        options
          .map(option => this.formatTopUpAsOption(option, type))
          .sort((first, second) => first.price.taxIncludedAmount - second.price.taxIncludedAmount),
      ),
      serviceOptions: serviceOptions.map(option => this.formatTopUpAsOption(option, DEFAULT_GROUP)),
    };
  }

  static areOptionsRelationshipsValid(options: readonly SelectedItem[]): boolean {
    return this.areRelationshipsValid(options);
  }

  static formatTopUpAsOption(offering: ProductOffering, type: string): TopUpOffer {
    return this.formatOption({ ...this.formatOneProductOffering(offering), type });
  }

  /** The candidates that depend on the line's plan and that nothing on the line rules out. */
  static getAutorizedTopUps(line: Holdings, candidates: readonly ProductOffering[]): ProductOffering[] {
    const plan = required(line.plan, 'Plan of the line');
    return [...line.options, ...line.topUps].reduce(
      (allowed, product) => this.getExclusivityItems(product.productOfferingOuid, allowed),
      this.getDependencyItems(plan.productOfferingOuid, candidates),
    );
  }

  static getAllowedTopUps(line: Holdings, groups: Groups<ProductOffering>): Groups<ProductOffering> {
    return withoutEmpty(mapValues(groups, candidates => this.getAutorizedTopUps(line, candidates)));
  }

  static formatAllowedTopUps(offer: MsisdnOffer, groups: Groups<ProductOffering>): AvailableTopUps {
    return mapValues(this.getAllowedTopUps(offer, groups), (topUps, type) =>
      topUps.map(topUp => this.formatTopUpAsOption(topUp, type)),
    );
  }

  static getFormattedAllowedTopUps(
    offer: MsisdnOffer,
    offerings: readonly ProductOffering[],
    permanent = false,
  ): AvailableTopUps {
    const { allInternationalAndPremiums, allTopUps } = this.formatCatalog(offerings);
    return this.formatAllowedTopUps(offer, permanent ? allInternationalAndPremiums : allTopUps);
  }

  /** A kind without a pattern keeps every group. */
  static filterTopUpsForType(
    offer: MsisdnOffer,
    offerings: readonly ProductOffering[],
    kind: string,
    permanent = false,
  ): AvailableTopUps {
    const { allInternationalAndPremiums, allTopUps, allRoaming } = this.formatCatalog(offerings);
    const groups = permanent ? allInternationalAndPremiums : { ...allTopUps, ...allRoaming };
    const pattern = this.getTopUpRegexMap()[kind];
    const ofKind = filterEntries(groups, (_, key) => !pattern || pattern.test(key));
    return this.formatAllowedTopUps(offer, ofKind);
  }

  /** For each kind of top-up, the pattern of its groups. */
  static getTopUpRegexMap(): Readonly<Record<string, RegExp>> {
    return TOP_UP_KINDS;
  }

  static getNonAddonsProductCharacteristicNames(): string[] {
    return ['DATA_CREDIT', 'SMS_CREDIT', 'VOICE_CREDIT'];
  }

  static extractAddons(offerings: readonly ProductOffering[]): CatalogOption[] {
    const filter = { names: this.getNonAddonsProductCharacteristicNames(), categories: ['OPTION'], included: false };
    return this.filterProductOfferingsByCategoryAndCharacteristicNames(offerings, filter)
      .filter(option => characteristicsOf(option).some(({ name }) => name.endsWith('_CREDIT')))
      .map(option => this.formatTopUpAsOption(option, DEFAULT_GROUP));
  }
}
