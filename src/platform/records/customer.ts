import type { Characteristics, Dated, OrderOuid, Ouid } from './common';
import type { PaymentMean } from './payments';

export type AddressRecord = Readonly<{
  city?: string | null;
  country?: string | null;
  postCode?: string | null;
  stateOrProvince?: string | null;
  street1?: string | null;
  street2?: string | null;
}>;

export type Medium = AddressRecord &
  Readonly<{
    /** "ADDRESS", "EMAIL" or "NUMBER". */
    type?: string;
    supplement1?: string;
    supplement2?: string;
    emailAddress?: string;
    number?: string;
  }>;

export type ContactMedium = Dated &
  Readonly<{
    ouid?: Ouid;
    /** "BILLING_ADDRESS", "DELIVERY_ADDRESS", "ID_ADDRESS", "EMAIL", "MOBILE_CONTACT_NUMBER", "HOME_CONTACT_NUMBER". */
    type: string;
    medium?: Medium | null;
    prefered?: boolean;
  }>;

export type Identification = Readonly<{
  ouid?: Ouid;
  identificationId?: string;
  /** "IDENTITY_CARD", "PASSPORT", "SELFIE" or "CUSTOM". */
  identificationType?: string;
  issuingAuthority?: string | null;
  issuingDate?: number | null;
  contentMediaType?: string | null;
  contentBase64?: string | null;
  contentName?: string;
  dateTimeCreate?: number;
  endDateTime?: number | null;
  characteristics?: Characteristics | null;
}>;

export type Individual = Readonly<{
  ouid?: Ouid;
  /** "VALIDATED", or "INITIALIZED" for the placeholder made at sign-up. */
  status?: string;
  title?: string | null;
  givenName?: string | null;
  middleName?: string | null;
  familyName?: string | null;
  fullName?: string | null;
  gender?: string | null;
  birthdate?: number | null;
  /** Three letters, such as "MYS". */
  nationality?: string | null;
  dateTimeLastModif?: number;
  characteristics?: Characteristics | null;
  contactMediums?: readonly ContactMedium[];
  identifications?: readonly Identification[] | null;
}>;

/** An individual to send to the platform. Its birth date may also be a string read from a document, "MM/DD/YYYY". */
export type NewIndividual = Omit<Individual, 'birthdate'> & Readonly<{ birthdate?: number | string | null }>;

export type TaxExemption = Dated &
  Readonly<{ issuingJurisdiction: string; certificateNumber?: string | null; reason?: string | null }>;

export type Customer = Readonly<{
  ouid: Ouid;
  name?: string;
  /** "FZ" marks a customer of the former product. */
  brand?: string;
  paymentMeans?: readonly PaymentMean[];
  taxExemption?: readonly TaxExemption[];
}>;

export type CustomerPreference = Readonly<{
  ouid?: Ouid;
  language?: string | null;
  deviceId?: string | null;
  /** By phone number: the line's alias and rank as JSON. The platform returns every value as a string. */
  characteristics?: Readonly<Partial<Record<string, string | boolean>>> | null;
}>;

export type LoginRecord = Readonly<{
  ouid?: Ouid;
  alias?: string | null;
  email: string;
  /** The referral code, and the user id for push and analytics. */
  externalId: string;
  customerOuid?: Ouid;
  customerPreference?: CustomerPreference | null;
}>;

/** A login that the platform is to create. */
export type NewLogin = Readonly<{
  alias?: string | null;
  authorities: string;
  customerOuid?: OrderOuid;
  customerPreference: CustomerPreference;
  email: string;
  password?: string | null;
  startDateTime: number;
  validationCode?: string | null;
}>;

export type LoginRequest = Readonly<{
  email: string;
  password: string;
  rememberMe?: boolean;
  language?: string | null;
  deviceId?: string | null;
}>;

export type LoginAnswer = Readonly<{ token: string; externalId: string }>;

/** `password` is the new password, `passwordRenewal` the current one. */
export type PasswordChange = Readonly<{ password: string; passwordRenewal: string }>;

export type PasswordReset = Readonly<{ password: string; passwordToken: string }>;
