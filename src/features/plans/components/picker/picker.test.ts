/*
 * Checks the picker's rules with small catalogue options built in place: which rows show and in
 * what order, their titles, what a press adds and removes, the extra label and note, and the
 * replacement of options no longer offered. The options go straight into the functions and mainly
 * their names are compared, so no component is rendered. Two tests of add-on rows close the file.
 */
import { anOption, aPrice, namesOf } from '@test/records';

import type { CatalogOption } from '@/platform';

import { addOnsOfGroup, periodicitySuffix } from '../addOns/addOnRows';
import { formatExtraContent } from './extraContent';
import { choiceAfterPress, makeOptionTitle, visibleOptions } from './radioRows';
import { replacementOfRetired } from './successors';

/**
 * VOLUME amounts count kilobytes, so 1024 * 1024 of them make one gigabyte and 5 * GB is titled "5
 * GB".
 */
const GB = 1024 * 1024;

/**
 * Stores the amount both as the main characteristic and as a list entry, because a press rewrites
 * both. Without a value there is neither.
 */
const option = (name: string, type: string, value?: number, unit = 'VOLUME') => {
  const characteristic = value === undefined ? null : { unit, value: String(value) };
  return anOption(name, type, {
    characteristic,
    characteristics: characteristic ? [{ name: 'DATA_CREDIT', ...characteristic }] : [],
  });
};
const free = (paid: CatalogOption) => ({ ...paid, price: aPrice(0) });

const data5 = option('OZDATA_5GB', 'DATA', 5 * GB);
/**
 * The missing underscore matters: the size can't be read from this code, so the option is offered
 * but gets no row.
 */
const data40 = option('OZDATA40GB', 'DATA', 40 * GB);
const voice = option('OZVOICE400', 'VOICE', 24_000, 'DURATION');
const pass = option('OZ5GT3', 'PASS_5G_DATA', 25 * GB);

const dataLabel = (selectedOptions: CatalogOption[]) =>
  formatExtraContent({ name: 'DATA', options: [data5, data40], selectedOptions }).label;

// DATA_500MB is about 0.49 GB and drops out, while data_2048mb counts as 2 GB. SMS_100 ranks by
// the 100 in its code, not by its amount of 1, and NONE has no count and goes last. Calls keep the
// given order and lose only the option that is both zero and free.
test.each<[string, CatalogOption[], string[]]>([
  [
    'DATA',
    [...['DATA_1TB', 'DATA_100GB', 'DATA_500MB', 'data_2048mb'].map(name => option(name, 'DATA', 1)), data40],
    ['data_2048mb', 'DATA_100GB', 'DATA_1TB'],
  ],
  [
    'IDDSMSA',
    [option('NONE', 'IDDSMSA'), option('SMS_100', 'IDDSMSA', 1), option('SMS20', 'IDDSMSA', 20)],
    ['SMS20', 'SMS_100', 'NONE'],
  ],
  [
    'VOICE',
    [free(option('ZERO', 'VOICE', 0)), voice, option('PAID_ZERO', 'VOICE', 0), free(option('FREE', 'VOICE', 60))],
    ['OZVOICE400', 'PAID_ZERO', 'FREE'],
  ],
])('the rows of %s', (type, options, names) => {
  expect(namesOf(visibleOptions(options, type))).toEqual(names);
});

// The code wins over the amount for data and texts, but the amount wins for calls: OZVOICE_2_100
// has 6000 seconds, thus 100 minutes, though its code alone would give 2. 90 seconds round up to 2
// minutes.
test.each<[CatalogOption, string]>([
  [data5, '5 GB'],
  [option('OZDATA_40GB', 'DATA', 1), '40GB'],
  [option('OZUPDATA3MBPS', 'DATA', 3), 'Unlimited'],
  [option('OZVOICE_2_100', 'VOICE', 6000), '100 mins'],
  [option('SHORT', 'VOICE', 90), '2 mins'],
  [option('TZVOICE_60', 'VOICE'), '60 mins'],
  [option('TZIDDSMS_50A', 'IDDSMSA', 7), '50 SMS'],
  [option('OZSMS10', 'SMS', 10), '10 SMS'],
  [option('OZUPHOTSPOTDATA6GB', 'HOTSPOTDATA', 6 * GB), '6 GB'],
  [option('EMPTY', 'HOTSPOTDATA'), '-'],
])('title %#', (row, title) => expect(makeOptionTitle(row)).toBe(title));

test.each<[string, CatalogOption, CatalogOption[], string[], string[]]>([
  ['a first choice is added', voice, [data40], ['OZVOICE400'], []],
  ['another row replaces the choice, and the 5G pass stays', data5, [data40, pass], ['OZDATA_5GB'], ['OZDATA40GB']],
  ['a press on the chosen data removes it and its 5G pass', data5, [data5, pass, voice], [], ['OZDATA_5GB', 'OZ5GT3']],
  ['a press on the chosen calls removes only them', voice, [data5, pass, voice], [], ['OZVOICE400']],
])('%s', (_, pressed, selected, added, removed) => {
  expect(choiceAfterPress(pressed, selected, pressed.type ?? '').map(namesOf)).toEqual([added, removed]);
});

test("a pressed row is passed on with the quantity in its code, and keeps the catalogue's amount", () => {
  const [chosen] = choiceAfterPress(data5, [], 'DATA');
  expect(chosen).toMatchObject([
    {
      uiNormalized: true,
      displayLabel: '5 GB',
      characteristic: { unit: 'VOLUME', value: '5' },
      characteristics: [{ value: '5' }],
      rawCharacteristic: data5.characteristic,
    },
  ]);
  // The label must still say 5GB although the characteristic now holds a bare "5" with the unit
  // VOLUME.
  expect(dataLabel([...chosen, pass])).toBe('(5GB + **FREE 25GB**)');
});

test.each([
  ['data with a row', [data5], undefined],
  ['data without a row', [data40], '(chosen: **40GB**)'],
  ['data without a row, and its 5G pass', [data40, pass], '(40GB + **FREE 25GB**)'],
  ['unlimited data, which has buttons', [option('OZUPDATA3MBPS', 'DATA', 3, 'SPEED')], undefined],
  ['no data', [voice], undefined],
])('beside the title of the data picker, with %s chosen', (_, selected, label) => {
  expect(dataLabel(selected)).toBe(label);
});

// Months count from 0, so the campaign runs from 19 March up to and including 29 June; the end
// date itself is excluded.
test.each([
  [new Date(2023, 2, 18, 23, 59), false],
  [new Date(2023, 2, 19), true],
  [new Date(2023, 5, 29, 23, 59), true],
  [new Date(2023, 5, 30), false],
])("at %s the top-ups have a campaign's note: %s", (now, hasNote) => {
  const picker = { name: 'DATA', options: [data5], selectedOptions: [], screen: 'TopUp' };
  expect(formatExtraContent(picker, now.getTime()).note !== undefined).toBe(hasNote);
});

test.each<[string, string[], string[]]>([
  ['OZDATA_2_30GB', ['OZDATA40GB'], ['OZDATA_2_30GB']],
  ['OZDATA_2_10GB', [], ['OZDATA_2_10GB']],
  ['OZDATA_UNHEARD_OF', [], ['OZDATA_UNHEARD_OF']],
  ['OZ5GOLD', [], []],
  ['OZDATA_5GB', [], []],
])('for a selected %s the data picker adds %j and removes %j', (name, added, removed) => {
  // The calls option has a successor too, but must stay untouched because only DATA is asked for.
  // OZDATA_2_10GB is removed without a replacement, as its successor isn't among the offered
  // options.
  const selected = [option(name, 'DATA'), option('OZVOICE50', 'VOICE')];
  expect(replacementOfRetired('DATA', [data5, data40], selected).map(namesOf)).toEqual([added, removed]);
});

test('the first characteristic decides the tab of an add-on, and known apps come first', () => {
  const addOn = (app: string, credit: string) =>
    anOption(app, `ADD_ON_${app}_DATA`, { characteristics: [{ name: credit, unit: null, value: '1' }] });
  // VIU stands before TIKTOK here, so the expected order proves the sorting. BARE must appear in
  // neither group.
  const all = [addOn('VIU', 'OT_A'), addOn('ML', 'B'), addOn('TIKTOK', 'OT_C'), anOption('BARE', 'DEFAULT')];
  expect(namesOf(addOnsOfGroup(all, 'SOCIAL'))).toEqual(['TIKTOK', 'VIU']);
  expect(namesOf(addOnsOfGroup(all, 'OTHER'))).toEqual(['ML']);
});

test.each([
  [{ type: 'DAY', number: 30 }, '/month'],
  [{ type: 'DAY', number: 7 }, '/7 days'],
  [{ type: null, number: 1 }, ''],
])('a price for %o is followed by "%s"', (period, suffix) => expect(periodicitySuffix(period)).toBe(suffix));
