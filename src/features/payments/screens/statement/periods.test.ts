import { runInThisContext } from 'node:vm';

import {
  afterTap,
  calendarBounds,
  customPeriod,
  daysOf,
  presetPeriod,
  requestTime,
  type StatementPeriod,
} from './periods';

// `process` is a copy in a test. The clock takes its time zone from the real one.
const env: NodeJS.ProcessEnv = runInThisContext('process.env');
const zoneBefore = env.TZ;

// West of UTC, a date without a time becomes the day before if it is read as UTC. The clocks change on 8 March and
// 1 November.
beforeAll(() => void (env.TZ = 'America/New_York'));
afterAll(() => {
  if (zoneBefore) env.TZ = zoneBefore;
  else delete env.TZ;
});

const NOW = Date.parse('2026-03-09T00:30:00-04:00');
const NOW_TEXT = '09/03/2026 00:30:00.000';
const texts = ({ start, end }: StatementPeriod) => [requestTime(start), requestTime(end)];

it.each([
  ['today', '09/03/2026', NOW_TEXT],
  ['yesterday', '08/03/2026', '08/03/2026 23:59:59.999'],
  ['7days', '03/03/2026', NOW_TEXT],
  ['30days', '08/02/2026', NOW_TEXT],
  ['90days', '10/12/2025', NOW_TEXT],
] as const)('"%s" runs from %s to %s', (key, firstDay, end) => {
  expect(texts(presetPeriod(key, NOW))).toEqual([`${firstDay} 00:00:00.000`, end]);
});

it('lets the calendar reach one day further than the last 90 days', () => {
  expect(calendarBounds(NOW)).toEqual({ minDate: '2025-12-09', maxDate: '2026-03-09' });
});

it.each([
  [['2026-03-02'], '02/03/2026', NOW_TEXT],
  [['2026-03-09', '2026-03-09'], '09/03/2026', NOW_TEXT],
  [['2026-03-08', '2026-02-27'], '27/02/2026', '08/03/2026 23:59:59.999'],
  [['2026-03-01', '2026-03-02', '2026-03-04', '2026-03-04'], '04/03/2026', '04/03/2026 23:59:59.999'],
])('taps on %j give %s to %s', (taps, firstDay, end) => {
  const range = taps.reduce(afterTap, { startDate: '2026-03-09', endDate: '2026-03-09' });
  expect(texts(customPeriod(range, NOW))).toEqual([`${firstDay} 00:00:00.000`, end]);
});

it.each([
  ['2026-03-07', '2026-03-08', '2026-03-09'],
  ['2026-10-31', '2026-11-01', '2026-11-02'],
])('marks each day from %s on once, across a change of the clocks', (startDate, between, endDate) => {
  expect(daysOf({ startDate, endDate })).toEqual([startDate, between, endDate]);
});
