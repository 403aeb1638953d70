/*
 * Tests the helpers behind the plan card as plain functions: the placing of usages, the renewal
 * wording and the plan summary. The clock stands at 10 March 2027, 18:00 in every test, and all
 * expected day counts start from there. Small factories build options and lines, so that a case
 * names only what matters to it.
 */
import { aPrice, aProduct } from '@test/records';

import { applyLanguage } from '@/i18n';
import type { CatalogOption, UsageBucket } from '@/platform';

import { placeUsages } from './placeUsages';
import { planSummaryOf } from './planSummary';
import {
  getFutureStatusDate,
  getFutureStatusDateTime,
  getFutureStatusText,
  renewalMomentText,
  type FutureStatus,
} from './renewalTexts';

/**
 * A time without an offset is read as local time, so the days and hours in the cases are those of
 * the machine's own zone.
 */
const at = (time: string) => new Date(`2027-03-${time}`).getTime();

/**
 * The default amount is "1" because planItemsOf drops an option whose amount is 0.
 */
const anOption = (name: string, type: string, value = '1'): CatalogOption => ({
  name,
  type,
  ouid: name,
  characteristic: { unit: null, value },
  characteristics: [],
  periodicity: {},
  price: aPrice(0),
  taxes: null,
  relationships: [],
  validity: Infinity,
});

/**
 * The characteristics make the plan a known one, while its 0 texts add neither a usage row nor an
 * amount in the summary.
 */
const plan = { characteristics: { SMS: { unit: 'NUMBER', value: '0' } }, periodicity: {}, price: aPrice(0) };
const aLine = (...options: CatalogOption[]) => ({ plan, options, products: [], technicalCharacteristics: {} });

/**
 * The counter of 12 gives 360 days in the cases below. The start lies 2 days and 23 hours before
 * the fixed clock.
 */
const validity = aProduct('UPFRONT_ADJUST_RENEW', {
  startDateTime: at('07T19:00'),
  characteristics: { MAX_OCCURRENCE_NUMBER: '12' },
});

beforeEach(() => jest.useFakeTimers({ now: at('10T18:00') }));
// Some cases switch to "ms", so the language is set back here to keep the next test in English.
afterEach(() => {
  jest.useRealTimers();
  applyLanguage('en');
});

describe('placing the usages', () => {
  // The cases leave out the "_CREDIT" ending, which is added here and removed again by labelsOf.
  // The order of the keys is the order in which the buckets arrive.
  const bucketsOf = (maxima: Record<string, UsageBucket['maxValue']>) =>
    Object.entries(maxima).map(([label, maxValue]) => ({ label: `${label}_CREDIT`, maxValue, currentValue: 1 }));
  const labelsOf = (rows: UsageBucket[]) => rows.map(({ label }) => label.replace('_CREDIT', ''));

  // Each case gives a title, the options, the maxima by label and the labels expected in order. In
  // the last one UNL_DATA is shown for its kind alone, DATA drops out because its maximum is a
  // text, and ROAMING_DATA drops out in spite of the number 2, as it doesn't count as an add-on.
  it.each<[string, CatalogOption[], Record<string, UsageBucket['maxValue']>, string[]]>([
    [
      'fixed labels come first, then add-ons by the names of their options, then the rest',
      [anOption('OZZOOM', 'DEFAULT'), anOption('OZFACEBOOK', 'DEFAULT')],
      { VIU_DATA: 5, ZOOM_DATA: 5, SMS: 5, FACEBOOK_DATA: 5, DATA: 5, HOTSPOT_DATA: 5 },
      ['HOTSPOT_DATA', 'DATA', 'SMS', 'FACEBOOK_DATA', 'ZOOM_DATA', 'VIU_DATA'],
    ],
    [
      'passes, rewards and calls abroad stay out',
      [anOption('OZDATA40GB', 'DATA'), anOption('OZVOICE100', 'VOICE')],
      { SACHET_DATA: '200', REWARD_DATA: '2', ROAMING_ZONEA_DATA: '1', IDDVOICEA: 60 },
      [],
    ],
    [
      'a bucket that an option names is shown with any maximum',
      [anOption('OZSMS10', 'SMS'), anOption('OZUPROAMDATA2GB', 'ROAMING')],
      { SMS: 0, VOICE: 0, ROAMING_DATA: 'UNL' },
      ['ROAMING_DATA', 'SMS'],
    ],
    ['an option of nothing names nothing', [anOption('OZSMS0', 'SMS', '0')], { SMS: 0 }, []],
    ['without options', [], { DATA: 'infinity', UNL_DATA: 'infinity', ROAMING_DATA: 2 }, ['UNL_DATA']],
  ])('%s', (_, options, maxima, shown) => {
    expect(labelsOf(placeUsages(aLine(...options), bucketsOf(maxima)))).toEqual(shown);
  });

  it('shows all while the plan is unknown', () => {
    // With the plan null every bucket gets position 0, so even a maximum of 0 is shown.
    const rows = placeUsages({ ...aLine(), plan: null }, bucketsOf({ VIU_DATA: 0, DATA: 'UNL', ZOOM_DATA: 0 }));
    expect(labelsOf(rows)).toEqual(['DATA', 'ZOOM_DATA', 'VIU_DATA']);
  });

  it('counts a validity down by whole days, and makes up none without its counter', () => {
    const [first] = placeUsages(aLine(), bucketsOf({ DATA: 5 }), validity);
    // The last of the three days is an hour short and doesn't count, so 360 − 2 = 358 are left.
    expect(first).toMatchObject({ label: 'VALIDITY_CREDIT', maxValue: 360, currentValue: 358 });
    expect(placeUsages(aLine(), [], { ...validity, characteristics: {} })).toEqual([]);
  });
});

describe('the renewal', () => {
  // The base case plainly renews. Each case overrides a few fields, which shows the precedence:
  // line off, auto-renewal off, refresh, next plan.
  const running = { hasNextPlan: false, isLineOFF: false, isModeOn: true, absolute: false };

  it.each<[Partial<FutureStatus>, string, string]>([
    [{}, 'Renews in', 'Renews'],
    [{ absolute: true }, 'Renews', 'Renews'],
    [{ hasNextPlan: true }, 'Changes in', 'Changes'],
    [{ hasNextPlan: true, refreshes: true }, 'Refreshes in', 'Refreshes'],
    [{ hasNextPlan: true, absolute: true }, 'Changes', 'Changes'],
    [{ isModeOn: false, hasNextPlan: true, refreshes: true }, 'Expires in', 'Expires'],
    [{ isLineOFF: true, hasNextPlan: true }, 'Line ends in', 'Line ends'],
  ])('of a line with %j', (line, daysAway, near) => {
    // Only 2 days can be counted down. For 1, 0 and no date the wording loses its "in", because
    // "tomorrow", "today" or nothing follows.
    const wordings = [2, 1, 0, null].map(days => getFutureStatusText({ ...running, ...line, days }));
    expect(wordings).toEqual([daysAway, near, near, near]);
  });

  // Seen from 10 March, the 22nd is 12 days away. The two forms differ only from two days on, and
  // a date already past, such as the 2nd, reads "today". In "ms" the time keeps its English "pm".
  it.each([
    ['en', '22T23:59', '**12 days** at 11.59pm', '**22 March 2027** at 11.59pm'],
    ['en', '11T08:00', '**tomorrow** at 8.00am', '**tomorrow** at 8.00am'],
    ['en', '02T08:00', '**today** at 8.00am', '**today** at 8.00am'],
    ['ms', '22T23:59', '**12 hari** pada 11.59pm', '**22 Mac 2027** pada 11.59pm'],
  ])('in %s on the %s', (language, date, counted, named) => {
    applyLanguage(language);
    expect([renewalMomentText(at(date), true), renewalMomentText(at(date), false)]).toEqual([counted, named]);
  });

  it('within a sentence', () => {
    expect(getFutureStatusDate(at('22T23:59'))).toBe('on 22 March 2027');
    // The 11th is only one day away, so the date gives way to the time.
    expect(getFutureStatusDate(at('11T23:59'))).toBe('at 11.59pm');
    expect(getFutureStatusDate(at('22T23:59'), true, false)).toBe('11.59pm');
    applyLanguage('ms');
    expect(getFutureStatusDateTime(at('22T23:59'))).toBe('22 Mac 2027 pada 11:59 PM');
  });
});

describe('the summary', () => {
  // Calls are counted in seconds: 18000 / 60 = 300 minutes.
  const calls = anOption('OZVOICE300', 'VOICE', '18000');

  it('names the amounts that the plan has', () => {
    // The data amount is in kilobytes: 10 × 1024 × 1024 = 10485760. The option "OZ5GT3" changes
    // only the plan's name and adds no amount.
    const line = aLine(calls, anOption('OZDATA10GB', 'DATA', '10485760'), anOption('OZ5GT3', 'PASS_5G_DATA'));
    expect(planSummaryOf({ ...line, products: [validity] })).toEqual({
      name: 'High-Speed 5G Plan',
      validity: '360 Days Validity',
      amounts: ['10 GB', '300 mins'],
    });
  });

  it.each([
    ['3', '15 Mbps'],
    ['6', '40 Mbps'],
  ])('names the bandwidth %s of an unlimited plan as it is sold', (TECH_BANDWIDTH, speed) => {
    // With a bandwidth the speed takes the place of the data amount, so the option's "3" appears
    // nowhere in the result.
    const line = { ...aLine(calls, anOption('OZUPDATA', 'DATA', '3')), technicalCharacteristics: { TECH_BANDWIDTH } };
    expect(planSummaryOf(line, true)).toEqual({ name: `Unlimited Data ${speed}`, amounts: [speed, '300 mins'] });
  });
});
