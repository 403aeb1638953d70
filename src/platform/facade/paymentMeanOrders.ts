// Registering, linking and removing means of payment.

import type { CustomerIdentity } from '../library';
import type { StripeDetails } from '../library/core/paymentMeanProducts';
import type { StripeCheckResult, TokenisedCard } from '../library/telco/providerCards';
import type { NewPaymentMean, OrderOuid, Ouid, ProductOffering } from '../records';
import type { RequestContext } from '../transport';
import { getCatalog } from './catalogReads';
import type { Client } from './Client';
import type { OrderAnswer, PaymentMeanChangeRequest, PaymentMeanRemovalRequest } from './orderRequests';

/**
 * One means of payment can be linked to several billing accounts in a single order. `channel`
 * becomes the order's description and isn't part of the link itself.
 */
type LinkRequest = Readonly<{
  customerOuid: OrderOuid;
  billingAccountOuids: readonly Ouid[];
  paymentMeanOuid: Ouid;
  channel: string;
}>;

/**
 * When `paymentMeanOfferings` is absent or null, `checkStripePaymentMean` reads the list from the
 * catalogue. An empty list counts as given and is used as it is.
 */
type StripeCheck = Readonly<{
  account: Readonly<{ email: string }>;
  stripeDetails: StripeDetails;
  paymentMeanOfferings?: readonly ProductOffering[] | null;
}>;

type StripeInit = Pick<StripeCheck, 'account'> &
  Readonly<{ paymentMeanOfferings: readonly ProductOffering[]; customer: CustomerIdentity; amount: number }>;

type StripeIntent = Pick<StripeCheckResult, 'stripeCustomerId' | 'stripeIntentId' | 'stripeIntentStatus'> &
  Readonly<{ stripeIntentSecret?: string }>;

export async function changePaymentMean(
  client: Client,
  request: PaymentMeanChangeRequest,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const offerings = await client.api.fetchProductOfferings(context);
  // `offerings` and `description` come after the spread, so the fetched list and the client's
  // channel win over fields of the same name in the request.
  const order = client.formatter.buildChangePaymentMeanOrder({
    ...request,
    offerings,
    description: client.getChannel(),
  });
  return client.api.createProductOrder(order, context);
}

/** Removes a means of payment. When the answer comes this is done, so the caller needn't wait for the order to end. */
export async function removePaymentMean(client: Client, request: PaymentMeanRemovalRequest): Promise<OrderAnswer> {
  // The builder takes `offerings` and `description`, so two fields are renamed and the rest passes
  // through as `removal`. The offerings come from the caller: unlike a change or a link, a removal
  // doesn't fetch them.
  const { paymentMeanOfferings: offerings, channel: description, ...removal } = request;
  const order = client.formatter.buildUpdatePaymentMeanOrder({ ...removal, offerings, description, action: 'DELETE' });
  return client.api.createProductOrder(order);
}

/**
 * Builds the order in two steps: a head with the customer and the description, then the link. The
 * customer goes into both, while `channel` is split off so that it doesn't end up among the link's
 * fields.
 */
export async function linkPaymentMeanBillingAccount(
  client: Client,
  { channel, ...link }: LinkRequest,
  context?: RequestContext,
): Promise<OrderAnswer> {
  const offerings = await client.api.fetchProductOfferings(context);
  const order = client.formatter.initPaymentMeanOrder({ customerOuid: link.customerOuid, description: channel });
  return client.api.createProductOrder(client.formatter.addPaymentMeanLink(order, { ...link, offerings }), context);
}

export async function addCreditCardPaymentMean(
  client: Client,
  card: Omit<TokenisedCard, 'offerings'>,
  context?: RequestContext,
): Promise<void> {
  // A card with an `authorizedTransactionType` is built with null offerings, which saves reading
  // the catalogue. For other cards the list is read first, because the formatter gets it together
  // with the card.
  const offerings = card.authorizedTransactionType ? null : await readPaymentMeanOfferings(client, context);
  await updatePaymentMean(client, client.formatter.createCreditCardPaymentMean({ ...card, offerings }), context);
}

/** @deprecated Use `changePaymentMean`. */
export async function updatePaymentMean(
  client: Client,
  paymentMean: NewPaymentMean,
  context?: RequestContext,
): Promise<void> {
  console.warn('updatePaymentMean is deprecated: use changePaymentMean.');
  await client.api.updatePaymentMean(paymentMean, context);
}

export async function checkStripePaymentMean(
  client: Client,
  check: StripeCheck,
  context?: RequestContext,
): Promise<StripeCheckResult | undefined> {
  const { account, stripeDetails } = check;
  const offerings = check.paymentMeanOfferings ?? (await readPaymentMeanOfferings(client, context));
  const order = client.formatter.buildStripePaymentMeanCheckProductOrder(account.email, stripeDetails, offerings);
  return client.formatter.formatCheckStripePaymentMeanResult(await client.api.createProductOrder(order, context));
}

export async function initStripePaymentMean(
  client: Client,
  init: StripeInit,
  context?: RequestContext,
): Promise<StripeIntent | undefined> {
  // An individual given with the customer is used as it is; otherwise the formatter makes one from
  // the customer's own data.
  const order = client.formatter.buildStripePaymentInitOrderProductOrder({
    offerings: init.paymentMeanOfferings,
    email: init.account.email,
    individual: init.customer.individual ?? client.formatter.createIndividualFromCustomer(init.customer),
    amount: init.amount,
  });
  const values = client.formatter.getStripeCharacteristics(await client.api.createProductOrder(order, context));
  // An answer without Stripe values gives undefined, not an error, so the caller must check for it
  // before going on with the payment.
  if (!values) return undefined;
  // Copies the four fields by name, so that anything else among the values stays out of the
  // result.
  const { stripeCustomerId, stripeIntentId, stripeIntentSecret, stripeIntentStatus } = values;
  return { stripeCustomerId, stripeIntentId, stripeIntentSecret, stripeIntentStatus };
}

/**
 * A catalogue without a `PAYMENT_MEAN` group gives an empty list, so callers needn't handle a
 * missing one.
 */
async function readPaymentMeanOfferings(client: Client, context?: RequestContext) {
  return (await getCatalog(client, true, context)).PAYMENT_MEAN ?? [];
}
