/*
 * Checks the line selectors and the reducer together, on a store filled with made-up lines. Each
 * test builds its own store, so none depends on another's state. Two of them dispatch a further
 * action to see which objects survive a change. The last one runs a table of statuses through both
 * `lineStateOf` and the held list, which keeps the two in agreement.
 */
import type { FormattedSubscription } from '@/platform';
import { lineOf, linesLoaded, storeWithLines } from '@test/lines';

import {
  heldSubscriptionsSelector,
  lineIndexSelector,
  lineStateOf,
  subscriptionsSelector,
  subscriptionsToActivateSelector,
  subscriptionsToActivateWithPlanSelector,
  updatePhoneLineSuccess,
  visibleSubscriptionsSelector,
  type LineState,
} from '..';

/**
 * The number follows from the rank, so rank 0 gives '00'. The renaming test finds its line by that
 * number.
 */
const ranked = (ouid: string, rank: number, status = 'ACTIVE') =>
  lineOf(ouid, { status, line: { alias: ouid, number: `0${rank}`, rank } });

const ouidsOf = (lines: readonly FormattedSubscription[]) => lines.map(({ ouid }) => ouid);

it("lists the lines in the customer's order, and among the visible ones the suspended last", () => {
  // The lines go in out of order, so the expected order can't come from insertion.
  const state = storeWithLines(
    ranked('c', 2),
    ranked('a', 0, 'SUSPENDED'),
    ranked('d', 3, 'CREATED'),
    ranked('b', 1),
  ).getState();
  expect(ouidsOf(subscriptionsSelector(state))).toEqual(['a', 'b', 'c', 'd']);
  // The suspended line has rank 0 but follows the active ones with ranks 1 and 2. The `CREATED`
  // line isn't visible at all.
  expect(ouidsOf(visibleSubscriptionsSelector(state))).toEqual(['b', 'c', 'a']);
});

it('numbers the lines as they were made, and after them those that are only ordered', () => {
  const madeAt = (ouid: string, dateTimeCreate: number, status = 'ACTIVE') => lineOf(ouid, { dateTimeCreate, status });
  const state = storeWithLines(madeAt('c', 3), madeAt('b', 2, 'CREATED'), madeAt('a', 1, 'SUSPENDED')).getState();
  // By date alone, b would be second. As it is only ordered, it moves behind c: a is 0, c is 1 and
  // b is 2.
  expect(['a', 'b', 'c'].map(ouid => lineIndexSelector(state, ouid))).toEqual([0, 2, 1]);
});

it('keeps the very same list through a reload of the same lines, and the same line when another one changes', () => {
  const store = storeWithLines(ranked('a', 0), ranked('b', 1));
  const before = subscriptionsSelector(store.getState());

  store.dispatch(linesLoaded(ranked('a', 0), ranked('b', 1)));
  // `toBe` compares identity. The reload brings new but equal objects, and the reducer must keep
  // its old table for the cached list to survive.
  expect(subscriptionsSelector(store.getState())).toBe(before);

  store.dispatch(linesLoaded(ranked('a', 0), ranked('b', 1, 'SUSPENDED')));
  const [a, b] = subscriptionsSelector(store.getState());
  // The table is a new one now, yet the unchanged line must still be the old object.
  expect(a).toBe(before[0]);
  expect(b?.status).toBe('SUSPENDED');
});

it('renames the edited line and keeps those that were not in the edited list', () => {
  const store = storeWithLines(ranked('a', 0), ranked('b', 1, 'SUSPENDED'));
  // The edited list names only '00'. Line b has '01', finds no match and keeps its alias.
  store.dispatch(updatePhoneLineSuccess([{ number: '00', alias: 'Work', rank: 0 }]));
  expect(subscriptionsSelector(store.getState()).map(({ line }) => line.alias)).toEqual(['Work', 'b']);
});

it('tells which lines wait for their activation', () => {
  const line = { alias: '', rank: 0 };
  // By default `lineOf` gives a number but no portability. So `pending` belongs to no list below,
  // while `portIn` has only the number that it brings along.
  const state = storeWithLines(
    lineOf('active'),
    lineOf('ordered', { status: 'CREATED' }),
    lineOf('numberless', { status: 'CREATED', line }),
    lineOf('inProgress', { status: 'CREATED', orderState: 'IN_PROGRESS' }),
    lineOf('pending', { status: 'PENDING_ACTIVE' }),
    lineOf('portIn', { status: 'PENDING_ACTIVE', line, portability: { characteristics: { MSISDN: '013' } } }),
  ).getState();

  expect(ouidsOf(subscriptionsToActivateSelector(state))).toEqual(['ordered', 'numberless', 'portIn']);
  expect(ouidsOf(subscriptionsToActivateSelector(state, true))).toContain('inProgress');
  // Here `numberless` drops out for want of a number and `inProgress` stays, the reverse of the
  // first list. Passing false then removes `portIn`, which is `PENDING_ACTIVE`.
  expect(ouidsOf(subscriptionsToActivateWithPlanSelector(state))).toEqual(['ordered', 'inProgress', 'portIn']);
  expect(ouidsOf(subscriptionsToActivateWithPlanSelector(state, false))).toEqual(['ordered', 'inProgress']);
});

const off = { renewalStatus: 'OFF' };
const byCustomer = { suspensionReason: 'CUSTOMER' };

// Status is judged before renewal: a suspended line that is off still counts as suspended. Without
// a `suspensionReason`, the agent is assumed.
it.each<[Partial<FormattedSubscription>, LineState, isHeld: boolean]>([
  [{}, 'inUse', true],
  [{ renewalStatus: 'PENDING_OFF' }, 'inUse', true],
  [off, 'lineOff', true],
  [{ status: 'SUSPENDED', ...byCustomer }, 'suspendedByCustomer', true],
  [{ status: 'SUSPENDED', ...off }, 'suspendedByAgent', true],
  [{ status: 'PENDING_SUSPENDED', ...byCustomer }, 'beingSuspendedByCustomer', true],
  [{ status: 'PENDING_SUSPENDED' }, 'beingSuspendedByAgent', true],
  [{ status: 'CREATED' }, 'ordered', false],
  [{ status: 'PENDING_ACTIVE' }, 'ordered', false],
  [{ status: 'TERMINATED', ...off }, 'ended', false],
])('the line %j is %s', (changes, state, isHeld) => {
  const line = lineOf('a', changes);
  expect(lineStateOf(line)).toBe(state);
  expect(heldSubscriptionsSelector(storeWithLines(line).getState())).toEqual(isHeld ? [line] : []);
});
