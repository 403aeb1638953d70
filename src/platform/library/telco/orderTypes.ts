import type {
  AddressRecord,
  DeliveryPartnerQuote,
  Individual,
  NewIndividual,
  OpaqueRecord,
  OrderOuid,
  OrderVoucher,
  Ouid,
  TaxExemption,
} from '../../records';
import type { CatalogOption } from './types';

export type TaxExemptions = readonly TaxExemption[] | null;

export type VoucherChoice = Readonly<{ voucher?: OrderVoucher | null; taxExemptions?: TaxExemptions }>;

export type ProductOwner = Readonly<{ customerOuid: OrderOuid; billingAccountOuid: OrderOuid }>;

/**
 * Where a product belongs. `targetProductOuid` is the line's subscription, or the subscription's offering if the order
 * creates the line. With the wrong one of the two, the platform accepts the order but does nothing.
 */
export type ProductPlace = ProductOwner & Readonly<{ targetProductOuid?: OrderOuid | null }>;

export type DeliveryAddress = Readonly<{
  houseNumber?: string | null;
  street1?: string | null;
  street2?: string | null;
  postCode?: string | null;
  city?: string | null;
  stateOrProvince?: string | null;
  latitude?: number | string | null;
  longitude?: number | string | null;
  /** The code of the pickup point. */
  locationCode?: string | null;
  deliveryInstruction?: string | null;
}>;

export type DeliveryDetails = DeliveryAddress &
  Readonly<{ contactNumber?: string; deliveryName?: string; deliveryPartner?: DeliveryPartnerQuote | null }>;

/** The number that the customer brings from another operator, and other data for the porting. */
export type PortIn = OpaqueRecord & Readonly<{ MSISDN: string }>;

/** The number for a new line: an available one, or one from another operator. */
export type NumberChoice = Readonly<{ msisdnResourceOuid?: Ouid | null; portIn?: PortIn | null }>;

export type BonusRequest = Readonly<{
  /** The referral code. */
  godfatherExternalId?: string | null;
  activationBonus?: boolean | null;
}>;

/** For a new line the option is found by its name and group, for an existing line by its ouid. */
export type ChosenOption = Pick<CatalogOption, 'ouid' | 'name' | 'type'>;

export type TopUpSelection = readonly Readonly<{ ouid: Ouid }>[] | Readonly<Record<string, Readonly<{ ouid: Ouid }>>>;

/** The payment gateway's result, as characteristics of the order's product. */
export type DirectBankingParams = OpaqueRecord;

/** The customer record, completed on the identity pages. */
export type CustomerIdentity = Pick<NewIndividual, 'birthdate' | 'fullName' | 'gender' | 'nationality'> &
  Readonly<{
    hasEditedNRIC?: boolean;
    billingAddress?: AddressRecord | null;
    idAddress?: AddressRecord | null;
    individual?: Individual | null;
  }>;

export type IndividualEdits = Pick<Individual, 'givenName' | 'familyName'> &
  Readonly<{ birthdate?: number | string | null; billingAddress: AddressRecord }>;

/** A card that the payment provider has stored: "BRAINTREE" with its nonce, or "STRIPE" with its two identifiers. */
export type ProviderPaymentMean = Readonly<{
  type: string;
  braintreeNonce?: string;
  stripeCustomerId?: string;
  stripeIntentId?: string;
}>;
