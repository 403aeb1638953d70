import type {
  Ouid,
  Product,
  ProductOffering,
  ProductOrder,
  ResourceSpecification,
  SpecCharacteristic,
} from '../../records';
import { findByOuid, groupBy, sortKeys } from '../collections';
import { findAvailable, isAvailableForDate } from '../dates';
import {
  characteristicsOf,
  firstValueOf,
  isCreditName,
  loyaltyPricesOf,
  relationshipsOf,
  serviceOf,
} from '../offering';
import { productsOf } from '../product';
import { required } from '../required';
import { ProductNames } from './productNames';
import type {
  CatalogOption,
  FormattedCatalog,
  FormattedOption,
  Groups,
  NamedCharacteristic,
  PromoInfo,
  RoamingBundle,
} from './types';

/** The group of offerings without a service, and of add-ons among the options. */
export const DEFAULT_GROUP = 'DEFAULT';

const UNIT_OF_SERVICE: readonly (readonly [RegExp, string])[] = [
  [/^(VOICE|IDDVOICE[A-Z])$/, 'DURATION'],
  [/^DATA$/, 'VOLUME'],
  [/^(SMS|IDDSMS[A-Z])$/, 'NUMBER'],
  [/^EXTRA$/, 'MONETARY'],
];

export const isRoamingName = (name: string): boolean => /ROAMING|RLH/.test(name);

const groupOf = (offering: ProductOffering) => serviceOf(offering) ?? DEFAULT_GROUP;
const optionGroupOf = (option: ProductOffering) =>
  groupOf(option).startsWith('ADD_ON') ? DEFAULT_GROUP : groupOf(option);
const isRoaming = (topUp: ProductOffering) => isRoamingName(groupOf(topUp));

/** Of two offerings for one kind of resource the later one counts. One of an unknown kind is in no group. */
function resourcesByKind(offerings: readonly ProductOffering[], specifications: readonly ResourceSpecification[]) {
  return Object.fromEntries(
    offerings.flatMap(offering => {
      const ouid = offering.productSpecification.resourcesSpecificationsRef?.[0]?.resourceSpecificationOuid;
      const specification = ouid === undefined ? undefined : findByOuid(specifications, ouid);
      return specification ? [[specification.name, offering] as const] : [];
    }),
  );
}

function shownCharacteristics(all: readonly SpecCharacteristic[], now: number): NamedCharacteristic[] {
  const shown = all
    .filter(({ name }) => isCreditName(name) || name.startsWith('TECH_'))
    .map(characteristic => ({ name: characteristic.name, ...firstValueOf(characteristic) }));
  const restriction = all.find(
    candidate => candidate.name.includes('ORDER_CATEGORY_RESTRICTED') && isAvailableForDate(candidate, now),
  );
  if (!restriction) return shown;
  const value = restriction.characteristicValues.map(category => category.value).join(',');
  return [...shown, { name: restriction.name, unit: firstValueOf(restriction).unit, value }];
}

function loyaltyCosts(offering: ProductOffering, now: number): Record<string, number> {
  return Object.fromEntries(
    loyaltyPricesOf(offering, now).flatMap(({ name, characteristicValues }) => {
      const current = findAvailable(characteristicValues, now);
      return current ? [[name, Number(current.value)] as const] : [];
    }),
  );
}

/** Sorts the flat catalogue into groups, and turns offerings into what the screens show. */
export class CatalogFormats extends ProductNames {
  static override formatCatalog(
    offerings: readonly ProductOffering[],
    resourceSpecifications?: readonly ResourceSpecification[] | null,
  ): FormattedCatalog {
    const byCategory = super.formatCatalog(offerings);
    const all = (category: Uppercase<string>) => byCategory[category] ?? [];
    const options = all('OPTION').filter(option => serviceOf(option) !== 'INTERNAL');
    const homeTopUps = all('TOPUP').filter(topUp => !isRoaming(topUp));
    return {
      ...byCategory,
      allSubscriptions: all('SUBSCRIPTION'),
      allPlans: all('PLAN'),
      allOptions: sortKeys(groupBy(options, optionGroupOf)),
      allTopUps: sortKeys(groupBy(homeTopUps, groupOf)),
      allRoaming: groupBy(all('TOPUP').filter(isRoaming), groupOf),
      allInternationalAndPremiums: groupBy(all('PERMANENT_TOPUP'), groupOf),
      allResources: resourcesByKind(all('RESOURCE'), resourceSpecifications ?? []),
      allPortabilities: all('PORTABILITY'),
      allBonus: all('BONUS'),
      allVouchers: all('VOUCHER'),
      allActs: all('ACT'),
      allSwitchModes: all('SWITCH_MODE'),
      allParties: all('PARTY'),
    };
  }

  static override getUnitMapping(type: string | null | undefined): string | null {
    return UNIT_OF_SERVICE.find(([pattern]) => pattern.test(type ?? ''))?.[1] ?? null;
  }

  static getOfferingTerms(offering: ProductOffering): Omit<RoamingBundle, 'characteristics' | 'name'> {
    return {
      ouid: offering.ouid,
      periodicity: this.getCatalogPeriodicity(offering),
      price: required(this.getCatalogPrice(offering), `Price of ${offering.name}`),
      taxes: this.getCatalogTaxes(offering),
    };
  }

  static formatOneProductOffering(offering: ProductOffering): FormattedOption {
    const now = Date.now();
    const all = characteristicsOf(offering);
    const characteristics = shownCharacteristics(all, now);
    const shared = {
      ...this.getOfferingTerms(offering),
      characteristics,
      loyalty: loyaltyCosts(offering, now),
      endDateTime: offering.endDateTime,
      relationships: relationshipsOf(offering),
      validity: this.getProductSpecificationValidityInMillis(offering.productSpecification, now),
    };

    const [first] = characteristics;
    const { productNumber } = offering.productSpecification;
    if (!first) return { ...shared, name: productNumber, productNumber };

    const isMarked = (category: string, mark: string) =>
      offering.category.name === category && all.some(({ name }) => name.includes(mark));
    return {
      ...shared,
      name: offering.name,
      noAnchor: isMarked('OPTION', 'NON_ANCHOR'),
      bestSeller: isMarked('TOPUP', 'BEST_SELLER'),
      trending: isMarked('TOPUP', 'TRENDING'),
      unitType: first.unit,
      value: first.value,
    };
  }

  static formatOption(formatted: FormattedOption): CatalogOption & Readonly<{ type: string }> {
    const { loyalty, productNumber, unitType = null, value, ...facts } = formatted;
    return {
      ...facts,
      characteristic: value ? { unit: unitType, value } : null,
      relationships: facts.relationships.filter(({ type }) => type !== 'DEPENDENCY' && type !== 'PARENT'),
      type: facts.type || DEFAULT_GROUP,
    };
  }

  /** Copies of the options, each with its group as `type`. */
  static getOptionsAsSimpleArray(allOptions: Groups<ProductOffering>): ProductOffering[] {
    return Object.entries(allOptions).flatMap(([type, options]) => options.map(option => ({ ...option, type })));
  }

  static getOptionsFromProducts(offerings: readonly ProductOffering[], products: readonly Product[]): CatalogOption[] {
    const options = this.getOptionsAsSimpleArray(this.formatCatalog(offerings).allOptions);
    return products
      .flatMap(product => this.getCatalogProduct(product, options) ?? [])
      .map(option => this.formatOption({ ...this.formatOneProductOffering(option), type: option.type }));
  }

  static getProductOptions(order: ProductOrder, offerings: readonly ProductOffering[]): CatalogOption[] {
    return this.getOptionsFromProducts(offerings, productsOf(order));
  }

  /** `categories` is a text that holds their names: "BONUS,VOUCHER". */
  static getProductOfferingsByCategoryFromProducts(
    offerings: readonly ProductOffering[],
    products: readonly Product[],
    categories = 'OPTION',
  ): CatalogOption[] {
    return products.flatMap(product => {
      const offering = this.getCatalogProduct(product, offerings);
      if (!offering || !categories.includes(offering.category.name)) return [];

      const declares = (name: string) => this.getFullProductOfferingCharacteristicByName(offering, name);
      const option = this.formatOption(this.formatOneProductOffering(offering));
      const own = declares('CONFIGURABLE_CHARACTERISTICS') ? [product.characteristics ?? {}] : [];
      return {
        ...option,
        type: offering.type,
        characteristics: [...option.characteristics, ...own],
        price: declares('CONFIGURABLE_PRICE') ? this.getPrice(product) : option.price,
      };
    });
  }

  /** The offerings of a category on which the given ones depend. */
  static getMandatoryProductOfferingByCategory(
    offerings: readonly ProductOffering[],
    categoryName: string,
    ouids: readonly Ouid[],
  ): ProductOffering[] {
    const query = { categoryName, relationshipType: 'DEPENDENCY', ouids };
    return this.getProductOfferingsByCategoryNameAndRelationshipType(offerings, query);
  }

  static formatBundle(offering: ProductOffering): RoamingBundle {
    return {
      ...this.getOfferingTerms(offering),
      characteristics: this.getCharacteristics(offering),
      name: offering.name,
    };
  }

  static formatPromo(promotion: ProductOffering, offerings: readonly ProductOffering[]): PromoInfo {
    const valueOf = (name: string) =>
      this.getProductOfferingCharacteristicValueByName(characteristicsOf(promotion), name)[0]?.value;
    const occurrences = valueOf('MAX_OCCURRENCE_NUMBER');
    return {
      code: valueOf('DYN_PROMO_CODE') ?? null,
      incompatibilities: relationshipsOf(promotion)
        .filter(({ type }) => type === 'EXCLUSIVITY')
        .map(({ productSpecOuid: ouid }) => required(findByOuid(offerings, ouid), `Product offering ${ouid}`).name),
      maxOccurences: occurrences ? parseInt(occurrences, 10) : null,
      price: this.getOfferingTerms(promotion).price.taxIncludedAmount,
      productOffering: promotion,
    };
  }
}
