import type { Characteristics, Ouid } from './common';

export type ResourceDelivery = Readonly<{
  ouid: Ouid;
  deliveryId: string;
  deliveryItemCode?: string | null;
  /** "IN_TRANSIT", "COMPLETED", "CANCELLED", "CONFIRM_PICKING", "EXPIRED"; any other means in preparation. */
  status: string;
  startDateTime?: number | null;
  productOuid?: Ouid;
  characteristics?: Characteristics | null;
}>;

export type ResourceDeliveryEvent = Readonly<{
  ouid?: Ouid;
  deliveryId?: string;
  dateTimeCreate: number;
  characteristics?: Characteristics | null;
}>;

export type DeliveryCheckRequest = Readonly<{
  ECCustomer: Readonly<{
    AddressLine1?: string;
    AddressLine2?: string;
    CityTown?: string;
    Postcode?: string;
    State?: string;
  }>;
}>;

export type DeliveryPartnerQuote = Readonly<{
  /** "S" standard, "P" express, "PL" same day, "D" pickup point. */
  DeliveryType: string;
  DeliveryTypeCode?: string;
  DeliveryPartner?: string;
  SLAHours?: number;
  /** In ringgit, not cents, like `TaxAmount`. */
  Price?: number;
  TaxAmount?: number;
  TaxRate?: number;
  /** Null if this kind of delivery isn't available now. */
  AvailabilityEndDT?: string | number | null;
}>;

export type DeliveryEligibility = Readonly<{
  ResponseCode?: string;
  DeliveryPartnerList?: readonly DeliveryPartnerQuote[] | null;
  Latitude?: number | string;
  Longitude?: number | string;
}>;

export type DropshipLocationRequest = Readonly<{ DeliveryTypeCode: string; Postcode: string }>;

/** A pickup point. */
export type DropshipLocation = Readonly<{
  LocationCode: string;
  CompanyName: string;
  BranchName?: string | null;
  AddressLine1: string;
  AddressLine2?: string | null;
  AddressLine3?: string | null;
  Postcode: string;
  CityTown: string;
  State: string;
  Latitude: string;
  Longitude: string;
}>;

export type DropshipLocations = Readonly<{ DropshipList?: readonly DropshipLocation[] | null }>;
