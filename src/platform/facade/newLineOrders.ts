// Ordering a SIM, and activating a line.

import type { DeliveryDetails, FormattedCatalog, ProductOwner, ProductPlace, TaxExemptions } from '../library';
import { isSubscription } from '../library/telco/offerOrders';
import type { NewIndividual, OrderableOffering, OrderDraft } from '../records';
import type { RequestContext } from '../transport';
import { getCatalog } from './catalogReads';
import type { Client } from './Client';
import type {
  ActivatingCustomer,
  ActivationChoices,
  ActivationRequest,
  NewLineChoices,
  NewSimRequest,
  OrderAnswer,
  SignUpPayment,
  VoucherOffer,
} from './orderRequests';
import { signUp } from './signUps';

type CustomerOrder = ProductOwner &
  Readonly<{
    notificationContact?: string | null;
    formattedCatalog?: FormattedCatalog | null;
    taxExemptions?: TaxExemptions;
  }>;

type SimDeliveryRequest = CustomerOrder & VoucherOffer & Readonly<{ deliveryCharacteristics?: DeliveryDetails | null }>;

/**
 * The number can be given by its serial number here, next to the `msisdnResourceOuid` of the other
 * choices.
 */
type OfferChoice = Readonly<{ offerings?: readonly OrderableOffering[] | null; msisdnSerialNumber?: string | null }>;

/**
 * The voucher is left out, as `initializeSubscription` has no step that adds one.
 */
type SubscriptionRequest = CustomerOrder & OfferChoice & Omit<NewLineChoices, 'voucher'>;

/**
 * `paymentMean` is left out because this order can link a registered means of payment but not
 * register a new one. The catalog is required, since a new line's plan and number are both added
 * from it.
 */
type LineActivationRequest = ActivationChoices &
  OfferChoice &
  Omit<SignUpPayment, 'paymentMean'> &
  Readonly<{ formattedCatalog: FormattedCatalog }>;

/**
 * `offerings` is what the customer chose, and `catalog` is the wider list in which her options are
 * looked up.
 */
type LineOffer = Readonly<{
  catalog: FormattedCatalog;
  offerings: readonly OrderableOffering[];
  taxExemptions: TaxExemptions;
}>;

/**
 * 0 stands for an owner that isn't known yet. A new line has no `subscription`, so its billing
 * account is 0, and so is a customer without an `ouid`.
 */
const ownerOf = ({ customer, subscription }: ActivationChoices): ProductOwner => ({
  customerOuid: customer.ouid ?? 0,
  billingAccountOuid: subscription?.billingAccountOuid ?? 0,
});

/** Orders a SIM with its line and number, for a customer who has an account. */
export async function orderNewSim(
  client: Client,
  request: NewSimRequest,
  context?: RequestContext,
): Promise<OrderAnswer> {
  // The order is built complete and then handed to `signUp` with the rest of the request, so
  // payment and `orderUuid` travel beside it. Without a catalog, `paymentMeanOfferings` is
  // undefined.
  const productOrder = client.formatter.buildNewSimOrder({ ...request, description: client.getChannel() });
  const paymentMeanOfferings = request.formattedCatalog?.PAYMENT_MEAN;
  return signUp(client, { ...request, productOrder, paymentMeanOfferings }, context);
}

/**
 * Activates a SIM. For a line that was ordered before, the options come from the customer's own price list. For a new
 * line they come from the public list.
 */
export async function activateSim(
  client: Client,
  request: ActivationRequest,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const { customer, subscription, paymentMean, orderUuid, billingAccountOuids, paymentMeanOuid } = request;
  const { formatter } = client;
  // The flag is true for a new line and selects the public list. It is false when a `subscription`
  // is given.
  const catalog = await getCatalog(client, !subscription, context);
  const owner = ownerOf(request);
  // The steps below all write into this one draft and their return values are dropped, so it must
  // exist before them and be sent only after the last.
  const order = formatter.createProductOrder({ ...owner, ...activationHead(client, request), category: 'SIGNUP' });

  // A validated customer isn't described again: `individual` is null, and the stored identity
  // supplies the document below. Otherwise a new individual is built from the customer and the
  // identifications in the request.
  const isKnown = customer.individual?.status === 'VALIDATED';
  const individual = isKnown ? null : formatter.createIndividualFromCustomer(customer, request.identifications);
  const document = formatter.getIdentificationWithNric((individual ?? customer.individual)?.identifications);
  const { newExemptions, taxExemptions } = exemptionsOf(client, customer, individual);

  // Extra offerings must hang on a line. For an ordered line that is its own `ouid`. A new line
  // has no product yet, so the `ouid` of the subscription offering takes its place.
  const targetProductOuid = (subscription ?? formatter.getSubscriptionOffering(catalog)).ouid;
  for (const offering of request.extraOfferings ?? []) {
    formatter.addOfferingToOrder(order, { ...owner, offering, targetProductOuid, taxExemptions });
  }
  // `owner` is spread after the request, so its zeros stand in for missing ids. A new line is
  // marked by a `subscriptionOuid` of 0. The number of the identity document serves as the serial
  // of the activation bonus.
  formatter.buildActivateSimOrder(order, catalog, {
    ...request,
    ...owner,
    subscriptionOuid: subscription?.ouid ?? 0,
    activationBonusSerial: document?.identificationId,
    taxExemptions,
  });

  // The setting decides only whether the new exemptions are added to the order as items. They
  // count for the prices either way, as `taxExemptions` already contains them.
  if (client.config().activationUpdateExemptions) {
    const currentExemptions = customer.taxExemption;
    formatter.addTaxExemptionsToOrder(order, {
      ...owner,
      currentExemptions,
      newExemptions,
      offerings: catalog.CUSTOMER,
    });
  }
  const payment = { paymentMean, paymentMeanOfferings: catalog.PAYMENT_MEAN, billingAccountOuids, paymentMeanOuid };
  return signUp(client, { ...payment, login: customer.login, productOrder: order, orderUuid }, context);
}

/**
 * `||` and not `??`, so that an empty email also falls back to the one in the login.
 */
function activationHead(client: Client, { customer, held }: ActivationChoices) {
  return { description: client.getChannel(), notificationContact: customer.email || customer.login?.email, held };
}

/** Prices depend on the exemptions that the customer has, and on those that she is entitled to. */
function exemptionsOf(client: Client, customer: ActivatingCustomer, individual?: NewIndividual | null) {
  // The held exemptions come first, then the new ones. A customer with one held and one new
  // exemption gets a list of two. Nothing is merged here, so `newExemptions` should hold only what
  // she doesn't have yet.
  const newExemptions = client.formatter.computeTaxExemptionsToInstantiate({ customer, individual });
  return { newExemptions, taxExemptions: [...(customer.taxExemption ?? []), ...newExemptions] };
}

/** Orders only a SIM and its delivery, without a line. */
export async function orderSim(
  client: Client,
  request: SimDeliveryRequest,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const { formattedCatalog: catalog, customerOuid, billingAccountOuid, voucher } = request;
  const { formatter } = client;
  // The delivery is looked up among the acts and the SIM among the goods. Without a catalog there
  // is nothing to look them up in, and the order is created without offerings.
  const offerings = catalog && [
    formatter.requireOffering(formatter.getSimDeliveryProductName(), catalog.allActs),
    formatter.requireOffering(formatter.getSimProductName(), catalog.GOOD),
  ];
  const head = { category: 'DELIVERY', description: client.getChannel() };
  const order = formatter.createProductOrder({ ...request, ...head, offerings });
  if (catalog) formatter.addVoucherToProductOrder(order, catalog, { customerOuid, billingAccountOuid }, { voucher });
  // Goes straight to the API and not through `signUp`, since this request has no login and no
  // means of payment.
  return client.api.createProductOrder(order, context);
}

/** Orders a line with its plan and number, without a SIM. */
export async function initializeSubscription(
  client: Client,
  request: SubscriptionRequest,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const { formattedCatalog: catalog, customerOuid, billingAccountOuid, portIn, bonuses } = request;
  // A default applies only to undefined, so both a missing number and an explicit null arrive as
  // null.
  const { msisdnResourceOuid: resourceOuid = null, msisdnSerialNumber: serialNumber } = request;
  const { formatter } = client;
  const chosen = request.offerings ?? [];
  // The catalog adds the plan and the subscription to the customer's choice. The lookup of the
  // subscription below depends on this.
  const offerings = catalog ? formatter.addPlanAndSubscriptionToProductOfferings(catalog, chosen) : chosen;
  const head = { category: 'SUBSCRIPTION', description: client.getChannel() };
  const order = formatter.createProductOrder({ ...request, ...head, offerings });

  if (catalog) {
    // Looks in the order's own offerings and not in the catalog, because the number, the
    // portability and the bonuses must point to the line that this order creates.
    const targetProductOuid = formatter.requireOffering(formatter.getSubscriptionProductName(), offerings).ouid;
    const place = { customerOuid, billingAccountOuid, targetProductOuid };
    formatter.addMsisdnToProductOrder(order, catalog, place, { resourceOuid, serialNumber, portIn });
    // A ported number needs both steps: `portIn` goes along with the number above, and the
    // portability is added here as a product of its own.
    if (portIn) formatter.addPortabilityInToOrder(order, catalog, { targetProductOuid }, portIn);
    formatter.addBonusesToProductOrder(order, catalog, place, { bonuses });
  }
  return client.api.createProductOrder(order, context);
}

/** Activates a line from `initializeSubscription`, or a new one. The order has the category "ACTIVATION". */
export async function activateLine(
  client: Client,
  request: LineActivationRequest,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const { customer, subscription, formattedCatalog: catalog, billingAccountOuids, paymentMeanOuid } = request;
  const { msisdnResourceOuid = null, msisdnSerialNumber = null, portIn, agreementSpecifications } = request;
  const { formatter } = client;
  const owner = ownerOf(request);
  // No new individual is built here, unlike in `activateSim`. The exemptions follow from the
  // identity that the customer already has.
  const { taxExemptions } = exemptionsOf(client, customer, customer.individual);
  const chosen = request.offerings ?? [];
  // An ordered line already has its subscription, so the order starts empty and `addOfferToLine`
  // adds the choice. A new line starts with the choice plus the plan and the subscription.
  const offerings = subscription ? [] : formatter.addPlanAndSubscriptionToProductOfferings(catalog, chosen);
  // The target is the ordered line or, for a new one, the subscription offering that was just
  // added.
  const place = { ...owner, targetProductOuid: (subscription ?? offerings.find(isSubscription))?.ouid };
  const head = { ...activationHead(client, request), category: 'ACTIVATION' };
  const order = formatter.createProductOrder({
    ...owner,
    ...head,
    offerings,
    taxExemptions,
    agreementSpecifications,
  });

  if (subscription) {
    // Must be awaited, as it reads the line's products before it writes to `order`. Otherwise the
    // order could be sent without the chosen offer.
    await addOfferToLine(client, order, place, { catalog, offerings: chosen, taxExemptions }, context);
  } else {
    const number = { msisdnResourceOuid, msisdnSerialNumber, portIn };
    formatter.addMsisdnAndPortaInProductToOrder(order, catalog, { ...owner, ...number, offerings });
  }
  // `!= null` lets an `ouid` of 0 through, while a missing one skips the link. The list of
  // accounts must be given too, but an empty list also passes this test.
  if (billingAccountOuids && paymentMeanOuid != null) {
    const link = { customerOuid: owner.customerOuid, paymentMeanOuid, billingAccountOuids };
    formatter.addPaymentMeanLink(order, { ...link, offerings: catalog.PAYMENT_MEAN ?? [] });
  }
  const document = formatter.getIdentificationWithNric(customer.individual?.identifications);
  const activationBonusSerial = document?.identificationId;
  formatter.buildActivateLineOrder(order, catalog, place, { ...request, taxExemptions, activationBonusSerial });
  return client.api.createProductOrder(order, context);
}

/**
 * Compares the choice with what the line already has and writes the result into `order`; it
 * returns nothing.
 */
async function addOfferToLine(
  client: Client,
  order: OrderDraft,
  place: ProductPlace,
  offer: LineOffer,
  context?: RequestContext,
) {
  const { catalog, offerings, taxExemptions } = offer;
  const { formatter } = client;
  // The reads don't depend on each other, so they run together. If either fails, the order is
  // still untouched.
  const [currentProducts, subscribed] = await Promise.all([
    client.api.fetchProductsWithBillingAccountOuids(String(place.billingAccountOuid), context),
    client.api.fetchSubscribedProductOfferings(context),
  ]);
  // Options are held back here, because they have to be compared with the current products. Of a
  // chosen option and a chosen bonus, only the bonus is added by this loop.
  for (const offering of offerings.filter(({ category }) => category.name !== 'OPTION')) {
    formatter.addOfferingToOrder(order, { ...place, offering, taxExemptions });
  }
  formatter.addNoChangeProductsToOrder(currentProducts, order);
  // The customer's subscribed options are appended to those of the catalog, so that an option she
  // has can be found even if the catalog doesn't list it. An option in both appears twice, the
  // catalog's entry first.
  const optionOfferings = [...(catalog.OPTION ?? []), ...(formatter.formatCatalog(subscribed).OPTION ?? [])];
  formatter.addOptionProductsToOrder(order, place, { currentProducts, offerings, optionOfferings, taxExemptions });
}
