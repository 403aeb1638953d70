// Answers orders, lists them for tests, and applies the outcomes that tests have prepared.
import { isRecord, listOf, number, oneOf, optional, shape, text, type Fields } from '../input';
import { Prepared } from '../prepared';
import type { Customer } from '../records';
import type { World } from '../world';
import { Refusal, withoutSecrets, type Order } from './order';

export interface Answer extends Fields {
  uuid: string;
  status: string;
  /** Always sent, because the app ignores an answer without it. Empty exactly when the status is "VALIDATED". */
  errorCodeList: string[];
  productOrder?: Fields;
}

interface JournalEntry {
  uuid: string;
  /** The e-mail address of the customer who was signed in. */
  customer: string | null;
  path: string;
  held: boolean;
  order: unknown;
  answer: Answer;
}

/** Newest first. */
const journal = (): JournalEntry[] => [];

export const readPreparedOrder = shape({
  category: optional(text),
  codes: optional(listOf(text)),
  state: optional(oneOf('COMPLETED', 'FAILED', 'IN_PROGRESS')),
  after: optional(number),
  times: optional(number),
});
export type PreparedOrder = ReturnType<typeof readPreparedOrder>;

export const preparedOrders = () => new Prepared<PreparedOrder>();

/**
 * Throws the refusal that a test has prepared, or returns the prepared ending. An order that doesn't run, such as a
 * registration, leaves a prepared ending for the next order that runs.
 */
export function takePrepared(world: World, order: Order, { runs }: { runs: boolean }) {
  const prepared = world
    .own(preparedOrders)
    .take(({ category = order.category, codes }) => category === order.category && (runs || Boolean(codes?.length)));
  if (prepared?.codes?.length) throw new Refusal(...prepared.codes);
  return prepared;
}

interface Received {
  uuid: string;
  customer?: Customer;
  path: string;
  held?: boolean;
  order: unknown;
}

const dateOf = (order: unknown) => (isRecord(order) ? order.orderDate : undefined);

/**
 * Returns the answer to an order that has arrived before. A browser sends a request again when its connection breaks,
 * and the page can neither prevent nor notice that. Such a repetition has the same `orderDate`.
 */
function firstAnswer(world: World, { customer, order }: Received) {
  const date = dateOf(order);
  if (!customer || date === undefined) return undefined;
  const isFirst = (entry: JournalEntry) =>
    !entry.held && entry.customer === customer.email && dateOf(entry.order) === date;
  return world.own(journal).find(isFirst)?.answer;
}

/**
 * Makes the answer from what `judge` returns, or from the `Refusal` that it throws, and writes it into the journal with
 * its order. An order that arrives twice is judged only once.
 */
export function answerOrder(world: World, received: Received, judge: () => Partial<Answer>): Answer {
  const first = firstAnswer(world, received);
  if (first) return first;
  const { uuid, customer, path, held = false, order } = received;
  let answer: Answer;
  try {
    answer = { uuid, status: 'VALIDATED', errorCodeList: [], ...judge() };
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    answer = { uuid, status: 'REFUSED', errorCodeList: error.codes };
  }
  const kept = withoutSecrets({ order }).order;
  world
    .own(journal)
    .unshift({ uuid, customer: customer?.email ?? null, path, held, order: kept, answer: structuredClone(answer) });
  return answer;
}

export function journalWithStates(world: World) {
  const states = new Map(
    world.customers.flatMap(({ productOrder }) => productOrder.map(({ uuid, state }) => [uuid, state])),
  );
  return world.own(journal).map(entry => ({ ...entry, state: states.get(entry.uuid) ?? null }));
}
