import type { Charge } from '../customer/history';
import type { Fields } from '../input';
import type { Customer, Line, ProductStatus } from '../records';
import type { World } from '../world';
import { Refusal, type Order } from './order';

export interface Case {
  world: World;
  /** The customer whose token came with the order. */
  customer: Customer;
  order: Order;
  uuid: string;
  /** The customer's line that the items name. An order that creates its line has none. */
  line?: Line;
}

export interface Bill {
  /** The `bpmEventName` of the payment. */
  event: string;
  amount: number;
  charges: Charge[];
  /** What must pay. By default points pay, else the wallet, else the registered payment means. */
  paidBy?: 'card' | 'gateway';
  reference?: string;
}

export interface Result {
  /** Set when it isn't the line that the order named. */
  line?: Line;
  /** The type of the entry in the activity list. */
  activity?: string;
  parameters?: Fields;
}

/** What an acceptable order would do. Making a plan changes nothing yet. */
export interface Plan {
  bill?: Bill;
  /** How many stamps of each kind the order takes. */
  stamps?: readonly (readonly [unit: string, count: number])[];
  /**
   * "atOnce": has ended when the answer goes out, because the app doesn't ask again. "pending": stays in progress.
   * "failing": is accepted, and fails later.
   */
  course?: 'atOnce' | 'pending' | 'failing';
  /** More fields for the answer. */
  details?: Fields;
  accept?: () => void;
  complete: () => Result;
  fail?: () => void;
}

/**
 * The rules of one category: throws a `Refusal`, or says what the order would do. The platform judges an order when it
 * arrives and again at its end, because another order may have taken its number or changed its line meanwhile.
 */
export type Rules = (given: Case) => Plan;

export function lineIn({ line }: Case, ...statuses: ProductStatus[]): Line {
  if (!line) throw new Refusal('SUBSCRIPTION_NOT_FOUND');
  if (!statuses.includes(line.status)) throw new Refusal('NOT_ACTIVE_SUBSCRIPTION');
  return line;
}
