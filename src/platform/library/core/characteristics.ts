import type {
  CharacteristicValue,
  Characteristics,
  DraftCharacteristics,
  NamedValue,
  OpaqueRecord,
  OrderableOffering,
  Product,
  ProductDraft,
  ProductSpecification,
  Resource,
  SpecCharacteristic,
} from '../../records';
import { groupBy } from '../collections';
import { characteristicsOf } from '../offering';

type WithCharacteristics<Value> = Readonly<{ characteristics?: Readonly<Partial<Record<string, Value>>> | null }>;

/** Reads and writes the named values of products and offerings. */
export class CharacteristicAccess {
  /** Declares every characteristic that the offering names on the product, with the wanted value or the default. */
  static setProductCharacteristics(
    specCharacteristics: readonly SpecCharacteristic[],
    values: OpaqueRecord | null | undefined,
    product: ProductDraft,
  ): void {
    for (const characteristic of specCharacteristics) {
      const wanted = values?.[characteristic.name];
      product.characteristics[characteristic.name] =
        wanted || wanted === 0 ? wanted : this.getDefaultCharacteristicValue(characteristic)?.value;
    }
    if (String(product.characteristics.CONFIGURABLE_CHARACTERISTICS).toLowerCase() === 'true') {
      Object.assign(product.characteristics, values);
    }
  }

  static getDefaultCharacteristicValue(characteristic: SpecCharacteristic): CharacteristicValue | undefined {
    return characteristic.characteristicValues.find(value => value.default);
  }

  /** A name that the offering doesn't declare is ignored. */
  static setProductCharacteristicByName(product: ProductDraft, name: string, value: unknown): void {
    this.setCharacteristicByName(product.characteristics, name, value);
  }

  static setProductCharacteristicsByName(product: ProductDraft, values: OpaqueRecord): void {
    for (const [name, value] of Object.entries(values)) this.setProductCharacteristicByName(product, name, value);
  }

  static setCharacteristicByName(characteristics: DraftCharacteristics, name: string, value: unknown): void {
    if (Object.hasOwn(characteristics, name)) characteristics[name] = value ?? undefined;
  }

  /** Answers a copy in which the first value of that characteristic is replaced. */
  static setCharacteristicInValueListByName(
    specification: ProductSpecification,
    name: string,
    value: string,
  ): ProductSpecification {
    const target = specification.characteristics?.find(characteristic => characteristic.name === name);
    const [first, ...others] = target?.characteristicValues ?? [];
    if (!first) return specification;
    return {
      ...specification,
      characteristics: specification.characteristics?.map(characteristic =>
        characteristic === target
          ? { ...characteristic, characteristicValues: [{ ...first, value }, ...others] }
          : characteristic,
      ),
    };
  }

  static getProductCharacteristicByName<Value>(product: WithCharacteristics<Value>, name: string): Value | null {
    return product.characteristics?.[name] || null;
  }

  static getFullProductCharacteristicByName(product: Product, name: string): NamedValue | undefined {
    return product.productCharacteristics?.find(characteristic => characteristic.name === name);
  }

  static getFullProductOfferingCharacteristicByName(
    offering: OrderableOffering,
    name: string,
  ): SpecCharacteristic | undefined {
    return characteristicsOf(offering).find(characteristic => characteristic.name === name);
  }

  static getCharacteristicValueByName(list: readonly NamedValue[] | null | undefined, name: string): string | null {
    return list?.find(characteristic => characteristic.name === name)?.value ?? null;
  }

  static getResourceCharacteristicValue(resource: Resource, name: string): string | null {
    return this.getCharacteristicValueByName(resource.resourceCharacteristics, name);
  }

  static filterProductsByCharacteristic(products: readonly Product[], name: string, value: string): Product[] {
    return products.filter(product => this.getProductCharacteristicByName(product, name) === value);
  }

  /** Records without the characteristic come under the key "null". */
  static groupByCharacteristic<Item extends Readonly<{ characteristics?: Characteristics | null }>>(
    name: string,
    records: readonly Item[],
  ): Record<string, Item[]> {
    return groupBy(records, record => String(this.getProductCharacteristicByName(record, name)));
  }
}
