import type { OrderKind, OrderSubject } from './subject';

/** What the app knows of an order. */
export interface OrderRecord extends OrderSubject {
  /** When it was sent. No two orders of a customer have the same moment. */
  readonly orderDate: number;
  /** "sent" until the platform is known to have taken it. */
  readonly phase: 'sent' | 'running' | 'completed' | 'failed';
  readonly uuid?: string;
  /** Who has sent it from this device, by `ownerIdSelector`. Nobody here tells how another device's order ends. */
  readonly owner?: string;
  /** A worker waits for its end, and tells it. */
  readonly isAwaited?: boolean;
  /** What the customer has been told: how it has ended, or that another order for the same has succeeded since. */
  readonly told?: 'completed' | 'failed' | 'outdone';
  /** It had no answer and wasn't listed, so it counts as failed. A gateway may still have passed it on. */
  readonly wasLost?: boolean;
  /** It is paid from the wallet, where the money is again when it fails. */
  readonly takesCredits?: boolean;
  /** A plan for a line that was off when this was sent. */
  readonly turnsLineOn?: boolean;
  /** To what it sets the auto-renewal. */
  readonly setsRenewal?: boolean;
  /** It puts an eSIM to use, which isn't installed yet. */
  readonly hasEsim?: boolean;
}

/** What is heard of an order. */
export type OrderNews =
  | { readonly is: 'sent'; readonly order: Omit<OrderRecord, 'phase'> }
  | { readonly is: 'accepted'; readonly uuid?: string }
  | { readonly is: 'refused' }
  | { readonly is: 'paidFromCredits' }
  /** No answer has come, and the platform doesn't list it. Its worker tells it as failed. */
  | { readonly is: 'lost' }
  /** Its worker has given up, and nobody can say yet how it ends. */
  | { readonly is: 'unknown' }
  /** Whoever waited for its end tells it. */
  | { readonly is: 'ended'; readonly phase: 'completed' | 'failed' }
  /** As the platform's list has it. */
  | { readonly is: 'listed'; readonly order: OrderRecord }
  | { readonly is: 'unlisted'; readonly isOld: boolean }
  /** The customer has read its end. A notice in passing hardly takes back that it has failed. */
  | { readonly is: 'told'; readonly byNotice?: boolean }
  /** Another order for the same has succeeded. */
  | { readonly is: 'outdone' }
  /** Its eSIM is installed, or wanted on another device. */
  | { readonly is: 'installed' };

/** In milliseconds. An order that was lost on its way is passed on within minutes, and the next press may come later. */
export const LATEST_ARRIVAL = 3_600_000;

/** These run on until the lines have been read: before that, home would offer the same once more. */
const CHANGES_LINE: readonly OrderKind[] = ['plan', 'activation', 'resumption', 'renewalSwitch'];

type EndedOrder = OrderRecord & { readonly phase: 'completed' | 'failed' };

export const hasOrderEnded = (order: OrderRecord): order is EndedOrder =>
  order.phase === 'completed' || order.phase === 'failed';

/** Whether the customer has yet to be told how it has ended. */
export const hasUntoldEnd = (order: OrderRecord): order is EndedOrder =>
  hasOrderEnded(order) &&
  order.owner !== undefined &&
  !order.isAwaited &&
  (order.phase === 'completed' ? order.told !== 'completed' : !order.told);

/** Nothing once an order has ended, and nobody has anything to tell, to ask or to do about it. */
const unlessOver = (order: OrderRecord) =>
  !hasOrderEnded(order) || order.wasLost || (order.phase === 'completed' && order.hasEsim) || hasUntoldEnd(order)
    ? order
    : undefined;

function afterListing(known: OrderRecord | undefined, listed: OrderRecord) {
  if (!known?.owner) return hasOrderEnded(listed) ? undefined : listed;
  // A worker reads it by itself, and a list that took long may be older than its end.
  if (known.isAwaited || (hasOrderEnded(known) && !known.wasLost && !hasOrderEnded(listed))) return known;
  // Whoever sees a failed one run has yet to be told its end.
  const told = known.told === 'failed' && !hasOrderEnded(listed) ? undefined : known.told;
  return unlessOver({ ...known, ...listed, told });
}

/** The platform lists an order from the moment at which it takes it, but not for ever. */
function afterAbsence(known: OrderRecord, isOld: boolean) {
  if (hasOrderEnded(known)) return isOld ? unlessOver({ ...known, wasLost: false }) : known;
  return known.phase === 'sent' && !isOld ? ({ ...known, phase: 'failed', wasLost: true } as const) : undefined;
}

/** All that can happen to an order: what is known of it after such news. Nothing when it is over. */
export function recordAfter(known: OrderRecord | undefined, news: OrderNews): OrderRecord | undefined {
  if (news.is === 'sent') return { ...news.order, phase: 'sent', isAwaited: true };
  if (news.is === 'listed') return afterListing(known, news.order);
  if (!known) return undefined;
  switch (news.is) {
    case 'accepted':
      return { ...known, phase: 'running', uuid: news.uuid };
    case 'paidFromCredits':
      return { ...known, takesCredits: true };
    case 'lost':
      return { ...known, phase: 'failed', isAwaited: false, wasLost: true, told: 'failed' };
    case 'unknown':
      return { ...known, isAwaited: false };
    case 'unlisted':
      return afterAbsence(known, news.isOld);
    case 'ended':
      return news.phase === 'completed' && (known.hasEsim || CHANGES_LINE.includes(known.kind))
        ? { ...known, phase: 'running', isAwaited: false, told: 'completed' }
        : undefined;
    case 'told': {
      if (!hasOrderEnded(known)) return known;
      const wasLost = known.wasLost && (known.phase === 'failed' || news.byNotice);
      return unlessOver({ ...known, told: known.phase, wasLost });
    }
    case 'outdone':
      return known.told === 'completed' ? known : unlessOver({ ...known, told: 'outdone' });
    case 'installed':
      // One that still runs has an eSIM of its own, which is to come.
      return hasOrderEnded(known) || known.told === 'completed' ? undefined : known;
    case 'refused':
      return undefined;
  }
}
