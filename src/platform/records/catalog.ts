import type { Dated, Ouid, Price, WireAmount } from './common';

export type CharacteristicValue = Dated &
  Readonly<{
    value: string;
    /** The unit: "VOLUME" (kilobytes), "DURATION" (seconds), "NUMBER", "SPEED". */
    valueType?: string | null;
    default?: boolean;
  }>;

export type SpecCharacteristic = Dated &
  Readonly<{ name: string; valueType?: string | null; characteristicValues: readonly CharacteristicValue[] }>;

export type SpecRelationship = Readonly<{
  /** "DEPENDENCY", "EXCLUSIVITY", "CUSTOM1", "PARENT" and others. */
  type: string;
  /** Despite its name, this is the ouid of the other offering, not of its specification. */
  productSpecOuid: Ouid;
}>;

export type ProductSpecification = Readonly<{
  ouid: Ouid;
  productNumber: string;
  characteristics?: readonly SpecCharacteristic[] | null;
  relationships?: readonly SpecRelationship[] | null;
  servicesSpecificationsRef?: readonly Readonly<{ serviceSpecification: string }>[] | null;
  resourcesSpecificationsRef?: readonly Readonly<{ resourceSpecificationOuid: Ouid }>[] | null;
}>;

export type TaxLine = Readonly<{ taxCategory?: string; taxAmount?: number | null; taxRate?: number | null }>;

export type PriceTerms = Dated &
  Readonly<{
    name?: string;
    description?: string | null;
    priceType?: string;
    recurringChargePeriod?: string | null;
    recurringChargePeriodNumber?: number | null;
    unitOfMeasure?: string | null;
  }>;

export type PriceAlteration = PriceTerms &
  Readonly<{ applicationDuration?: number | null; priceCondition?: string | null; price: Price }>;

export type OfferingPrice<Amount = number> = PriceTerms &
  Readonly<{
    price: Price<Amount>;
    tax?: readonly TaxLine[] | null;
    priceAlterations?: readonly PriceAlteration[] | null;
  }>;

export type OfferingTerm = Readonly<{
  name: string;
  description?: string | null;
  duration?: number | null;
  unit?: string | null;
  endDateTime?: number | null;
}>;

export type ProductOffering<Amount = number> = Dated &
  Readonly<{
    ouid: Ouid;
    /** The catalogue code: options begin with "OZ", top-ups with "TZ". */
    name: string;
    description?: string | null;
    category: Readonly<{ name: string }>;
    productSpecification: ProductSpecification;
    productsOfferingPrices: readonly OfferingPrice<Amount>[];
    productOfferingTerms?: readonly OfferingTerm[] | null;
    /** The options group. Not from the platform: `getOptionsAsSimpleArray` adds it to the copies that it makes. */
    type?: string;
  }>;

/** An offering that can go into an order: one of the catalogue, or a copy with the prices of a plan paid ahead. */
export type OrderableOffering = ProductOffering<WireAmount>;

export type AgreementSpecification = Dated &
  Readonly<{
    ouid: Ouid;
    name: string;
    description?: string | null;
    serviceCategory?: string | null;
    agreementSpecCharacteristics?:
      readonly Readonly<{ name: string; characteristicValues: readonly Readonly<{ value: string }>[] }>[] | null;
  }>;

export type ResourceSpecification = Readonly<{ ouid: Ouid; name: string }>;
