/*
 * Declares the read-only shapes in which the library hands over offerings, account holdings,
 * personal details and payments; nothing here exists at run time. The larger shapes build on the
 * smaller ones: option entries pick their fields from offering entries, a contract is the holdings
 * plus their billing account, and a payment group becomes a transaction when paid items replace
 * its charges. `Readonly` covers one level only, so nested lists and records are marked read-only
 * themselves.
 */
import type {
  AccountBalance,
  AppliedCharge,
  BillingAccount,
  Medium,
  Ouid,
  PaymentRequest,
  Price,
  Product,
  ProductOffering,
  Resource,
} from '../../records';

export type Periodicity = Readonly<{ number?: number | null; type?: string | null }>;

/** The offerings by category: `PLAN`, `OPTION`, `PAYMENT_MEAN` and so on. */
export type GroupedCatalog = Readonly<Partial<Record<Uppercase<string>, readonly ProductOffering[]>>>;

/**
 * The amount stays text, as the catalogue has it. `firstValueOf` builds this pair and gives a null
 * unit and an empty text for a characteristic without values.
 */
export type OptionCharacteristic = Readonly<{ unit: string | null; value: string }>;

/** The credits by type, which is "DATA" for "DATA_CREDIT". */
export type Credits = Readonly<Record<string, OptionCharacteristic>>;

export type OfferGroup = Readonly<{
  name: string;
  productOfferings: readonly ProductOffering[];
  relatedOptions?: readonly ProductOffering[];
  service?: string;
}>;

export type OfferingEntry = Readonly<{
  name: string;
  ouid: Ouid;
  periodicity: Periodicity;
  price: Price | null;
  /** The ouids of the related offerings, by type of relationship. */
  relationships: Readonly<Record<string, readonly Ouid[]>>;
  unitType?: string | null;
  value?: string;
  productNumber?: string;
  type?: string;
}>;

/**
 * Unlike in an `OfferingEntry`, the type is mandatory here, and the amount and its unit stay
 * together in `characteristic`.
 */
export type OfferingEntryOption = Pick<OfferingEntry, 'name' | 'ouid' | 'periodicity' | 'price' | 'relationships'> &
  Readonly<{ characteristic: OptionCharacteristic | null; type: string }>;

export type AccountHoldings = Readonly<{ products: readonly Product[]; resources: readonly Resource[] }>;

export type BillingAccountContract = AccountHoldings & Readonly<{ billingAccount: BillingAccount }>;

export type IndividualSummary = Readonly<{
  billingAddress: Medium | null;
  birthDate?: number | null;
  deliveryAddress: Medium | null;
  emailAddress: string | null;
  firstName?: string | null;
  fullName?: string | null;
  gender?: string | null;
  homeNumber: string | null;
  lastName?: string | null;
  mobileNumber: string | null;
  title?: string | null;
}>;

/** The records that have the same `transactionId`. */
export type PaymentGroup = Readonly<{
  balances: readonly AccountBalance[];
  charges: readonly AppliedCharge[];
  paymentRequests: readonly PaymentRequest[];
}>;

export type CreditDetail = Readonly<{ label: string; unitType: string | null; value: string }>;

export type PaidItem = Readonly<{
  amount: number;
  /** The credits of a plan payment; null on every other item. */
  detail: readonly CreditDetail[] | null;
  name: string;
  subscriptionOuid?: Ouid | null;
  type?: string;
  unit?: string | null;
  value?: string;
  vat: number;
}>;

/**
 * Balances and payment requests are taken over from the group unchanged.
 */
export type PaymentTransaction = Omit<PaymentGroup, 'charges'> & Readonly<{ paidItems: readonly PaidItem[] }>;
