import { formatPrice } from './prices';

it.each([
  [undefined, '-'],
  [null, '0'],
  [1, '0.01'],
  [1250, '12.50'],
  [100000, '1000'],
  [-500, '-5'],
  [-125, '-1.25'],
])('writes %s cents as %s', (cents, text) => {
  expect(formatPrice(cents)).toBe(text);
});
