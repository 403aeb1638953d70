import type { CatalogOption, Credits, MsisdnOffer, MsisdnSubscription, Periodicity } from '../library';
import type { Amounts, Ouid, Price, Product, ProductOffering, Resource, TaxLine } from '../records';

export type BasicInformations = Readonly<{
  /** The customer's price list, unformatted. */
  catalog: readonly ProductOffering[];
  /** Absent when no line was asked for; null when the customer has no such line. */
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
  /** The sandbox, whose deletion cancels the change. */
  uuid: string;
  /** Vouchers too. */
  bonuses: readonly CatalogOption[];
  /** Of the plan itself, without its options. */
  price: Amounts | null;
  /** What the order's voucher takes off. */
  voucher: Amounts | null;
}>;

export type FreeNumber = Readonly<{ ouid: Ouid; phoneNumber: string }>;

/** The order that vouchers are sought for. What isn't given isn't tested. */
export type VoucherQuery = Readonly<{
  orderAmount?: number | null;
  orderCategory?: string | null;
  /** The line's `productSerialNumber`. */
  subscriptionExternalId?: string | null;
  offeringNames?: readonly string[] | null;
  takenVoucherProducts?: readonly Product[] | null;
}>;
