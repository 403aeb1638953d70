/*
 * Checks the texts and shares that the row functions make from usage buckets, for the plan,
 * passes, boosters and roaming, as well as the roaming time formats. Nothing is rendered: each
 * case builds a bucket with `data`, calls a function and compares the result. The clock stands
 * still at 18:00 on 10 March 2027, and the end times in the cases are chosen relative to that
 * moment. Clock, mocks and language are shared by all tests, so they are put back after each one.
 */
import { AppConfig } from '@/config';
import { applyLanguage } from '@/i18n';
import type { UsageBucket } from '@/platform';

import { roamingPackagesOf } from '../../state';
import { boosterRow } from '../boosters/boosterRow';
import { passRow } from '../plan/passRow';
import { usageRow } from '../plan/usageRow';
import { formatValue } from '../roaming/formatValue';
import { formatExpiry, roamingRow } from '../roaming/roamingRow';

/**
 * Volumes are counted in kilobytes, so 1024 * 1024 of them are 1 GB. The text '5242880' in the
 * cases below is therefore 5 GB, and '209715200' is 200 GB.
 */
const GB = 1024 * 1024;

/**
 * A date with a time but no zone is read as local time. Cases around midnight thus give the same
 * result in every time zone.
 */
const at = (time: string) => new Date(`2027-03-${time}`).getTime();

/**
 * `fields` is spread last, so it can replace any default. An explicit `maxValue: undefined`
 * removes the maximum.
 */
const data = (currentValue: number, maxValue?: number | string, fields?: Partial<UsageBucket>): UsageBucket => ({
  label: 'DATA_CREDIT',
  unitType: 'VOLUME',
  currentValue,
  maxValue,
  ...fields,
});

beforeEach(() => jest.useFakeTimers({ now: at('10T18:00') }));
// Needed because single tests replace `periodityDay` or switch to Malay, which would otherwise
// leak into the tests that follow.
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  applyLanguage('en');
});

describe("a row of the plan's", () => {
  const voice = { label: 'VOICE_CREDIT', unitType: 'DURATION' };

  // The columns are usage, amount, share and note. With a maximum, the share is kept within 0 to
  // 100: 4 of 3 GB gives 100, not 133. Overdrawn calls show 0 left, but the note counts the
  // excess: 600 + 60 seconds are 11 minutes. An unlimited bucket counts down from 0, so -12 GB
  // means 12 GB used. A maximum of 0 gives a full bar, as there is nothing to divide by.
  it.each<[string, UsageBucket, string | undefined, number, string | undefined]>([
    ['half left', data(1.5 * GB, 3 * GB), '**1.5** / 3 GB left', 50, '1.5 GB used'],
    ['a number as text', data(4 * GB, '5242880'), '**4** / 5 GB left', 80, '1 GB used'],
    ['less than the unit of the maximum', data(GB / 2, 2 * GB), '**512** MB / 2 GB left', 25, '1.5 GB used'],
    ['nothing left', data(0, 2 * GB), '**0** / 2 GB left', 0, '2 GB used'],
    ['more than the maximum', data(4 * GB, 3 * GB), '**4** / 3 GB left', 100, undefined],
    ['a maximum of 0', data(0, 0), '**0** / 0 GB left', 100, undefined],
    ['unlimited', data(-12 * GB, 'infinity', { label: 'UNL_DATA_CREDIT' }), '**Unlimited**', 100, '12 GB used'],
    ['unlimited and untouched', data(0, 'infinity'), '**Unlimited**', 100, '0 GB used'],
    ['another text', data(5 * GB, 'UNL'), '**5** GB / UNL left', 100, undefined],
    ['"infinity" of calls', data(120, 'infinity', voice), '**2** / infinity left', 100, undefined],
    ['no maximum', data(GB), undefined, 100, undefined],
    ['overdrawn calls', data(-60, 600, voice), '**0** / 10 mins left', 0, '11 mins used'],
    ['texts', data(7, 10, { label: 'SMS_CREDIT', unitType: 'NUMBER' }), '**7** / 10 SMS left', 70, '3 SMS used'],
  ])('%s', (_, usage, amount, progress, note) => {
    expect(usageRow(usage, false)).toMatchObject({ amount, progress, note });
  });

  // The days used are multiplied by `periodityDay`. With 87 of 90 left and a factor of 15, 90 - 3
  // * 15 leaves 45 days, or 50 percent. With 70 left the result is 90 - 20 * 15 = -210, which is
  // shown as 0.
  it.each([
    [1, 81, '**81** / 90 days left', 90],
    [15, 87, '**45** / 90 days left', 50],
    [15, 70, '**0** / 90 days left', 0],
  ])('a validity where a day counts as %i, with %i left', (periodityDay, left, amount, progress) => {
    // This works because `measureOf` reads the setting at each call and not once at import.
    jest.replaceProperty(AppConfig, 'periodityDay', periodityDay);
    const validity = data(left, 90, { label: 'VALIDITY_CREDIT', unitType: 'VALIDITY' });
    expect(usageRow(validity, false)).toMatchObject({ amount, progress, note: undefined });
  });

  it("shows no numbers on a suspended line, but still a reward's end", () => {
    // Half of this bucket is left, so a share of 100 proves that the real share is not shown. The
    // end is 55 hours away but three calendar days later, hence "3 days".
    const reward = data(GB, 2 * GB, { label: 'REWARD_DATA_CREDIT', endDateTime: at('13T01:00') });
    const { amount, note, ...row } = usageRow(reward, true);
    expect([amount, note]).toEqual([undefined, undefined]);
    expect(row).toMatchObject({ isOff: true, progress: 100, expiry: 'expires in 3 days' });
  });

  it('calls an unknown bucket data', () => {
    // The label has no text in the catalogue, and the code itself must not reach the customer.
    expect(usageRow(data(GB, GB, { label: 'NEWAPP_DATA_CREDIT' }), false).title).toBe('Data');
  });
});

// From 18:00 to 23:20 on the next day are 29 hours and 20 minutes. An end on the next day is still
// given in hours; only a later one is given in days. The size in the title comes from the maximum,
// so without one the title is just the name.
it.each<[string, Partial<UsageBucket>, object]>([
  ['days', { endDateTime: at('13T01:00') }, { title: 'Power Pass 200\u00a0GB', expiry: 'expires in 3 days' }],
  ['hours', { endDateTime: at('11T23:20') }, { progress: 75, expiry: 'expires in 29 hrs 20 mins' }],
  ['neither end nor maximum', { maxValue: undefined }, { title: 'Power Pass', progress: 100, expiry: undefined }],
  ['the number 0 as its maximum', { maxValue: 0, currentValue: 0 }, { progress: 100 }],
])('a pass with %s', (_, fields, row) => {
  expect(passRow(data(150 * GB, '209715200', { label: 'SACHET_DATA_CREDIT', ...fields }), false)).toMatchObject(row);
});

describe('a daily booster', () => {
  // The end is little more than six hours away, but after midnight, so the text says "tomorrow".
  const booster = data(4 * GB, '5242880', { label: 'OT_YOUTUBE_DATA_CREDIT', endDateTime: at('11T00:10') });

  it('takes unit and name from its bucket when no offer matches', () => {
    expect(boosterRow(booster, [], false)).toMatchObject({
      title: 'YouTube',
      amount: '**4** / 5 GB left',
      progress: 80,
      expiry: 'expires tomorrow',
    });
  });

  it('is not called by the code of an offer that has no text', () => {
    // The type matches the bucket, so the offer is found. Its name has no text, though, so the
    // title falls back to the bucket's own name.
    const offer = { type: 'ADD_ON_YOUTUBE_OT_DATA', name: 'TZUNKNOWN', characteristic: null };
    expect(boosterRow(booster, [offer], false).title).toBe('YouTube');
  });

  it('says when it is used up, and has a full bar on a suspended line', () => {
    const empty = { ...booster, currentValue: 0 };
    // The same empty bucket has a share of 0 on a usable line and 100 on a suspended one.
    expect(boosterRow(empty, [], false)).toMatchObject({ progress: 0, note: 'Used up' });
    expect(boosterRow(empty, [], true)).toMatchObject({ progress: 100, isOff: true });
  });
});

describe('a roaming pass', () => {
  const running = { label: 'ROAMING_ZONEB_DATA_CREDIT', status: 'ROAMING', endDateTime: at('10T20:15') } as const;
  // Goes through `roamingPackagesOf` first, so the cases cover the selection of the bucket as well
  // as its row. The result is undefined if the bucket is not selected.
  const rowOf = (fields: Partial<UsageBucket>) =>
    roamingPackagesOf([data(3 * GB, '5242880', { ...running, ...fields })]).map(pass => roamingRow(pass, false))[0];

  it.each<[Partial<UsageBucket>, object]>([
    [{}, { title: 'Roaming Zone B', amount: '**3** / 5 GB left', progress: 60, expiry: 'expires in 2h 15m' }],
    [{ maxValue: undefined }, { amount: undefined, progress: 100 }],
    [{ endDateTime: null }, { expiry: undefined }],
    [{ label: 'RLH2' }, { title: 'Roam Like Home Zone B' }],
    [{ label: 'RLH' }, { title: 'Roam Like Home Zone A' }],
    [{ label: 'RLH3_7' }, { title: 'Roam Like Home Zone C' }],
    [{ label: 'RLH9' }, { title: 'Roaming' }],
  ])('running, with %j', (fields, row) => {
    expect(rowOf(fields)).toMatchObject(row);
  });

  it('has neither amount nor bar while it waits', () => {
    // Without a status the pass has not started. Its end at 20:15 is then given as a day, while a
    // running pass counts the hours and minutes.
    const row = rowOf({ status: undefined });
    expect(row).toMatchObject({ note: 'Not started', expiry: 'expires today' });
    expect([row?.amount, row?.progress]).toEqual([undefined, undefined]);
  });

  // An end in the past also reads "today". Later on the same day the time is counted down, with
  // seconds in the case below one hour. From the next day on calendar days decide: 00:05 on the
  // 12th is only 30 hours away, but counts as 2 days.
  it.each([
    ['10T17:55', 'today'],
    ['01T12:00', 'today'],
    ['10T18:20:30', 'in 20 mins 30s'],
    ['10T23:03', 'in 5h 03m'],
    ['11T00:05', 'tomorrow at 12:05 AM'],
    ['12T00:05', 'in 2 days'],
  ])('that ends on the %s expires %s', (end, text) => {
    expect(formatExpiry(at(end))).toBe(text);
  });

  // Words are translated, but the AM or PM of the clock is not.
  it('keeps the English clock in Malay', () => {
    applyLanguage('ms');
    expect(formatExpiry(at('11T21:30'))).toBe('esok pada 09:30 PM');
  });

  // Exactly 3600 seconds are still given in minutes; hours start one second later. With
  // `hoursOnly`, 7200 seconds become "2 hours", but 3900 keep their minutes, as they are not full
  // hours.
  it.each([
    [3600, true, '60 mins'],
    [3601, false, '1h 00m'],
    [3900, true, '1h 05m'],
    [7200, true, '2 hours'],
    [Infinity, false, '30 days'],
  ])('of %d seconds (hours only: %s) lasts %s', (seconds, hoursOnly, text) => {
    expect(formatValue(seconds, hoursOnly)).toBe(text);
  });
});
