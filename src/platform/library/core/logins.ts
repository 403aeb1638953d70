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
import {
  OrderModel,
  type OrderHead,
  type OrderingCustomer,
  type OrderItemRequest,
  type ProductRequest,
} from './orders';
import { Parties } from './parties';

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

/** Logins, the orders that change them, and the envelope of a sign-up. */
export class Logins extends Parties {
  static initLogin(fields: LoginFields): NewLogin {
    const { alias, email, password, customerOuid, validationCode, language, deviceId } = fields;
    return {
      alias,
      authorities: 'VLMR_USER',
      customerOuid,
      customerPreference: { language, deviceId },
      email,
      password,
      startDateTime: Date.now(),
      validationCode,
    };
  }

  static extractLogin({ alias, customerOuid, email, password }: LoginFields) {
    return { alias, customerOuid, emailAddress: email, password };
  }

  static buildLoginOrder(request: LoginOrderRequest): OrderDraft {
    const { offerings, billingAccountOuid, emailChange = {}, preferenceChange = {}, ...head } = request;
    const items: OrderItemRequest[] = [];
    const add = (name: string, action: OrderAction, characteristics: OpaqueRecord) => {
      const productOffering = this.requireOffering(name, offerings);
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
    return this.buildProductOrder({ ...head, category: 'LOGIN', items });
  }

  /** The same two items as in `buildLoginOrder`, in the opposite order. */
  static buildChangeEmailOrder(change: EmailChange): OrderDraft {
    const { customerOuid, billingAccountOuid, notificationContact = 'unused' } = change;
    const order = this.initProductOrder({ customerOuid, notificationContact, category: 'LOGIN' });
    const request = {
      offering: this.requireOffering('LOGIN_EMAIL', change.offerings),
      customerOuid,
      billingAccountOuid,
    };
    this.addOfferingToOrder(order, { ...request, characteristics: { email: change.currentEmail } }, 'MODIFY');
    this.addOfferingToOrder(order, { ...request, characteristics: { email: change.newEmail } }, 'ADD');
    return order;
  }

  static createSignup(parts: SignupParts): SignupRequest {
    const { offerings, individual, login, paymentMean, order, held, taxExemptions } = parts;
    const owner = { offerings, customerOuid: order.customerOuid, taxExemptions };
    if (!order.notificationContact && login) order.notificationContact = login.email;

    if (paymentMean?.ouid) {
      this.addLinkBillingAccountPaymentMeanProductToOrder(order, { ...owner, paymentMeanOuid: paymentMean.ouid });
    } else if (paymentMean) {
      // The core's own appending, whatever class is in use.
      OrderModel.addProductToOrder(this.buildPaymentMeanProduct({ ...owner, paymentMean }), order);
    }
    return { individual, login, productOrder: this.holdIf(held, order) };
  }
}
