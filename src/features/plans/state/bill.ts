import type { Amounts } from '@/platform';

import { validityTermsOf, type Validity } from './validity';

type Priced = Readonly<{ price?: Amounts | null; isOneTime?: boolean }>;

/** What a plan and its options cost, or top-ups. */
export function sumOfPrices(items: readonly (Priced | null | undefined)[]): Amounts {
  const sumOf = (key: keyof Amounts) => items.reduce((sum, item) => sum + (item?.price?.[key] ?? 0), 0);
  return { dutyFreeAmount: sumOf('dutyFreeAmount'), taxIncludedAmount: sumOf('taxIncludedAmount') };
}

const NO_PRICE: Amounts = { dutyFreeAmount: 0, taxIncludedAmount: 0 };

export interface Billed {
  /** Of a plan for its first month, or of top-ups. */
  readonly price?: Amounts;
  /** Of the plan. What is sold once among them isn't paid again with each month. */
  readonly options?: readonly Priced[];
  /** Which of the two amounts this customer pays. */
  readonly priceKey: keyof Amounts;
  /** An eSIM or a delivery: paid once, and by everybody with its tax. */
  readonly fee?: Partial<Amounts> | null;
  /** Pays the plan for several months at once. */
  readonly validity?: Validity | null;
  /** The cents that a voucher takes off. */
  readonly voucher?: number | null;
}

/** In whole cents, as the platform charges them: `subtotal - discount - savings = total`. */
export interface Bill {
  /** Of a plan for each month, or of top-ups. */
  readonly price: number;
  /** Of the plan's one-time add-ons. */
  readonly once: number;
  readonly fee: number;
  /** All that is bought, for as long as it is paid. */
  readonly subtotal: number;
  /** What the voucher takes off. */
  readonly discount: number;
  /** What paying ahead saves. */
  readonly savings: number;
  readonly total: number;
  /** The service tax that the total contains. */
  readonly tax: number;
  /** Paid ahead; 0 for a plan that is paid month by month. */
  readonly days: number;
  readonly cycles: number;
}

/** Nothing costs less than nothing. */
const takeOff = (cents: number, off: number) => Math.max(0, cents - off);

/**
 * A voucher comes off the whole sum. Of a plan that is paid ahead it comes off each month, before the discount, and
 * leaves alone what is paid once. The discount is rounded as in the order, so that a quote is never a cent off.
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
