// Cards that a payment provider stores: replacing the customer's card, and reading the provider's answers.

import type {
  Characteristics,
  NewPaymentMean,
  OrderDraft,
  OrderOuid,
  OrderSubmissionResult,
  Ouid,
  PaymentMeanInit,
  ProductOffering,
  SignupRequest,
} from '../../records';
import { setProductCharacteristicsByName } from '../core/characteristics';
import { addOfferingToOrder } from '../core/drafts';
import { addProductToOrder, requireOffering, type OrderHead } from '../core/orders';
import {
  addPaymentMeanLink,
  buildPaymentMeanProduct,
  initPaymentMeanOrder,
  type StripeDetails,
} from '../core/paymentMeanProducts';
import {
  createCreditCardPaymentMean as createCreditCardPaymentMeanInCore,
  createPaymentMean,
  type CreditCard,
  type TransactionType,
} from '../core/paymentMeans';
import { MEANS_OF_THIS_ORDER, STRIPE_OFFERING } from '../names';
import type { ProviderPaymentMean } from './orderTypes';

/**
 * Builds payment means and orders for cards that a provider holds, and picks tokens and results
 * out of the platform's answers. A change of card gets a new order with the provider's product
 * and, if billing accounts are given, a link from them to the new card. A sign-up has the payment
 * product added to the order that it already carries. The functions that read answers accept null
 * and then return null or undefined.
 */
type PaymentMeanChange = Pick<OrderHead, 'customerOuid' | 'description'> &
  Readonly<{
    offerings: readonly ProductOffering[];
    currentPaymentMeanOuid: OrderOuid;
    newPaymentMean: ProviderPaymentMean;
    billingAccountOuids?: readonly Ouid[] | null;
  }>;

type PaidSignup = SignupRequest &
  Readonly<{ offerings: readonly ProductOffering[]; paymentMean: NewPaymentMean; customerOuid?: OrderOuid }>;

export type TokenisedCard = CreditCard & Readonly<{ token?: string }>;

export type StripeCheckResult = StripeDetails & Readonly<{ paymentMeanType?: string; stripeIntentStatus?: string }>;

/**
 * Pairs each provider with the offering to order and the characteristics to write on its product.
 * Any other type throws, and `buildChangePaymentMeanOrder` calls this first, so no order has been
 * started by then.
 */
function providerProductOf({ type, braintreeNonce, stripeCustomerId, stripeIntentId }: ProviderPaymentMean) {
  if (type === 'BRAINTREE') return { name: 'BRAINTREEPAYMENTMEAN', values: { braintreeNonce } };
  if (type === 'STRIPE') return { name: STRIPE_OFFERING, values: { stripeCustomerId, stripeIntentId } };
  throw new Error('Payment type not supported');
}

/**
 * The token is taken off before the core builds the payment mean from the remaining card fields,
 * then added to the finished characteristics. The spread keeps those that the core has set.
 */
export function createCreditCardPaymentMean({ token, ...card }: TokenisedCard): NewPaymentMean {
  const paymentMean = createCreditCardPaymentMeanInCore(card);
  return { ...paymentMean, characteristics: { ...paymentMean.characteristics, token } };
}

export function createStripePaymentMean({
  stripeCustomerId,
  stripeIntentId,
  ...transactionType
}: TransactionType & Pick<StripeDetails, 'stripeCustomerId' | 'stripeIntentId'>): NewPaymentMean {
  const card = { type: 'STRIPE', functionalId: 'TO_INJECT', name: 'STRIPE' };
  // The fixed card fields follow the transaction's fields, so they win if a name occurs in both.
  return createPaymentMean({
    ...transactionType,
    ...card,
    characteristics: { stripeCustomerId, stripeIntentId },
  });
}

export function buildChangePaymentMeanOrder(change: PaymentMeanChange): OrderDraft {
  const { offerings, customerOuid, billingAccountOuids } = change;
  const { name, values } = providerProductOf(change.newPaymentMean);
  const order = initPaymentMeanOrder(change);
  const offering = requireOffering(name, offerings);
  const product = addOfferingToOrder(order, { offering, customerOuid, billingAccountOuid: 0 });
  // The characteristics are written after the product has joined the order. The old card's ouid
  // comes last, so the provider's values can't overwrite it.
  setProductCharacteristicsByName(product, { ...values, OLD_PAYMENT_MEAN_OUID: change.currentPaymentMeanOuid });
  // Null, undefined and an empty list all end here, with an order that has no link.
  if (!billingAccountOuids?.length) return order;

  // The new card has no ouid of its own yet, because this same order creates it. The link
  // therefore refers to it by `MEANS_OF_THIS_ORDER`.
  const link = { offerings, customerOuid, paymentMeanOuid: MEANS_OF_THIS_ORDER, billingAccountOuids };
  return addPaymentMeanLink(order, link);
}

/**
 * Adds to the caller's own `productOrder` instead of a copy, so calling it twice with one sign-up
 * adds the payment product twice.
 */
export function buildSignupWithPaymentMeanProduct(signup: PaidSignup): SignupRequest {
  const { offerings, paymentMean, productOrder, login, individual } = signup;
  // `||` also passes over an empty or zero ouid in the login, and then takes the sign-up's own.
  const customerOuid = login?.customerOuid || signup.customerOuid;
  addProductToOrder(buildPaymentMeanProduct({ offerings, paymentMean, customerOuid }), productOrder);
  // Names the three fields one by one, to keep the offerings and the payment mean out of the
  // request.
  return { individual, login, productOrder };
}

/**
 * An empty token also becomes null, so callers have one value to test for.
 */
export function getBraintreeClientToken(answer: PaymentMeanInit | null): string | null {
  return answer?.characteristics?.braintreeClientToken || null;
}

export function getStripeClientToken(answer: PaymentMeanInit | null): string | undefined {
  return answer?.characteristics?.stripeCustomerId;
}

/** Returns what the platform wrote into the order's Stripe item, or undefined if there is no such item. */
export function getStripeCharacteristics(answer: OrderSubmissionResult | null): Characteristics | undefined {
  const item = answer?.productOrder?.orderItems?.find(({ product }) => product.name === STRIPE_OFFERING);
  // An item without characteristics gives an empty object, which keeps it apart from a missing
  // item. `formatCheckStripePaymentMeanResult` then returns a result whose fields are undefined,
  // instead of undefined itself.
  return item && (item.product.characteristics ?? {});
}

export function formatCheckStripePaymentMeanResult(
  answer: OrderSubmissionResult | null,
): StripeCheckResult | undefined {
  const values = getStripeCharacteristics(answer);
  return (
    values && {
      paymentMeanType: values.PAYMENT_MEAN_TYPE,
      stripeCustomerId: values.stripeCustomerId,
      stripeIntentId: values.stripeIntentId,
      stripeIntentStatus: values.stripeIntentStatus,
      stripePaymentMethodId: values.stripePaymentMethodId,
      stripeRedirectUrl: values.stripeRedirectUrl,
    }
  );
}
