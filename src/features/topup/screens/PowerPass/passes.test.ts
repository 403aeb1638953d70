/*
 * Checks refusalOf with a table of cases and listedPasses with one mixed list. A row of the table
 * holds a title, the type and price of the pass, the facts about the line and the expected
 * refusal, where undefined means that the pass may be bought.
 */
import type { TopUpOffer } from '@/platform';
import { anOffer, namesOf } from '@test/records';

import { listedPasses, refusalOf, type LineFacts, type Refusal } from './passes';

/**
 * Turns { VOICE_CREDIT: 60 } into one bucket with that label and a maxValue of 60. Without maxima
 * the buckets are an empty array, which means that there are none. The row for unknown allowances
 * leaves buckets out instead.
 */
const line = (hasData: boolean, maxima: Record<string, number | string> = {}): LineFacts => ({
  hasData,
  buckets: Object.entries(maxima).map(([label, maxValue]) => ({ label, maxValue })),
});

// 'UNL' isn't a number, so it fails the test for more than 0, and a calls pass is refused just as
// on a line without calls.
it.each<[string, string, number, LineFacts, Refusal | undefined]>([
  ['data on a data plan', 'SACHET_DATA', 300, line(true), undefined],
  ['data without one', 'SACHET_DATA', 300, line(false), 'needsData'],
  [
    'data while a data pass runs',
    'SACHET_DATA',
    300,
    line(false, { SACHET_DATA_CREDIT: '209715200' }),
    'alreadyRunning',
  ],
  ['data in an empty slot', 'SACHET_DATA', 300, line(true, { SACHET_DATA_CREDIT: '0' }), undefined],
  ['data beside 1 GB as a text', 'SACHET_DATA', 300, line(true, { SACHET_DATA_CREDIT: '1048576' }), undefined],
  ['data beside 1 GB as a number', 'SACHET_DATA', 300, line(true, { SACHET_DATA_CREDIT: 1048576 }), 'alreadyRunning'],
  [
    'calls beside a data pass',
    'SACHET_VOICE',
    200,
    line(false, { VOICE_CREDIT: 60, SACHET_DATA_CREDIT: 9 }),
    undefined,
  ],
  ['calls without any in the plan', 'SACHET_VOICE', 200, line(true), 'needsCalls'],
  ['calls while the allowances are unknown', 'SACHET_VOICE', 200, { hasData: true }, undefined],
  ['calls on unlimited calls', 'SACHET_VOICE', 200, line(true, { VOICE_CREDIT: 'UNL' }), 'needsCalls'],
  [
    'calls while such a pass runs',
    'SACHET_VOICE',
    200,
    line(true, { VOICE_CREDIT: 60, SACHET_VOICE_CREDIT: '60' }),
    'alreadyRunning',
  ],
  ['a bonus with a price', 'BONUS_DATA', 100, line(true), 'needsData'],
  ['a free pass, whatever runs', 'BONUS_DATA', 0, line(false, { SACHET_DATA_CREDIT: 9 }), undefined],
])('judges %s', (_, type, price, facts, refusal) => {
  expect(refusalOf({ type, price }, facts)).toBe(refusal);
});

it('lists data passes from the longest, then the bonuses, then calls, and no texts', () => {
  // Names each pass after its validity, so that the names show the order: 1, Infinity, 12 must
  // come out as Infinity, 12, 1.
  const lasting = (validity: number): TopUpOffer => anOffer(String(validity), { validity });
  const passes = listedPasses({
    SACHET_VOICE: [anOffer('calls')],
    SACHET_SMS: [anOffer('texts')],
    BONUS_DATA: [anOffer('bonus')],
    SACHET_DATA: [lasting(1), lasting(Infinity), lasting(12)],
  });
  expect(namesOf(passes)).toEqual(['Infinity', '12', '1', 'bonus', 'calls']);
});
