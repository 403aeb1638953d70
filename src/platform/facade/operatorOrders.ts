// The orders that only this operator has.

import type { NotificationRequest, SingleProductRequest } from '../library/app/orders';
import { NO_OWNER, NOTIFICATION_ACT } from '../library/names';
import { required } from '../library/required';
import type { Ouid, Product } from '../records';
import type { RequestContext } from '../transport';
import type { OperatorClient } from './Client';
import type { FirstSimRequest, OrderAnswer } from './orderRequests';
import { signUp } from './signUps';

/**
 * `product` is one that the customer already has. The functions below copy it before they put it
 * into an order.
 */
type HeldProductRequest = Readonly<{ customerOuid: Ouid; product: Product; notificationContact?: string | null }>;

/** Orders a SIM with its line and number. The order gives 0 as the customer, whom the platform knows from the token. */
export async function orderSim(
  client: OperatorClient,
  request: FirstSimRequest,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const { login, formattedCatalog: catalog, taxExemptions } = request;
  const { formatter } = client;
  // The order of the spreads matters: `NO_OWNER` and `isEsim` come after the request and override
  // any values in it. The contact is the login's email for the same reason.
  const productOrder = formatter.buildNewSimOrder({
    ...request,
    ...NO_OWNER,
    isEsim: false,
    notificationContact: login.email,
    description: client.getChannel(),
  });
  // Each exemption becomes an item of the order itself, made out to customer 0 like the rest. They
  // have to be added before `signUp` sends the order.
  for (const exemption of formatter.instantiateTaxExemptions('0', taxExemptions, catalog?.CUSTOMER)) {
    formatter.addProductToOrder(exemption, productOrder);
  }
  const paymentMeanOfferings = catalog?.PAYMENT_MEAN;
  // `customerOuid` comes last, so that an owner in the request can't replace the 0 here either.
  return signUp(client, { ...request, productOrder, paymentMeanOfferings, customerOuid: '0' }, context);
}

/**
 * Asks the platform to mail a statement. The characteristics are `notificationType`, `historyStartDate` and
 * `historyEndDate`.
 */
export async function createTransactionHistoryNotificationOrder(
  client: OperatorClient,
  request: NotificationRequest,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const order = client.formatter.createNotificationOrder({ ...request, priority: 'transactionHistory' });
  // Names what is lacking if no order could be built. A request without a customer, or with the
  // number 0, gives "Customer". With a customer, the lack must lie in the product offering.
  const missing = request.customerOuid ? `${NOTIFICATION_ACT} Product offering` : 'Customer';
  return client.api.createProductOrder(required(order, missing), context);
}

// The government's data subsidy.

export function registerToJaringanPrihatin(
  client: OperatorClient,
  request: SingleProductRequest,
  context?: RequestContext,
): Promise<OrderAnswer> {
  // Registration and redemption differ only in the name of the product that is ordered.
  return orderSingleProduct(client, 'PRIHATIN_REGISTRATION_REQUEST', request, context);
}

export function redeemOfJaringanPrihatin(
  client: OperatorClient,
  request: SingleProductRequest,
  context?: RequestContext,
): Promise<OrderAnswer> {
  return orderSingleProduct(client, 'PRIHATIN_REDEMPTION_REQUEST', request, context);
}

/**
 * Fetches the offerings anew for each order, and the formatter picks the one called `productName`
 * from them. The request is spread first, so it can't override the name or the channel.
 */
async function orderSingleProduct(
  client: OperatorClient,
  productName: string,
  request: SingleProductRequest,
  context?: RequestContext,
) {
  const offerings = await client.api.fetchProductOfferings(context);
  const order = client.formatter.buildSingleProductOrder({
    ...request,
    offerings,
    productName,
    channel: client.getChannel(),
  });
  return client.api.createProductOrder(order, context);
}

export function unsubscribeToJaringanPrihatin(
  client: OperatorClient,
  request: HeldProductRequest,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const product = client.formatter.copyProduct(request.product);
  // The product is put into a fresh order with the action DELETE, which is what ends it. The
  // registration above orders a product by name instead.
  const order = client.formatter.addProductToOrder(product, startOrder(client, 'ACT', request), 'DELETE');
  return client.api.createProductOrder(order, context);
}

/** Orders one more use of an offer that can be used only a limited number of times. */
export function reloadLimitedOccurrenceOffer(
  client: OperatorClient,
  request: HeldProductRequest & Readonly<{ category: string }>,
  context?: RequestContext,
): Promise<OrderAnswer> {
  // The count is raised in place, so it has to be done on a copy. Otherwise the caller's product
  // would change even if the platform refused the order.
  const product = client.formatter.copyProduct(request.product);
  client.formatter.incrementCurrentOccurrenceCharacteristic(product);
  // MODIFY changes the product that the customer has, with its raised count, and doesn't order a
  // second one.
  const order = client.formatter.addProductToOrder(product, startOrder(client, request.category, request), 'MODIFY');
  return client.api.createProductOrder(order, context);
}

/**
 * The default contact applies only when the field is left out. A null is passed on as null.
 */
function startOrder(
  client: OperatorClient,
  category: string,
  { customerOuid, notificationContact = 'unused' }: HeldProductRequest,
) {
  return client.formatter.initProductOrder({
    customerOuid,
    notificationContact,
    category,
    description: client.getChannel(),
  });
}
