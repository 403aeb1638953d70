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

/** Items by service: "DATA", "VOICE", "SACHET_DATA" and so on. */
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
  /** In milliseconds. `Infinity` if there is no limit. */
  validity: number;
  /** The group: "DATA", "VOICE", "DEFAULT" and so on. Bonuses and vouchers have none. */
  type?: string;
}>;

export type FormattedOption = OptionFacts &
  Readonly<{
    characteristics: readonly NamedCharacteristic[];
    /** Prices in points or stamps, as negative numbers, by unit. */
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
  /** The names of the offerings with which it can't be combined. */
  incompatibilities: readonly string[];
  maxOccurences: number | null;
  /** Includes the tax. Negative for a discount. */
  price: number;
  productOffering: ProductOffering;
}>;

export type MsisdnSubscription = Readonly<{
  /** Undefined if the line has no product for its number, null if that product's resource is unknown. */
  msisdn?: string | null;
  resourceOuid?: Ouid | null;
  alias: string;
  rank: number;
  subscription: Product;
}>;

/** All products of one line by kind, with any status. */
export type MsisdnOffer = Readonly<{
  subscription: Product;
  plan: Product | null;
  portability: Product | null;
  options: readonly Product[];
  topUps: readonly Product[];
  /** Includes vouchers. */
  bonuses: readonly Product[];
  agents: readonly Product[];
  /** Begins with the subscription. */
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
  /** Days until the renewal date. After that date, the days since then. */
  daysLeft: number | null;
  godfatherExternalId: string | null;
  id: Ouid;
  ouid: Ouid;
  line: SubscriptionLine;
  nextRenewalDate?: number;
  options: readonly CatalogOption[];
  /** The state of the sign-up order that is still activating the line. */
  orderState?: string;
  plan: SubscriptionPlan | null;
  portability: Readonly<{ characteristics: Characteristics }> | null;
  /** The price of each renewal. */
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

/** Also has the fields of the billing address at the top level. */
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

/** Amounts of data are in kilobytes, calls in seconds, money in cents. Text messages are counted. */
export type UsageBucket = Readonly<{
  label: string;
  currentValue: number;
  /** A number if it comes from the line's products. A string if it is unlimited, or comes from a pass's own bucket. */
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
    /** The line's number, for a top-up or a change of plan. */
    phoneLine?: string | null;
    /** The number that an unfinished sign-up order activates or ports in. */
    msisdn?: string;
  }>;

export type ReferralReward = Readonly<{ price: number; credits: Credits }>;

export type ReferralBonuses = Readonly<{
  endDateTime?: number | null;
  /** For the customer who was invited. */
  godchild: ReferralReward;
  /** For the customer who sent the invitation. */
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
