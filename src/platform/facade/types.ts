import type { CatalogOption, Credits, MsisdnOffer, MsisdnSubscription, Periodicity } from '../library';
import type { Amounts, Ouid, Price, Product, ProductOffering, Resource, TaxLine } from '../records';

export type BasicInformations = Readonly<{
  /** The customer's price list, as the platform returned it. */
  catalog: readonly ProductOffering[];
  /** Undefined if the caller named no line, null if the customer has no such line. */
  msisdnOffer?: MsisdnOffer | null;
  msisdnsAndSubscriptions: readonly MsisdnSubscription[];
  products: readonly Product[];
  resources: readonly Resource[];
}>;

export type CatalogPlan = Readonly<{
  characteristics: Credits;
  periodicity: Periodicity;
  price: Price;
  taxes: readonly TaxLine[] | null;
}>;

/** The change of plan that waits for the next renewal. */
export type NextPlan = Readonly<{
  options: readonly CatalogOption[];
  planCharacteristics: Credits | null;
  /** The sandbox that holds the change. Deleting it cancels the change. */
  uuid: string;
  /** Includes vouchers. */
  bonuses: readonly CatalogOption[];
  /** The price of the plan alone, without its options. */
  price: Amounts | null;
  /** The discount from the order's voucher. */
  voucher: Amounts | null;
}>;

export type FreeNumber = Readonly<{ ouid: Ouid; phoneNumber: string }>;

/** Describes the order for which the customer wants a voucher. Conditions that aren't given aren't checked. */
export type VoucherQuery = Readonly<{
  orderAmount?: number | null;
  orderCategory?: string | null;
  /** The line's `productSerialNumber`. */
  subscriptionExternalId?: string | null;
  offeringNames?: readonly string[] | null;
  takenVoucherProducts?: readonly Product[] | null;
}>;
