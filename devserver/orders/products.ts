// Turns ordered items into products of a line.
import { grant, validityOf, withdraw } from '../customer/buckets';
import { addProduct, productsOf, removeProducts } from '../customer/lines';
import { changeBalance } from '../customer/person';
import { offeringNamed } from '../data/catalogue';
import { priceOf, serviceOf, type Offering } from '../data/offering';
import { roamingRewards } from '../data/priceList';
import type { Characteristics, Customer, Line } from '../records';
import { addedItems, type Item, type Order } from './order';
import { isPaidAhead } from './prices';

/** Whether an order may set this characteristic. Allowances and validities always come from the price list. */
const isOrdersToFill = (name: string) => !/CREDIT|VALIDITY/.test(name);

export const declaredFieldsOf = ({ offering, characteristics }: Item): Characteristics =>
  Object.fromEntries(
    Object.entries(characteristics).filter(
      ([name]) =>
        isOrdersToFill(name) && offering.productSpecification.characteristics.some(declared => declared.name === name),
    ),
  );

function stampEarnedBy(offering: Offering) {
  const service = serviceOf(offering) ?? '';
  if (priceOf(offering).dutyFreeAmount === 0) return undefined;
  if (service.startsWith('ADD_ON')) return 'ADDON';
  return Object.entries(roamingRewards).find(([zone]) => service === `ROAMING_ZONE${zone}`)?.[1];
}

/**
 * Adds a product to a line. On an active line the product starts at once: the customer gets its allowances and its
 * stamp.
 */
export function putOnLine(
  customer: Customer,
  line: Line,
  name: string,
  details: { characteristics?: Characteristics; serial?: string } = {},
) {
  const start = Date.now();
  const product = addProduct(customer, line, name, { ...details, start });
  if (line.status === 'CREATED') return;

  const offering = offeringNamed(name);
  const validity = validityOf(product);
  if (validity && name !== 'BZPROMO') product.endDateTime = start + validity;
  else if (offering.category.name === 'TOPUP') product.endDateTime = line.nextRenewalDate;
  grant(customer, line, product);
  const stamp = stampEarnedBy(offering);
  if (stamp) changeBalance(customer, `${stamp}_STAMPS_LOYALTY`, 1);
}

/** True for the plan, its options, and the bonuses that come and go with them. */
export function belongsToPlan({ name }: { name: string }) {
  const offering = offeringNamed(name);
  const isRecurringBonus =
    offering.category.name === 'BONUS' && offering.productsOfferingPrices[0].priceType === 'RECURRING';
  return ['PLAN', 'OPTION'].includes(offering.category.name) || isRecurringBonus || isPaidAhead({ name });
}

/** Replaces the plan and its options. If the old options stayed, they would double the price and the allowances. */
export function replacePlan(customer: Customer, line: Line, order: Order) {
  for (const product of productsOf(customer, line).filter(belongsToPlan)) withdraw(customer, line, product);
  removeProducts(customer, line, belongsToPlan);
  for (const item of addedItems(order).filter(added => belongsToPlan(added) || added.name === 'BZPROMO')) {
    putOnLine(customer, line, item.name, { characteristics: declaredFieldsOf(item) });
  }
}
