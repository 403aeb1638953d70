import type {
  NetworkBucket,
  PaidItem,
  PaymentRequest,
  Price,
  Product,
  ProductOffering,
  RoamingBundle,
  SpecCharacteristic,
  TopUpOffer,
} from '@/platform';

// Small records of the platform for unit tests. Each offering has its name as its ouid, which keeps relationships
// readable.

export const aCharacteristic = (name: string, value: string, valueType: string | null = null): SpecCharacteristic => ({
  name,
  startDateTime: 0,
  characteristicValues: [{ value, valueType, default: true, startDateTime: 0 }],
});

export const aPrice = (cents: number): Price => ({ dutyFreeAmount: cents, taxIncludedAmount: cents, taxRate: 0 });

interface OfferingFacts {
  price?: number;
  service?: string;
  resource?: string;
  /** A plain record makes characteristics that are valid now and have no unit. */
  characteristics?: SpecCharacteristic[] | Record<string, string>;
  /** The related offerings, by type of relationship. */
  related?: Record<string, string[]>;
}

export function anOffering(category: string, name: string, facts: OfferingFacts = {}): ProductOffering {
  const { price = 0, service, resource, characteristics = [], related = {} } = facts;
  return {
    ouid: name,
    name,
    category: { name: category },
    productSpecification: {
      ouid: `product-${name}`,
      productNumber: name,
      characteristics: Array.isArray(characteristics)
        ? characteristics
        : Object.entries(characteristics).map(([key, value]) => aCharacteristic(key, value)),
      relationships: Object.entries(related).flatMap(([type, targets]) =>
        targets.map(productSpecOuid => ({ type, productSpecOuid })),
      ),
      servicesSpecificationsRef: service ? [{ serviceSpecification: service }] : null,
      resourcesSpecificationsRef: resource ? [{ resourceSpecificationOuid: resource }] : null,
    },
    productsOfferingPrices: [{ startDateTime: 0, price: aPrice(price) }],
  };
}

/** Makes an active product of the line "line". */
export const aProduct = (name: string, fields: Partial<Product> = {}): Product => ({
  ouid: `product-${name}`,
  name,
  productOfferingOuid: name,
  billingAccountOuid: 'account',
  status: 'ACTIVE',
  startDateTime: 0,
  productPrices: [{ price: aPrice(0) }],
  productRelationships: [{ type: 'PARENT', targetProductOuid: 'line' }],
  ...fields,
});

export const aBucket = (name: string, value: number, fields: Partial<NetworkBucket> = {}): NetworkBucket => ({
  name,
  value,
  characteristics: { maxValue: '900' },
  ...fields,
});

export const namesOf = (records: readonly { name: string }[] = []) => records.map(record => record.name);

export const aBundle = (name: string, fields: Partial<RoamingBundle> = {}): RoamingBundle => ({
  name,
  ouid: name,
  price: aPrice(1000),
  periodicity: { type: 'MONTH', number: 1 },
  taxes: null,
  characteristics: {},
  ...fields,
});

export const anOffer = (name: string, fields: Partial<TopUpOffer> = {}): TopUpOffer => ({
  ...aBundle(name),
  type: 'DATA',
  characteristic: null,
  characteristics: [],
  relationships: [],
  validity: Infinity,
  ...fields,
});

/** Makes an option of a plan for 100 cents. */
export const anOption = (name: string, type: string, fields: Partial<TopUpOffer> = {}) =>
  anOffer(name, { type, price: aPrice(100), ...fields });

/** Makes a payment of RM30 for the line with the billing account "account". */
export const aPaymentRequest = (fields: Partial<PaymentRequest> = {}): PaymentRequest => ({
  ouid: 'request',
  transactionId: 'T-1',
  status: 'DONE',
  amount: 3000,
  dateRequest: 0,
  billingAccountOuid: 'account',
  ...fields,
});

export const aPaidItem = (fields: Partial<PaidItem> = {}): PaidItem => ({
  name: 'item',
  amount: 0,
  vat: 0,
  detail: null,
  ...fields,
});
