import type { OrderDraft, Ouid, ProductOrder } from '@/platform';

/** What an order does for a customer. Two orders of one kind for the same line may be one request, sent twice. */
export type OrderKind =
  | 'booster'
  | 'hotspot'
  /** Any power pass, whether or not the customer had to pay first. */
  | 'powerPass'
  | 'idd'
  | 'roaming'
  /** Changes the plan at once, not at the renewal. This also turns on a line that was off. */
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
  /** A birthday gift. */
  | 'gift'
  /** Tops up the wallet from a card. */
  | 'credit'
  /** Tops up the wallet with a payment that the customer has made at her bank. */
  | 'bankCredit'
  /** Registers a payment means. */
  | 'card';

/** What an order is for. */
export interface OrderSubject {
  readonly kind: OrderKind;
  /** Null if the order creates the line, or isn't for a line. */
  readonly line: Ouid | null;
  /** The names of the ordered products. Undefined stands for any product. */
  readonly names?: readonly string[];
}

/** The kinds of top-ups, by the names of their products. The first match decides. */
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

/**
 * Returns the kind of an order, or undefined if no customer waits for its end: a change of plan at the renewal, a
 * statement, the removal of a card.
 */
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

const parentOf = ({ productRelationships }: ReturnType<typeof productsOf>[number]) =>
  productRelationships?.find(({ type }) => type === 'PARENT')?.targetProductOuid;

/** Returns what an order is for. Takes an order as the app sends it, or as the platform lists it. */
export function subjectOf(order: AnyOrder) {
  const products = productsOf(order);
  const names = products.map(({ name }) => name);
  const kind = kindOf(order, names);
  if (!kind || !order.orderDate) return undefined;
  const [first] = products;
  const isRenewal = kind === 'renewalSwitch';
  // Until the order is completed, the products of a new line name an offering as their parent, not the line.
  const isNewLine = order.category === 'SIGNUP' && names.includes('SPELVAR') && order.state !== 'COMPLETED';
  const line = isRenewal ? first?.ouid : isNewLine ? null : products.map(parentOf).find(Boolean);
  return {
    orderDate: order.orderDate,
    kind,
    line: line || null,
    names,
    hasEsim: products.some(({ name, productSerialNumber }) => name === 'RZESIM' && productSerialNumber),
    setsRenewal: isRenewal ? first?.characteristics?.MODE === 'ON' : undefined,
  };
}

/** Returns how an order has ended, from the state that the platform gives it. Undefined while it runs. */
export function endOfState(state?: string | null) {
  if (state === 'COMPLETED') return 'completed';
  return state === 'FAILED' ? 'failed' : undefined;
}

/** Whether both may be for the same. No line stands for any line, and no names for any product. */
export const isSameSubject = (a: OrderSubject, b: OrderSubject) =>
  a.kind === b.kind &&
  (a.line === b.line || a.line === null || b.line === null) &&
  (!a.names || !b.names || a.names.some(name => b.names?.includes(name)));
