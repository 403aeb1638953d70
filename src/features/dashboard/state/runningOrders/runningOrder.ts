import type { OrderDraft, Ouid, ProductOrder } from '@/platform';
import type { RouteName } from '@/services/navigation';

/** What an order does for a customer. Two of the same kind for the same line may be the same wish, sent twice. */
export type OrderKind =
  | 'booster'
  | 'hotspot'
  | 'powerPass'
  | 'idd'
  | 'roaming'
  /** A change at once, which also turns a line back on. */
  | 'plan'
  | 'simOrder'
  | 'activation'
  | 'suspension'
  | 'resumption'
  | 'termination'
  | 'swap'
  | 'renewalSwitch'
  /** Paid with stamps. */
  | 'reward'
  /** For the birthday. */
  | 'gift'
  /** Puts money into the wallet: from a card, or as it was paid at the bank. */
  | 'credit'
  | 'bankCredit'
  /** Registers a payment means. */
  | 'card';

export interface OrderSubject {
  readonly kind: OrderKind;
  /** Null for a line that the order creates, and for an order without one. */
  readonly line: Ouid | null;
  /** The names of what is ordered, where another product makes another wish. */
  readonly names?: readonly string[];
}

export interface RunningOrder extends OrderSubject {
  /** When it was sent. No two orders of a customer have the same moment. */
  readonly orderDate: number;
  readonly uuid?: string;
  readonly names: readonly string[];
  /** A worker waits for its end, and tells it. */
  readonly isAwaited?: boolean;
  /** They ask for patience, and show the end when it comes. */
  readonly pages?: readonly RouteName[];
  /** A plan for a line that was off when this was sent. */
  readonly turnsLineOn?: boolean;
  /** Who has sent it from this device, by `ownerIdSelector`. */
  readonly owner?: string;
  /** The serial number of the eSIM that it puts to use. */
  readonly esim?: string;
  /** It is paid from the wallet, where the money is again when it fails. */
  readonly takesCredits?: boolean;
}

export interface EndedOrder extends RunningOrder {
  readonly isCompleted: boolean;
  /** It is told as failed because the platform doesn't list it. It may still be taken. */
  readonly isLost?: boolean;
}

/** What a restart leaves of an order. */
export interface UntoldOrder extends RunningOrder {
  /** The end that the customer has read of an order that was lost. Her next press for the same asks for the true one. */
  readonly told?: 'failed' | 'completed';
}

/** The first that fits counts. */
const TOP_UPS: readonly (readonly [name: RegExp, kind: OrderKind])[] = [
  [/^KO/, 'reward'],
  [/^BZREWARD/, 'gift'],
  [/ROAMING|RLH/, 'roaming'],
  [/IDD/, 'idd'],
  [/HOTSPOT/, 'hotspot'],
  [/SP\d+[HM]/, 'powerPass'],
];

export const kindOfTopUps = (names: readonly string[]) =>
  TOP_UPS.find(([part]) => names.some(name => part.test(name)))?.[1] ?? 'booster';

type AnyOrder = OrderDraft | ProductOrder;

const productsOf = ({ orderItems = [] }: AnyOrder) => orderItems.map(({ product }) => product);

/** Nothing for what no customer waits for: a change for the renewal, a statement, a card that goes. */
function kindOf(order: AnyOrder, names: readonly string[]): OrderKind | undefined {
  const has = (name: string) => names.includes(name);
  switch (order.category) {
    case 'TOPUP':
      return kindOfTopUps(names);
    case 'CHANGEPLAN':
      return order.expectedCompletionDate ? undefined : 'plan';
    case 'SIGNUP':
      return productsOf(order).some(({ name, productSerialNumber }) => /^RZE?SIM$/.test(name) && productSerialNumber)
        ? 'activation'
        : 'simOrder';
    case 'ACT':
      if (has('DIRECT_BANKING')) return 'bankCredit';
      return has('ACT_WALLET') ? 'credit' : undefined;
    case 'PAYMENT_MEAN':
      return has('UPDATE_PAYMENT_MEAN') ? undefined : 'card';
    case 'REACTIVATION':
      return 'resumption';
    case 'SUSPENSION':
      return 'suspension';
    case 'TERMINATION':
      return 'termination';
    case 'CHANGE_RESOURCE':
      return 'swap';
    case 'SWITCH_MODE':
      return 'renewalSwitch';
    default:
      return undefined;
  }
}

/** What the app keeps of an order. */
export function runningOrderOf(order: AnyOrder): RunningOrder | undefined {
  const names = productsOf(order).map(({ name }) => name);
  const kind = kindOf(order, names);
  if (!kind || !order.orderDate) return undefined;
  const parents = productsOf(order).map(
    ({ productRelationships }) => productRelationships?.find(({ type }) => type === 'PARENT')?.targetProductOuid,
  );
  const line = parents.find(Boolean) || null;
  // A line that is only being made is named by its offering.
  const isNewLine = order.category === 'SIGNUP' && names.includes('SPELVAR');
  const esim = productsOf(order).find(({ name }) => name === 'RZESIM')?.productSerialNumber ?? undefined;
  const uuid = 'uuid' in order ? order.uuid : undefined;
  return { orderDate: order.orderDate, uuid, kind, line: isNewLine ? null : line, names, esim };
}

export const isFinalOrderState = (state?: string | null) => state === 'COMPLETED' || state === 'FAILED';

/** Without a line an order may be about any, and without names about any product. */
export const isSameSubject = (a: OrderSubject, b: OrderSubject) =>
  a.kind === b.kind &&
  (a.line === b.line || a.line === null || b.line === null) &&
  (!a.names || !b.names || a.names.some(name => b.names?.includes(name)));
