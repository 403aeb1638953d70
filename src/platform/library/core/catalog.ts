import type {
  CharacteristicValue,
  OrderableOffering,
  Ouid,
  ProductOffering,
  ProductOrder,
  ProductSpecification,
  SpecCharacteristic,
} from '../../records';
import { findByName, findByOuid, groupBy } from '../collections';
import { daysToMillis, isAvailableForDate } from '../dates';
import { creditsOf, firstValueOf, loyaltyPricesOf } from '../offering';
import { productsOf } from '../product';
import { ProductFacts } from './products';
import type { Credits, GroupedCatalog } from './types';

type Instantiated = Readonly<{ productOfferingOuid: Ouid }>;

type NameFilter = Readonly<{
  names: readonly string[];
  /** Whether a characteristic fits by being among the names, or by not being there. */
  included?: boolean;
  /** Whether every characteristic must fit, or one is enough. */
  all?: boolean;
}>;

/** Finds offerings in the flat catalogue and reads what they give. */
export class CatalogQueries extends ProductFacts {
  static formatCatalog(offerings: readonly ProductOffering[]): GroupedCatalog {
    return groupBy(offerings, offering => offering.category.name);
  }

  /** The first offering of that name. */
  static getCatalogByProductName<Offering extends OrderableOffering>(
    name: string,
    offerings: readonly Offering[],
  ): Offering | undefined {
    return findByName(offerings, name);
  }

  /** The last offering of each name. */
  static getCatalogByProductNames<Offering extends OrderableOffering>(
    names: readonly string[],
    offerings: readonly Offering[],
  ): Partial<Record<string, Offering>> {
    const wanted = new Set(names);
    return Object.fromEntries(
      offerings.filter(offering => wanted.has(offering.name)).map(offering => [offering.name, offering]),
    );
  }

  static getCatalogProduct(product: Instantiated, offerings: readonly ProductOffering[]): ProductOffering | undefined {
    return findByOuid(offerings, product.productOfferingOuid);
  }

  static isProductInCatalog(product: Instantiated, offerings: readonly ProductOffering[]): boolean {
    return this.getCatalogProduct(product, offerings) !== undefined;
  }

  static getProductOfferingCharacteristicValueByName(
    characteristics: readonly SpecCharacteristic[] | null | undefined,
    name: string,
    instant = Date.now(),
  ): readonly CharacteristicValue[] {
    const found = characteristics?.find(candidate => candidate.name === name && isAvailableForDate(candidate, instant));
    return found?.characteristicValues ?? [];
  }

  /** "DATA" for "DATA_CREDIT". */
  static getCharacteristicTypeFromName(name: string): string {
    const [type = name] = name.split('_CREDIT');
    return type;
  }

  /** `Infinity` for an offer without limit. */
  static getProductSpecificationValidityInMillis(specification: ProductSpecification, instant = Date.now()): number {
    const defaultOf = (name: string) => {
      const values = this.getProductOfferingCharacteristicValueByName(specification.characteristics, name, instant);
      return parseInt(values.find(value => value.default && isAvailableForDate(value, instant))?.value ?? '', 10);
    };
    const millis = defaultOf('VALIDITY_IN_MILLIS');
    return Number.isNaN(millis) ? daysToMillis(defaultOf('VALIDITY_IN_DAY')) || Infinity : millis;
  }

  static getCharacteristics(offering: OrderableOffering): Credits {
    return Object.fromEntries(
      creditsOf(offering).map(credit => [this.getCharacteristicTypeFromName(credit.name), firstValueOf(credit)]),
    );
  }

  static getUnit(name: string, offering: ProductOffering): string | null {
    const characteristic = this.getFullProductOfferingCharacteristicByName(offering, name);
    return characteristic ? firstValueOf(characteristic).unit : null;
  }

  static getCharacteristicUnit(
    name: string,
    product: Instantiated,
    offerings: readonly ProductOffering[],
  ): string | null {
    const offering = this.getCatalogProduct(product, offerings);
    return offering ? this.getUnit(name, offering) : null;
  }

  static getUnitMapping(type: string | null | undefined): string | null {
    return type ?? null;
  }

  static isCreditOption(offering: OrderableOffering): boolean {
    return creditsOf(offering).length > 0;
  }

  static filterProductsByCharacteristicNames(
    offerings: readonly ProductOffering[],
    { names, included = true, all = true }: NameFilter,
  ): ProductOffering[] {
    const fits = ({ name }: SpecCharacteristic) => names.includes(name) === included;
    return offerings.filter(({ productSpecification: { characteristics } }) =>
      all ? characteristics?.every(fits) : characteristics?.some(fits),
    );
  }

  static filterProductOfferingsByCategoryAndCharacteristicNames(
    offerings: readonly ProductOffering[],
    { categories, ...filter }: NameFilter & Readonly<{ categories: readonly string[] }>,
  ): ProductOffering[] {
    return this.filterProductsByCharacteristicNames(offerings, filter).filter(({ category }) =>
      categories.includes(category.name),
    );
  }

  static getProductPlanCharacteristics(order: ProductOrder, offerings: readonly ProductOffering[]): Credits | null {
    const plan = productsOf(order)
      .map(product => this.getCatalogProduct(product, offerings))
      .find(offering => offering?.category.name === 'PLAN');
    return plan ? this.getCharacteristics(plan) : null;
  }

  /** A cost in points is a negative value. */
  static getProductOfferingsPayableWithLoyalty(
    offerings: readonly ProductOffering[],
    instant = Date.now(),
  ): ProductOffering[] {
    return offerings.filter(offering =>
      loyaltyPricesOf(offering, instant).some(({ characteristicValues }) =>
        characteristicValues.some(({ value }) => Number(value) < 0),
      ),
    );
  }

  static getLoyaltyCheapestOffersMappedByUnits(
    offerings: readonly ProductOffering[],
    instant = Date.now(),
  ): Record<string, number> {
    const cheapest: Record<string, number> = {};
    for (const { name, characteristicValues } of offerings.flatMap(offering => loyaltyPricesOf(offering, instant))) {
      const held = cheapest[name] ?? Number.MIN_SAFE_INTEGER;
      const cheaper = characteristicValues
        .filter(value => isAvailableForDate(value, instant))
        .map(({ value }) => Number(value))
        .find(cost => cost < 0 && cost > held);
      if (cheaper !== undefined) cheapest[name] = cheaper;
    }
    return cheapest;
  }
}
