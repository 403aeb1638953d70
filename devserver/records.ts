// The records as the API hands them out. Times are epoch milliseconds, money cents, data kilobytes, calls seconds.
import type { Fields } from './input';

export type Characteristics = Record<string, string>;

export interface Price {
  currencyCode: 'MYR';
  dutyFreeAmount: number;
  taxIncludedAmount: number;
  taxRate: number;
  percentage: number;
  priceType: 'AMOUNT';
}

export interface ProductPrice {
  name: string;
  priceType: string;
  price: Price;
  recurringChargePeriod: string | null;
  recurringChargePeriodNumber: number | null;
  startDateTime: number;
}

export type ProductStatus =
  'CREATED' | 'PENDING_ACTIVE' | 'ACTIVE' | 'SUSPENDED' | 'PENDING_SUSPENDED' | 'TERMINATED' | 'CANCELLED';

export interface Product {
  ouid: string;
  name: string;
  productOfferingOuid: string;
  customerOuid: string;
  billingAccountOuid: string;
  status: ProductStatus;
  dateTimeCreate: number;
  startDateTime: number;
  endDateTime: number | null;
  nextRenewalDate: number | null;
  productSerialNumber: string | null;
  resourceOuid: string | null;
  realizingService: string | null;
  characteristics: Characteristics;
  agreements: never[];
  productRelationships: { type: 'PARENT'; targetProductOuid: string }[];
  productPrices: ProductPrice[];
}

/** A line is its subscription product: every other product of the line names it as parent. */
export type Line = Product;

export interface Resource {
  ouid: string;
  name: string;
  resourceSerialNumber: string;
  resourceSpecificationOuid: string;
  type: 'STANDARD_MSISDN' | 'SIM' | 'eSIM';
  status: 'AVAILABLE' | 'CREATED' | 'ACTIVE' | 'TERMINATED';
  /** A line's number and its SIM have the same value here. */
  modifierOuid?: string;
  characteristics: Characteristics;
}

/** What is left of an allowance. */
export interface Bucket {
  name: string;
  value: number;
  status: 'ACTIVE' | 'CREATED';
  startDateTime: number;
  endDateTime: number;
  characteristics: { maxValue: string };
}

export interface PaymentMean {
  ouid: string;
  type: 'WALLET' | 'LOYALTY' | 'BRAINTREE';
  name: string;
  startDateTime: number;
  endDateTime?: number;
  authorizedTransactionType?: string;
  characteristics: Characteristics;
}

export interface TaxExemption {
  issuingJurisdiction: string;
  certificateNumber?: string;
  reason?: string;
  startDateTime: number;
  endDateTime?: number;
}

export interface ContactMedium {
  ouid: string;
  type: string;
  prefered: boolean;
  startDateTime: number;
  /** Absent, never null, while the medium is in force. */
  endDateTime?: number;
  medium: Characteristics;
}

export interface Identification {
  ouid: string;
  identificationType: string;
  identificationId: string;
  dateTimeCreate: number;
  endDateTime?: number;
  characteristics: { status: string; documentType?: string };
}

export interface Individual {
  ouid: string;
  status: string;
  givenName: string;
  middleName: string | null;
  familyName: string;
  fullName: string;
  gender?: string;
  birthdate?: number;
  nationality: string | null;
  dateTimeLastModif: number;
  contactMediums: ContactMedium[];
  identifications: Identification[];
}

type OrderState = 'IN_PROGRESS' | 'COMPLETED' | 'FAILED';

/** An order as the app sent it, completed by the platform. */
export interface ProductOrder extends Fields {
  uuid: string;
  category: string;
  state: OrderState;
  orderItems: Fields[];
}

export interface SandBox {
  uuid: string;
  type: 'CHANGEPLAN';
  status: 'VALIDATED';
  productOrder: Fields & { expectedCompletionDate: number };
}

export interface PaymentRequest {
  ouid: string;
  transactionId: string;
  status: 'DONE' | 'REJECTED' | 'PENDING';
  amount: number;
  dateRequest: number;
  dateTimeCreate: number;
  bpmEventName: string;
  externalReference: string;
  paymentMeanOuid?: string;
  billingAccountOuid?: string;
}

export interface Balance {
  ouid: string;
  transactionId: string;
  status: 'DUE_LETTERED';
  startDateTime: number;
  openAmount: number;
}

export interface AppliedCharge {
  transactionId: string;
  productSpecificationsRef: { name: string }[];
  taxIncludedAmount: number;
  appliedBillingTaxRates: { amount: number }[];
  subscriptionOuid?: string;
}

export interface Activity {
  ouid: string;
  type: string;
  title: string | null;
  body: string | null;
  notificationDate: number;
  dateTimeCreate: number;
  statusWeb?: 'ACK';
  parameters: Fields;
}

export interface Delivery {
  ouid: string;
  deliveryId: string;
  deliveryItemCode: string;
  status: string;
  startDateTime: number;
  characteristics: Characteristics;
}

interface DeliveryEvent {
  ouid: string;
  deliveryId: string;
  dateTimeCreate: number;
  characteristics: { TRACKING: string };
}

export interface Voucher {
  ouid: string;
  externalId: string;
  labelCode: string;
  amount: number;
  dutyFreeAmount: number;
  percentage: number;
  status: 'AVAILABLE' | 'USED';
  endDateTime: number;
  characteristics?: Characteristics;
}

interface Preference {
  ouid: string;
  language: string;
  deviceId: string | null;
  characteristics: Characteristics;
}

/** All that the platform knows of one customer, keyed by the names of the endpoints that hand it out. */
export interface Customer {
  email: string;
  password: string;
  login: { ouid: string; email: string; externalId: string; customerOuid: string; customerPreference: Preference };
  customerConnected: {
    ouid: string;
    name: string;
    brand: string;
    paymentMeans: PaymentMean[];
    taxExemption: TaxExemption[];
  };
  individual: Individual;
  billingAccount: { ouid: string; customerOuid: string; name: string; currencyCode: 'MYR'; state: string }[];
  accountWallet: { ouid: string; amount: number; currencyCode: 'MYR' };
  product: Product[];
  resource: Resource[];
  /** By phone number. */
  networkBucket: Record<string, Bucket[]>;
  productOrder: ProductOrder[];
  sandBox: SandBox[];
  paymentRequest: PaymentRequest[];
  billingAccountBalance: { DUE_LETTERED: Balance[] };
  appliedBillingCharge: AppliedCharge[];
  notification: { TIMELINE: Activity[]; WEB: Activity[] };
  resourceDelivery: Delivery[];
  /** By delivery id. */
  resourceDeliveryEvent: Record<string, DeliveryEvent[]>;
  voucher: Voucher[];
  loyaltyBalances: { unit: string; balance: number }[];
}
