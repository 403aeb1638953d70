/*
 * Works out what a customer pays for a catalogue price, given its tax lines and the customer's
 * exemptions. `computeProductPrice` is the way in: it reduces the exemptions to the jurisdictions
 * that count now and then starts from whichever amount is known, preferring the duty-free one. Tax
 * lines are added side by side, never tax on tax, and the resulting rate comes from the two
 * amounts. Amounts can arrive as texts, so they are converted before any sum.
 */
import type { Amounts, OfferingPrice, Price, TaxExemption, TaxLine, WireAmount } from '../records';
import { sumOf } from './collections';
import { isAvailableForDate } from './dates';

export type ComputedPrice = Pick<Price<WireAmount>, 'dutyFreeAmount' | 'taxIncludedAmount' | 'taxRate'>;

/** How many decimals a computed tax rate has. */
export const getTaxRatePrecision = (): number => 2;

export const NO_AMOUNTS: Amounts = { dutyFreeAmount: 0, taxIncludedAmount: 0 };

export const addAmounts = (first: Amounts, second: Amounts): Amounts => ({
  dutyFreeAmount: first.dutyFreeAmount + second.dutyFreeAmount,
  taxIncludedAmount: first.taxIncludedAmount + second.taxIncludedAmount,
});

/** Returns the tax rate in percent. */
export function computeTaxRate({ dutyFreeAmount, taxIncludedAmount }: Amounts): number {
  // Also covers two amounts of 0, for which the division would give NaN. A duty-free amount of 0
  // with some tax gives a rate of Infinity.
  if (taxIncludedAmount === dutyFreeAmount) return 0;
  return Number(((100 * taxIncludedAmount) / dutyFreeAmount - 100).toFixed(getTaxRatePrecision()));
}

const figuresOf = ({ dutyFreeAmount, taxIncludedAmount, taxRate }: Price<WireAmount>): ComputedPrice => ({
  dutyFreeAmount,
  taxIncludedAmount,
  taxRate,
});

const applicable = (lines: readonly TaxLine[], exempted: readonly string[]) =>
  lines.filter(line => !exempted.some(jurisdiction => jurisdiction === line.taxCategory));

/**
 * A missing or negative amount counts as 0, and then the line's rate applies.
 */
const fixedTaxOf = (line: TaxLine) => Math.max(line.taxAmount ?? 0, 0);

/** The rate of a tax line counts only if the line has no fixed amount. */
const rateOf = (line: TaxLine) => (fixedTaxOf(line) > 0 ? 0 : Math.max(line.taxRate ?? 0, 0));

export function computeProductPriceFromDutyFreeAmount(
  price: Price<WireAmount>,
  taxLines: readonly TaxLine[],
  exemptedJurisdictions: readonly string[],
): ComputedPrice {
  const lines = applicable(taxLines, exemptedJurisdictions);
  const figures = figuresOf(price);
  // A 0 is a known figure here; only null, undefined and an empty text are gaps.
  const isComplete = Object.values(figures).every(figure => figure != null && figure !== '');
  // If no line was exempted, a complete price stands even where its figures disagree with the tax
  // lines: 1000 and 1061 at 6% are not corrected to 1060.
  if (lines.length === taxLines.length && isComplete) return figures;

  // As a number, this start value makes the sum below add up; the text "10500" would have the
  // taxes appended to it.
  const dutyFreeAmount = Number(price.dutyFreeAmount);
  // Not rounded, because the platform computes the price in the same way and compares the two.
  const taxIncludedAmount = lines.reduce(
    (sum, line) => sum + fixedTaxOf(line) + (dutyFreeAmount * rateOf(line)) / 100,
    dutyFreeAmount,
  );
  return { dutyFreeAmount, taxIncludedAmount, taxRate: computeTaxRate({ dutyFreeAmount, taxIncludedAmount }) };
}

export function computeProductPriceFromTaxIncludedAmount(
  price: Price<WireAmount>,
  taxLines: readonly TaxLine[],
  exemptedJurisdictions: readonly string[],
): ComputedPrice {
  const lines = applicable(taxLines, exemptedJurisdictions);
  const taxIncludedAmount = Number(price.taxIncludedAmount);
  // Fixed taxes come off first, since the rates apply to the duty-free amount alone. The rates are
  // then added up and divided out together.
  const exactDutyFree = (taxIncludedAmount - sumOf(lines, fixedTaxOf)) / (1 + sumOf(lines, rateOf) / 100);
  // The rate uses the unrounded amount. For 199 at 6% the result is 188 and 6, while the rounded
  // 188 would give a rate of 5.85.
  return {
    dutyFreeAmount: Math.round(exactDutyFree),
    taxIncludedAmount,
    taxRate: computeTaxRate({ dutyFreeAmount: exactDutyFree, taxIncludedAmount }),
  };
}

/** Returns a price of the catalogue as a customer with these tax exemptions pays it. */
export function computeProductPrice(
  { price, tax }: OfferingPrice<WireAmount>,
  taxExemptions?: readonly TaxExemption[] | null,
): ComputedPrice {
  if (!tax?.length) return figuresOf(price);

  const exempted = (taxExemptions ?? [])
    .filter(exemption => isAvailableForDate(exemption))
    .map(exemption => exemption.issuingJurisdiction);

  // A missing amount fails this comparison and the next one, as does a negative one, so a discount
  // such as -500 leaves by the last line with its figures unchanged.
  if (Number(price.dutyFreeAmount) > 0) return computeProductPriceFromDutyFreeAmount(price, tax, exempted);
  if (Number(price.taxIncludedAmount) > 0) return computeProductPriceFromTaxIncludedAmount(price, tax, exempted);
  return figuresOf(price);
}
