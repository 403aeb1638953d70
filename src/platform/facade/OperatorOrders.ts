/*
 * Builds this operator's own orders with the formatter and sends them to the platform. The order
 * for a SIM goes out through the inherited `signUp`, and the others go straight to
 * `createProductOrder`. Orders for the data subsidy either start from an offering's name, looked
 * up in the price list, or from a product that the customer already holds. In the second case the
 * order carries a copy of that product, with an action that says what happens to it.
 */
import { NOTIFICATION_ACT, type NotificationRequest, type SingleProductRequest } from '../library/app/orders';
import { NO_OWNER } from '../library/core/drafts';
import { required } from '../library/required';
import type { Ouid, Product } from '../records';
import type { Fetch, PlatformConfig, RequestContext } from '../transport';
import { IdentityCheck } from './IdentityCheck';
import type { FirstSimRequest, OrderAnswer } from './orderRequests';

/**
 * `product` is one that the customer already has. Both methods that take this request put a copy
 * of it in the order, not the caller's object.
 */
type HeldProductRequest = Readonly<{ customerOuid: Ouid; product: Product; notificationContact?: string | null }>;

// Seen through this type, the facade lacks the operation that this operator gives other arguments.
const Facade: new (config: () => PlatformConfig, fetch: Fetch) => Omit<IdentityCheck, 'orderSim'> = IdentityCheck;

/** The orders that only this operator has. */
export class OperatorOrders extends Facade {
  /** A SIM, its line and its number, ordered for the customer 0. The token tells the platform who that is. */
  async orderSim(request: FirstSimRequest, context?: RequestContext): Promise<OrderAnswer> {
    const { login, formattedCatalog: catalog, taxExemptions } = request;
    const { formatter } = this;
    // Later entries win, so `NO_OWNER` and the fields after it replace fields of the same name in
    // `request`.
    const productOrder = formatter.buildNewSimOrder({
      ...request,
      ...NO_OWNER,
      isEsim: false,
      notificationContact: login.email,
      description: this.getChannel(),
    });
    // The return value is dropped, so this relies on `addProductToOrder` changing `productOrder`
    // itself. It has to happen before `signUp`, which sends the order. The exemptions get the same
    // customer `'0'` as the call below.
    for (const exemption of formatter.instantiateTaxExemptions('0', taxExemptions, catalog?.CUSTOMER)) {
      formatter.addProductToOrder(exemption, productOrder);
    }
    const paymentMeanOfferings = catalog?.PAYMENT_MEAN;
    return this.signUp({ ...request, productOrder, paymentMeanOfferings, customerOuid: '0' }, context);
  }

  /** Has a statement mailed. The characteristics are `notificationType`, `historyStartDate` and `historyEndDate`. */
  async createTransactionHistoryNotificationOrder(
    request: NotificationRequest,
    context?: RequestContext,
  ): Promise<OrderAnswer> {
    const order = this.formatter.createNotificationOrder({ ...request, priority: 'transactionHistory' });
    // Names what `required` reports when no order could be built. Without a `customerOuid` that is
    // the customer; with one, it is the offering for the notification.
    const missing = request.customerOuid ? `${NOTIFICATION_ACT} Product offering` : 'Customer';
    return this.api.createProductOrder(required(order, missing), context);
  }

  // The government's data subsidy.

  registerToJaringanPrihatin(request: SingleProductRequest, context?: RequestContext): Promise<OrderAnswer> {
    return this.orderSingleProduct('PRIHATIN_REGISTRATION_REQUEST', request, context);
  }

  redeemOfJaringanPrihatin(request: SingleProductRequest, context?: RequestContext): Promise<OrderAnswer> {
    return this.orderSingleProduct('PRIHATIN_REDEMPTION_REQUEST', request, context);
  }

  /**
   * The request is spread first, so the fetched offerings, the given name and the client's channel
   * can't be overridden by it.
   */
  private async orderSingleProduct(productName: string, request: SingleProductRequest, context?: RequestContext) {
    const offerings = await this.api.fetchProductOfferings(context);
    const order = this.formatter.buildSingleProductOrder({
      ...request,
      offerings,
      productName,
      channel: this.getChannel(),
    });
    return this.api.createProductOrder(order, context);
  }

  unsubscribeToJaringanPrihatin(request: HeldProductRequest, context?: RequestContext): Promise<OrderAnswer> {
    const product = this.formatter.copyProduct(request.product);
    // `DELETE` applies to the product inside the order: ending the subsidy is itself a new order,
    // of category `ACT`.
    const order = this.formatter.addProductToOrder(product, this.startOrder('ACT', request), 'DELETE');
    return this.api.createProductOrder(order, context);
  }

  /** Takes the next occurrence of an offer that may be taken a limited number of times. */
  reloadLimitedOccurrenceOffer(
    request: HeldProductRequest & Readonly<{ category: string }>,
    context?: RequestContext,
  ): Promise<OrderAnswer> {
    const product = this.formatter.copyProduct(request.product);
    // Must come before the product is added, so that the `MODIFY` order carries the new
    // occurrence. It changes the copy in place, and the product in the request is left out of it.
    this.formatter.incrementCurrentOccurrenceCharacteristic(product);
    const order = this.formatter.addProductToOrder(product, this.startOrder(request.category, request), 'MODIFY');
    return this.api.createProductOrder(order, context);
  }

  /**
   * The default `'unused'` stands in only for an undefined contact. A null contact is passed on as
   * null.
   */
  private startOrder(category: string, { customerOuid, notificationContact = 'unused' }: HeldProductRequest) {
    return this.formatter.initProductOrder({
      customerOuid,
      notificationContact,
      category,
      description: this.getChannel(),
    });
  }
}
