import type { Product } from '@/platform';
import { aProduct } from '@test/records';

import { paidAheadDaysOf } from './upfront';

const discount = aProduct('UPFRONT_DISCOUNT_180DAYS', { characteristics: { DURATION: '180' } });
const cycles = aProduct('UPFRONT_ADJUST_RENEW', { characteristics: { MAX_OCCURRENCE_NUMBER: '3' } });

test.each<[string, Product[], number | string | undefined]>([
  ['counted cycles win over the discount', [discount, cycles], 90],
  ['a discount alone', [discount], '180'],
  ['cycles that are not counted', [aProduct('UPFRONT_ADJUST_RENEW')], '-'],
  ['only what the order once named', [aProduct('PPELVAR', { characteristics: { UPFRONT_DURATION: '90' } })], undefined],
])('the days for which a line is paid in advance: %s', (_, products, days) => {
  expect(paidAheadDaysOf({ products })).toBe(days);
});
