// The products and orders that register, link, change and check a means of payment.

import { platformNow } from '../../clock';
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
import { LINK_OFFERING, MEANS_OF_THIS_ORDER, NO_OWNER, STRIPE_OFFERING } from '../names';
import { required } from '../required';
import { setProductCharacteristicsByName } from './characteristics';
import { extractIndividual } from './contacts';
import { addOfferingToOrder, holdIf } from './drafts';
import {
  addProductToOrder,
  initProductOrder,
  instanciateProduct,
  requireOffering,
  type OrderHead,
  type ProductRequest,
} from './orders';
import { requirePaymentMeanOffering } from './paymentMeans';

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

/**
 * Takes the offering from `paymentMean.type`, which must equal the first PAYMENT_MEAN_TYPE value
 * that the offering declares. Only the type and the characteristics of the means are read here.
 * Its `functionalId` and `name` don't reach the product. A missing or empty `customerOuid` becomes
 * '0', which is how the Stripe check gets by without a customer.
 */
export function buildPaymentMeanProduct(request: PaymentMeanProductRequest): ProductDraft {
  const { offerings, paymentMean, customerOuid, taxExemptions } = request;
  return instanciateProduct({
    offering: requirePaymentMeanOffering(offerings, paymentMean.type),
    customerOuid: customerOuid || '0',
    billingAccountOuid: 0,
    taxExemptions,
    characteristics: paymentMean.characteristics,
  });
}

/** Links a means of payment to billing accounts. */
export function addPaymentMeanLink(
  order: OrderDraft,
  request: LinkRequest & Pick<ProductRequest, 'billingAccountOuid' | 'resourceOuid'>,
): OrderDraft {
  // `owner` keeps what isn't named here, such as `customerOuid`, `resourceOuid` and
  // `taxExemptions`, and passes it on to the product. The default of 0 applies only when
  // `billingAccountOuid` is undefined.
  const { offerings, paymentMeanOuid, billingAccountOuids, billingAccountOuid = 0, ...owner } = request;
  const offering = requireOffering(LINK_OFFERING, offerings);
  // The accounts go into one comma-separated text: ['12', '15'] becomes '12,15'. A null or missing
  // list becomes '0', but an empty list doesn't, because `??` replaces only null and undefined.
  // The order builders below therefore check the length before they add a link.
  setProductCharacteristicsByName(addOfferingToOrder(order, { ...owner, billingAccountOuid, offering }), {
    BILLING_ACCOUNT_OUIDS: billingAccountOuids?.join(',') ?? '0',
    PAYMENT_MEAN_OUID: paymentMeanOuid,
  });
  // This is the same order object that the caller passed in, now with the link product in it.
  return order;
}

/**
 * The accounts to link travel in a characteristic, so the link product itself belongs to the fixed
 * account '0' and to no resource. Both values stand after the spread and win over the same keys in
 * `request`.
 */
export function addLinkBillingAccountPaymentMeanProductToOrder(order: OrderDraft, request: LinkRequest): OrderDraft {
  return addPaymentMeanLink(order, { ...request, billingAccountOuid: '0', resourceOuid: null });
}

export function initPaymentMeanOrder({
  customerOuid,
  description,
  notificationContact,
}: PaymentMeanOrderHead): OrderDraft {
  // The add, assign and update orders below all start from this head, so they share the category.
  // The contact 'unused' replaces only a null or undefined one.
  return initProductOrder({
    customerOuid,
    notificationContact: notificationContact ?? 'unused',
    category: 'PAYMENT_MEAN',
    description,
  });
}

/**
 * Puts the product of the new means into the order first and then, if there are billing accounts,
 * a second product that links the means to them.
 */
export function buildAddPaymentMeanOrder(request: AdditionRequest & Readonly<{ type: string }>): OrderDraft {
  const { customerOuid, offerings, billingAccountOuids } = request;
  // Takes both type keys out of the fields, so that `request.type` alone decides. If the fields
  // say 'CREDIT_CARD' and `request.type` is 'BANK_ACCOUNT', the bank account offering is used and
  // the other value is dropped.
  const { type, PAYMENT_MEAN_TYPE, ...fields } = request.fields;
  const order = initPaymentMeanOrder(request);
  const offering = requirePaymentMeanOffering(offerings, request.type);
  const product = addOfferingToOrder(order, {
    offering,
    customerOuid,
    billingAccountOuid: 0,
    resourceOuid: null,
  });
  setProductCharacteristicsByName(product, fields);
  if (!billingAccountOuids?.length) return order;

  // The means is only being registered by this same order, so the link carries this constant where
  // an assign order carries the ouid of an existing means.
  const link = { offerings, customerOuid, paymentMeanOuid: MEANS_OF_THIS_ORDER, billingAccountOuids };
  return addLinkBillingAccountPaymentMeanProductToOrder(order, link);
}

export function buildAddBankAccountPaymentMeanOrder(request: AdditionRequest): OrderDraft {
  // The type stands after the spread, so it wins over a `type` that the object may carry at run
  // time.
  return buildAddPaymentMeanOrder({ ...request, type: 'BANK_ACCOUNT' });
}

export function buildAssignPaymentMeanOrder(request: PaymentMeanOrderHead & LinkRequest): OrderDraft {
  const order = initPaymentMeanOrder(request);
  // A null, missing or empty list gives back the order without a link, so the caller receives an
  // order in either case.
  if (!request.billingAccountOuids?.length) return order;
  return addLinkBillingAccountPaymentMeanProductToOrder(order, request);
}

/**
 * The means to change is named by its ouid in the characteristics of an UPDATE_PAYMENT_MEAN
 * product. The action is MODIFY unless the caller gives another one.
 */
export function buildUpdatePaymentMeanOrder(request: UpdateRequest): OrderDraft {
  const { customerOuid, offerings, paymentMean, taxExemptions, action = 'MODIFY' } = request;
  const product = instanciateProduct({
    offering: requireOffering('UPDATE_PAYMENT_MEAN', offerings),
    customerOuid,
    billingAccountOuid: 0,
    resourceOuid: null,
    taxExemptions,
    characteristics: { ouid: paymentMean.ouid },
  });
  return addProductToOrder(product, initPaymentMeanOrder(request), action);
}

export function buildStripePaymentMeanCheckProductOrder(
  email: string,
  { stripeCustomerId, stripeIntentId, stripePaymentMethodId, stripeRedirectUrl }: StripeDetails,
  offerings: readonly ProductOffering[],
): OrderDraft {
  const order = initProductOrder({
    customerOuid: 0,
    notificationContact: email,
    category: 'PAYMENT_MEAN_CHECK',
  });
  const characteristics = { stripeCustomerId, stripeIntentId, stripePaymentMethodId, stripeRedirectUrl };
  // `functionalId` and `name` complete the record, but `buildPaymentMeanProduct` reads only the
  // type and the characteristics.
  const paymentMean = { characteristics, functionalId: 'TO_INJECT', name: 'STRIPE', type: 'STRIPE' };
  return addProductToOrder(buildPaymentMeanProduct({ offerings, paymentMean }), holdIf(true, order));
}

export function buildStripePaymentInitOrderProductOrder(request: StripeInitRequest): OrderDraft {
  const { offerings, email, individual, amount } = request;
  const { billingAddress, fullName, mobileNumber, homeNumber } = extractIndividual(individual, platformNow());
  // The address is required before the order is begun, because the characteristics below read its
  // fields directly.
  const address = required(billingAddress, 'Billing address');
  const order = initProductOrder({ customerOuid: 0, notificationContact: email, category: 'PAYMENT_INIT' });
  const offering = requireOffering(STRIPE_OFFERING, offerings);
  // The product is already in the order when its characteristics are set, so they have to be set
  // on this very object and not on a copy.
  const product = addOfferingToOrder(order, { ...NO_OWNER, offering });
  // The home number is used when the mobile number is missing or empty. The amount is passed on as
  // given, without conversion.
  setProductCharacteristicsByName(product, {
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
  return holdIf(true, order);
}
