// Logins, the orders that change them, and sign-up requests.

import { platformNow } from '../../clock';
import type {
  CustomerPreference,
  NewLogin,
  NewPaymentMean,
  OpaqueRecord,
  OrderAction,
  OrderDraft,
  OrderOuid,
  Ouid,
  ProductOffering,
  SignupRequest,
} from '../../records';
import { addOfferingToOrder, holdIf } from './drafts';
import {
  addProductToOrder,
  buildProductOrder,
  initProductOrder,
  requireOffering,
  type OrderHead,
  type OrderingCustomer,
  type OrderItemRequest,
  type ProductRequest,
} from './orders';
import { addLinkBillingAccountPaymentMeanProductToOrder, buildPaymentMeanProduct } from './paymentMeanProducts';

type LoginFields = Pick<NewLogin, 'alias' | 'email' | 'password' | 'customerOuid' | 'validationCode'> &
  Pick<CustomerPreference, 'language' | 'deviceId'>;

type LoginOrderRequest = Pick<OrderHead, 'description' | 'notificationContact'> &
  Readonly<{
    offerings: readonly ProductOffering[];
    customer: OrderingCustomer;
    billingAccountOuid?: OrderOuid;
    emailChange?: Readonly<{ currentLoginEmail?: string; newLoginEmail?: string }>;
    preferenceChange?: CustomerPreference & Readonly<{ loginOuid?: Ouid }>;
  }>;

export type EmailChange = Pick<OrderHead, 'customerOuid' | 'notificationContact'> &
  Readonly<{
    offerings: readonly ProductOffering[];
    currentEmail: string;
    newEmail: string;
    billingAccountOuid?: OrderOuid;
  }>;

type SignupParts = Pick<SignupRequest, 'individual' | 'login'> &
  Pick<ProductRequest, 'taxExemptions'> &
  Readonly<{
    offerings: readonly ProductOffering[];
    paymentMean?: NewPaymentMean | null;
    order: OrderDraft;
    held?: boolean;
  }>;

export function initLogin(fields: LoginFields): NewLogin {
  const { alias, email, password, customerOuid, validationCode, language, deviceId } = fields;
  return {
    alias,
    authorities: 'VLMR_USER',
    customerOuid,
    customerPreference: { language, deviceId },
    email,
    password,
    startDateTime: platformNow(),
    validationCode,
  };
}

export function extractLogin({ alias, customerOuid, email, password }: LoginFields) {
  return { alias, customerOuid, emailAddress: email, password };
}

export function buildLoginOrder(request: LoginOrderRequest): OrderDraft {
  const { offerings, billingAccountOuid, emailChange = {}, preferenceChange = {}, ...head } = request;
  const items: OrderItemRequest[] = [];
  const add = (name: string, action: OrderAction, characteristics: OpaqueRecord) => {
    const productOffering = requireOffering(name, offerings);
    const productOfferingOuid = productOffering.ouid;
    items.push({ productOffering, productOfferingOuid, billingAccountOuid, action, characteristics });
  };

  if (emailChange.currentLoginEmail && emailChange.newLoginEmail) {
    add('LOGIN_EMAIL', 'ADD', { email: emailChange.newLoginEmail });
    add('LOGIN_EMAIL', 'MODIFY', { email: emailChange.currentLoginEmail });
  }
  if (preferenceChange.loginOuid && preferenceChange.characteristics) {
    const characteristics = JSON.stringify(preferenceChange.characteristics);
    add('LOGIN_CUSTOMER_PREFERENCE', 'ADD', { ...preferenceChange, characteristics });
  }
  return buildProductOrder({ ...head, category: 'LOGIN', items });
}

/** Adds the same two items as `buildLoginOrder`, in the opposite order. */
export function buildChangeEmailOrder(change: EmailChange): OrderDraft {
  const { customerOuid, billingAccountOuid, notificationContact = 'unused' } = change;
  const order = initProductOrder({ customerOuid, notificationContact, category: 'LOGIN' });
  const request = {
    offering: requireOffering('LOGIN_EMAIL', change.offerings),
    customerOuid,
    billingAccountOuid,
  };
  addOfferingToOrder(order, { ...request, characteristics: { email: change.currentEmail } }, 'MODIFY');
  addOfferingToOrder(order, { ...request, characteristics: { email: change.newEmail } }, 'ADD');
  return order;
}

export function createSignup(parts: SignupParts): SignupRequest {
  const { offerings, individual, login, paymentMean, order, held, taxExemptions } = parts;
  const owner = { offerings, customerOuid: order.customerOuid, taxExemptions };
  if (!order.notificationContact && login) order.notificationContact = login.email;

  if (paymentMean?.ouid) {
    addLinkBillingAccountPaymentMeanProductToOrder(order, { ...owner, paymentMeanOuid: paymentMean.ouid });
  } else if (paymentMean) {
    addProductToOrder(buildPaymentMeanProduct({ ...owner, paymentMean }), order);
  }
  return { individual, login, productOrder: holdIf(held, order) };
}
