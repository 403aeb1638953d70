import { hasUntoldEnd, recordAfter, type OrderNews, type OrderRecord } from './record';

const orderDate = 1;
const line = '50001';
const booster = { kind: 'booster' } as const;
const plan = { kind: 'plan' } as const;
const swap = { kind: 'swap', hasEsim: true } as const;

/** The state in which the platform lists the order, or other news. */
type Heard = OrderRecord['phase'] | OrderNews;

const accepted: Heard = { is: 'accepted', uuid: 'u' };
const refused: Heard = { is: 'refused' };
const lost: Heard = { is: 'lost' };
const unknown: Heard = { is: 'unknown' };
const done: Heard = { is: 'ended', phase: 'completed' };
const broken: Heard = { is: 'ended', phase: 'failed' };
const isAbsent: Heard = { is: 'unlisted', isOld: false };
const isGone: Heard = { is: 'unlisted', isOld: true };
const told: Heard = { is: 'told' };
const mentioned: Heard = { is: 'told', byNotice: true };
const outdone: Heard = { is: 'outdone' };
const installed: Heard = { is: 'installed' };

const OVER = 'over';

function describeRecord(order: OrderRecord | undefined) {
  if (!order) return OVER;
  const { phase, isAwaited, told: heard, wasLost } = order;
  return [phase, isAwaited && 'awaited', wasLost && 'lost', heard && `told ${heard}`, hasUntoldEnd(order) && 'UNTOLD']
    .filter(Boolean)
    .join(', ');
}

// Each pair is a piece of news and the record after it. UNTOLD marks an end that the customer must still be told.
test.each<[string, Pick<OrderRecord, 'kind' | 'hasEsim'>, ...[Heard, string][]]>([
  ['completes while its worker waits', booster, [accepted, 'running, awaited'], [done, OVER]],
  ['fails while its worker waits', plan, [accepted, 'running, awaited'], [broken, OVER]],
  ['is refused', booster, [refused, OVER]],
  [
    'completes late',
    booster,
    [accepted, 'running, awaited'],
    [unknown, 'running'],
    ['running', 'running'],
    ['completed', 'completed, UNTOLD'],
    ['running', 'completed, UNTOLD'],
    [mentioned, OVER],
  ],
  [
    'fails late',
    booster,
    [accepted, 'running, awaited'],
    [unknown, 'running'],
    ['failed', 'failed, UNTOLD'],
    [told, OVER],
  ],
  ['is listed while its worker waits', booster, ['completed', 'sent, awaited']],
  [
    "changes a line that hasn't been read again yet",
    plan,
    [accepted, 'running, awaited'],
    [done, 'running, told completed'],
    ['running', 'running, told completed'],
    ['completed', OVER],
  ],
  [
    'brings an eSIM, which is installed later',
    swap,
    [accepted, 'running, awaited'],
    [done, 'running, told completed'],
    ['completed', 'completed, told completed'],
    [isGone, 'completed, told completed'],
    [installed, OVER],
  ],
  [
    'runs while an earlier eSIM is installed',
    swap,
    [unknown, 'sent'],
    [installed, 'sent'],
    ['completed', 'completed, UNTOLD'],
    [installed, OVER],
  ],
  [
    "has no answer, while the list can't be read",
    booster,
    [unknown, 'sent'],
    ['running', 'running'],
    ['failed', 'failed, UNTOLD'],
  ],
  [
    'never reaches the platform',
    booster,
    [unknown, 'sent'],
    [isAbsent, 'failed, lost, UNTOLD'],
    [mentioned, 'failed, lost, told failed'],
    [isGone, OVER],
  ],
  [
    'is told as failed, but goes through',
    booster,
    [lost, 'failed, lost, told failed'],
    [isAbsent, 'failed, lost, told failed'],
    ['completed', 'completed, lost, told failed, UNTOLD'],
    [mentioned, 'completed, lost, told completed'],
    [told, OVER],
  ],
  [
    'is told as failed, then seen to run',
    booster,
    [lost, 'failed, lost, told failed'],
    ['running', 'running, lost'],
    ['failed', 'failed, lost, UNTOLD'],
  ],
  [
    'fails after another for the same has succeeded',
    booster,
    [accepted, 'running, awaited'],
    [unknown, 'running'],
    [outdone, 'running, told outdone'],
    ['failed', OVER],
  ],
  [
    'succeeds after another for the same has succeeded',
    booster,
    [lost, 'failed, lost, told failed'],
    [outdone, 'failed, lost, told outdone'],
    ['running', 'running, lost, told outdone'],
    ['completed', 'completed, lost, told outdone, UNTOLD'],
  ],
  ['vanishes from the list', booster, [accepted, 'running, awaited'], [unknown, 'running'], [isAbsent, OVER]],
  ['was sent long ago', booster, [unknown, 'sent'], [isGone, OVER]],
])('an order that %s', (_, subject, ...news) => {
  const order = { ...subject, orderDate, line };
  let known = recordAfter(undefined, { is: 'sent', order: { ...order, owner: 'aina' } });
  expect(describeRecord(known)).toBe('sent, awaited');
  for (const [heard, state] of news) {
    const isListed = typeof heard === 'string';
    known = recordAfter(known, isListed ? { is: 'listed', order: { ...order, uuid: 'u', phase: heard } } : heard);
    expect([heard, describeRecord(known)]).toEqual([heard, state]);
  }
});

test("another device's order is kept only while it runs", () => {
  const order = { ...booster, orderDate, line, phase: 'running' } as const;
  const known = recordAfter(undefined, { is: 'listed', order });
  expect(known).toEqual(order);
  expect(recordAfter(known, { is: 'listed', order: { ...order, phase: 'failed' } })).toBeUndefined();
});
