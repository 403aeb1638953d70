// Ordering a line and activating it in two separate orders, and mailing a replacement SIM.

import { platformNow } from '../../clock';
import type {
  OrderableOffering,
  OrderDraft,
  Ouid,
  Product,
  ProductOffering,
  ProductPrice,
  WireAmount,
} from '../../records';
import { isProductInCatalog } from '../core/catalog';
import { addOfferingToOrder } from '../core/drafts';
import { addProductToOrder, copyProduct, instanciateProduct, requireOffering, type OrderHead } from '../core/orders';
import { findAvailable } from '../dates';
import {
  addBonusesToProductOrder,
  addMsisdnToProductOrder,
  addPortabilityInToOrder,
  addSimOrEsimToProductOrder,
  type BonusChoice,
  type SimChoice,
} from './lineItems';
import { getSubscriptionOffering } from './newLines';
import { setDeliveryCharacteristics } from './offerOrders';
import type {
  DeliveryDetails,
  NumberChoice,
  ProductOwner,
  ProductPlace,
  TaxExemptions,
  VoucherChoice,
} from './orderTypes';
import {
  getFreePlanProductName,
  getFreeTrialDataProductName,
  getMsisdnResourceProductName,
  getPortabilityProductName,
  getSimProductName,
  getSubscriptionProductName,
} from './productNames';
import { initNotifyingOrder } from './purchases';
import type { ProductNames, VoucherItems } from './replaceable';
import type { FormattedCatalog } from './types';

type PricedProduct = Readonly<{ name: string; productPrices?: readonly ProductPrice<WireAmount>[] | null }>;

type NumberRequest = ProductOwner &
  NumberChoice &
  Readonly<{ offerings: readonly OrderableOffering[]; msisdnSerialNumber?: string | null }>;

type OptionChange = Readonly<{
  currentProducts: readonly Product[];
  /** The chosen offerings. Only those of the category "OPTION" are used. */
  offerings: readonly OrderableOffering[];
  /** All options in the catalogue, to find the present options among the line's products. */
  optionOfferings: readonly ProductOffering[];
  taxExemptions?: TaxExemptions;
}>;

export type SimReplacement = ProductOwner &
  Readonly<{
    subscriptionOuid: Ouid;
    deliveryCharacteristics?: DeliveryDetails | null;
    taxExemptions?: TaxExemptions;
  }>;

const currentPriceOf = ({ productPrices }: PricedProduct) => findAvailable(productPrices)?.price;

export function buildActivateLineOrder(
  this: ProductNames & VoucherItems,
  order: OrderDraft,
  catalog: FormattedCatalog,
  place: ProductPlace,
  activation: SimChoice & BonusChoice & VoucherChoice,
): OrderDraft {
  addSimOrEsimToProductOrder.call(this, order, catalog, place, activation);
  addBonusesToProductOrder(order, catalog, place, activation);
  this.addVoucherToProductOrder(order, catalog, place, activation);
  return order;
}

/** Returns the offerings, followed by the subscription and the plan. A free trial has its own plan. */
export function addPlanAndSubscriptionToProductOfferings(
  this: ProductNames,
  catalog: FormattedCatalog,
  offerings: readonly OrderableOffering[],
): OrderableOffering[] {
  const isFreeTrial = offerings.some(({ name }) => name === getFreeTrialDataProductName());
  const planName = isFreeTrial ? getFreePlanProductName() : this.getPlanProductName();
  return [...offerings, getSubscriptionOffering(catalog), requireOffering(planName, catalog.allPlans)];
}

export function addMsisdnAndPortaInProductToOrder(
  order: OrderDraft,
  catalog: FormattedCatalog | null | undefined,
  request: NumberRequest,
): void {
  if (!catalog) return;
  const { customerOuid, billingAccountOuid, portIn } = request;
  const targetProductOuid = requireOffering(getSubscriptionProductName(), request.offerings).ouid;
  const number = { resourceOuid: request.msisdnResourceOuid, serialNumber: request.msisdnSerialNumber, portIn };
  if (portIn) addPortabilityInToOrder(order, catalog, { targetProductOuid }, portIn);
  addMsisdnToProductOrder(order, catalog, { customerOuid, billingAccountOuid, targetProductOuid }, number);
}

export function addNoChangeProductsToOrder(this: ProductNames, products: readonly Product[], order: OrderDraft): void {
  const kept = [
    getSubscriptionProductName(),
    this.getPlanProductName(),
    getMsisdnResourceProductName(),
    getPortabilityProductName(),
  ];
  addUnchangedProductsToOrder(
    products.filter(({ name }) => kept.includes(name)),
    order,
  );
}

export function addUnchangedProductsToOrder(products: readonly Product[], order: OrderDraft): void {
  for (const product of products) addProductToOrder(copyProduct(product), order, 'NO_CHANGE');
}

/**
 * If every present option is chosen again at its price, they stay. Otherwise the chosen options replace all of them.
 */
export function addOptionProductsToOrder(order: OrderDraft, place: ProductPlace, change: OptionChange): void {
  const startDateTime = platformNow();
  const chosen = change.offerings
    .filter(({ category }) => category.name === 'OPTION')
    .map(offering => instanciateProduct({ ...place, offering, taxExemptions: change.taxExemptions }));
  const current = getOptionsProductFromProductArray(change.currentProducts, change.optionOfferings);

  if (current.every(option => containsObject(option, chosen))) {
    addUnchangedProductsToOrder(current, order);
    return;
  }
  for (const option of chosen) addProductToOrder({ ...option, startDateTime }, order);
  for (const option of current) {
    const ended = { ...copyProduct(option), status: 'TERMINATED', endDateTime: startDateTime - 1 };
    addProductToOrder(ended, order, 'DELETE');
  }
}

/** Whether the list has a product with the same name and the same current price. */
export function containsObject(product: PricedProduct, products: readonly PricedProduct[]): boolean {
  const price = currentPriceOf(product);
  return products
    .filter(({ name }) => name === product.name)
    .map(currentPriceOf)
    .some(
      other => other?.taxIncludedAmount === price?.taxIncludedAmount && other?.dutyFreeAmount === price?.dutyFreeAmount,
    );
}

export function getOptionsProductFromProductArray(
  products: readonly Product[],
  offerings: readonly ProductOffering[],
): Product[] {
  return products.filter(product => isProductInCatalog(product, offerings));
}

export function buildSimReplacementOrder(
  this: ProductNames,
  request: SimReplacement & Pick<OrderHead, 'description'> & Readonly<{ offerings: readonly ProductOffering[] }>,
): OrderDraft {
  const { customerOuid, billingAccountOuid, subscriptionOuid: targetProductOuid, taxExemptions } = request;
  const order = initNotifyingOrder('ACT', request);
  const add = (name: string) => {
    const offering = requireOffering(name, request.offerings);
    const place = { customerOuid, billingAccountOuid, targetProductOuid };
    return addOfferingToOrder(order, { ...place, offering, taxExemptions });
  };
  setDeliveryCharacteristics(add(this.getSimDeliveryProductName()), request.deliveryCharacteristics);
  add(getSimProductName());
  return order;
}
