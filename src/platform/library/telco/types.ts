import type {
  AddressRecord,
  Amounts,
  BillingAccount,
  Characteristics,
  Identification,
  Individual,
  LoginRecord,
  NotificationParameters,
  Ouid,
  PaymentMean,
  PlatformNotification,
  Price,
  Product,
  ProductOffering,
  ProductOrder,
  ResourceDelivery,
  SpecRelationship,
  TaxExemption,
  TaxLine,
  Wallet,
} from '../../records';
import type { Credits, GroupedCatalog, OptionCharacteristic, Periodicity } from '../core/types';

/** By service: "DATA", "VOICE", "SACHET_DATA" and so on. */
export type Groups<Item> = Readonly<Record<string, readonly Item[]>>;

export type FormattedCatalog = GroupedCatalog &
  Readonly<{
    allSubscriptions: readonly ProductOffering[];
    allPlans: readonly ProductOffering[];
    allOptions: Groups<ProductOffering>;
    allTopUps: Groups<ProductOffering>;
    allRoaming: Groups<ProductOffering>;
    allInternationalAndPremiums: Groups<ProductOffering>;
    /** By the name of the resource specification: "Msisdn", "Sim". */
    allResources: Readonly<Record<string, ProductOffering>>;
    allPortabilities: readonly ProductOffering[];
    allBonus: readonly ProductOffering[];
    allVouchers: readonly ProductOffering[];
    allActs: readonly ProductOffering[];
    allSwitchModes: readonly ProductOffering[];
    allParties: readonly ProductOffering[];
  }>;

export type NamedCharacteristic = OptionCharacteristic & Readonly<{ name: string }>;

type OptionFacts = Readonly<{
  name: string;
  ouid: Ouid;
  noAnchor?: boolean;
  bestSeller?: boolean;
  trending?: boolean;
  endDateTime?: number | null;
  periodicity: Periodicity;
  /** Paid once, and not with each renewal. */
  isOneTime?: boolean;
  price: Price;
  taxes: readonly TaxLine[] | null;
  relationships: readonly SpecRelationship[];
  /** Milliseconds; `Infinity` without limit. */
  validity: number;
  /** The group: "DATA", "VOICE", "DEFAULT" and so on. Bonuses and vouchers have none. */
  type?: string;
}>;

export type FormattedOption = OptionFacts &
  Readonly<{
    characteristics: readonly NamedCharacteristic[];
    /** Costs in points or stamps, as negative numbers, by unit. */
    loyalty: Readonly<Record<string, number>>;
    productNumber?: string;
    unitType?: string | null;
    value?: string;
  }>;

/** An option, top-up or bonus as the screens show it. */
export type CatalogOption = OptionFacts &
  Readonly<{
    characteristic: OptionCharacteristic | null;
    /** For a configurable product, such as a voucher, the last element is the product's own characteristics. */
    characteristics: readonly (NamedCharacteristic | Characteristics)[];
  }>;

export type TopUpOffer = CatalogOption & Readonly<{ type: string }>;

export type AvailableTopUps = Groups<TopUpOffer>;

export type OptionGroups<Item = CatalogOption> = Readonly<{
  creditableOptions: Groups<Item>;
  serviceOptions: readonly Item[];
}>;

export type RoamingBundle = Pick<OptionFacts, 'name' | 'ouid' | 'periodicity' | 'price' | 'taxes'> &
  Readonly<{ characteristics: Credits }>;

export type PromoInfo = Readonly<{
  code: string | null;
  /** The codes of the offerings that it can't be combined with. */
  incompatibilities: readonly string[];
  maxOccurences: number | null;
  /** With tax; negative for a discount. */
  price: number;
  productOffering: ProductOffering;
}>;

export type MsisdnSubscription = Readonly<{
  /** Absent without a number product; null when that product's resource is unknown. */
  msisdn?: string | null;
  resourceOuid?: Ouid | null;
  alias: string;
  rank: number;
  subscription: Product;
}>;

/** The products of one line by kind, whatever their status. */
export type MsisdnOffer = Readonly<{
  subscription: Product;
  plan: Product | null;
  portability: Product | null;
  options: readonly Product[];
  topUps: readonly Product[];
  /** Vouchers too. */
  bonuses: readonly Product[];
  agents: readonly Product[];
  /** The subscription first. */
  products: readonly Product[];
  technicalCharacteristics: Characteristics;
}>;

export type SubscriptionInfo = Pick<Product, 'dateTimeCreate' | 'ouid' | 'productSerialNumber' | 'status'> &
  Readonly<{
    autoRenewalDate?: number;
    daysLeft: number | null;
    /** "ON", "PENDING_OFF" or "OFF". */
    mode?: string;
    modeBoolean: boolean;
    productCharacteristics: Product['characteristics'];
    terminationDateTime: number | null;
  }>;

export type SubscriptionLine = Readonly<{
  alias: string;
  number?: string | null;
  rank: number;
  resourceOuid?: Ouid | null;
}>;

export type SubscriptionPlan = Readonly<{ characteristics: Credits; periodicity: Periodicity; price: Price }>;

export type FormattedSubscription = Readonly<{
  agreementSpecificationOuids: readonly Ouid[];
  billingAccountOuid: Ouid;
  dateTimeCreate?: number;
  /** Counts up again once the renewal date has passed. */
  daysLeft: number | null;
  godfatherExternalId: string | null;
  id: Ouid;
  ouid: Ouid;
  line: SubscriptionLine;
  nextRenewalDate?: number;
  options: readonly CatalogOption[];
  /** The state of the sign-up order that is still bringing the line into service. */
  orderState?: string;
  plan: SubscriptionPlan | null;
  portability: Readonly<{ characteristics: Characteristics }> | null;
  /** Of each renewal. */
  price: Amounts;
  products: readonly Product[];
  promo: Readonly<{ code?: string }> | null;
  /** "ON", "PENDING_OFF" or "OFF". */
  renewalStatus?: string;
  status: string;
  subscriptionProductSerialNumber?: string | null;
  suspensionReason?: string;
  technicalCharacteristics: Characteristics;
  terminationDateTime: number | null;
}>;

/** The fields of the billing address stand at the top level too. */
export type FormattedCustomer = AddressRecord &
  Pick<Individual, 'birthdate' | 'familyName' | 'fullName' | 'gender' | 'givenName' | 'middleName' | 'nationality'> &
  Readonly<{
    billingAccounts: readonly BillingAccount[];
    billingAddress: AddressRecord;
    brand?: string;
    contactEmail: string | null;
    contactNumber: string | null;
    email: string;
    externalId: string;
    id: Ouid;
    ouid: Ouid;
    idAddress: AddressRecord;
    identification: Identification;
    individual: Individual;
    login: LoginRecord;
    paymentMeans: readonly PaymentMean[];
    taxExemption: readonly TaxExemption[];
    wallet: Wallet | null;
  }>;

/** Data in kilobytes, calls in seconds, texts as a count, money in cents. */
export type UsageBucket = Readonly<{
  label: string;
  currentValue: number;
  /** A number when added up from the line's products; a text when unlimited, or when it is a pass's own. */
  maxValue?: number | string;
  unitType?: string | null;
  startDateTime?: number | null;
  endDateTime?: number | null;
  status?: 'ROAMING' | 'PENDING_ROAMING';
  totalRoamingPacks?: number;
}>;

export type BucketMaximum = Readonly<{
  label: string;
  currentValue: null;
  maxValue: number | string;
  unitType: string | null;
}>;

export type CreditAmount = Readonly<{ type: string; unit: string | null; value: string }>;

export type TimelineParameters = NotificationParameters & Readonly<{ credit?: readonly CreditAmount[] }>;

export type TimelineNotification<Source = PlatformNotification> = Omit<Source, 'parameters'> &
  Readonly<{ parameters: TimelineParameters }>;

export type FormattedOrder = ProductOrder &
  Readonly<{
    credit?: readonly CreditAmount[];
    /** The line of a top-up or a change of plan. */
    phoneLine?: string | null;
    /** The number that a sign-up in progress activates or ports in. */
    msisdn?: string;
  }>;

export type ReferralReward = Readonly<{ price: number; credits: Credits }>;

export type ReferralBonuses = Readonly<{
  endDateTime?: number | null;
  /** The referred customer's. */
  godchild: ReferralReward;
  /** The referrer's. */
  godfather: ReferralReward;
  isDiscount: boolean;
}>;

export type GodfatherBonusSummary = Readonly<{ products: readonly Product[]; amount: number; count: number }>;

export type DeliveryMethodId = 'STANDARD_DELIVERY' | 'PREMIUM_DELIVERY' | 'DROPSHIP_DELIVERY';

export type FormattedResourceDelivery = ResourceDelivery &
  Readonly<{
    trackingLink: string | null;
    deliveryMethod: Readonly<{ id: DeliveryMethodId }>;
    deliveryAddress: Omit<AddressRecord, 'country'> & Readonly<{ deliveryInstructions?: string; houseNumber?: string }>;
  }>;
