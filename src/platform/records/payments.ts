import type { Amounts, Characteristics, Dated, OpaqueRecord, Ouid } from './common';

export type PaymentMean = Dated &
  Readonly<{
    /** Only set if the platform has already registered this means of payment. */
    ouid?: Ouid;
    /** "BRAINTREE", "WALLET", "LOYALTY", "CREDIT_CARD", "STRIPE", "BANK_ACCOUNT". */
    type: string;
    name?: string;
    functionalId?: string;
    authorizedTransactionType?: string;
    characteristics?: Characteristics | null;
  }>;

/** A means of payment to send to the platform. An order contains only its characteristics. */
export type NewPaymentMean = Pick<PaymentMean, 'ouid' | 'type' | 'authorizedTransactionType'> &
  Readonly<{ name?: string | null; functionalId?: string | null; characteristics?: OpaqueRecord | null }>;

/** Contains `braintreeClientToken` or `stripeCustomerId`. */
export type PaymentMeanInit = Readonly<{ characteristics?: Characteristics | null }>;

export type BillingAccount = Readonly<{
  ouid: Ouid;
  customerOuid?: Ouid;
  name?: string;
  currencyCode?: string;
  state?: string;
}>;

export type Wallet = Readonly<{ ouid?: Ouid; amount: number; currencyCode?: string }>;

/** The unit is "MYR_LOYALTY" for points and ends in "_STAMPS_LOYALTY" for stamps. */
export type LoyaltyBalance = Readonly<{ unit: string; balance: number }>;

export type PaymentRequest = Readonly<{
  ouid: Ouid;
  transactionId: string;
  /** "DONE", "REJECTED" and others. */
  status: string;
  /** Cents, or points when `externalReference` contains "LOYALTY". */
  amount: number;
  dateRequest: number;
  dateTimeCreate?: number;
  bpmEventName?: string | null;
  externalReference?: string | null;
  paymentMeanOuid?: Ouid | null;
  billingAccountOuid?: Ouid | null;
}>;

export type AccountBalance = Readonly<{
  ouid?: Ouid;
  transactionId: string;
  status?: string;
  startDateTime: number;
  openAmount?: number;
  newAccountWalletAmount?: number;
}>;

export type AppliedCharge = Readonly<{
  transactionId: string;
  /** The first name is the code of the charged offering. */
  productSpecificationsRef?: readonly Readonly<{ name: string }>[] | null;
  taxIncludedAmount: number;
  appliedBillingTaxRates?: readonly Readonly<{ amount: number }>[] | null;
  subscriptionOuid?: Ouid | null;
}>;

export type Voucher = Readonly<{
  ouid?: Ouid;
  /** The voucher code. */
  externalId: string;
  labelCode?: string;
  /** The discount in cents, as a positive number. */
  amount?: number | null;
  dutyFreeAmount?: number | null;
  percentage?: number | null;
  status?: string;
  endDateTime?: number | null;
  characteristics?: Characteristics | null;
}>;

/**
 * A voucher with nothing but the code that the customer typed, or with the prices that the platform returned when it
 * checked an order.
 */
export type OrderVoucher = Voucher &
  Readonly<{ productPrices?: readonly Readonly<{ price?: Partial<Amounts> | null }>[] | null }>;
