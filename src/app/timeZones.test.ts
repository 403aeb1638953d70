/*
 * Checks that dates come out right wherever the phone is. Renewal days, birthdays, delivery and
 * chat hours must follow the operator's day, at UTC+8, while a time of day and a statement's
 * period follow the phone's zone. Every zone is therefore run through the same moments, with the
 * same expected results for the first group and its own for the second.
 */
import { travelTo } from '@test/timeZone';

import { renewalMomentText } from '@/features/dashboard/components/plan/renewalTexts';
import { birthdayProgress } from '@/features/loyalty/screens/Rewards/progress';
import { REWARDS_LIST } from '@/features/loyalty/state';
import { methodTitle } from '@/features/ordering/screens/DeliveryMethod/texts';
import { presetPeriod } from '@/features/payments/screens/statement/periods';
import { FormatService } from '@/services/format';
import { getDaysLeftBeforeDate, getRenewalDate, isDisabledHours } from '@/services/format/days';

afterEach(() => {
  travelTo();
  jest.useRealTimers();
});

/**
 * This is 8 in the morning of 1 January in Kuala Lumpur, but still 31 December in New York.
 * Reading it in the phone's zone would give the wrong month there.
 */
const BORN_ON_NEW_YEAR = Date.UTC(1990, 0, 1);
const END_OF_NEW_YEAR = Date.parse('2028-01-01T23:59:59+08:00');

/**
 * If no reward had this type, `giftCard` would be undefined, and so would `hasGift`, which fails
 * the comparison below.
 */
const [giftCard] = REWARDS_LIST.filter(({ type }) => type === 'BIRTHDAY');
const rider = {
  id: 'PL',
  type: 'PREMIUM_LOW',
  disabled: false,
  price: 5.3,
  duration: 8,
  characteristics: { DeliveryType: 'PL' },
} as const;

/**
 * The times carry their own offset, so they name the same moment in every zone.
 */
const setClock = (time: string) => jest.useFakeTimers({ now: Date.parse(time) });

// The last column is one moment, 15:59:59 in UTC, as each phone shows it. In Tokyo it is already
// the next day.
describe.each([
  ['Asia/Kuala_Lumpur', '2028-01-01T00:00+08:00', '**01 January 2028** at 11.59pm'],
  ['Asia/Tokyo', '2028-01-01T00:00+09:00', '**02 January 2028** at 12.59am'],
  ['Europe/London', '2028-01-01T00:00+00:00', '**01 January 2028** at 3.59pm'],
  ['America/New_York', '2028-01-01T00:00-05:00', '**01 January 2028** at 10.59am'],
])('with the phone in %s', (zone, midnight, momentText) => {
  beforeEach(() => travelTo(zone));

  // Times around midnight in Tokyo, Kuala Lumpur, London and New York.
  it.each([
    ['2027-12-31T22:59+08:00', 1, false, 'tomorrow', 'closed'],
    ['2027-12-31T23:01+08:00', 1, false, 'tomorrow', 'closed'],
    ['2027-12-31T23:59+08:00', 1, false, 'tomorrow', 'closed'],
    ['2028-01-01T00:01+08:00', 0, true, 'today', 'closed'],
    ['2028-01-01T07:59+08:00', 0, true, 'today', 'closed'],
    ['2028-01-01T08:01+08:00', 0, true, 'today', 'closed'],
    ['2028-01-01T12:59+08:00', 0, true, 'tomorrow', 'open'],
    ['2028-01-01T13:01+08:00', 0, true, 'tomorrow', 'open'],
  ])("at %s the app uses the operator's day", (now, daysLeft, isBirthday, delivery, chat) => {
    // The moments lie a minute beside a midnight: 23:01 in Kuala Lumpur is 00:01 in Tokyo, and
    // 12:59 is 23:59 in New York. Code that used the phone's day would change its answer there.
    setClock(now);
    expect({
      end: getRenewalDate(END_OF_NEW_YEAR),
      daysLeft: getDaysLeftBeforeDate(END_OF_NEW_YEAR),
      isGreeted: FormatService.isBirthdayMonth(BORN_ON_NEW_YEAR),
      hasGift: giftCard && birthdayProgress(giftCard, BORN_ON_NEW_YEAR, false).canClaim,
      delivery: methodTitle(rider),
      chat: isDisabledHours() ? 'closed' : 'open',
    }).toEqual({
      end: '1 January 2028',
      daysLeft,
      isGreeted: isBirthday,
      hasGift: isBirthday,
      delivery: delivery === 'today' ? 'Same Day Delivery' : 'Next Day Delivery',
      chat,
    });
  });

  it("uses the phone's own clock for a time of day and for a statement's day", () => {
    setClock('2027-12-25T12:00+08:00');
    expect(renewalMomentText(END_OF_NEW_YEAR, false)).toBe(momentText);
    for (const [minutes, isNewYear] of [
      [-1, false],
      [1, true],
    ] as const) {
      // A minute before the phone's midnight, today's period still starts a day earlier. A minute
      // after, it starts at exactly that midnight.
      const now = Date.parse(midnight) + minutes * 60_000;
      expect(presetPeriod('today', now).start === Date.parse(midnight)).toBe(isNewYear);
    }
  });
});
