import type { Amounts } from '@/platform';

import { validityTermsOf, type Validity } from './validity';

type Priced = Readonly<{ price?: Amounts | null; isOneTime?: boolean }>;

/** Adds up the prices of a plan and its options, or of top-ups. */
export function sumOfPrices(items: readonly (Priced | null | undefined)[]): Amounts {
  const sumOf = (key: keyof Amounts) => items.reduce((sum, item) => sum + (item?.price?.[key] ?? 0), 0);
  return { dutyFreeAmount: sumOf('dutyFreeAmount'), taxIncludedAmount: sumOf('taxIncludedAmount') };
}

const NO_PRICE: Amounts = { dutyFreeAmount: 0, taxIncludedAmount: 0 };

export interface Billed {
  /** The price of the top-ups, or of the plan with all its options for the first month. */
  readonly price?: Amounts;
  /** The plan's options. `price` includes them already; the one-time ones are charged in the first month only. */
  readonly options?: readonly Priced[];
  /** Whether this customer pays prices with or without tax. */
  readonly priceKey: keyof Amounts;
  /** What an eSIM or a delivery costs. It is charged once, and always with tax. */
  readonly fee?: Partial<Amounts> | null;
  /** Set when the customer pays the plan for several months at once. */
  readonly validity?: Validity | null;
  /** The cents that a voucher takes off. */
  readonly voucher?: number | null;
}

/** All amounts are in whole cents, as the platform charges them: `subtotal - discount - savings = total`. */
export interface Bill {
  /** What the plan costs each month without its one-time add-ons, or what the top-ups cost. */
  readonly price: number;
  /** What the plan's one-time add-ons cost. */
  readonly once: number;
  readonly fee: number;
  /** The sum of all items, for all months that are paid now. */
  readonly subtotal: number;
  /** What the voucher takes off. */
  readonly discount: number;
  /** What paying ahead saves. */
  readonly savings: number;
  readonly total: number;
  /** The service tax that the total contains. */
  readonly tax: number;
  /** The days that are paid ahead; 0 when the plan is paid month by month. */
  readonly days: number;
  readonly cycles: number;
}

const takeOff = (cents: number, off: number) => Math.max(0, cents - off);

/**
 * Works out a bill as the platform does. A voucher reduces the whole sum. If the plan is paid ahead, the voucher
 * reduces each month's price instead, before the discount for paying ahead, and doesn't reduce one-time costs. The
 * discount is rounded as in the order, or the quoted total could be a cent off.
 */
export function billOf(purchase: Billed): Bill {
  const { price: firstMonth = NO_PRICE, priceKey, fee, validity, voucher } = purchase;
  const addOns = sumOfPrices((purchase.options ?? []).filter(({ isOneTime }) => isOneTime));
  const { days, cycles, discount: percent } = validityTermsOf(validity);
  const isAhead = cycles > 0;
  const months = isAhead ? cycles : 1;
  const forAllMonths = (monthly: number) => Math.round(monthly * months);
  const savedOn = (monthly: number) => Math.round((monthly * months * percent) / 100);

  const monthly = (key: keyof Amounts) => firstMonth[key] - addOns[key];
  const price = monthly(priceKey);
  const once = addOns[priceKey];
  const feeWithTax = Math.round(fee?.taxIncludedAmount ?? 0);
  const subtotal = forAllMonths(price) + once + feeWithTax;
  const off = voucher ?? 0;
  const reduced = isAhead ? takeOff(price, off) : price;
  const discount = isAhead ? forAllMonths(price) - forAllMonths(reduced) : subtotal - takeOff(subtotal, off);
  const savings = savedOn(reduced);
  const total = subtotal - discount - savings;

  const withoutDiscount = (each: number) => forAllMonths(each) - savedOn(each);
  const tax =
    withoutDiscount(price) -
    withoutDiscount(monthly('dutyFreeAmount')) +
    (once - addOns.dutyFreeAmount) +
    (feeWithTax - Math.round(fee?.dutyFreeAmount ?? feeWithTax));
  return { price, once, fee: feeWithTax, subtotal, discount, savings, total, tax: Math.min(tax, total), days, cycles };
}
