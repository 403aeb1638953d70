// The reads that only this operator has.

import { type BonusInfo } from '../library';
import type {
  DeliveryCheckRequest,
  DeliveryEligibility,
  DropshipLocationRequest,
  DropshipLocations,
  OpaqueRecord,
  Product,
} from '../records';
import type { RequestContext } from '../transport';
import type { OperatorClient } from './Client';
import { readProductsOf } from './lineReads';

/**
 * Reads the offerings on each call and lets the formatter take the bonus from them by product
 * name. It needs no line or customer as an argument.
 */
export async function getBonus(
  client: OperatorClient,
  productName: string,
  context?: RequestContext,
): Promise<BonusInfo> {
  return client.formatter.getBonusInfo(productName, await client.api.fetchProductOfferings(context));
}

export function getActivationBonus(client: OperatorClient, context?: RequestContext): Promise<BonusInfo> {
  return getBonus(client, 'BZACTIVATION', context);
}

export function getGodchildBonus(client: OperatorClient, context?: RequestContext): Promise<BonusInfo> {
  return getBonus(client, 'BGODCHILD', context);
}

export async function getDirectBankingOrderId(
  client: OperatorClient,
  context?: RequestContext,
): Promise<string | undefined> {
  // The platform's answer can be null, and the caller then gets undefined and no error.
  return (await client.api.generateId('directBankingOrderId', context))?.directBankingOrderId;
}

export function postDeliveryCheck(
  client: OperatorClient,
  request: DeliveryCheckRequest,
  context?: RequestContext,
): Promise<DeliveryEligibility | null> {
  return client.api.postDeliveryCheck(request, context);
}

export function postDropshipLocationRequest(
  client: OperatorClient,
  request: DropshipLocationRequest,
  context?: RequestContext,
): Promise<DropshipLocations | null> {
  return client.api.postDropshipLocationRequest(request, context);
}

// The government's data subsidy.

export function getJaringanPrihatinEligibility(
  client: OperatorClient,
  context?: RequestContext,
): Promise<OpaqueRecord | null> {
  return client.api.getJaringanPrihatinEligiblity(context);
}

export function getCurrentJaringanPrihatinRegistration(
  client: OperatorClient,
  context?: RequestContext,
): Promise<Product | undefined> {
  // This is the product that results from a registration. The order for it uses another name,
  // PRIHATIN_REGISTRATION_REQUEST, so the two can't be swapped.
  return findProductWithoutEnd(client, 'PRIHATIN_REGISTRATION', context);
}

export function getLimitedOccurrenceJaringanPrihatinSachet(
  client: OperatorClient,
  context?: RequestContext,
): Promise<Product | undefined> {
  return findProductWithoutEnd(client, 'TZDATASP1H2GBB40', context);
}

/**
 * Goes from the offerings the customer has subscribed to, to those with the given name, and then
 * to their products. The products are read last because that read needs the offerings found
 * before.
 */
async function findProductWithoutEnd(client: OperatorClient, offeringName: string, context?: RequestContext) {
  const offerings = await client.api.fetchSubscribedProductOfferings(context);
  const products = await readProductsOf(
    client,
    client.formatter.getCatalogByProductName(offeringName, offerings),
    context,
  );
  // Any end date rules a product out, even one that is still to come. If several have none, the
  // first in the list is taken, and if there is none at all the result is undefined.
  return products.find(product => !product.endDateTime);
}
