/*
 * Registers, checks, links and removes means of payment, for the greater part by building an order
 * and sending it with `createProductOrder`. A credit card takes another way, through the
 * `updatePaymentMean` endpoint, and gives no answer back. The offerings that an order needs come
 * from the request or are fetched first. For Stripe, the platform's answer to the order carries
 * the result, which the formatter reads out of it.
 */
import type { CustomerIdentity } from '../library';
import type { StripeDetails } from '../library/core/paymentMeanProducts';
import type { StripeCheckResult, TokenisedCard } from '../library/telco/providerCards';
import type { NewPaymentMean, OrderOuid, Ouid, ProductOffering } from '../records';
import type { RequestContext } from '../transport';
import type { OrderAnswer, PaymentMeanChangeRequest, PaymentMeanRemovalRequest } from './orderRequests';
import { PurchaseOrders } from './PurchaseOrders';

/**
 * `channel` becomes the description of the order. The other fields describe the link itself.
 */
type LinkRequest = Readonly<{
  customerOuid: OrderOuid;
  billingAccountOuids: readonly Ouid[];
  paymentMeanOuid: Ouid;
  channel: string;
}>;

type StripeCheck = Readonly<{
  account: Readonly<{ email: string }>;
  stripeDetails: StripeDetails;
  paymentMeanOfferings?: readonly ProductOffering[] | null;
}>;

/**
 * Here the offerings are mandatory, unlike in `StripeCheck`, so `initStripePaymentMean` never has
 * to fetch them.
 */
type StripeInit = Pick<StripeCheck, 'account'> &
  Readonly<{ paymentMeanOfferings: readonly ProductOffering[]; customer: CustomerIdentity; amount: number }>;

type StripeIntent = Pick<StripeCheckResult, 'stripeCustomerId' | 'stripeIntentId' | 'stripeIntentStatus'> &
  Readonly<{ stripeIntentSecret?: string }>;

/** Registering, linking and removing means of payment. */
export class PaymentMeanOrders extends PurchaseOrders {
  async changePaymentMean(request: PaymentMeanChangeRequest, context?: RequestContext): Promise<OrderAnswer> {
    const offerings = await this.api.fetchProductOfferings(context);
    const order = this.formatter.buildChangePaymentMeanOrder({ ...request, offerings, description: this.getChannel() });
    return this.api.createProductOrder(order, context);
  }

  /** The means has ended when the answer comes: there is nothing to wait for. */
  async removePaymentMean(request: PaymentMeanRemovalRequest): Promise<OrderAnswer> {
    // Offerings and channel come from the caller, where `changePaymentMean` fetches the first and
    // asks the client for the second. Both are renamed to what the formatter expects, and the rest
    // of the request passes through unchanged.
    const { paymentMeanOfferings: offerings, channel: description, ...removal } = request;
    const order = this.formatter.buildUpdatePaymentMeanOrder({ ...removal, offerings, description, action: 'DELETE' });
    return this.api.createProductOrder(order);
  }

  async linkPaymentMeanBillingAccount(
    { channel, ...link }: LinkRequest,
    context?: RequestContext,
  ): Promise<OrderAnswer> {
    const offerings = await this.api.fetchProductOfferings(context);
    // The order is started with only its customer and description. `addPaymentMeanLink` then adds
    // the means and the billing accounts, and its return value is what gets sent.
    const order = this.formatter.initPaymentMeanOrder({ customerOuid: link.customerOuid, description: channel });
    return this.api.createProductOrder(this.formatter.addPaymentMeanLink(order, { ...link, offerings }), context);
  }

  async addCreditCardPaymentMean(card: Omit<TokenisedCard, 'offerings'>, context?: RequestContext): Promise<void> {
    // The offerings are needed only when the card doesn't state its `authorizedTransactionType`.
    // If it does, null is passed and no catalog is read.
    const offerings = card.authorizedTransactionType ? null : await this.readPaymentMeanOfferings(context);
    // Goes through the deprecated method, so its warning is logged on this path as well.
    await this.updatePaymentMean(this.formatter.createCreditCardPaymentMean({ ...card, offerings }), context);
  }

  /** @deprecated Use `changePaymentMean`. */
  async updatePaymentMean(paymentMean: NewPaymentMean, context?: RequestContext): Promise<void> {
    console.warn('updatePaymentMean is deprecated: use changePaymentMean.');
    await this.api.updatePaymentMean(paymentMean, context);
  }

  async checkStripePaymentMean(check: StripeCheck, context?: RequestContext): Promise<StripeCheckResult | undefined> {
    const { account, stripeDetails } = check;
    // Only null or undefined leads to a fetch. An empty list from the caller is used as it is.
    const offerings = check.paymentMeanOfferings ?? (await this.readPaymentMeanOfferings(context));
    const order = this.formatter.buildStripePaymentMeanCheckProductOrder(account.email, stripeDetails, offerings);
    return this.formatter.formatCheckStripePaymentMeanResult(await this.api.createProductOrder(order, context));
  }

  async initStripePaymentMean(init: StripeInit, context?: RequestContext): Promise<StripeIntent | undefined> {
    // An individual on the customer is used as it stands. Only when there is none is one made from
    // the customer's other data.
    const order = this.formatter.buildStripePaymentInitOrderProductOrder({
      offerings: init.paymentMeanOfferings,
      email: init.account.email,
      individual: init.customer.individual ?? this.formatter.createIndividualFromCustomer(init.customer),
      amount: init.amount,
    });
    // The intent's details come back as characteristics in the answer to the order. If there are
    // none, the result is undefined; otherwise just the four fields of `StripeIntent` are passed
    // on.
    const values = this.formatter.getStripeCharacteristics(await this.api.createProductOrder(order, context));
    if (!values) return undefined;
    const { stripeCustomerId, stripeIntentId, stripeIntentSecret, stripeIntentStatus } = values;
    return { stripeCustomerId, stripeIntentId, stripeIntentSecret, stripeIntentStatus };
  }

  private async readPaymentMeanOfferings(context?: RequestContext) {
    // Passes `true` where `changePlan` passes `false` to get the customer's own price list. A
    // catalog without payment means gives an empty list, so the callers need no check.
    return (await this.getCatalog(true, context)).PAYMENT_MEAN ?? [];
  }
}
