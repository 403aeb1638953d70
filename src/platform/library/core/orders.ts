// Turns offerings into products and products into orders.

import { platformNow } from '../../clock';
import type {
  ExistingProductDraft,
  OpaqueRecord,
  OrderableOffering,
  OrderAction,
  OrderDraft,
  OrderNote,
  OrderOuid,
  Ouid,
  Price,
  PriceAlteration,
  Product,
  ProductDraft,
  ProductOffering,
  ProductPrice,
  TaxExemption,
  WireAmount,
} from '../../records';
import { characteristicsOf, serviceOf } from '../offering';
import { required } from '../required';
import { computeProductPrice } from '../taxes';
import { getCatalogByProductName } from './catalog';
import { setProductCharacteristics, setProductCharacteristicsByName } from './characteristics';

export type OrderHead = Readonly<{
  customerOuid: OrderOuid;
  notificationContact?: string | null;
  category: string;
  description?: string | null;
  characteristics?: OpaqueRecord | null;
  externalId?: string;
}>;

export type ProductRequest = Readonly<{
  offering: OrderableOffering;
  customerOuid: OrderOuid;
  billingAccountOuid?: OrderOuid | null;
  resourceOuid?: OrderOuid | null;
  /** The parent product: the line's subscription, or the subscription's offering if the order creates the line. */
  targetProductOuid?: OrderOuid | null;
  taxExemptions?: readonly TaxExemption[] | null;
  characteristics?: OpaqueRecord | null;
}>;

/** The item's own ouids. Without them, it gets those of its product. */
type ItemOuids = Readonly<{ billingAccountOuid?: OrderOuid | null; productOfferingOuid?: Ouid | null }>;

export type OrderItemRequest = ItemOuids &
  Readonly<{
    productOffering: OrderableOffering;
    productBillingOuid?: OrderOuid | null;
    resourceOuid?: Ouid | null;
    parentProductOuid?: OrderOuid | null;
    characteristics?: OpaqueRecord | null;
    action?: OrderAction;
  }>;

export type OrderingCustomer = Readonly<{ ouid: OrderOuid; taxExemption?: readonly TaxExemption[] | null }>;

type OrderRequest = Pick<OrderHead, 'category' | 'description' | 'notificationContact'> &
  Readonly<{ customer: OrderingCustomer; items: readonly OrderItemRequest[] }>;

type ActOrderRequest = Pick<OrderHead, 'customerOuid' | 'description' | 'characteristics' | 'externalId'> &
  Readonly<{
    parentProductOuid?: OrderOuid | null;
    offerings: readonly ProductOffering[];
    offeringName: string;
    billingAccountOuid?: OrderOuid;
  }>;

type TerminationRequest = Pick<OrderHead, 'description' | 'notificationContact' | 'characteristics'> &
  Readonly<{
    customer: OrderingCustomer;
    offerings: readonly ProductOffering[];
    subscription: Readonly<{ ouid: Ouid; billingAccountOuid: OrderOuid }>;
  }>;

function wirePrice<Amount>(price: Price<Amount>): Price<Amount> {
  const { currencyCode, dutyFreeAmount, percentage, priceType, taxIncludedAmount, taxRate } = price;
  return { currencyCode, dutyFreeAmount, percentage, priceType, taxIncludedAmount, taxRate };
}

const wireAlteration = (alteration: PriceAlteration): PriceAlteration => ({
  applicationDuration: alteration.applicationDuration,
  description: alteration.description,
  name: alteration.name,
  price: wirePrice(alteration.price),
  priceCondition: alteration.priceCondition,
  priceType: alteration.priceType,
  recurringChargePeriod: alteration.recurringChargePeriod,
  recurringChargePeriodNumber: alteration.recurringChargePeriodNumber,
  startDateTime: alteration.startDateTime,
  unitOfMeasure: alteration.unitOfMeasure,
});

function productPricesOf({ offering, taxExemptions }: ProductRequest): ProductPrice<WireAmount>[] {
  const prices = offering.productsOfferingPrices;
  return prices.map(price => ({
    description: prices[0]?.description,
    name: prices[0]?.name,
    price: wirePrice({ ...price.price, ...computeProductPrice(price, taxExemptions) }),
    priceType: price.priceType,
    recurringChargePeriod: price.recurringChargePeriod,
    recurringChargePeriodNumber: price.recurringChargePeriodNumber,
    startDateTime: price.startDateTime,
    unitOfMeasure: price.unitOfMeasure,
    ...(price.endDateTime && prices.length > 1 ? { endDateTime: price.endDateTime } : {}),
    ...(price.priceAlterations?.length ? { priceAlterations: price.priceAlterations.map(wireAlteration) } : {}),
  }));
}

const orderDates = new Set<number>();

/**
 * Returns the present time, or the next free millisecond if another order has it. The app and the platform recognise an
 * order by its date, and the platform would take the second order for a repetition of the first one.
 */
function newOrderDate() {
  let date = platformNow();
  while (orderDates.has(date)) date += 1;
  orderDates.add(date);
  return date;
}

export function initProductOrder(head: OrderHead): OrderDraft {
  return {
    category: head.category,
    customerOuid: head.customerOuid,
    characteristics: head.characteristics === null ? null : { ...head.characteristics },
    description: head.description,
    externalId: head.externalId ?? 'TO_GENERATE',
    notificationContact: head.notificationContact,
    orderDate: newOrderDate(),
    orderItems: [],
    state: 'ACKNOWLEDGED',
  };
}

/** Adds the product itself, not a copy: if the caller changes the product later, the order changes too. */
export function addProductToOrder<Order extends Pick<OrderDraft, 'orderItems'>>(
  product: ProductDraft | ExistingProductDraft,
  order: Order,
  action: OrderAction = 'ADD',
  { billingAccountOuid, productOfferingOuid }: ItemOuids = {},
): Order {
  order.orderItems.push({
    action,
    billingAccountOuid: billingAccountOuid || product.billingAccountOuid,
    product,
    productOfferingOuid: productOfferingOuid || product.productOfferingOuid,
  });
  return order;
}

export function instanciateProduct(request: ProductRequest): ProductDraft {
  const { offering, targetProductOuid } = request;
  const now = platformNow();
  const product: ProductDraft = {
    agreements: [],
    billingAccountOuid: request.billingAccountOuid,
    characteristics: {},
    customerOuid: request.customerOuid,
    description: offering.description,
    name: offering.name,
    orderDate: now,
    productOfferingOuid: offering.ouid,
    productPrices: productPricesOf(request),
    productRelationships: targetProductOuid == null ? [] : [{ targetProductOuid, type: 'PARENT' }],
    productSpecificationOuid: offering.productSpecification.ouid,
    resourceOuid: request.resourceOuid,
    startDateTime: now,
    status: 'CREATED',
  };
  const service = serviceOf(offering);
  if (service && product.productPrices.length > 0) product.realizingService = service;
  setProductCharacteristics(characteristicsOf(offering), request.characteristics, product);
  return product;
}

/** Copies a product that the customer has, with all its fields, so that it can be changed and sent back. */
export function copyProduct(product: Product): ExistingProductDraft {
  return { ...product, ...(product.characteristics && { characteristics: { ...product.characteristics } }) };
}

export function addNotesToProductOrder(notes: readonly OrderNote[], order: OrderDraft): OrderDraft {
  order.notes = [...(order.notes ?? []), ...notes];
  return order;
}

export function buildProductOrder({
  category,
  customer,
  items,
  description,
  notificationContact,
}: OrderRequest): OrderDraft {
  const order = initProductOrder({
    customerOuid: customer.ouid,
    notificationContact: notificationContact || 'unused',
    category,
    description,
  });
  for (const item of items) {
    const product = instanciateProduct({
      offering: item.productOffering,
      customerOuid: customer.ouid,
      billingAccountOuid: item.productBillingOuid || item.billingAccountOuid || '0',
      resourceOuid: item.resourceOuid,
      targetProductOuid: item.parentProductOuid,
      taxExemptions: customer.taxExemption,
      characteristics: item.characteristics,
    });
    addProductToOrder(product, order, item.action, item);
  }
  return order;
}

/** If there is no offering with this name, the order has no items. */
export function buildSingleProductActOrder(request: ActOrderRequest): OrderDraft {
  const { customerOuid, description, externalId, billingAccountOuid = '0' } = request;
  const order = initProductOrder({
    customerOuid,
    notificationContact: 'unused',
    category: 'ACT',
    description,
    characteristics: null,
    externalId,
  });
  const offering = getCatalogByProductName(request.offeringName, request.offerings);
  if (!offering) return order;

  const targetProductOuid = request.parentProductOuid;
  const product = instanciateProduct({ offering, customerOuid, billingAccountOuid, targetProductOuid });
  setProductCharacteristicsByName(product, request.characteristics ?? {});
  return addProductToOrder(product, order);
}

export function buildTerminateContractProductOrder(request: TerminationRequest): OrderDraft {
  const { offerings, subscription, characteristics, ...head } = request;
  const item: OrderItemRequest = {
    productOffering: requireOffering('ACTTERMINATION', offerings),
    billingAccountOuid: subscription.billingAccountOuid,
    parentProductOuid: subscription.ouid,
    characteristics,
  };
  return buildProductOrder({ ...head, category: 'TERMINATION', items: [item] });
}

/** Returns the first offering with this name. If there is none, throws an error with the name. */
export function requireOffering<Offering extends OrderableOffering>(
  name: string,
  offerings: readonly Offering[] | null | undefined,
): Offering {
  return required(getCatalogByProductName(name, offerings ?? []), `${name} Product offering`);
}
