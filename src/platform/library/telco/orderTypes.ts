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
 * Where a product goes. The parent is the line's subscription product, or the subscription's offering in an order
 * that creates the line. The platform accepts the wrong one and does nothing.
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
  /** The pickup point's. */
  locationCode?: string | null;
  deliveryInstruction?: string | null;
}>;

export type DeliveryDetails = DeliveryAddress &
  Readonly<{ contactNumber?: string; deliveryName?: string; deliveryPartner?: DeliveryPartnerQuote | null }>;

/** The number that the customer brings along, and whatever else the porting needs. */
export type PortIn = OpaqueRecord & Readonly<{ MSISDN: string }>;

/** A new line's number: a free one from the pool, or one that is brought along. */
export type NumberChoice = Readonly<{ msisdnResourceOuid?: Ouid | null; portIn?: PortIn | null }>;

export type BonusRequest = Readonly<{
  /** The referral code. */
  godfatherExternalId?: string | null;
  activationBonus?: boolean | null;
}>;

/** A new line finds its options by name and group, an existing one by ouid. */
export type ChosenOption = Pick<CatalogOption, 'ouid' | 'name' | 'type'>;

export type TopUpSelection = readonly Readonly<{ ouid: Ouid }>[] | Readonly<Record<string, Readonly<{ ouid: Ouid }>>>;

/** The payment gateway's result, by the names of the characteristics that carry it. */
export type DirectBankingParams = OpaqueRecord;

/** The customer record as the identity pages have filled it in. */
export type CustomerIdentity = Pick<NewIndividual, 'birthdate' | 'fullName' | 'gender' | 'nationality'> &
  Readonly<{
    hasEditedNRIC?: boolean;
    billingAddress?: AddressRecord | null;
    idAddress?: AddressRecord | null;
    individual?: Individual | null;
  }>;

export type IndividualEdits = Pick<Individual, 'givenName' | 'familyName'> &
  Readonly<{ birthdate?: number | string | null; billingAddress: AddressRecord }>;

/** What the card provider made of the card: "BRAINTREE" with its nonce, or "STRIPE" with its two identifiers. */
export type ProviderPaymentMean = Readonly<{
  type: string;
  braintreeNonce?: string;
  stripeCustomerId?: string;
  stripeIntentId?: string;
}>;
