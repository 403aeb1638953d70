import { applyLanguage, t } from '@/i18n';

import { getDaysLeft, getDaysLeftBeforeDate, getHoursLeftBeforeDate, getRenewalDate, isDisabledHours } from './days';

const MINUTE = 60_000;

const at = (time: string) => Date.parse(`2027-03-${time}+08:00`);
const setClock = (time: string) => jest.useFakeTimers({ now: at(time) });

beforeEach(() => setClock('10T23:59'));
afterEach(() => {
  jest.useRealTimers();
  applyLanguage('en');
});

it.each([
  [at('11T00:01'), 1],
  [at('10T08:00'), 0],
  [at('01T08:00'), 0],
  [at('31T00:00'), 21],
  [null, null],
])('counts calendar days to %s', (date, days) => {
  expect(getDaysLeftBeforeDate(date)).toBe(days);
});

it.each([
  [2, false, 'in 2 days'],
  [2, true, '2 days'],
  [1, true, t('tomorrow')],
  [0, false, t('today')],
  ['1', false, t('today')],
  [undefined, false, ''],
])('words %j days (short: %s)', (days, short, text) => {
  expect(getDaysLeft(days, short)).toBe(text);
});

it.each([
  [125 * MINUTE, '2 hrs 5 mins'],
  [60 * MINUTE, '1 hour'],
  [61 * MINUTE, '1 hour 1 min'],
  [60 * MINUTE - 1000, '59 mins'],
  [-90 * MINUTE, '0 mins'],
])('words the %d ms that are left', (ahead, text) => {
  expect(getHoursLeftBeforeDate(Date.now() + ahead)).toBe(text);
});

it.each([
  ['08:59:59', true],
  ['09:00:00.999', true],
  ['09:00:01', false],
  ['17:59:59.999', false],
  ['18:00:00', true],
])('at %s live chat is closed: %s', (time, isClosed) => {
  setClock(`14T${time}`);
  expect(isDisabledHours()).toBe(isClosed);
});

it('writes a renewal date in the current language', () => {
  expect([getRenewalDate(at('05T12:00')), getRenewalDate(null)]).toEqual(['5 March 2027', null]);
  applyLanguage('ms');
  expect(getRenewalDate(at('05T12:00'), 'DD MMMM YYYY')).toBe('05 Mac 2027');
});
