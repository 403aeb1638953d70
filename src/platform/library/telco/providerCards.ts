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
import type { OrderHead } from '../core/orders';
import { MEANS_OF_THIS_ORDER, STRIPE_OFFERING, type StripeDetails } from '../core/paymentMeanProducts';
import type { CreditCard, TransactionType } from '../core/paymentMeans';
import { IdentityDocuments } from './identityDocuments';
import type { ProviderPaymentMean } from './orderTypes';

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

function providerProductOf({ type, braintreeNonce, stripeCustomerId, stripeIntentId }: ProviderPaymentMean) {
  if (type === 'BRAINTREE') return { name: 'BRAINTREEPAYMENTMEAN', values: { braintreeNonce } };
  if (type === 'STRIPE') return { name: STRIPE_OFFERING, values: { stripeCustomerId, stripeIntentId } };
  throw new Error('Payment type not supported');
}

/** Cards that a provider holds: registering one in place of another, and reading what the provider said. */
export class ProviderCards extends IdentityDocuments {
  static override createCreditCardPaymentMean({ token, ...card }: TokenisedCard): NewPaymentMean {
    const paymentMean = super.createCreditCardPaymentMean(card);
    return { ...paymentMean, characteristics: { ...paymentMean.characteristics, token } };
  }

  static createStripePaymentMean({
    stripeCustomerId,
    stripeIntentId,
    ...transactionType
  }: TransactionType & Pick<StripeDetails, 'stripeCustomerId' | 'stripeIntentId'>): NewPaymentMean {
    const card = { type: 'STRIPE', functionalId: 'TO_INJECT', name: 'STRIPE' };
    return this.createPaymentMean({
      ...transactionType,
      ...card,
      characteristics: { stripeCustomerId, stripeIntentId },
    });
  }

  static buildChangePaymentMeanOrder(change: PaymentMeanChange): OrderDraft {
    const { offerings, customerOuid, billingAccountOuids } = change;
    const { name, values } = providerProductOf(change.newPaymentMean);
    const order = this.initPaymentMeanOrder(change);
    const offering = this.requireOffering(name, offerings);
    const product = this.addOfferingToOrder(order, { offering, customerOuid, billingAccountOuid: 0 });
    this.setProductCharacteristicsByName(product, { ...values, OLD_PAYMENT_MEAN_OUID: change.currentPaymentMeanOuid });
    if (!billingAccountOuids?.length) return order;

    const link = { offerings, customerOuid, paymentMeanOuid: MEANS_OF_THIS_ORDER, billingAccountOuids };
    return this.addPaymentMeanLink(order, link);
  }

  static buildSignupWithPaymentMeanProduct(signup: PaidSignup): SignupRequest {
    const { offerings, paymentMean, productOrder, login, individual } = signup;
    const customerOuid = login?.customerOuid || signup.customerOuid;
    this.addProductToOrder(this.buildPaymentMeanProduct({ offerings, paymentMean, customerOuid }), productOrder);
    return { individual, login, productOrder };
  }

  static getBraintreeClientToken(answer: PaymentMeanInit | null): string | null {
    return answer?.characteristics?.braintreeClientToken || null;
  }

  static getStripeClientToken(answer: PaymentMeanInit | null): string | undefined {
    return answer?.characteristics?.stripeCustomerId;
  }

  /** What the platform wrote into the order's Stripe item; nothing when there is none. */
  static getStripeCharacteristics(answer: OrderSubmissionResult | null): Characteristics | undefined {
    const item = answer?.productOrder?.orderItems?.find(({ product }) => product.name === STRIPE_OFFERING);
    return item && (item.product.characteristics ?? {});
  }

  static formatCheckStripePaymentMeanResult(answer: OrderSubmissionResult | null): StripeCheckResult | undefined {
    const values = this.getStripeCharacteristics(answer);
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
}
