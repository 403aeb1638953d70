/*
 * Checks the stamp arithmetic, and the birthday countdown against a clock frozen in November 2026,
 * using the real cards from `REWARDS_LIST`.
 */
import { lineOf } from '@test/lines';
import { aProduct } from '@test/records';

import { REWARDS_LIST, type RewardType } from '../../state';
import { birthdayProgress, hasBirthdayGift, stampProgress } from './progress';

function cardOf(type: RewardType) {
  const card = REWARDS_LIST.find(reward => reward.type === type);
  if (!card) throw new Error(`No card for ${type}`);
  return card;
}

// Only the birthday cases freeze the clock, and this gives the real one back after each test.
afterEach(() => jest.useRealTimers());

// For 23 stamps and a total of 10, the remainder 3 fills the bar to 0.3, two rewards are complete
// and 7 purchases are left.
it.each([
  [0, '0 / 10', 0, 0, 10],
  [7, '7 / 10', 0.7, 0, 3],
  [10, '0 / 10', 0, 1, 10],
  [23, '3 / 10', 0.3, 2, 7],
])('%i stamps read "%s"', (balance, count, filled, redemptions, toGo) => {
  // The balances of 55 in other units would change the result if the lookup ignored the unit.
  const others = ['MYR_LOYALTY', 'RLH2_STAMPS_LOYALTY'].map(unit => ({ unit, balance: 55 }));
  expect(stampProgress(cardOf('RLH'), [...others, { unit: 'RLH_STAMPS_LOYALTY', balance }])).toEqual({
    count,
    filled,
    canClaim: redemptions > 0,
    redemptions: `REDEMPTIONS: ${redemptions}`,
    toGo: `${toGo} more purchase(s) to go`,
  });
});

// A gift from November 2025 doesn't block this year's claim, but one from 2 November 2026 does.
it.each([
  ['1990-11-01', 'Redeem now', 1, true],
  ['1990-11-01', 'Redeem now', 1, true, '2025-11-20'],
  ['1990-11-01', 'Claimed. See you next year!', 1, false, '2026-11-02'],
  ['1990-12-01', '1 more month to go', 11 / 12, false],
  ['1990-02-10', '3 more months to go', 9 / 12, false],
  ['1990-10-31', '11 more months to go', 1 / 12, false],
  [null, undefined, 0, false],
])('in November the card for a birthday on %s says "%s"', (born, toGo, filled, canClaim, gift = '') => {
  jest.useFakeTimers({ now: Date.parse('2026-11-20T12:00+08:00') });
  const held = aProduct('BZREWARD2GB', { startDateTime: Date.parse(gift) });
  const isClaimed = hasBirthdayGift([lineOf('first'), lineOf('second', { products: gift ? [held] : [] })]);
  expect(birthdayProgress(cardOf('BIRTHDAY'), born === null ? null : Date.parse(born), isClaimed)).toEqual({
    count: '2 GB',
    toGo,
    filled,
    canClaim,
  });
});
