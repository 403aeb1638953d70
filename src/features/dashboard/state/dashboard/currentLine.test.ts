/*
 * Drives a store through sequences of actions and checks, by selectors, which line they leave
 * current. Each row of the large table starts with a current and compares three outcomes: the
 * current line, the line used for loyalty, and whether the usage bucket of a is still there. The
 * shorter tables put prepared lines into a fresh store and check one value derived from them.
 */
import { loyaltyCurrentSubscriptionOuidSelector } from '@/features/loyalty/state';
import type { Product } from '@/platform';
import { lineOf, linesLoaded, storeWithLines } from '@test/lines';

import {
  basePlanSelector,
  currentSubscriptionIndexSelector,
  currentSubscriptionIsValidityLastCycleSelector,
  currentSubscriptionOuidSelector,
  currentSubscriptionPhoneNumberSelector,
  currentSubscriptionsHaveBoosterSelector,
  fetchAllFailure,
  fetchUsagesSuccess,
  selectSubscription,
  setCurrentSubscription,
} from '..';

const [a, b] = [lineOf('a'), lineOf('b')];
/**
 * Shares its ouid with a, so a load that contains it shows a itself as ended, not one more line.
 */
const ended = lineOf('a', { status: 'TERMINATED', renewalStatus: 'OFF' });
const suspended = lineOf('s', { status: 'SUSPENDED' });

const productOf = (name: string, characteristics = {}): Product => ({
  name,
  characteristics,
  ouid: name,
  productOfferingOuid: name,
  billingAccountOuid: 'account',
  status: 'ACTIVE',
});

// A load of b alone gives null, as the chosen a is not in its result; a second one starts from
// null and takes the first result, b. In the last row chosenLineAfter ignores
// setCurrentSubscription, so the reward line stays a.
describe('after a first load of the lines a and b', () => {
  it.each([
    ['nothing more', [], 'a', 'a'],
    ['a load in another order', [linesLoaded(b, a)], 'a', 'a'],
    ['a failed load', [fetchAllFailure(new Error())], 'a', 'a'],
    ['a load without a', [linesLoaded(b)], null, null],
    ['two loads without a', [linesLoaded(b), linesLoaded(b)], 'b', 'b'],
    ['a vanishing and returning last', [linesLoaded(b), linesLoaded(b, a)], 'b', 'b'],
    ['two loads without any line', [linesLoaded(), linesLoaded()], null, null],
    ['a load in which a has ended', [linesLoaded(ended, suspended, b)], 'b', 'b'],
    ['a first load in which a has ended', [selectSubscription(), linesLoaded(ended, suspended)], 's', 's'],
    ['a ending beside an ordered line', [linesLoaded(ended, lineOf('b', { status: 'CREATED' }))], 'b', 'b'],
    ['a ending beside no other line', [linesLoaded(ended)], null, null],
    ['choosing b and a reload', [selectSubscription(b), linesLoaded(a, b)], 'b', 'b'],
    ['choosing none', [selectSubscription()], null, null],
    ['making b current to act on it', [setCurrentSubscription(b)], 'b', 'a'],
  ])('%s', (_, actions, current, rewardLine) => {
    const store = storeWithLines(a, b);
    const bucket = { label: 'DATA_CREDIT', currentValue: 1 };
    // Comes before the actions, while a is current, so the bucket is lost as soon as one of them
    // makes another line current.
    store.dispatch(fetchUsagesSuccess([bucket]));
    actions.forEach(action => store.dispatch(action));

    expect(currentSubscriptionOuidSelector(store.getState())).toBe(current);
    expect(loyaltyCurrentSubscriptionOuidSelector(store.getState())).toBe(rewardLine);
    expect(basePlanSelector(store.getState())).toEqual(current === 'a' ? [bucket] : []);
  });
});

// The varied line is listed first, so index 1 shows that the active b is numbered ahead of a
// suspended line.
it.each([
  ['ACTIVE', 0],
  ['SUSPENDED', 1],
  ['CREATED', -1],
])('beside an active line, a first line that is %s has the index %d', (status, index) => {
  const store = storeWithLines(lineOf('a', { status }), b);
  expect(currentSubscriptionIndexSelector(store.getState())).toBe(index);
});

it('gives the number that is being ported in for a line without one', () => {
  const line = lineOf('a', {
    line: { alias: '', rank: 0 },
    portability: { characteristics: { MSISDN: '0139876543' } },
  });
  expect(currentSubscriptionPhoneNumberSelector(storeWithLines(line).getState())).toBe('0139876543');
});

// Without counters the comparison is null === null, hence true; without the product the null check
// gives false first.
it.each([
  [[], false],
  [[productOf('UPFRONT_ADJUST_RENEW')], true],
  [[productOf('UPFRONT_ADJUST_RENEW', { CURRENT_OCCURRENCE_NUMBER: '2', MAX_OCCURRENCE_NUMBER: '3' })], false],
  [[productOf('UPFRONT_ADJUST_RENEW', { CURRENT_OCCURRENCE_NUMBER: '3', MAX_OCCURRENCE_NUMBER: '3' })], true],
])('knows the last cycle of a validity (%#)', (products, isLast) => {
  const state = storeWithLines(lineOf('a', { products })).getState();
  expect(currentSubscriptionIsValidityLastCycleSelector(state)).toBe(isLast);
});

// The first two names share the start TZDATASP, so that prefix alone must not decide.
it.each([
  ['TZDATASP1H2GBB40', false],
  ['TZDATASP2H200GB', true],
  ['OZDATA40GB', false],
])('takes %s for a booster: %s', (name, isBooster) => {
  const state = storeWithLines(lineOf('a', { products: [productOf(name)] })).getState();
  expect(currentSubscriptionsHaveBoosterSelector(state)).toBe(isBooster);
});
