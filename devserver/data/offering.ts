// Helpers for writing an entry of the price list (in cents before tax, GB and minutes), and for making the platform's
// record from it.
import type { Characteristics, Price } from '../records';

export const GB = 1_048_576;
const ON_SALE_SINCE = Date.UTC(2020, 0, 1);
const TAX_PERCENT = 6;

/** The ouids of the two kinds of resource. */
export const NUMBERS = '11';
export const SIMS = '12';

const always = { startDateTime: ON_SALE_SINCE, endDateTime: null };

type ValueType = 'VOLUME' | 'DURATION' | 'NUMBER' | 'SPEED';

const declare = (name: string, value: { value: string; valueType: ValueType | null; default: boolean }) => ({
  name,
  ...always,
  characteristicValues: [{ ...value, ...always }] as const,
});

export const characteristic = (name: string, value: string | number, valueType: ValueType | null = null) =>
  declare(name, { value: String(value), valueType, default: true });
export const data = (gb: number, name = 'DATA_CREDIT') => characteristic(name, gb * GB, 'VOLUME');
export const calls = (minutes: number, name = 'VOICE_CREDIT') => characteristic(name, minutes * 60, 'DURATION');
export const texts = (count: number, name = 'SMS_CREDIT') => characteristic(name, count, 'NUMBER');
export const hours = (count: number) => characteristic('VALIDITY_IN_MILLIS', count * 3_600_000);
export const days = (count: number) => characteristic('VALIDITY_IN_DAY', count);
/** Declares characteristics that an order fills in. The app leaves out fields that the offering doesn't declare. */
export const fields = (...names: string[]) =>
  names.map(name => declare(name, { value: '', valueType: null, default: false }));

export type Declared = ReturnType<typeof declare>;

export interface Entry {
  category: string;
  name: string;
  price?: number;
  period?: readonly [unit: string, count: number];
  service?: string;
  resource?: string;
  characteristics?: Declared[];
  needs?: string[];
  needsOneOf?: string[];
  /** No longer on sale: listed only for a customer who still has it. */
  retired?: boolean;
}

export const priceOfAmounts = (dutyFreeAmount: number, taxIncludedAmount = dutyFreeAmount): Price => ({
  currencyCode: 'MYR',
  dutyFreeAmount,
  taxIncludedAmount,
  taxRate: taxIncludedAmount === dutyFreeAmount ? 0 : TAX_PERCENT,
  percentage: 0,
  priceType: 'AMOUNT',
});

export function toOffering(entry: Entry, ouidOf: (name: string) => string) {
  const { name, price = 0, period, service, resource } = entry;
  const ouid = ouidOf(name);
  // In spite of its name, `productSpecOuid` holds the ouid of the offering.
  const relations = (type: string, names: string[] = []) =>
    names.map(other => ({ type, productSpecOuid: ouidOf(other) }));
  return {
    ouid,
    name,
    description: name,
    category: { name: entry.category },
    ...always,
    productSpecification: {
      ouid: `9${ouid}`,
      productNumber: name,
      characteristics: entry.characteristics ?? [],
      relationships: [...relations('DEPENDENCY', entry.needs), ...relations('CUSTOM1', entry.needsOneOf)],
      servicesSpecificationsRef: service ? [{ serviceSpecification: service }] : null,
      resourcesSpecificationsRef: resource ? [{ resourceSpecificationOuid: resource }] : null,
    },
    productsOfferingPrices: [
      {
        name: `${name}_PRICE`,
        description: name,
        priceType: period ? 'RECURRING' : 'ONE_TIME',
        price: priceOfAmounts(price, Math.round(price * (1 + TAX_PERCENT / 100))),
        tax: price ? [{ taxCategory: 'SST', taxRate: TAX_PERCENT, taxAmount: 0 }] : [],
        recurringChargePeriod: period?.[0] ?? null,
        recurringChargePeriodNumber: period?.[1] ?? null,
        ...always,
        unitOfMeasure: null,
        priceAlterations: null,
      },
    ] as const,
    productOfferingTerms: null,
  };
}

export type Offering = ReturnType<typeof toOffering>;

export const priceOf = (offering: Offering) => offering.productsOfferingPrices[0].price;

export const serviceOf = (offering: Offering) =>
  offering.productSpecification.servicesSpecificationsRef?.[0]?.serviceSpecification ?? null;

/**
 * Returns the default characteristics that aren't empty: an empty "UPFRONT_DURATION" would look like a plan paid ahead.
 */
export const defaultsOf = (offering: Offering): Characteristics =>
  Object.fromEntries(
    offering.productSpecification.characteristics
      .map(({ name, characteristicValues: [{ value }] }) => [name, value])
      .filter(([, value]) => value !== ''),
  );

/** The allowances among the characteristics of an offering or a product. */
export const creditsIn = (all: Characteristics) =>
  Object.entries(all).filter(([name, value]) => name.includes('CREDIT') && value !== '0');
