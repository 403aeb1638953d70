import type {
  Individual,
  NewPaymentMean,
  OpaqueRecord,
  OrderAction,
  OrderDraft,
  OrderOuid,
  Ouid,
  ProductDraft,
  ProductOffering,
} from '../../records';
import { required } from '../required';
import { NO_OWNER } from './drafts';
import { OrderModel, type OrderHead, type ProductRequest } from './orders';
import { LINK_OFFERING, PaymentMeans } from './paymentMeans';

type Offerings = Readonly<{ offerings: readonly ProductOffering[] }>;
type Exemptions = Pick<ProductRequest, 'taxExemptions'>;
type PaymentMeanOrderHead = Pick<OrderHead, 'customerOuid' | 'description' | 'notificationContact'>;

type PaymentMeanProductRequest = Offerings &
  Exemptions &
  Readonly<{ paymentMean: NewPaymentMean; customerOuid?: OrderOuid }>;

type LinkRequest = Offerings &
  Exemptions &
  Readonly<{ customerOuid: OrderOuid; paymentMeanOuid: Ouid; billingAccountOuids?: readonly Ouid[] | null }>;

type AdditionRequest = PaymentMeanOrderHead &
  Offerings &
  Pick<LinkRequest, 'billingAccountOuids'> &
  Readonly<{ fields: OpaqueRecord }>;

type UpdateRequest = PaymentMeanOrderHead &
  Offerings &
  Exemptions &
  Readonly<{ paymentMean: Pick<NewPaymentMean, 'ouid'>; action?: OrderAction }>;

export type StripeDetails = Readonly<{
  stripeCustomerId?: string;
  stripeIntentId?: string;
  stripePaymentMethodId?: string;
  stripeRedirectUrl?: string;
}>;

type StripeInitRequest = Offerings &
  Readonly<{ email: string; individual: Omit<Individual, 'birthdate'>; amount: number }>;

export const STRIPE_OFFERING = 'STRIPEPAYMENTMEAN';

/** Stands in a link for the means that the same order registers. */
export const MEANS_OF_THIS_ORDER = '0';

/** The products and orders that register, link, change and check a means of payment. */
export class PaymentMeanProducts extends PaymentMeans {
  static buildPaymentMeanProduct(request: PaymentMeanProductRequest): ProductDraft {
    const { offerings, paymentMean, customerOuid, taxExemptions } = request;
    // The core's own instantiation, whatever class is in use.
    return OrderModel.instanciateProduct({
      offering: this.requirePaymentMeanOffering(offerings, paymentMean.type),
      customerOuid: customerOuid || '0',
      billingAccountOuid: 0,
      taxExemptions,
      characteristics: paymentMean.characteristics,
    });
  }

  /** Ties a means to billing accounts. */
  static addPaymentMeanLink(
    order: OrderDraft,
    request: LinkRequest & Pick<ProductRequest, 'billingAccountOuid' | 'resourceOuid'>,
  ): OrderDraft {
    const { offerings, paymentMeanOuid, billingAccountOuids, billingAccountOuid = 0, ...owner } = request;
    const offering = this.requireOffering(LINK_OFFERING, offerings);
    this.setProductCharacteristicsByName(this.addOfferingToOrder(order, { ...owner, billingAccountOuid, offering }), {
      BILLING_ACCOUNT_OUIDS: billingAccountOuids?.join(',') ?? '0',
      PAYMENT_MEAN_OUID: paymentMeanOuid,
    });
    return order;
  }

  static addLinkBillingAccountPaymentMeanProductToOrder(order: OrderDraft, request: LinkRequest): OrderDraft {
    return this.addPaymentMeanLink(order, { ...request, billingAccountOuid: '0', resourceOuid: null });
  }

  static initPaymentMeanOrder({ customerOuid, description, notificationContact }: PaymentMeanOrderHead): OrderDraft {
    return this.initProductOrder({
      customerOuid,
      notificationContact: notificationContact ?? 'unused',
      category: 'PAYMENT_MEAN',
      description,
    });
  }

  static buildAddPaymentMeanOrder(request: AdditionRequest & Readonly<{ type: string }>): OrderDraft {
    const { customerOuid, offerings, billingAccountOuids } = request;
    const { type, PAYMENT_MEAN_TYPE, ...fields } = request.fields;
    const order = this.initPaymentMeanOrder(request);
    const offering = this.requirePaymentMeanOffering(offerings, request.type);
    const product = this.addOfferingToOrder(order, {
      offering,
      customerOuid,
      billingAccountOuid: 0,
      resourceOuid: null,
    });
    this.setProductCharacteristicsByName(product, fields);
    if (!billingAccountOuids?.length) return order;

    const link = { offerings, customerOuid, paymentMeanOuid: MEANS_OF_THIS_ORDER, billingAccountOuids };
    return this.addLinkBillingAccountPaymentMeanProductToOrder(order, link);
  }

  static buildAddBankAccountPaymentMeanOrder(request: AdditionRequest): OrderDraft {
    return this.buildAddPaymentMeanOrder({ ...request, type: 'BANK_ACCOUNT' });
  }

  static buildAssignPaymentMeanOrder(request: PaymentMeanOrderHead & LinkRequest): OrderDraft {
    const order = this.initPaymentMeanOrder(request);
    if (!request.billingAccountOuids?.length) return order;
    return this.addLinkBillingAccountPaymentMeanProductToOrder(order, request);
  }

  static buildUpdatePaymentMeanOrder(request: UpdateRequest): OrderDraft {
    const { customerOuid, offerings, paymentMean, taxExemptions, action = 'MODIFY' } = request;
    const product = this.instanciateProduct({
      offering: this.requireOffering('UPDATE_PAYMENT_MEAN', offerings),
      customerOuid,
      billingAccountOuid: 0,
      resourceOuid: null,
      taxExemptions,
      characteristics: { ouid: paymentMean.ouid },
    });
    return this.addProductToOrder(product, this.initPaymentMeanOrder(request), action);
  }

  static buildStripePaymentMeanCheckProductOrder(
    email: string,
    { stripeCustomerId, stripeIntentId, stripePaymentMethodId, stripeRedirectUrl }: StripeDetails,
    offerings: readonly ProductOffering[],
  ): OrderDraft {
    const order = this.initProductOrder({
      customerOuid: 0,
      notificationContact: email,
      category: 'PAYMENT_MEAN_CHECK',
    });
    const characteristics = { stripeCustomerId, stripeIntentId, stripePaymentMethodId, stripeRedirectUrl };
    const paymentMean = { characteristics, functionalId: 'TO_INJECT', name: 'STRIPE', type: 'STRIPE' };
    return this.addProductToOrder(this.buildPaymentMeanProduct({ offerings, paymentMean }), this.holdIf(true, order));
  }

  static buildStripePaymentInitOrderProductOrder(request: StripeInitRequest): OrderDraft {
    const { offerings, email, individual, amount } = request;
    const { billingAddress, fullName, mobileNumber, homeNumber } = this.extractIndividual(individual, Date.now());
    const address = required(billingAddress, 'Billing address');
    const order = this.initProductOrder({ customerOuid: 0, notificationContact: email, category: 'PAYMENT_INIT' });
    const offering = this.requireOffering(STRIPE_OFFERING, offerings);
    const product = this.addOfferingToOrder(order, { ...NO_OWNER, offering });
    this.setProductCharacteristicsByName(product, {
      email,
      amount,
      name: fullName,
      'address.city': address.city,
      'address.line1': address.street1,
      'address.line2': address.street2,
      'address.postalcode': address.postCode,
      'address.state': address.stateOrProvince,
      'address.country': address.country,
      phone: mobileNumber || homeNumber,
    });
    return this.holdIf(true, order);
  }
}
