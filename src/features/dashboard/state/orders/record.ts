import type { OrderKind, OrderSubject } from './subject';

/** What the app knows of an order. */
export interface OrderRecord extends OrderSubject {
  /** When the order was sent. This identifies it, because the app gives no two orders the same date. */
  readonly orderDate: number;
  /** "sent" until the app knows that the platform has accepted the order. */
  readonly phase: 'sent' | 'running' | 'completed' | 'failed';
  readonly uuid?: string;
  /**
   * The customer who sent the order from this device, as `ownerIdSelector` names her. Undefined if another device sent
   * it: that device tells her how it ends.
   */
  readonly owner?: string;
  /** True while a worker waits for the order's end, to tell the customer. */
  readonly isAwaited?: boolean;
  /** What the customer was told: how the order ended, or ("outdone") that a later order for the same has succeeded. */
  readonly told?: 'completed' | 'failed' | 'outdone';
  /**
   * True if no answer came and the platform didn't list the order. It counts as failed, though a server on the way may
   * still pass it on to the platform.
   */
  readonly wasLost?: boolean;
  /** True if the order is paid from the wallet. The platform returns the money there if the order fails. */
  readonly takesCredits?: boolean;
  /** True for a change of plan on a line that was off when the order was sent. */
  readonly turnsLineOn?: boolean;
  /** Whether the order turns the auto-renewal on or off. Undefined for other orders. */
  readonly setsRenewal?: boolean;
  /** True if the order activates an eSIM that isn't installed yet. */
  readonly hasEsim?: boolean;
}

/** What the app can learn about an order. */
export type OrderNews =
  | { readonly is: 'sent'; readonly order: Omit<OrderRecord, 'phase'> }
  | { readonly is: 'accepted'; readonly uuid?: string }
  | { readonly is: 'refused' }
  | { readonly is: 'paidFromCredits' }
  /** No answer came, and the platform doesn't list the order. Its worker tells the customer that it failed. */
  | { readonly is: 'lost' }
  /** The order's worker has stopped waiting, without learning how the order ends. */
  | { readonly is: 'unknown' }
  /** The worker that waited for the order's end has learnt it, and tells the customer. */
  | { readonly is: 'ended'; readonly phase: 'completed' | 'failed' }
  /** What the platform's list says about the order. */
  | { readonly is: 'listed'; readonly order: OrderRecord }
  /** The platform's list lacks the order. An order is old after a day. */
  | { readonly is: 'unlisted'; readonly isOld: boolean }
  /**
   * The customer was told how the order ended. With `byNotice` she may have overlooked it. If she was told before that
   * a lost order failed, she may still believe that, so the record stays.
   */
  | { readonly is: 'told'; readonly byNotice?: boolean }
  /** A later order for the same has succeeded. */
  | { readonly is: 'outdone' }
  /** The order's eSIM is installed, or the customer has read how to install it with the code in her mail. */
  | { readonly is: 'installed' };

/**
 * How long the app takes a second order for the same as a repetition of the first, in milliseconds. An order that was
 * delayed on its way arrives within minutes, but the customer may try again later than that.
 */
export const REPETITION_PERIOD = 3_600_000;

/** These orders count as running until the lines have been read, or the dashboard would offer the same again. */
const CHANGES_LINE: readonly OrderKind[] = ['plan', 'activation', 'resumption', 'renewalSwitch'];

type EndedOrder = OrderRecord & { readonly phase: 'completed' | 'failed' };

export const hasOrderEnded = (order: OrderRecord): order is EndedOrder =>
  order.phase === 'completed' || order.phase === 'failed';

/** Whether the order has ended and the customer must still be told how. */
export const hasUntoldEnd = (order: OrderRecord): order is EndedOrder =>
  hasOrderEnded(order) &&
  order.owner !== undefined &&
  !order.isAwaited &&
  (order.phase === 'completed' ? order.told !== 'completed' : !order.told);

/**
 * Drops the record of an ended order. Keeps it if the customer must still be told or install an eSIM, or if the order
 * was lost: she is then asked before she orders the same again.
 */
const unlessOver = (order: OrderRecord) =>
  !hasOrderEnded(order) || order.wasLost || (order.phase === 'completed' && order.hasEsim) || hasUntoldEnd(order)
    ? order
    : undefined;

function afterListing(known: OrderRecord | undefined, listed: OrderRecord) {
  // Another device has sent this order, and tells the customer how it ends. Here it only matters while it runs.
  if (!known?.owner) return hasOrderEnded(listed) ? undefined : listed;
  // A waiting worker reads the order itself. A list in which an ended order still runs is older than its end.
  if (known.isAwaited || (hasOrderEnded(known) && !known.wasLost && !hasOrderEnded(listed))) return known;
  // The customer was told that the order failed, but it runs: she must be told how it really ends.
  const told = known.told === 'failed' && !hasOrderEnded(listed) ? undefined : known.told;
  return unlessOver({ ...known, ...listed, told });
}

/**
 * Returns the record of an order that the platform doesn't list. The order was lost if it is new and the platform never
 * accepted it. Any other order has left the list by now.
 */
function afterAbsence(known: OrderRecord, isOld: boolean) {
  if (hasOrderEnded(known)) return isOld ? unlessOver({ ...known, wasLost: false }) : known;
  return known.phase === 'sent' && !isOld ? ({ ...known, phase: 'failed', wasLost: true } as const) : undefined;
}

/** Returns an order's record after the news, or undefined if the record is no longer needed. */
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
      // An order that still runs brings another eSIM, which isn't installed yet.
      return hasOrderEnded(known) || known.told === 'completed' ? undefined : known;
    case 'refused':
      return undefined;
  }
}
