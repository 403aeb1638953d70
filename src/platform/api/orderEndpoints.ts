// Products, orders, and the sandboxes that hold unfinished orders.

import type {
  Characteristics,
  OrderDraft,
  OrderItemDraft,
  OrderNote,
  OrderSubmissionResult,
  Ouid,
  Product,
  ProductOrder,
  SandBoxRecord,
  SignupRequest,
} from '../records';
import type { RequestContext } from '../transport';
import { path, uriFilter, type Period } from './addresses';
import { asList, asRecord, type ApiRoots } from './ApiRoots';
import { findAnswer } from './sentOrders';

export function fetchProducts(
  roots: ApiRoots,
  { begin, end, status }: Partial<Period> & { status?: string } = {},
  context?: RequestContext,
) {
  const period = Number.isInteger(begin) && Number.isInteger(end) ? { begin, end } : undefined;
  const query = uriFilter({ ...period, status: status || undefined });
  return asList<Product>(roots.fetchFromPrivateApi('/product' + query, context));
}

export function fetchProductsByProductOfferingOuid(
  roots: ApiRoots,
  productOfferingOuid: Ouid,
  context?: RequestContext,
) {
  return asList<Product>(roots.fetchFromPrivateApi(path`/product/productOfferingOuid/${productOfferingOuid}`, context));
}

/**
 * Sends an order that the platform only checks, or that the app completes later. Nothing is bought yet, so a lost
 * answer does no harm.
 */
export function draftProductOrder(roots: ApiRoots, productOrder: OrderDraft, context?: RequestContext) {
  return asRecord<OrderSubmissionResult>(roots.postToPrivateApi('/productOrder', productOrder, context));
}

/**
 * Sends an order of a signed-in customer. Null or an error means that the platform hasn't accepted it. Throws
 * `OrderOutcomeUnknown` if the client can't find out. In `platform/library`, the function of the same name only builds
 * an order.
 */
export function createProductOrder(roots: ApiRoots, productOrder: OrderDraft, context?: RequestContext) {
  const submission = draftProductOrder(roots, productOrder, context);
  if (productOrder.state === 'HELD') return submission;
  return findAnswer(roots, productOrder, submission, context);
}

/** Sends the order of a customer without an account. With a uuid, it replaces the order sent under that uuid. */
export function postProductOrder(
  roots: ApiRoots,
  productOrder: OrderDraft,
  uuid?: string | null,
  context?: RequestContext,
) {
  return asRecord<OrderSubmissionResult>(
    uuid
      ? roots.putToPublicApi(path`/productOrder/uuid/${uuid}`, productOrder, context)
      : roots.postToPublicApi('/productOrder', productOrder, context),
  );
}

export function signUp(roots: ApiRoots, request: SignupRequest, uuid?: string | null, context?: RequestContext) {
  return asRecord<OrderSubmissionResult>(
    uuid
      ? roots.putToPublicApi(path`/productOrder/signup/uuid/${uuid}`, request, context)
      : roots.postToPublicApi('/productOrder/signup', request, context),
  );
}

export function fetchPendingSignUp(roots: ApiRoots, uuid: string, isPrivate: boolean, context?: RequestContext) {
  const root = isPrivate ? roots.getRootPrivateUrl() : roots.getRootPublicUrl();
  return asRecord<ProductOrder>(roots.fetchFromApi(root + path`/productOrder/signup/uuid/${uuid}`, context));
}

export function fetchPendingProductOrders(roots: ApiRoots, context?: RequestContext) {
  return asList<ProductOrder>(roots.fetchFromPrivateApi('/productOrder', context));
}

export function fetchProductOrderBySandBoxUuid(roots: ApiRoots, uuid: string, context?: RequestContext) {
  return asRecord<ProductOrder>(roots.fetchFromPrivateApi(path`/productOrder/sandBoxUuid/${uuid}`, context));
}

export function fetchSandBoxes(roots: ApiRoots, context?: RequestContext) {
  return asList<SandBoxRecord>(roots.fetchFromPrivateApi('/sandBox', context));
}

export function deleteSandBoxByUuid(roots: ApiRoots, uuid: string, context?: RequestContext) {
  return roots.deleteToPrivateApi(path`/sandBox/uuid/${uuid}`, undefined, context);
}

export function addNoteToSandBoxProductOrder(roots: ApiRoots, uuid: string, note: OrderNote, context?: RequestContext) {
  return asRecord<OrderSubmissionResult>(
    roots.postToPrivateApi(path`/sandBox/uuid/${uuid}/productOrder/note`, note, context),
  );
}

export function addOrderItemsToSandBoxProductOrder(
  roots: ApiRoots,
  uuid: string,
  orderItems: readonly OrderItemDraft[],
  context?: RequestContext,
) {
  return asRecord<OrderSubmissionResult>(
    roots.postToPrivateApi(path`/sandBox/uuid/${uuid}/productOrder/orderItems`, orderItems, context),
  );
}

/** Returns the new identifier in a record, whose key is the requested type. */
export function generateId(roots: ApiRoots, type: string, context?: RequestContext) {
  return asRecord<Characteristics>(roots.fetchFromPublicApi(path`/sandBox/generateId/type/${type}`, context));
}

export function checkWalletForfeiture(roots: ApiRoots, context?: RequestContext) {
  return roots.fetchFromPrivateApi('/sandBox/checkWalletForfeiture', context);
}
