/*
 * Checks the date steps and the split of a total into instalments through VlmrCoreLibrary, with
 * expected dates in local time. The first table covers month ends, changes of year, a number of 0
 * and an unknown frequency. The second covers how the rounding falls on the last payment and which
 * end date results.
 */
import { VlmrCoreLibrary } from '.';

/** In the device's time zone. */
const at = (date: string) => new Date(date.includes('T') ? date : `${date}T00:00`).getTime();

// 29 February plus a year rolls over to 1 March, because only the month step limits the day to 28.
it.each([
  ['YEAR', 1, '2024-02-29', '2025-03-01'],
  ['MONTH', 1, '2025-01-31', '2025-02-28'],
  ['MONTH', 1, '2025-03-30', '2025-04-28'],
  ['MONTH', 14, '2025-11-15', '2027-01-15'],
  ['MONTH', 0, '2025-01-15', '2025-02-15'],
  ['WEEK', 2, '2025-12-25', '2026-01-08'],
  ['DAY', 3, '2025-02-27', '2025-03-02'],
  ['HOUR', 25, '2025-01-15', '2025-01-16T01:00'],
  ['MIN', 90, '2025-01-15', '2025-01-15T01:30'],
  ['QUARTER', 1, '2025-01-15', '2025-01-15'],
])('steps %s × %i from %s to %s', (frequency, number, from, to) => {
  expect(VlmrCoreLibrary.computeNextDate({ frequency, number, from: at(from) })).toBe(at(to));
});

// 1501 / 3 rounds to 500, so the last instalment is 1501 - 2 × 500 = 501; 1501 / 2 rounds up to
// 751 and leaves 750. With a single payment the end is still one month after the start, because a
// step number of 0 counts as 1.
it.each([
  { amounts: [500, 500, 501], dates: ['2025-01-31', '2025-02-28', '2025-03-28'], end: '2025-03-28' },
  { amounts: [751, 750], dates: ['2025-01-31', '2025-02-28'], end: '2025-02-28' },
  { amounts: [1501], dates: ['2025-01-31'], end: '2025-02-28' },
])('clears 1501 cents in instalments of $amounts', ({ amounts, dates, end }) => {
  const plan = VlmrCoreLibrary.detailClearancePlan({
    balances: [
      { ouid: '1', openAmount: 1000 },
      { ouid: '2', openAmount: 501 },
    ],
    numberOfPayments: amounts.length,
    frequency: 'MONTH',
    frequencyNumber: 1,
    startDateTime: at('2025-01-31'),
  });
  expect(plan).toMatchObject({ totalAmount: 1501, amount: amounts[0], endDateTime: at(end) });
  expect(plan.installments).toEqual(
    dates.map((date, position) => ({ date: at(date), amount: amounts[position], status: 'SCHEDULED' })),
  );
});
