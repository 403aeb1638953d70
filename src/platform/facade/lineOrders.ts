// Suspending, resuming and ending a line, and giving it another SIM or number.

import type { SimReplacement } from '../library/telco/existingLines';
import type { OpaqueRecord, OrderDraft, ProductOffering } from '../records';
import type { RequestContext } from '../transport';
import { getCatalog } from './catalogReads';
import type { Client } from './Client';
import type { LineReference, OrderAnswer, SimSwapRequest } from './orderRequests';
import { placeOf } from './placeOf';

type Act = Readonly<{ category: string; name: string; characteristics?: OpaqueRecord }>;

export async function suspendContract(
  client: Client,
  line: LineReference,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const name = client.formatter.getSuspensionProductName();
  const act = { category: 'SUSPENSION', name, characteristics: { SUSPENSION_REASON: 'CUSTOMER' } };
  return client.api.createProductOrder(await startActOrder(client, line, act, context), context);
}

export async function unsuspendContract(
  client: Client,
  line: LineReference,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const act = { category: 'REACTIVATION', name: client.formatter.getReactivationProductName() };
  return client.api.createProductOrder(await startActOrder(client, line, act, context), context);
}

export async function terminateContract(
  client: Client,
  line: LineReference,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const order = client.formatter.buildTerminateContractProductOrder({
    customer: { ouid: line.customerOuid },
    offerings: await client.api.fetchProductOfferings(context),
    subscription: { ouid: line.subscriptionOuid, billingAccountOuid: line.billingAccountOuid },
    description: client.getChannel(),
  });
  return client.api.createProductOrder(order, context);
}

export async function createRevertTerminationOrder(
  client: Client,
  { subscriptionOuid: parentProductOuid, ...request }: LineReference & { offerings: readonly ProductOffering[] },
  context?: RequestContext,
): Promise<OrderAnswer> {
  const order = client.formatter.createRevertTerminationOrder({ ...request, parentProductOuid });
  return client.api.createProductOrder(order, context);
}

export async function simSwap(client: Client, request: SimSwapRequest, context?: RequestContext): Promise<OrderAnswer> {
  const { formatter } = client;
  const act = { category: 'CHANGE_RESOURCE', name: formatter.getSimSwapProductName() };
  const order = await startActOrder(client, request, act, context);
  const catalog = await getCatalog(client, true, context);
  const place = placeOf(request);
  const good = formatter.getCatalogByProductName(formatter.getESimGoodProductName(), catalog.GOOD ?? []);
  if (request.isEsim && good) formatter.addOfferingToOrder(order, { ...place, offering: good });
  formatter.addSimOrEsimToProductOrder(order, catalog, place, request);
  return client.api.createProductOrder(order, context);
}

export async function msisdnSwap(
  client: Client,
  request: LineReference & { newNumber: string },
  context?: RequestContext,
): Promise<OrderAnswer> {
  const { formatter } = client;
  const act = { category: 'CHANGE_RESOURCE', name: formatter.getMsisdnSwapProductName() };
  const order = await startActOrder(client, request, act, context);
  const catalog = await getCatalog(client, true, context);
  const offering = formatter.requireOffering(formatter.getMsisdnResourceProductName(), catalog.RESOURCE);
  formatter.addOfferingToOrder(order, { ...placeOf(request), offering }).productSerialNumber = request.newNumber;
  return client.api.createProductOrder(order, context);
}

export async function orderSimReplacement(
  client: Client,
  request: SimReplacement,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const offerings = await client.api.fetchProductOfferings(context);
  const order = client.formatter.buildSimReplacementOrder({ ...request, offerings, description: client.getChannel() });
  return client.api.createProductOrder(order, context);
}

async function startActOrder(
  client: Client,
  line: LineReference,
  act: Act,
  context?: RequestContext,
): Promise<OrderDraft> {
  const { customerOuid, billingAccountOuid, subscriptionOuid: parentProductOuid } = line;
  const offerings = await client.api.fetchProductOfferings(context);
  const request = { customerOuid, billingAccountOuid, parentProductOuid, offerings, description: client.getChannel() };
  return client.formatter.buildOperationOrder(request, act);
}
