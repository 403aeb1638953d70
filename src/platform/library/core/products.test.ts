/*
 * Checks which characteristics and price terms a product takes from its offering, and when a
 * product counts as running. The first block makes its products through
 * `VlmrLibrary.instanciateProduct`, mostly from one shared offering that declares MODE with a
 * default and NOTE without one. The table after it passes a fixed instant, the start of day 2 in
 * milliseconds, so its results don't depend on the clock.
 */
import { aCharacteristic, anOffering, aPrice, aProduct } from '@test/records';

import { daysToMillis, VlmrLibrary } from '..';
import type { Product } from '../../records';

describe('a product made from an offering', () => {
  const optional = { name: 'NOTE', characteristicValues: [{ value: 'no default' }] };
  const offering = anOffering('ACT', 'ACT', { characteristics: [aCharacteristic('MODE', 'ON'), optional] });
  const make = (characteristics: Record<string, unknown>, source = offering) =>
    VlmrLibrary.instanciateProduct({ offering: source, customerOuid: 0, characteristics });

  // Zero is kept while an empty text and null give way to the default, so a plain truthiness test
  // on the wanted value would fail the second row.
  it.each([
    ['OFF', 'OFF'],
    [0, 0],
    ['', 'ON'],
    [null, 'ON'],
  ])('takes the wanted value %j as %j, and no undeclared one', (MODE, expected) => {
    // The strict comparison also demands that NOTE exists as a key with the value undefined. A
    // looser one would accept a product without it.
    expect(make({ MODE, OTHER: 'x' }).characteristics).toStrictEqual({ MODE: expected, NOTE: undefined });
  });

  it('takes every wanted value when its characteristics are configurable', () => {
    const configurable = anOffering('ACT', 'ACT', { characteristics: { CONFIGURABLE_CHARACTERISTICS: 'TRUE' } });
    expect(make({ OTHER: null }, configurable).characteristics).toHaveProperty('OTHER', null);
  });

  it('can later be given only what is declared, with or without a default', () => {
    const product = make({});
    VlmrLibrary.setProductCharacteristicByName(product, 'NOTE', 'kept');
    // Every ordinary object inherits `toString`, so this fails if a lookup takes inherited names
    // for declared ones.
    VlmrLibrary.setProductCharacteristicByName(product, 'toString', 'dropped');
    expect(product.characteristics).toEqual({ MODE: 'ON', NOTE: 'kept' });
  });

  it('names every price like the first, and tells their ends only when there are several', () => {
    const prices = ['first', 'second'].map(name => ({ name, endDateTime: 9, price: aPrice(1) }));
    const termsOf = (count: number) =>
      make({}, { ...offering, productsOfferingPrices: prices.slice(0, count) }).productPrices.map(price => [
        price.name,
        price.endDateTime,
      ]);
    expect(termsOf(1)).toEqual([['first', undefined]]);
    expect(termsOf(2)).toEqual([
      ['first', 9],
      ['first', 9],
    ]);
  });
});

// The end of the validity is exclusive: for a start at 0, two days are over at this instant and
// three are not. The row without a validity starts one millisecond after day 1, so its single day
// ends one millisecond after the instant. Cycle 9 of 10 shows that the numbers aren't compared as
// text, where '9' would come after '10'.
it.each<[string, Partial<Product>, boolean]>([
  ['within its days', { characteristics: { VALIDITY_IN_DAY: '3' } }, true],
  ['after its days', { characteristics: { VALIDITY_IN_DAY: '2' } }, false],
  ['after its milliseconds', { characteristics: { VALIDITY_IN_MILLIS: '5', VALIDITY_IN_DAY: '3' } }, false],
  ['on the first day, without a validity', { characteristics: {}, startDateTime: daysToMillis(1) + 1 }, true],
  ['without characteristics', { startDateTime: daysToMillis(2) }, false],
  ['terminated', { characteristics: { VALIDITY_IN_DAY: '3' }, status: 'TERMINATED' }, false],
  ['past its end', { characteristics: { VALIDITY_IN_DAY: '3' }, endDateTime: 1 }, false],
  [
    'in cycle 9 of 10',
    { characteristics: { VALIDITY_IN_DAY: '3', CURRENT_OCCURRENCE_NUMBER: '9', MAX_OCCURRENCE_NUMBER: '10' } },
    true,
  ],
  [
    'in its last cycle',
    { characteristics: { VALIDITY_IN_DAY: '3', CURRENT_OCCURRENCE_NUMBER: '3', MAX_OCCURRENCE_NUMBER: '3' } },
    false,
  ],
])('tells whether a product runs when it is %s', (_, fields, isRunning) => {
  expect(VlmrLibrary.productIsNotTerminated(aProduct('BZPROMO', fields), daysToMillis(2))).toBe(isRunning);
});
