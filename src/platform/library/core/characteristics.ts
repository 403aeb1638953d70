// Reads and writes the named values of products and offerings.

import type {
  Characteristics,
  CharacteristicValue,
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

/**
 * Looks up and assigns characteristics by name in two shapes: a plain record on a product, and
 * lists of named entries on products, resources and specifications. Drafts are changed in place,
 * while a specification is copied. The setters by name end in setCharacteristicByName, which
 * writes only names that are already present, so the names must have been put there first, as
 * setProductCharacteristics does. Filtering and grouping read their values through
 * getProductCharacteristicByName.
 */
type WithCharacteristics<Value> = Readonly<{ characteristics?: Readonly<Partial<Record<string, Value>>> | null }>;

/** Gives the product every characteristic that the offering declares, with its value from `values` or the default. */
export function setProductCharacteristics(
  specCharacteristics: readonly SpecCharacteristic[],
  values: OpaqueRecord | null | undefined,
  product: ProductDraft,
): void {
  for (const characteristic of specCharacteristics) {
    const wanted = values?.[characteristic.name];
    // A wanted 0 is kept, but other falsy values, such as false or an empty string, give way to
    // the default. Without a default the name is still stored, with undefined, so that later
    // setters by name find it.
    product.characteristics[characteristic.name] =
      wanted || wanted === 0 ? wanted : getDefaultCharacteristicValue(characteristic)?.value;
  }
  // Read after the loop, so the flag can come from `values` or from a default. If it is true in
  // any letter case, all of `values` is copied over the result, including undeclared names and
  // falsy values that the loop had replaced.
  if (String(product.characteristics.CONFIGURABLE_CHARACTERISTICS).toLowerCase() === 'true') {
    Object.assign(product.characteristics, values);
  }
}

export function getDefaultCharacteristicValue(characteristic: SpecCharacteristic): CharacteristicValue | undefined {
  return characteristic.characteristicValues.find(value => value.default);
}

/** A name that the offering doesn't declare is ignored. */
export function setProductCharacteristicByName(product: ProductDraft, name: string, value: unknown): void {
  setCharacteristicByName(product.characteristics, name, value);
}

export function setProductCharacteristicsByName(product: ProductDraft, values: OpaqueRecord): void {
  for (const [name, value] of Object.entries(values)) setProductCharacteristicByName(product, name, value);
}

export function setCharacteristicByName(characteristics: DraftCharacteristics, name: string, value: unknown): void {
  // Null is stored as undefined, which leaves the name in place, so it can be set again later.
  if (Object.hasOwn(characteristics, name)) characteristics[name] = value ?? undefined;
}

/** Returns a copy in which the first value of the characteristic is replaced. */
export function setCharacteristicInValueListByName(
  specification: ProductSpecification,
  name: string,
  value: string,
): ProductSpecification {
  const target = specification.characteristics?.find(characteristic => characteristic.name === name);
  const [first, ...others] = target?.characteristicValues ?? [];
  // Without the characteristic, or with an empty list of values, the caller gets the same object
  // back, not a copy.
  if (!first) return specification;
  // The target is found again by identity, so only the first characteristic with this name
  // changes. The others are shared with the input.
  return {
    ...specification,
    characteristics: specification.characteristics?.map(characteristic =>
      characteristic === target
        ? { ...characteristic, characteristicValues: [{ ...first, value }, ...others] }
        : characteristic,
    ),
  };
}

export function getProductCharacteristicByName<Value>(product: WithCharacteristics<Value>, name: string): Value | null {
  // `||` turns every falsy value into null, so a stored 0 or empty string reads the same as a
  // missing name.
  return product.characteristics?.[name] || null;
}

export function getFullProductCharacteristicByName(product: Product, name: string): NamedValue | undefined {
  return product.productCharacteristics?.find(characteristic => characteristic.name === name);
}

export function getFullProductOfferingCharacteristicByName(
  offering: OrderableOffering,
  name: string,
): SpecCharacteristic | undefined {
  return characteristicsOf(offering).find(characteristic => characteristic.name === name);
}

export function getCharacteristicValueByName(
  list: readonly NamedValue[] | null | undefined,
  name: string,
): string | null {
  // `??` keeps an empty string; only a missing list, entry or value becomes null.
  return list?.find(characteristic => characteristic.name === name)?.value ?? null;
}

export function getResourceCharacteristicValue(resource: Resource, name: string): string | null {
  return getCharacteristicValueByName(resource.resourceCharacteristics, name);
}

export function filterProductsByCharacteristic(products: readonly Product[], name: string, value: string): Product[] {
  // The comparison is strict: a value stored as the number 5 isn't found by "5".
  return products.filter(product => getProductCharacteristicByName(product, name) === value);
}

/** Groups records by the value of a characteristic. Records without it are under the key "null". */
export function groupByCharacteristic<Item extends Readonly<{ characteristics?: Characteristics | null }>>(
  name: string,
  records: readonly Item[],
): Record<string, Item[]> {
  // String() puts the number 5 and the text "5" in one group, unlike the strict comparison in
  // filterProductsByCharacteristic.
  return groupBy(records, record => String(getProductCharacteristicByName(record, name)));
}
