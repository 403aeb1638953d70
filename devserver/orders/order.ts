// Reads an arriving order into the form that the rules work with.
import { findOffering } from '../data/catalogue';
import type { Offering } from '../data/offering';
import {
  anything,
  characteristics,
  identifier,
  isRecord,
  listOf,
  number,
  oneOf,
  optional,
  record,
  shape,
  text,
  type Fields,
} from '../input';
import type { Characteristics } from '../records';

/** Thrown to refuse an order. The request itself succeeds: its answer has status 200 and lists these codes. */
export class Refusal extends Error {
  readonly codes: string[];

  constructor(...codes: string[]) {
    super(codes.join(', '));
    this.codes = codes;
  }
}

export interface Item {
  action: 'ADD' | 'MODIFY' | 'DELETE' | 'NO_CHANGE';
  name: string;
  category: string;
  offering: Offering;
  characteristics: Characteristics;
  /** The first price as the app sent it: numbers, decimal texts, or anything else. */
  price: { dutyFreeAmount?: unknown; taxIncludedAmount?: unknown };
  serial?: string;
  resourceOuid?: string;
  billingAccountOuid?: string;
  /** The line that the item names as its parent, or the line that the item itself stands for. */
  lineOuid?: string;
  /** The item as it goes back with the answer. The rules fill in what the platform knows. */
  echo: Fields & { product: Fields };
}

export interface Order {
  category: string;
  held: boolean;
  priority?: string;
  expectedCompletionDate?: number;
  characteristics: Characteristics;
  notes: Fields[];
  items: Item[];
  /** The names of the items that the price list doesn't know. */
  unknownItems: string[];
  echo: Fields;
}

const secretKeys = ['password', 'contentBase64', 'content'];

/** Returns a copy without passwords and pictures. The platform keeps and sends back only such copies. */
export const withoutSecrets = (fields: Fields): Fields =>
  JSON.parse(JSON.stringify(fields, (key, value) => (secretKeys.includes(key) ? undefined : value)));

/** The app sends 0 or an empty text for a record that doesn't exist yet. */
export const existing = (ouid: string | undefined) => (ouid === '0' || ouid === '' ? undefined : ouid);

const readItemFields = shape({
  action: oneOf('ADD', 'MODIFY', 'DELETE', 'NO_CHANGE'),
  billingAccountOuid: optional(identifier),
  productOfferingOuid: optional(identifier),
  product: record,
});

const readProduct = shape({
  ouid: optional(identifier),
  name: text,
  productOfferingOuid: optional(identifier),
  billingAccountOuid: optional(identifier),
  productSerialNumber: optional(identifier),
  resourceOuid: optional(identifier),
  characteristics: optional(characteristics),
  productPrices: optional(listOf(shape({ price: anything }))),
  productRelationships: optional(listOf(shape({ type: text, targetProductOuid: identifier }))),
});

/** Reads the items of an order, and lists the names that the price list doesn't know. */
export function readItems(value: unknown, name: string) {
  const items: Item[] = [];
  const unknownItems: string[] = [];
  listOf(record)(value, name).forEach((sent, index) => {
    const item = readItemFields(sent, `${name}[${index}]`);
    const product = readProduct(item.product, `${name}[${index}].product`);
    const offering = findOffering(item.productOfferingOuid ?? product.productOfferingOuid);
    if (offering?.name !== product.name) return void unknownItems.push(product.name);

    const price = product.productPrices?.[0]?.price;
    const parent = product.productRelationships?.find(({ type }) => type === 'PARENT')?.targetProductOuid;
    items.push({
      action: item.action,
      name: offering.name,
      category: offering.category.name,
      offering,
      characteristics: product.characteristics ?? {},
      price: isRecord(price) ? price : {},
      serial: product.productSerialNumber,
      resourceOuid: existing(product.resourceOuid),
      billingAccountOuid: existing(item.billingAccountOuid ?? product.billingAccountOuid),
      lineOuid: existing(offering.name === 'SPELVAR' ? product.ouid : parent),
      echo: { ...withoutSecrets(sent), product: withoutSecrets(item.product) },
    });
  });
  return { items, unknownItems };
}

const readOrderFields = shape({
  category: text,
  state: optional(text),
  priority: optional(text),
  expectedCompletionDate: optional(number),
  characteristics: optional(characteristics),
  notes: optional(listOf(record)),
});

export function readOrder(value: unknown, name: string): Order {
  const sent = record(value, name);
  const { state, characteristics = {}, notes = [], ...fields } = readOrderFields(sent, name);
  const items = readItems(sent.orderItems, `${name}.orderItems`);
  return { ...fields, held: state === 'HELD', characteristics, notes, ...items, echo: withoutSecrets(sent) };
}

export const echoOf = (order: Order) => ({
  ...order.echo,
  category: order.category,
  orderItems: order.items.map(item => item.echo),
});

export const itemNamed = ({ items }: { items: Item[] }, ...names: string[]) =>
  items.find(item => names.includes(item.name));

export function requireItem(order: Order, ...names: string[]): Item {
  const item = itemNamed(order, ...names);
  if (!item) throw new Refusal('ORDER_ITEM_MISSING');
  return item;
}

export function requireField(item: Item, name: string): string {
  const value = item.characteristics[name];
  if (!value) throw new Refusal('ORDER_FIELD_MISSING');
  return value;
}

export const addedItems = (order: Order) => order.items.filter(({ action }) => action === 'ADD');

export function fillIn(item: Item, more: Characteristics) {
  const { characteristics: sent } = item.echo.product;
  item.echo.product.characteristics = { ...(isRecord(sent) && sent), ...more };
}
