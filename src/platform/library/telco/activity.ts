// The account's past and present activity: notifications, orders, payments, referrals and deliveries.

import type {
  AppliedCharge,
  NotificationParameters,
  Ouid,
  PlatformNotification,
  Product,
  ProductOffering,
  ProductOrder,
  Resource,
  ResourceDelivery,
  ResourceDeliveryEvent,
  ResourceSpecification,
} from '../../records';
import { filterEntries, findByOuid, sumOf } from '../collections';
import {
  getCatalogByProductNames,
  getCatalogProduct,
  getCharacteristics,
  getCharacteristicTypeFromName,
  isCreditOption,
} from '../core/catalog';
import {
  getChargedOffering,
  getPlanItem as getPlanItemInCore,
  isListedBesidePlan as isListedBesidePlanInCore,
} from '../core/history';
import { getParentOuid, getPrice } from '../core/products';
import type { PaidItem } from '../core/types';
import { creditEntriesOf, productsOf } from '../product';
import { required } from '../required';
import { addAmounts, NO_AMOUNTS } from '../taxes';
import { formatCatalog, formatOneProductOffering, getOfferingTerms, getUnitMapping } from './catalog';
import { getMsisdnFromResource } from './lines';
import { isServiceOption } from './productNames';
import type { DeliveryReading } from './replaceable';
import type {
  CreditAmount,
  DeliveryMethodId,
  FormattedOrder,
  FormattedResourceDelivery,
  GodfatherBonusSummary,
  ReferralBonuses,
  TimelineNotification,
  TimelineParameters,
} from './types';

type ResourceRecords = Readonly<{
  resources: readonly Resource[];
  resourceSpecifications: readonly ResourceSpecification[];
}>;

/**
 * Something must stand before `_CREDIT`, as that part becomes the credit's type. This is stricter
 * than `isCreditName`, which accepts CREDIT anywhere in a name.
 */
const isCreditParameter = (name: string) => name.indexOf('_CREDIT') > 0;
const isBonus = (offering: ProductOffering | undefined) => offering?.category.name === 'BONUS';

/** Moves the credits in each notification's parameters to the field `credit`. */
export function formattedTimeline<Source extends PlatformNotification>(
  notifications: readonly Source[],
): TimelineNotification<Source>[] {
  // The parameters are taken out and put back formatted, so the result has an object there even if
  // the notification had null or nothing.
  return notifications.map(({ parameters, ...notification }) => ({
    ...notification,
    parameters: formatTimelineParameters(parameters ?? {}),
  }));
}

function formatTimelineParameters(parameters: NotificationParameters): TimelineParameters {
  // A parameter `DATA_CREDIT: '1048576'` becomes type DATA, unit VOLUME and value "1048576".
  // Values are turned into text, and null becomes an empty one.
  const credit = Object.entries(parameters)
    .filter(([name]) => isCreditParameter(name))
    .map(([name, value]) => formatCredit(getCharacteristicTypeFromName(name), String(value ?? '')));
  const others = filterEntries(parameters, (_, name) => !isCreditParameter(name));
  // The field `credit` exists only if there is at least one credit, so readers must expect it to
  // be missing.
  return credit.length > 0 ? { ...others, credit } : others;
}

function formatCredit(type: string, value: string): CreditAmount {
  return { type, unit: getUnitMapping(type), value };
}

/** Returns the codes of those options in the notification's order that have no credits. */
export function getTimelineDetail(
  notificationOuid: Ouid,
  timeline: readonly PlatformNotification[],
  offerings: readonly ProductOffering[],
): string[] {
  // Each step replaces what is missing with an empty list, which `flatMap` drops. A notification
  // without an order, or an item whose offering has left the catalogue, thus adds nothing.
  return timeline
    .filter(({ ouid }) => ouid === notificationOuid)
    .flatMap(({ parameters }) => parameters?.order?.orderItems ?? [])
    .flatMap(item => getCatalogProduct(item, offerings) ?? [])
    .filter(offering => !isCreditOption(offering) && isServiceOption(offering.name))
    .map(offering => offering.name);
}

export function formatOrders(
  orders: readonly ProductOrder[],
  resources: readonly Resource[],
  products: readonly Product[],
  resourceSpecifications: readonly ResourceSpecification[],
): FormattedOrder[] {
  // These are the products whose resource is a phone number. They are collected once for all
  // orders and serve below to find the number of an order's line.
  const numberProducts = products.filter(({ resourceOuid }) =>
    checkResourceOfType({ resourceOuid, name: 'Msisdn' }, { resources, resourceSpecifications }),
  );

  return orders.map(order => {
    const ordered = productsOf(order);
    // For a sign-up in progress, the number is read from the ordered product itself and not from
    // the account's resources.
    if (order.category === 'SIGNUP' && order.state === 'IN_PROGRESS') {
      const number = ordered.find(({ name }) => name.includes('MSISDN'));
      return number ? { ...order, msisdn: number.characteristics?.RESOURCE_SERIAL_NUMBER } : order;
    }
    if (order.category !== 'TOPUP' && order.category !== 'CHANGEPLAN') return order;

    // The first product decides the line for the whole order. An order without products has no
    // line, and the check of `lineOuid` below keeps it from matching a number product that has no
    // parent either.
    const lineOuid = ordered[0] && getParentOuid(ordered[0]);
    const number = lineOuid && numberProducts.find(product => getParentOuid(product) === lineOuid);
    // The sums go into a copy, so reading the same order twice doesn't add its prices twice.
    // `phoneLine` is left out if no number was found.
    return {
      ...order,
      amount: ordered.reduce((sum, product) => addAmounts(sum, getPrice(product)), order.amount ?? NO_AMOUNTS),
      credit: getLargestCredits(ordered),
      ...(number ? { phoneLine: getMsisdnFromResource(number.resourceOuid, resources) } : {}),
    };
  });
}

/**
 * Keeps one credit for each type, the largest and not the sum: data credits of 10240 and 2048 give
 * 10240.
 */
function getLargestCredits(products: readonly Product[]): CreditAmount[] {
  const largest = new Map<string, string>();
  for (const [name, value] of products.flatMap(creditEntriesOf)) {
    const type = getCharacteristicTypeFromName(name);
    // Amounts are compared as numbers, since "2048" is the greater text. On a tie, or if a later
    // amount isn't a number, the one already held stays.
    const held = largest.get(type);
    if (held === undefined || Number(value) > Number(held)) largest.set(type, value);
  }
  return [...largest].map(([type, value]) => formatCredit(type, value));
}

export function checkResourceOfType(
  { resourceOuid, name }: Readonly<{ resourceOuid?: Ouid | null; name: string }>,
  { resources, resourceSpecifications }: ResourceRecords,
): boolean {
  // Follows the resource to its specification, whose name is then compared. A gap anywhere on this
  // way, such as a product without a resource, gives false.
  const specificationOuid = resourceOuid && findByOuid(resources, resourceOuid)?.resourceSpecificationOuid;
  return !!specificationOuid && findByOuid(resourceSpecifications, specificationOuid)?.name === name;
}

/** Leaves out bonuses, as the payment history lists them next to the plan. */
export function getPlanItem(charges: readonly AppliedCharge[], offerings: readonly ProductOffering[]): PaidItem {
  // A charge whose offering can't be found is no bonus, so it stays in and reaches the core
  // function.
  const paid = charges.filter(charge => !isBonus(getChargedOffering(charge, offerings)));
  return getPlanItemInCore(paid, offerings);
}

export function isListedBesidePlan(offering: ProductOffering): boolean {
  // Has to use the same test for bonuses as `getPlanItem`: a bonus that is taken out there must be
  // listed here, or it would vanish from the history.
  return isBonus(offering) || isListedBesidePlanInCore(offering);
}

export function getChargedValue(offering: ProductOffering): string | undefined {
  return formatOneProductOffering(offering).value;
}

/** Returns null if the catalogue has no referral programme. */
export function getReferralBonuses(offerings: readonly ProductOffering[]): ReferralBonuses | null {
  const { allBonus } = formatCatalog(offerings);
  const bonuses = getCatalogByProductNames(['BMGM', 'BGODCHILD', 'BGODFATHER'], allBonus);
  if (!bonuses.BMGM) return null;

  const priceOf = (offering: ProductOffering) => getOfferingTerms(offering).price.taxIncludedAmount;
  // The price of BMGM decides the kind of reward. At 0 both sides get credits, read from their own
  // offerings. Below 0 it is a discount: -500 gives the godchild 500.
  const referralPrice = priceOf(bonuses.BMGM);
  const givesCredits = referralPrice === 0;
  const rewardOf = (name: string) => {
    // BGODFATHER must exist whenever BMGM does, but BGODCHILD is looked up only if the reward is
    // credits. A missing one throws an error that names it.
    const offering = required(bonuses[name], `${name} Product offering`);
    return { price: priceOf(offering), credits: givesCredits ? getCharacteristics(offering) : {} };
  };
  return {
    endDateTime: bonuses.BMGM.endDateTime,
    godchild: givesCredits ? rewardOf('BGODCHILD') : { price: -referralPrice, credits: {} },
    godfather: rewardOf('BGODFATHER'),
    isDiscount: referralPrice < 0,
  };
}

export function formatGodfatherBonus(products: readonly Product[] = []): GodfatherBonusSummary {
  // Whole numbers only: "500.9" counts as 500, and an amount that is missing or doesn't start with
  // a number counts as 0.
  const amount = sumOf(products, product => parseInt(product.characteristics?.amount ?? '', 10) || 0);
  return { products, amount, count: products.length };
}

/**
 * Must be called as a method of the library, because `this` supplies the rule for the delivery
 * method, which a library can replace with its own.
 */
export function formatResourceDelivery(
  this: DeliveryReading,
  delivery: ResourceDelivery,
  events: readonly ResourceDeliveryEvent[],
): FormattedResourceDelivery {
  // Sorts a copy, as `sort` would reorder the caller's list and fail on a frozen one. Without
  // events the tracking link is null.
  const [newest] = [...events].sort((first, second) => second.dateTimeCreate - first.dateTimeCreate);
  const fields = delivery.characteristics ?? {};
  return {
    ...delivery,
    trackingLink: newest?.characteristics?.TRACKING ?? null,
    deliveryMethod: { id: this.getResourceDeliveryMethod(delivery) },
    deliveryAddress: {
      city: fields.DELIVERY_CITY,
      deliveryInstructions: fields.DELIVERY_INSTRUCTION,
      houseNumber: fields.DELIVERY_HOUSE_NUMBER,
      postCode: fields.DELIVERY_POSTCODE,
      stateOrProvince: fields.DELIVERY_REGION,
      street1: fields.DELIVERY_STREET1,
      street2: fields.DELIVERY_STREET2,
    },
  };
}

export function getResourceDeliveryMethod(delivery: ResourceDelivery): DeliveryMethodId {
  // A delivery without an item code counts as standard.
  return delivery.deliveryItemCode?.includes('PREMIUM') ? 'PREMIUM_DELIVERY' : 'STANDARD_DELIVERY';
}
