import type { PriceAlteration, PriceTerms } from './catalog';
import type { Characteristics, Dated, OpaqueRecord, Ouid, Price } from './common';

export type ProductPrice<Amount = number> = PriceTerms &
  Readonly<{ price: Price<Amount>; priceAlterations?: readonly PriceAlteration[] | null }>;

export type ProductRelationship<Target = Ouid> = Readonly<{ type: string; targetProductOuid: Target }>;

export type AgreementItem = Readonly<{
  duration?: number | null;
  productOfferingOuid: Ouid;
  termDescription?: string | null;
  termName: string;
  unit?: string | null;
}>;

export type Agreement = Readonly<{
  agreementItems?: readonly AgreementItem[];
  agreementSpecificationOuid: Ouid;
  characteristics?: Characteristics;
  description?: string | null;
  initialDate?: number;
  name?: string;
  startDateTime?: number;
  status?: string;
  type?: string;
}>;

export type NamedValue = Readonly<{ name: string; value?: string | null }>;

/** Something that a customer has. A line is a subscription product, and its other products name it as "PARENT". */
export type Product = Dated &
  Readonly<{
    ouid: Ouid;
    name: string;
    description?: string | null;
    productOfferingOuid: Ouid;
    productSpecificationOuid?: Ouid;
    customerOuid?: Ouid;
    billingAccountOuid: Ouid;
    /** "CREATED", "PENDING_ACTIVE", "ACTIVE", "SUSPENDED", "PENDING_SUSPENDED", "TERMINATED", "CANCELLED". */
    status: string;
    dateTimeCreate?: number;
    nextRenewalDate?: number | null;
    productSerialNumber?: string | null;
    resourceOuid?: Ouid | null;
    realizingService?: string | null;
    characteristics?: Characteristics | null;
    productCharacteristics?: readonly NamedValue[] | null;
    productPrices?: readonly ProductPrice[] | null;
    productRelationships?: readonly ProductRelationship[] | null;
    agreements?: readonly Agreement[] | null;
  }>;

/** A phone number or a SIM. */
export type Resource = Readonly<{
  ouid: Ouid;
  name?: string;
  resourceSerialNumber: string;
  resourceSpecificationOuid?: Ouid;
  /** "STANDARD_MSISDN", "SIM", "eSIM". */
  type?: string;
  status?: string;
  /** A line's number and its SIM have the same value here. */
  modifierOuid?: Ouid;
  characteristics?: Characteristics | null;
  resourceCharacteristics?: readonly NamedValue[] | null;
}>;

/** What is left of one allowance. The maximum, `maxValue` in the characteristics, is a string. */
export type NetworkBucket = Dated &
  Readonly<{ name: string; value: number; status?: string; characteristics?: Characteristics | null }>;

export type Usage = OpaqueRecord & Readonly<{ type?: string; dateUsage?: string | number }>;

export type UsageAggregate = Readonly<{
  /** Eight digits: year, month, day. */
  dateAggregate: number | string;
  aggregateValues?: Readonly<Partial<Record<string, string | number>>>;
}>;
