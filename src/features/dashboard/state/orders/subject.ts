import type { OrderDraft, Ouid, ProductOrder } from '@/platform';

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

const parentOf = ({ productRelationships }: ReturnType<typeof productsOf>[number]) =>
  productRelationships?.find(({ type }) => type === 'PARENT')?.targetProductOuid;

/** What an order is for, by what the platform gets and lists of it. */
export function subjectOf(order: AnyOrder) {
  const products = productsOf(order);
  const names = products.map(({ name }) => name);
  const kind = kindOf(order, names);
  if (!kind || !order.orderDate) return undefined;
  const [first] = products;
  const isRenewal = kind === 'renewalSwitch';
  // A line that is only being made is named by its offering.
  const isUnmade = order.category === 'SIGNUP' && names.includes('SPELVAR') && order.state !== 'COMPLETED';
  const line = isRenewal ? first?.ouid : isUnmade ? null : products.map(parentOf).find(Boolean);
  return {
    orderDate: order.orderDate,
    kind,
    line: line || null,
    names,
    hasEsim: products.some(({ name, productSerialNumber }) => name === 'RZESIM' && productSerialNumber),
    setsRenewal: isRenewal ? first?.characteristics?.MODE === 'ON' : undefined,
  };
}

/** How an order has ended that the platform has in that state, if it has. */
export function endOfState(state?: string | null) {
  if (state === 'COMPLETED') return 'completed';
  return state === 'FAILED' ? 'failed' : undefined;
}

/** Without a line an order may be about any, and without names about any product. */
export const isSameSubject = (a: OrderSubject, b: OrderSubject) =>
  a.kind === b.kind &&
  (a.line === b.line || a.line === null || b.line === null) &&
  (!a.names || !b.names || a.names.some(name => b.names?.includes(name)));
