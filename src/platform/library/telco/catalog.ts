// Sorts the platform's price list into groups, and turns offerings into the records that the screens show.

import { platformNow } from '../../clock';
import type {
  Ouid,
  Product,
  ProductOffering,
  ProductOrder,
  ResourceSpecification,
  SpecCharacteristic,
} from '../../records';
import { findByOuid, groupBy, sortKeys } from '../collections';
import {
  formatCatalog as formatCatalogInCore,
  getCatalogProduct,
  getCharacteristics,
  getProductOfferingCharacteristicValueByName,
  getProductSpecificationValidityInMillis,
} from '../core/catalog';
import { getFullProductOfferingCharacteristicByName } from '../core/characteristics';
import { getCatalogPeriodicity, getCatalogPrice, getCatalogTaxes, getPrice, isPaidOnce } from '../core/products';
import { getProductOfferingsByCategoryNameAndRelationshipType } from '../core/relationships';
import { findAvailable, isAvailableForDate } from '../dates';
import { DEFAULT_GROUP } from '../names';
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
import type {
  CatalogOption,
  FormattedCatalog,
  FormattedOption,
  Groups,
  NamedCharacteristic,
  PromoInfo,
  RoamingBundle,
} from './types';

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

/**
 * Returns the offerings by kind of resource. If a kind has several, the last one counts. Unknown kinds are left out.
 */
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

export function formatCatalog(
  offerings: readonly ProductOffering[],
  resourceSpecifications?: readonly ResourceSpecification[] | null,
): FormattedCatalog {
  const byCategory = formatCatalogInCore(offerings);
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

export function getUnitMapping(type: string | null | undefined): string | null {
  return UNIT_OF_SERVICE.find(([pattern]) => pattern.test(type ?? ''))?.[1] ?? null;
}

export function getOfferingTerms(offering: ProductOffering): Omit<RoamingBundle, 'characteristics' | 'name'> {
  return {
    ouid: offering.ouid,
    periodicity: getCatalogPeriodicity(offering),
    price: required(getCatalogPrice(offering), `Price of ${offering.name}`),
    taxes: getCatalogTaxes(offering),
  };
}

export function formatOneProductOffering(offering: ProductOffering): FormattedOption {
  const now = platformNow();
  const all = characteristicsOf(offering);
  const characteristics = shownCharacteristics(all, now);
  const shared = {
    ...getOfferingTerms(offering),
    isOneTime: offering.productsOfferingPrices.slice(0, 1).some(isPaidOnce),
    characteristics,
    loyalty: loyaltyCosts(offering, now),
    endDateTime: offering.endDateTime,
    relationships: relationshipsOf(offering),
    validity: getProductSpecificationValidityInMillis(offering.productSpecification, now),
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

export function formatOption(formatted: FormattedOption): CatalogOption & Readonly<{ type: string }> {
  const { loyalty, productNumber, unitType = null, value, ...facts } = formatted;
  return {
    ...facts,
    characteristic: value ? { unit: unitType, value } : null,
    relationships: facts.relationships.filter(({ type }) => type !== 'DEPENDENCY' && type !== 'PARENT'),
    type: facts.type || DEFAULT_GROUP,
  };
}

/** Returns copies of the options in one list, each with its group as `type`. */
export function getOptionsAsSimpleArray(allOptions: Groups<ProductOffering>): ProductOffering[] {
  return Object.entries(allOptions).flatMap(([type, options]) => options.map(option => ({ ...option, type })));
}

export function getOptionsFromProducts(
  offerings: readonly ProductOffering[],
  products: readonly Product[],
): CatalogOption[] {
  const options = getOptionsAsSimpleArray(formatCatalog(offerings).allOptions);
  return products
    .flatMap(product => getCatalogProduct(product, options) ?? [])
    .map(option => formatOption({ ...formatOneProductOffering(option), type: option.type }));
}

export function getProductOptions(order: ProductOrder, offerings: readonly ProductOffering[]): CatalogOption[] {
  return getOptionsFromProducts(offerings, productsOf(order));
}

/** `categories` is one string with all their names, such as "BONUS,VOUCHER". */
export function getProductOfferingsByCategoryFromProducts(
  offerings: readonly ProductOffering[],
  products: readonly Product[],
  categories = 'OPTION',
): CatalogOption[] {
  return products.flatMap(product => {
    const offering = getCatalogProduct(product, offerings);
    if (!offering || !categories.includes(offering.category.name)) return [];

    const declares = (name: string) => getFullProductOfferingCharacteristicByName(offering, name);
    const option = formatOption(formatOneProductOffering(offering));
    const own = declares('CONFIGURABLE_CHARACTERISTICS') ? [product.characteristics ?? {}] : [];
    return {
      ...option,
      type: offering.type,
      characteristics: [...option.characteristics, ...own],
      price: declares('CONFIGURABLE_PRICE') ? getPrice(product) : option.price,
    };
  });
}

/** Returns the offerings of a category on which the given offerings depend. */
export function getMandatoryProductOfferingByCategory(
  offerings: readonly ProductOffering[],
  categoryName: string,
  ouids: readonly Ouid[],
): ProductOffering[] {
  const query = { categoryName, relationshipType: 'DEPENDENCY', ouids };
  return getProductOfferingsByCategoryNameAndRelationshipType(offerings, query);
}

export function formatBundle(offering: ProductOffering): RoamingBundle {
  return {
    ...getOfferingTerms(offering),
    characteristics: getCharacteristics(offering),
    name: offering.name,
  };
}

export function formatPromo(promotion: ProductOffering, offerings: readonly ProductOffering[]): PromoInfo {
  const valueOf = (name: string) =>
    getProductOfferingCharacteristicValueByName(characteristicsOf(promotion), name)[0]?.value;
  const occurrences = valueOf('MAX_OCCURRENCE_NUMBER');
  return {
    code: valueOf('DYN_PROMO_CODE') ?? null,
    incompatibilities: relationshipsOf(promotion)
      .filter(({ type }) => type === 'EXCLUSIVITY')
      .map(({ productSpecOuid: ouid }) => required(findByOuid(offerings, ouid), `Product offering ${ouid}`).name),
    maxOccurences: occurrences ? parseInt(occurrences, 10) : null,
    price: getOfferingTerms(promotion).price.taxIncludedAmount,
    productOffering: promotion,
  };
}
