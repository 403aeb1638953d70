// The customer's lines, with their products, allowances, possible top-ups, orders and deliveries.

import type {
  AvailableTopUps,
  FormattedOrder,
  FormattedResourceDelivery,
  FormattedSubscription,
  SubscriptionLine,
  UsageBucket,
} from '../library';
import { findByOuid } from '../library/collections';
import { productsOf } from '../library/product';
import { required } from '../library/required';
import { findLine } from '../library/telco/lines';
import type { Ouid, Product, ProductOffering, ProductOrder } from '../records';
import type { RequestContext } from '../transport';
import type { Client } from './Client';
import type { BasicInformations, NextPlan } from './types';

export async function getAllBasicInformations(
  client: Client,
  lineNumber?: string | null,
  context?: RequestContext,
): Promise<BasicInformations> {
  const [records, login] = await Promise.all([readLineRecords(client, context), client.api.fetchLogin(context)]);
  const { offerings, products, resources } = records;
  const customerPreference = login?.customerPreference;
  const lines = client.formatter.getMsisdnsAndSubscriptions({ ...records, customerPreference });
  return {
    catalog: offerings,
    msisdnOffer: lineNumber ? client.formatter.getMsisdnOffer(offerings, products, lines, lineNumber) : undefined,
    msisdnsAndSubscriptions: lines,
    products,
    resources,
  };
}

async function readLineRecords(client: Client, context?: RequestContext) {
  const [offerings, resourceSpecifications, products, resources] = await Promise.all([
    client.api.fetchSubscribedProductOfferings(context),
    client.api.fetchResourceSpecifications(context),
    client.api.fetchProducts(undefined, context),
    client.api.fetchResources(context),
  ]);
  return { offerings, resourceSpecifications, products, resources };
}

/** Returns all lines, with any status, sorted by rank. */
export async function getSubscriptions(client: Client, context?: RequestContext): Promise<FormattedSubscription[]> {
  const { catalog, msisdnsAndSubscriptions, products } = await getAllBasicInformations(client, null, context);
  const [promotions, orders] = await Promise.all([
    getPromoProducts(client, catalog, context),
    getProductOrders(client, context),
  ]);
  const allProducts = [...products, ...promotions.filter(({ ouid }) => !findByOuid(products, ouid))];
  return client.formatter.getSubscriptions(msisdnsAndSubscriptions, catalog, allProducts, orders);
}

export async function getSubscriptionByLine(
  client: Client,
  lineNumber: string,
  context?: RequestContext,
): Promise<FormattedSubscription | null> {
  const { catalog, msisdnsAndSubscriptions, products } = await getAllBasicInformations(client, lineNumber, context);
  const line = findLine(msisdnsAndSubscriptions, lineNumber);
  return line ? client.formatter.formatSubscription(line, catalog, products) : null;
}

/** @deprecated Use `getSubscriptionByLine`. */
export function getOfferByLine(
  client: Client,
  lineNumber: string,
  context?: RequestContext,
): Promise<FormattedSubscription | null> {
  console.warn('getOfferByLine is deprecated: use getSubscriptionByLine.');
  return getSubscriptionByLine(client, lineNumber, context);
}

export async function getPhoneLines(client: Client, context?: RequestContext): Promise<SubscriptionLine[]> {
  return client.formatter.getPhoneLines((await getAllBasicInformations(client, null, context)).msisdnsAndSubscriptions);
}

/** Returns null if the number isn't the customer's, or its line isn't in service. */
export async function getUsages(
  client: Client,
  lineNumber: string,
  context?: RequestContext,
): Promise<UsageBucket[] | null> {
  const [records, networkBuckets] = await Promise.all([
    readLineRecords(client, context),
    client.api.fetchNetworkBuckets(lineNumber, context),
  ]);
  return client.formatter.getUsages({ ...records, networkBuckets, msisdn: lineNumber });
}

export async function getAvailableTopUps(
  client: Client,
  lineNumber: string,
  context?: RequestContext,
): Promise<AvailableTopUps> {
  const { offer, offerings } = await readOfferAndCatalog(client, lineNumber, context);
  return client.formatter.getFormattedAllowedTopUps(offer, offerings);
}

export async function getAvailablePermanentTopUps(
  client: Client,
  lineNumber: string,
  context?: RequestContext,
): Promise<AvailableTopUps> {
  const { offer, offerings } = await readOfferAndCatalog(client, lineNumber, context);
  return client.formatter.getFormattedAllowedTopUps(offer, offerings, true);
}

export async function getAvailableTopUpsForType(
  client: Client,
  { lineNumber, type }: Readonly<{ lineNumber: string; type: string }>,
  context?: RequestContext,
): Promise<AvailableTopUps> {
  const { offer, offerings } = await readOfferAndCatalog(client, lineNumber, context);
  return client.formatter.filterTopUpsForType(offer, offerings, type);
}

async function readOfferAndCatalog(client: Client, lineNumber: string, context?: RequestContext) {
  const [offerings, { msisdnOffer }] = await Promise.all([
    client.api.fetchProductOfferings(context),
    getAllBasicInformations(client, lineNumber, context),
  ]);
  return { offer: required(msisdnOffer, 'Line'), offerings };
}

export function getPromoProducts(
  client: Client,
  offerings: readonly ProductOffering[],
  context?: RequestContext,
): Promise<readonly Product[]> {
  const promotion = client.formatter.getCatalogByProductName(client.formatter.getPromotionProductName(), offerings);
  return readProductsOf(client, promotion, context);
}

export async function getSimDeliveryProducts(client: Client, context?: RequestContext): Promise<readonly Product[]> {
  const offerings = await client.api.fetchSubscribedProductOfferings(context);
  const delivery = offerings.find(offering => client.formatter.isSimDeliveryProductOffering(offering));
  return readProductsOf(client, delivery, context);
}

export async function readProductsOf(client: Client, offering: ProductOffering | undefined, context?: RequestContext) {
  return offering ? client.api.fetchProductsByProductOfferingOuid(offering.ouid, context) : [];
}

/** Returns the promotions that are still running on a line. */
export async function getSubscribedOccurrenceLimitedProducts(
  client: Client,
  subscriptionOuid: Ouid,
  context?: RequestContext,
): Promise<Product[]> {
  const products = await client.api.fetchProducts(undefined, context);
  const ofLine = products.filter(product => client.formatter.isProductParent(product, { ouid: subscriptionOuid }));
  return client.formatter
    .filterProductsByCharacteristic(ofLine, 'LIFE_CYCLE', 'OCCURRENCE_LIMITED')
    .filter(product => client.formatter.productIsNotTerminated(product));
}

export async function getProductOrders(client: Client, context?: RequestContext): Promise<FormattedOrder[]> {
  const [orders, resources, products, specifications] = await Promise.all([
    client.api.fetchPendingProductOrders(context),
    client.api.fetchResources(context),
    client.api.fetchProducts(undefined, context),
    client.api.fetchResourceSpecifications(context),
  ]);
  return client.formatter.formatOrders(orders, resources, products, specifications);
}

/** Returns null while the platform doesn't know the order yet. */
export async function getProductOrderBySandBoxUuid(
  client: Client,
  uuid: string,
  context?: RequestContext,
): Promise<ProductOrder | null> {
  return client.api.fetchProductOrderBySandBoxUuid(uuid, context);
}

export async function getNextPlan(
  client: Client,
  subscriptionOuid: Ouid,
  context?: RequestContext,
): Promise<NextPlan | null> {
  const { formatter } = client;
  const sandboxes = await client.api.fetchSandBoxes(context);
  const sandbox = formatter.getSubscriptionSandBoxByType(sandboxes, { subscriptionOuid, type: 'CHANGEPLAN' });
  if (sandbox?.status !== 'VALIDATED' || !sandbox.productOrder) return null;

  const offerings = await client.api.fetchSubscribedProductOfferings(context);
  const { allOptions, allBonus, allVouchers } = formatter.formatCatalog(offerings);
  const options = formatter.getOptionsAsSimpleArray(allOptions);
  const bonuses = [...allBonus, ...allVouchers];
  const products = productsOf(sandbox.productOrder);
  const priceOf = (code: string) => products.find(({ name }) => name === code)?.productPrices?.[0]?.price;
  return {
    options: formatter.getProductOfferingsByCategoryFromProducts(options, products),
    planCharacteristics: formatter.getProductPlanCharacteristics(sandbox.productOrder, offerings),
    uuid: sandbox.uuid,
    bonuses: formatter.getProductOfferingsByCategoryFromProducts(bonuses, products, 'BONUS,VOUCHER'),
    price: priceOf(formatter.getPlanProductName()) ?? null,
    voucher: priceOf('PVOUCHER') ?? null,
  };
}

export async function getResourceDeliveries(
  client: Client,
  context?: RequestContext,
): Promise<FormattedResourceDelivery[]> {
  const deliveries = await client.api.fetchResourceDeliveries(context);
  return Promise.all(
    deliveries.map(async delivery => {
      const events = await client.api.fetchResourceDeliveryEvent(delivery.deliveryId, context);
      return client.formatter.formatResourceDelivery(delivery, events);
    }),
  );
}
