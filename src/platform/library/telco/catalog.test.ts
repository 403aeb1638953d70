/*
 * Checks how the library finds, groups and formats the offerings of a catalogue, and how it judges
 * which of them go together. Most cases call `VlmrLibrary`; one calls `VlmrTelcoLibrary` as well,
 * to show that the two answer differently. Offerings are built for each case with just the fields
 * it needs, and relationships between them are given by type and target.
 */
import { aCharacteristic, anOffering, aPrice, aProduct, namesOf } from '@test/records';

import { VlmrLibrary, type MsisdnOffer } from '..';
import { VlmrTelcoLibrary } from '.';

/**
 * Makes an offering depend on the plan PPELVAR, which is also the plan of the line further down.
 */
const onPlan = { DEPENDENCY: ['PPELVAR'] };

// The two searches resolve a duplicate name differently, so one can't stand in for the other where
// names may repeat.
it('takes the first offering of a name when asked for one, and the last when asked for several', () => {
  const offerings = [anOffering('ACT', 'TWIN'), anOffering('BONUS', 'TWIN')];
  expect(VlmrLibrary.getCatalogByProductName('TWIN', offerings)).toBe(offerings[0]);
  expect(VlmrLibrary.getCatalogByProductNames(['TWIN'], offerings).TWIN).toBe(offerings[1]);
});

// The same array is searched before and after it grows. An index that is built once for an array
// and never renewed would miss SECOND.
it('finds an offering that was added to a list after an earlier search', () => {
  const offerings = [anOffering('ACT', 'FIRST')];
  expect(VlmrLibrary.getCatalogByProductName('SECOND', offerings)).toBeUndefined();
  offerings.push(anOffering('ACT', 'SECOND'));
  expect(VlmrLibrary.getCatalogByProductName('SECOND', offerings)).toBe(offerings[1]);
});

it('puts internal options into no group', () => {
  const catalog = VlmrLibrary.formatCatalog([
    anOffering('OPTION', 'HIDDEN', { service: 'INTERNAL' }),
    anOffering('OPTION', 'SHOWN', { service: 'DATA' }),
  ]);
  // HIDDEN is missing only from the groups by service; the category's own list still has it.
  expect(Object.keys(catalog.allOptions)).toEqual(['DATA']);
  expect(namesOf(catalog.OPTION)).toEqual(['HIDDEN', 'SHOWN']);
});

it('sorts the options of a plan by amount, but leaves one without an amount in its place', () => {
  // Each option is named after its amount. As texts, "10" would come before "9"; as numbers, the
  // two change places around "infinity", which keeps the middle.
  const options = ['10', 'infinity', '9'].map(amount =>
    anOffering('OPTION', amount, { related: onPlan, characteristics: { DATA_CREDIT: amount } }),
  );
  expect(namesOf(VlmrLibrary.getDependencyItems('PPELVAR', options))).toEqual(['9', 'infinity', '10']);
});

describe('the top-ups of a line', () => {
  const line: MsisdnOffer = {
    subscription: aProduct('SPELVAR'),
    plan: aProduct('PPELVAR'),
    portability: null,
    options: [aProduct('UNLIMITED')],
    topUps: [],
    bonuses: [],
    agents: [],
    products: [],
    technicalCharacteristics: {},
  };
  // TEXTS and PASS are the ones to remain. ABROAD depends on the plan too, but its service is
  // roaming. RULED_OUT excludes the option UNLIMITED that the line has, and OTHER_PLAN depends on
  // a different plan.
  const offerings = [
    anOffering('TOPUP', 'TEXTS', { service: 'SMS', related: onPlan }),
    anOffering('TOPUP', 'PASS', { service: 'SACHET_DATA', related: onPlan }),
    anOffering('TOPUP', 'ABROAD', { service: 'ROAMING_ZONEA', related: onPlan }),
    anOffering('TOPUP', 'RULED_OUT', { service: 'DATA', related: { ...onPlan, EXCLUSIVITY: ['UNLIMITED'] } }),
    anOffering('TOPUP', 'OTHER_PLAN', { service: 'VOICE', related: { DEPENDENCY: ['OTHER'] } }),
  ];

  it('depend on its plan and exclude nothing on the line', () => {
    expect(Object.keys(VlmrLibrary.getFormattedAllowedTopUps(line, offerings))).toEqual(['SACHET_DATA', 'SMS']);
  });

  it('are narrowed to a kind by the patterns of the library in use', () => {
    expect(Object.keys(VlmrLibrary.filterTopUpsForType(line, offerings, 'SACHET'))).toEqual(['SACHET_DATA']);
    // The same line and type give one group above and three here, so the outcome depends on the
    // library on which the method is called.
    expect(Object.keys(VlmrTelcoLibrary.filterTopUpsForType(line, offerings, 'SACHET'))).toHaveLength(3);
  });
});

describe('one offering', () => {
  const format = (characteristics: Parameters<typeof anOffering>[2], category = 'TOPUP') =>
    VlmrLibrary.formatOneProductOffering(anOffering(category, 'TZ', characteristics));

  // Milliseconds win over days, and there a 0 is taken literally. A 0 in days means no limit, just
  // like no validity at all. Two days are 2 * 86,400,000 = 172,800,000 ms.
  it.each([
    [{ VALIDITY_IN_MILLIS: '0', VALIDITY_IN_DAY: '2' }, 0],
    [{ VALIDITY_IN_DAY: '2' }, 172_800_000],
    [{ VALIDITY_IN_DAY: '0' }, Infinity],
    [{}, Infinity],
  ])('with %j is valid for %d ms', (characteristics, validity) => {
    expect(format({ characteristics }).validity).toBe(validity);
  });

  it('shows the restriction and the cost in points that hold now', () => {
    const restriction = aCharacteristic('ORDER_CATEGORY_RESTRICTED', 'TOPUP');
    // An end of 1 is one millisecond after the start of 1970, so those two entries are long over.
    // They must not appear beside the ones that still hold.
    const characteristics = [
      aCharacteristic('DATA_CREDIT', '5', 'VOLUME'),
      { ...aCharacteristic('ORDER_CATEGORY_RESTRICTED', 'SIGNUP'), endDateTime: 1 },
      { ...restriction, characteristicValues: [...restriction.characteristicValues, { value: 'ACT' }] },
      aCharacteristic('MYR_LOYALTY', '-500'),
      { ...aCharacteristic('OLD_LOYALTY', '-1'), endDateTime: 1 },
    ];
    const formatted = format({ characteristics });
    // Several values of one characteristic are joined with commas. The cost in points is not
    // listed here but goes to `loyalty`, as a number.
    expect(formatted.characteristics.map(({ value }) => value)).toEqual(['5', 'TOPUP,ACT']);
    expect(formatted.loyalty).toEqual({ MYR_LOYALTY: -500 });
  });

  it('is a best seller only as a top-up', () => {
    const characteristics = { DATA_CREDIT: '5', BEST_SELLER: 'true' };
    expect(format({ characteristics }).bestSeller).toBe(true);
    // The characteristics are the same as above, so only the category makes the difference.
    expect(format({ characteristics }, 'OPTION').bestSeller).toBe(false);
  });

  it("takes a configurable product's own price and characteristics", () => {
    // These two flags let the customer's product replace the price and the characteristics of the
    // catalogue.
    const characteristics = { CONFIGURABLE_PRICE: 'true', CONFIGURABLE_CHARACTERISTICS: 'true' };
    const voucher = aProduct('PVOUCHER', {
      characteristics: { LABEL: 'RM5' },
      productPrices: [{ price: aPrice(500) }],
    });
    const offerings = [anOffering('VOUCHER', 'PVOUCHER', { characteristics })];
    // The categories are given as one text separated by commas, and a match with one of them is
    // enough.
    expect(VlmrLibrary.getProductOfferingsByCategoryFromProducts(offerings, [voucher], 'BONUS,VOUCHER')).toMatchObject([
      { price: { taxIncludedAmount: 500 }, characteristics: [{ LABEL: 'RM5' }] },
    ]);
  });
});

// CUSTOM1 needs at least one of its targets in the selection. EXCLUSIVITY fails only if all its
// targets are selected, so "chosen" with the absent "other" is still valid. PARENT isn't judged
// here: its target is absent, and the selection passes.
it.each([
  ['CUSTOM1', ['chosen', 'other'], true],
  ['CUSTOM1', ['other'], false],
  ['EXCLUSIVITY', ['chosen'], false],
  ['EXCLUSIVITY', ['chosen', 'other'], true],
  ['PARENT', ['other'], true],
])('judges a selection with %s to %j as %s', (type, targets, isValid) => {
  const relationships = targets.map(productSpecOuid => ({ type, productSpecOuid }));
  // Only the second option has relationships. The first is there as a target and shows that an
  // option without any is accepted.
  expect(VlmrLibrary.areOptionsRelationshipsValid([{ ouid: 'chosen' }, { ouid: 'new', relationships }])).toBe(isValid);
});
