/*
 * Tests the rules behind two pages without drawing them: the plan builder's pickers, defaults and
 * promotions, and the plan page's usage rows and upcoming price. Small records built here go
 * straight into the functions, and the expected names show both the selection and its order. Only
 * the promotion cases replace the translations.
 */
import { anOffering, anOption, aPrice, namesOf } from '@test/records';

import type { Bucket } from '@/features/dashboard/components';
import * as i18n from '@/i18n';

import type { DataPlanType } from '../state';
import { applyDefaults, pickersOf, promosOf, withFreePass } from './ChoosePlan/pickers';
import { nextPlanPrice } from './YourPlan/nextPlanPrice';
import { sortUsages } from './YourPlan/sortUsages';

// Copies the module into a plain object, whose properties `jest.spyOn` can replace. Functions that
// no test replaces stay the real ones.
jest.mock('@/i18n', () => ({ __esModule: true, ...jest.requireActual('@/i18n') }));
// Puts the real `has` and `t` back, or the promotion cases would leak their labels into later
// tests.
afterEach(() => jest.restoreAllMocks());

describe('the builder', () => {
  const sized = (name: string, value: number) =>
    anOption(name, '', { characteristic: { unit: null, value: `${value}` } });
  // The data options are not in order of size. With the kind null, the first case expects them as
  // 1, 3, 5 and 40, so it also checks the sorting by value.
  const creditable = {
    SMS: [sized('OZSMS10', 10)],
    ROAMING: [sized('OZUPROAM', 2)],
    PASS_5G_DATA: [sized('OZ5GT3', 0)],
    HOTSPOTDATA: [sized('OZUPHOTSPOT', 6)],
    DATA: [sized('OZDATA40', 40), sized('OZUPDATA3', 3), sized('OZDATA5', 5), sized('OZ5GDATA', 1)],
  };

  // The kind unlimited expects an SMS picker without options: the picker remains although nothing
  // in it can be chosen.
  test.each<[DataPlanType | null, string[]]>([
    [null, ['DATA: OZ5GDATA,OZUPDATA3,OZDATA5,OZDATA40']],
    ['quota', ['DATA: OZDATA5,OZDATA40', 'SMS: OZSMS10']],
    ['unlimited', ['DATA: OZUPDATA3', 'HOTSPOTDATA: OZUPHOTSPOT', 'SMS: ']],
  ])('shows for the kind %s', (kind, pickers) => {
    expect(pickersOf(creditable, kind).map(({ type, options }) => `${type}: ${namesOf(options)}`)).toEqual(pickers);
  });

  const pass = sized('OZ5GT3', 0);
  const [data] = creditable.DATA.map(option => ({ ...option, type: 'DATA' }));
  // The same data option is used twice, so the kind alone decides whether the pass is added.
  test.each<[DataPlanType, string[]]>([
    ['quota', ['OZDATA40', 'OZ5GT3']],
    ['unlimited', ['OZDATA40']],
  ])('brings the free pass with data of the kind %s', (kind, names) => {
    const chosen = data ? [data] : [];
    expect(namesOf(withFreePass(chosen, kind, { PASS_5G_DATA: [pass] }))).toEqual(names);
  });

  // The pass is among the creditable options and the add-on isn't. Only the pass may be removed.
  it('keeps the add-ons when the kind of data changes', () => {
    const addOn = anOption('OZFACEBOOK10GB', 'DEFAULT');
    const { optionToRemove } = applyDefaults('unlimited', creditable, [addOn, pass]);
    expect(optionToRemove).toEqual([pass]);
  });

  const bonuses = [{ name: 'BZEXTRA5GB' }];
  const list = [
    { type: 'type_2', data: ['OZDATA40GB'], bonusText: 'for 40' },
    { type: 'type_1', data: [], bonusText: 'for all' },
  ];
  // A missing or empty label falls back to the bonuses, and a plain text is returned as it is. In
  // a list, the entry without data codes applies when no data is chosen; a code that no entry
  // names gives undefined, not that general entry.
  test.each<[unknown, string | null, unknown]>([
    [undefined, null, bonuses],
    ['', null, bonuses],
    ['Now!', null, 'Now!'],
    [list, null, 'for all'],
    [list, 'OZDATA40GB', 'for 40'],
    [list, 'OZDATA20GB', undefined],
  ])('promotes by the label %j and the data %s', (label, code, promos) => {
    jest.spyOn(i18n, 'has').mockReturnValue(label !== undefined);
    // The untyped mock lets `t` return a list, as the cases with `list` need.
    jest.spyOn(i18n, 't').mockImplementation(jest.fn().mockReturnValue(label));
    expect(promosOf(code ? [anOption(code, 'DATA')] : [], bonuses)).toEqual(promos);
  });
});

describe('the plan page', () => {
  const plan = { characteristics: {}, periodicity: {}, price: aPrice(0) };
  const options = ['OZYOUTUBE10GB', 'OZDATA40GB', 'OZFACEBOOK10GB'].map(name => anOption(name, 'DEFAULT'));

  // The keys of each record are also the order in which the usages arrive. In the last case both
  // usages belong to one option, and the later one is expected in front, as `sortUsages` inserts
  // it before the one that holds the place.
  test.each<[string, Record<string, Bucket['maxValue']>, string[]]>([
    [
      "puts the fixed labels first, and add-ons in the order of the line's options",
      { YOUTUBE_DATA_CREDIT: 9, FACEBOOK_DATA_CREDIT: 9, SMS_CREDIT: 9, DATA_CREDIT: 9 },
      ['DATA_CREDIT', 'SMS_CREDIT', 'FACEBOOK_DATA_CREDIT', 'YOUTUBE_DATA_CREDIT'],
    ],
    [
      'reads a maximum that comes as text',
      { ROAMING_ZONEA_DATA_CREDIT: '9', REWARD_DATA_CREDIT: '9' },
      ['REWARD_DATA_CREDIT', 'ROAMING_ZONEA_DATA_CREDIT'],
    ],
    ['drops a maximum of 0, except for data', { FACEBOOK_DATA_CREDIT: 0, DATA_CREDIT: 0 }, ['DATA_CREDIT']],
    [
      'of the unlimited usages, shows only data',
      { UNL_DATA_CREDIT: 'infinity', VIU_CREDIT: 'infinity' },
      ['UNL_DATA_CREDIT'],
    ],
    [
      'keeps both usages of one option',
      { YOUTUBE_CREDIT: 9, YOUTUBE_DATA_CREDIT: 9 },
      ['YOUTUBE_DATA_CREDIT', 'YOUTUBE_CREDIT'],
    ],
  ])('%s', (_, maxima, labels) => {
    const usages = Object.entries(maxima).map(([label, maxValue]) => ({ label, maxValue }));
    expect(sortUsages(usages, { plan, options }).map(({ label }) => label)).toEqual(labels);
    // A line without a plan has no rows, whatever its usages are.
    expect(sortUsages(usages, { plan: null, options })).toEqual([]);
  });

  const name = 'UPFRONT_DISCOUNT_90DAYS';
  const validity = anOffering('BONUS', name, { characteristics: { DURATION: '90', DISCOUNT: '10' } });
  // Paid ahead, the voucher of 50 leaves 250 a month; 3 × 250 = 750, less 10% is 675. When the
  // discount is no longer sold, no terms are found, so one month is billed and the days fall back
  // to 30.
  test.each([
    ['month by month, with a voucher', [], null, { price: 250 }],
    ['paid ahead', [name], [validity], { price: 675, days: 90 }],
    ['paid ahead, before the catalogue is there', [name], null, {}],
    ['paid ahead with a discount that is no longer sold', [name], [], { price: 250, days: 30 }],
  ])('prices an upcoming plan %s', (_, bonusNames, validities, expected) => {
    const nextPlan = {
      options: [...options, anOption('UPFRONT_PAYMENT', 'DEFAULT')],
      bonuses: bonusNames.map(code => anOption(code, '')),
      price: aPrice(0),
      voucher: aPrice(50),
    };
    // `toEqual` ignores properties that are undefined, so the first case also passes with `days:
    // undefined`.
    expect(nextPlanPrice(nextPlan, 'dutyFreeAmount', validities)).toEqual(expected);
  });
});
