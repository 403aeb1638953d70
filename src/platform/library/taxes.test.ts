/*
 * Checks `computeProductPrice` with a table of prices, tax lines and exemptions, each row giving
 * the duty-free amount, the amount with tax and the rate before and after. The clock is frozen,
 * because whether an exemption counts depends on the present second.
 */
import type { Dated, TaxLine, WireAmount } from '../records';
import { computeProductPrice } from './taxes';

/**
 * A whole second, so the rows can test its edges: an end at `NOW` has been reached, but a start at
 * `NOW + 1000` has not.
 */
const NOW = Date.UTC(2026, 0, 15);
beforeAll(() => jest.useFakeTimers({ now: NOW }));
afterAll(() => jest.useRealTimers());

/**
 * A row without a rate is an incomplete price, which makes the function compute the missing
 * figures.
 */
type Figures = [dutyFree: WireAmount, withTax: WireAmount, rate?: WireAmount];

const SST = { taxCategory: 'SST', taxRate: 6, taxAmount: 0 };
const IN_FORCE = { startDateTime: NOW };

// Two rows worth tracing: 199 with 6% tax is 199 / 1.06 = 187.74, rounded to 188. For 1100 with a
// fixed tax of 100 and a rate of 10%, (1100 - 100) / 1.1 gives 909.
it.each<[string, Figures, TaxLine[], Dated | null, Figures]>([
  ['a complete price stands', [1000, 1061, 6], [SST], null, [1000, 1061, 6]],
  ['an exemption takes its tax out', [1000, 1060, 6], [SST], IN_FORCE, [1000, 1000, 0]],
  ['a start of null counts since 1970', [1000, 1060, 6], [SST], { startDateTime: null }, [1000, 1000, 0]],
  ['an exemption without a start never counts', [1000, 1060, 6], [SST], {}, [1000, 1060, 6]],
  ['nor one that ends now', [1000, 1060, 6], [SST], { startDateTime: 0, endDateTime: NOW }, [1000, 1060, 6]],
  ['nor one that starts later', [1000, 1060, 6], [SST], { startDateTime: NOW + 1000 }, [1000, 1060, 6]],
  ['other taxes stay', [1000, 1110, 11], [SST, { taxAmount: 50, taxRate: 9 }], IN_FORCE, [1000, 1050, 5]],
  ['a computed amount keeps its fraction', [99, 0], [SST], null, [99, 104.94, 6]],
  ['a price with tax is split', [0, 199], [SST], null, [188, 199, 6]],
  ['and costs the exempt the same', [0, 199], [SST], IN_FORCE, [199, 199, 0]],
  ['fixed tax comes off before the rate', [0, 1100], [{ taxAmount: 100 }, { taxRate: 10 }], null, [909, 1100, 21]],
  ['nothing but tax', [0, 100], [{ taxAmount: 100 }], null, [0, 100, Infinity]],
  ['without tax lines nothing changes', [1000, 1060, 6], [], IN_FORCE, [1000, 1060, 6]],
  ['nor on a discount', [-500, -530, 6], [SST], IN_FORCE, [-500, -530, 6]],
  ['texts are added as numbers', ['10500', '0'], [SST], null, [10500, 11130, 6]],
])('%s', (_, [dutyFreeAmount, taxIncludedAmount, taxRate], tax, exemption, expected) => {
  // The jurisdiction matches the tax category of `SST`, so the exemption takes out that line
  // alone. A null exemption stays null.
  const exemptions = exemption && [{ issuingJurisdiction: 'SST', ...exemption }];
  const price = computeProductPrice({ price: { dutyFreeAmount, taxIncludedAmount, taxRate }, tax }, exemptions);
  expect([price.dutyFreeAmount, price.taxIncludedAmount, price.taxRate]).toEqual(expected);
});
