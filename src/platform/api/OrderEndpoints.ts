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
import { asList, asRecord } from './ApiRoots';
import { CustomerEndpoints } from './CustomerEndpoints';

/** Products, orders and the sandboxes that hold unfinished ones. */
export class OrderEndpoints extends CustomerEndpoints {
  fetchProducts({ begin, end, status }: Partial<Period> & { status?: string } = {}, context?: RequestContext) {
    const period = Number.isInteger(begin) && Number.isInteger(end) ? { begin, end } : undefined;
    const query = uriFilter({ ...period, status: status || undefined });
    return asList<Product>(this.fetchFromPrivateApi('/product' + query, context));
  }

  fetchProductsByProductOfferingOuid(productOfferingOuid: Ouid, context?: RequestContext) {
    return asList<Product>(
      this.fetchFromPrivateApi(path`/product/productOfferingOuid/${productOfferingOuid}`, context),
    );
  }

  createProductOrder(productOrder: OrderDraft, context?: RequestContext) {
    return asRecord<OrderSubmissionResult>(this.postToPrivateApi('/productOrder', productOrder, context));
  }

  /** An order without an account. With a uuid it takes the place of the order sent before. */
  postProductOrder(productOrder: OrderDraft, uuid?: string | null, context?: RequestContext) {
    return asRecord<OrderSubmissionResult>(
      uuid
        ? this.putToPublicApi(path`/productOrder/uuid/${uuid}`, productOrder, context)
        : this.postToPublicApi('/productOrder', productOrder, context),
    );
  }

  signUp(request: SignupRequest, uuid?: string | null, context?: RequestContext) {
    return asRecord<OrderSubmissionResult>(
      uuid
        ? this.putToPublicApi(path`/productOrder/signup/uuid/${uuid}`, request, context)
        : this.postToPublicApi('/productOrder/signup', request, context),
    );
  }

  fetchPendingSignUp(uuid: string, isPrivate: boolean, context?: RequestContext) {
    const root = isPrivate ? this.getRootPrivateUrl() : this.getRootPublicUrl();
    return asRecord<ProductOrder>(this.fetchFromApi(root + path`/productOrder/signup/uuid/${uuid}`, context));
  }

  fetchPendingProductOrders(context?: RequestContext) {
    return asList<ProductOrder>(this.fetchFromPrivateApi('/productOrder', context));
  }

  fetchProductOrderBySandBoxUuid(uuid: string, context?: RequestContext) {
    return asRecord<ProductOrder>(this.fetchFromPrivateApi(path`/productOrder/sandBoxUuid/${uuid}`, context));
  }

  fetchSandBoxes(context?: RequestContext) {
    return asList<SandBoxRecord>(this.fetchFromPrivateApi('/sandBox', context));
  }

  deleteSandBoxByUuid(uuid: string, context?: RequestContext) {
    return this.deleteToPrivateApi(path`/sandBox/uuid/${uuid}`, undefined, context);
  }

  addNoteToSandBoxProductOrder(uuid: string, note: OrderNote, context?: RequestContext) {
    return asRecord<OrderSubmissionResult>(
      this.postToPrivateApi(path`/sandBox/uuid/${uuid}/productOrder/note`, note, context),
    );
  }

  addOrderItemsToSandBoxProductOrder(uuid: string, orderItems: readonly OrderItemDraft[], context?: RequestContext) {
    return asRecord<OrderSubmissionResult>(
      this.postToPrivateApi(path`/sandBox/uuid/${uuid}/productOrder/orderItems`, orderItems, context),
    );
  }

  /** The new identifier stands under the name of its type. */
  generateId(type: string, context?: RequestContext) {
    return asRecord<Characteristics>(this.fetchFromPublicApi(path`/sandBox/generateId/type/${type}`, context));
  }

  checkWalletForfeiture(context?: RequestContext) {
    return this.fetchFromPrivateApi('/sandBox/checkWalletForfeiture', context);
  }
}
