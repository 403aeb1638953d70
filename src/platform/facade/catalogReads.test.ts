/*
 * Checks what the catalog reads make of the sample price list, called through the public velmora
 * object against a local platform. Most tests compare groups, names and prices with expected
 * values, and helpers turn the groups into short texts for that. Catalog reads run without signing
 * in, and the test of the top-ups signs in because it asks for a customer's line. One test
 * replaces the price list to show which product names are looked up.
 */
import { withLocalPlatform } from '@test/localPlatform';
import { anOffering, namesOf } from '@test/records';
import { signInAs } from '@test/signIn';

import { velmora, VlmrLibrary, type Groups } from '..';

const local = withLocalPlatform();

/**
 * The same factor as in the sample data's credits: 5 * GB is 5242880, and the comparisons need it
 * as text.
 */
const GB = 1_048_576;
/**
 * Turns a group of 11 options under DATA into 'DATA 11'. The keys keep their order, so a
 * comparison checks the order of the groups as well as their sizes.
 */
const sizesOf = (groups: Groups<unknown>) => Object.entries(groups).map(([key, group]) => `${key} ${group.length}`);

it('offers the options of each kind by price', async () => {
  const { creditableOptions } = await velmora.getAvailableOptions();

  expect(sizesOf(creditableOptions)).toEqual([
    'DATA 11',
    'HOTSPOTDATA 1',
    'PASS_5G_DATA 1',
    'ROAMING 1',
    'SMS 3',
    'VOICE 8',
  ]);
  // The names are not in alphabetical order, because the options are sorted by price. OZDATA20GB
  // and OZDATA_20GB are different products, so both have to appear.
  expect(namesOf(creditableOptions.DATA)).toEqual([
    'OZDATA_5GB',
    'OZDATA_10GB',
    'OZDATA_20GB',
    'OZDATA20GB',
    'OZDATA30GB',
    'OZDATA40GB',
    'OZUPDATA3MBPS',
    'OZDATA_60GB',
    'OZUPDATA6MBPS',
    'OZDATA_100GB',
    'OZDATA100GB',
  ]);
  expect(namesOf(creditableOptions.SMS)).toEqual(['OZSMS10', 'OZUPSMS10', 'OZSMS_100']);
  // Index 5 is OZDATA40GB in the list above. Its price of 3000 plus 6 percent, which is 180, gives
  // 3180. The validity of Infinity means that it has no end.
  expect(creditableOptions.DATA?.[5]).toMatchObject({
    type: 'DATA',
    characteristic: { unit: 'VOLUME', value: String(40 * GB) },
    price: { dutyFreeAmount: 3000, taxIncludedAmount: 3180 },
    relationships: [],
    validity: Infinity,
  });
});

it('offers the service options', async () => {
  const { serviceOptions } = await velmora.getAvailableOptions();

  // An option with a price of 0 must still be offered, and one without a period keeps the field
  // with nulls inside.
  expect(serviceOptions).toMatchObject([
    { name: 'UPFRONT_PAYMENT', characteristic: null, type: 'DEFAULT' },
    { name: 'OZFACEBOOK10GB' },
    { name: 'OZYOUTUBE10GB' },
    { name: 'OZINSTAGRAM10GB', periodicity: { number: 7, type: 'DAY' } },
    { name: 'OZWHATSAPP10GB', price: { taxIncludedAmount: 0 } },
    { name: 'OZML20GB', periodicity: { number: null, type: null } },
  ]);
});

it('offers the top-ups of a line by group, and none for a number of someone else', async () => {
  await signInAs('aina');

  // The flatMap writes out eight entries, from 'IDDSMSA 1' to 'IDDVOICED 1', one for each service
  // and zone.
  expect(sizesOf(await velmora.getAvailableTopUps('0123456701'))).toEqual([
    'ADD_ON_COD_DATA 1',
    'ADD_ON_FACEBOOK_DATA 2',
    'ADD_ON_INSTAGRAM_DATA 1',
    'ADD_ON_ML_DATA 1',
    'ADD_ON_TIKTOK_OT_DATA 1',
    'ADD_ON_WHATSAPP_DATA 1',
    'ADD_ON_YOUTUBE_DATA 2',
    'ADD_ON_YOUTUBE_OT_DATA 1',
    'BONUS_DATA 1',
    'DATA 2',
    'HOTSPOTDATA 3',
    ...['IDDSMS', 'IDDVOICE'].flatMap(service => [...'ABCD'].map(zone => `${service}${zone} 1`)),
    'SACHET_DATA 4',
    'SACHET_VOICE 1',
    'SMS 1',
    'VOICE 1',
  ]);
  // This number isn't one of the signed-in customer's lines. The call must reject, since an empty
  // list would look like a line without top-ups.
  await expect(velmora.getAvailableTopUps('0123456711')).rejects.toThrow('Line not found');
});

it('lists the roaming passes as the price list has them', async () => {
  const bundles = await velmora.getRoamingBundle();

  // The four zones come first and the RLH groups after them, as in the price list. Sorting the
  // groups by name would break this check.
  expect(sizesOf(bundles)).toEqual([...[...'ABCD'].map(zone => `ROAMING_ZONE${zone} 2`), 'RLH 1', 'RLH2 1', 'RLH3 1']);
  expect(bundles.ROAMING_ZONEA?.[1]).toMatchObject({
    name: 'OMBREL_ROAMING_ZONEA_7',
    characteristics: { ROAMING_ZONEA_DATA: { unit: 'VOLUME', value: String(5 * GB) } },
    price: { dutyFreeAmount: 3500 },
  });
});

it('knows the plan, the resources and the bonuses', async () => {
  const catalog = await velmora.getCatalog();
  const option = VlmrLibrary.requireOffering('OZDATA40GB', catalog.OPTION);
  // Builds the expected data credit, so dataOf(5) has the value '5242880'.
  const dataOf = (gb: number) => ({ DATA: { unit: 'VOLUME', value: String(gb * GB) } });

  expect(catalog.allResources).toMatchObject({ Msisdn: { name: 'RZMSISDN' }, Sim: { name: 'RZESIM' } });
  // The plan itself brings no data. Its characteristic is still there, with the value '0'.
  expect(await velmora.getAllPlans()).toMatchObject([{ characteristics: dataOf(0), periodicity: { type: 'MONTH' } }]);
  // The bonus is found through the ouid of the option, not through its name.
  expect(namesOf(await velmora.getMandatoryBonuses([option.ouid]))).toEqual(['BZEXTRA5GB']);
  expect(await velmora.getActivationBonus()).toEqual({ amount: 0, credit: dataOf(5) });
  expect(await velmora.getBonus('OZDATA40GB')).toEqual({ amount: 0 });
  expect(await velmora.getReferralBonuses()).toMatchObject({
    isDiscount: false,
    godchild: { price: 0, credits: dataOf(7) },
    godfather: { price: 0, credits: dataOf(7) },
  });
});

it("prices SIM and eSIM by the telecom layer's names, not by the operator's", async () => {
  // The index serves as the price: RZSIM costs 0, SIM 1, RZESIM 2 and RES_ESIM 3. The expected 1
  // and 3 therefore show which names were looked up, and the operator's names would give 0 and 2.
  const body = ['RZSIM', 'SIM', 'RZESIM', 'RES_ESIM'].map((name, price) => anOffering('GOOD', name, { price }));
  await local.control.answer({ path: '/productOffering', body });
  expect([await velmora.getSimProductPrice(), await velmora.getESimProductPrice()]).toEqual([1, 3]);
});

it('prices a promotion code, and refuses an unknown one', async () => {
  // The code takes money off, so its price is negative. getPromoCode must not mistake that for a
  // worthless code.
  expect(await velmora.getPromoCode('SUMMER')).toMatchObject({ code: 'SUMMER', price: -500, maxOccurences: 3 });
  await expect(velmora.getPromoCode('WINTER')).rejects.toThrow('PROMO_NOT_AVAILABLE');
});

it('finds free numbers and a free eSIM', async () => {
  expect(await velmora.getAvailablePhoneNumbers('')).toHaveLength(40);
  // The pattern matches the last four digits of the number here. The empty pattern above it sets
  // no filter and gives all 40.
  expect(await velmora.getAvailablePhoneNumbers('1007')).toEqual([{ ouid: '61002', phoneNumber: '0128881007' }]);
  expect(await velmora.getAvailableEsimSerialNumber()).toBe('896000000000009001');
});
