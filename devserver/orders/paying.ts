import { addPayment, type Payment } from '../customer/history';
import { balanceOf, changeBalance, meanOfType, POINTS, registeredMean } from '../customer/person';
import type { Line } from '../records';
import { gatewayPaymentOf } from './gateway';
import { itemNamed, Refusal } from './order';
import type { Bill, Case, Plan } from './rules';
import { broughtVoucher } from './vouchers';

export type Source = 'LOYALTY' | 'WALLET' | 'card' | 'gateway';

/** Whether a source can pay this amount. A new card or a gateway's result that comes with the order counts too. */
function covers(source: Source, given: Case, amount: number) {
  const { customer, order } = given;
  if (source === 'gateway') return true;
  if (source === 'card') return Boolean(registeredMean(customer) ?? itemNamed(order, 'BRAINTREEPAYMENTMEAN'));
  const brought = gatewayPaymentOf(given);
  if (source === 'LOYALTY') return amount > 0 && !brought && balanceOf(customer, POINTS) >= amount;
  return customer.accountWallet.amount + (brought?.outcome === 'paid' ? brought.amount : 0) >= amount;
}

/**
 * Chooses what pays for an order: one source pays the whole sum, and a point is worth a cent. `decided` is the source
 * that was chosen when the order was accepted.
 */
export function sourceFor(given: Case, { amount, paidBy }: Bill, decided: Source | undefined = paidBy): Source {
  const sources: readonly Source[] = decided ? [decided] : ['LOYALTY', 'WALLET', 'card'];
  const source = sources.find(candidate => covers(candidate, given, amount));
  if (!source) throw new Refusal('PAYMENT_REFUSED');
  return source;
}

/**
 * Takes what an accepted order will use, so that no other order counts on it: points or credits, stamps, and its
 * voucher. Returns the function that gives it all back.
 */
export function hold(given: Case, { bill, stamps = [] }: Plan, source: Source | undefined) {
  const { customer } = given;
  function move(sign: 1 | -1) {
    const amount = sign * (bill?.amount ?? 0);
    if (source === 'LOYALTY') changeBalance(customer, POINTS, amount);
    if (source === 'WALLET') customer.accountWallet.amount += amount;
    for (const [unit, count] of stamps) changeBalance(customer, unit, sign * count);
    const voucher = broughtVoucher(given);
    if (voucher) voucher.status = sign < 0 ? 'USED' : 'AVAILABLE';
  }
  move(-1);
  return () => move(1);
}

interface Settlement {
  bill: Bill;
  source: Source;
  line?: Line;
  status?: Payment['status'];
}

/** Writes a payment into the history without moving money. */
export function recordPayment({ world, customer }: Case, { bill, source, line, status }: Settlement): Payment {
  const id = world.nextId();
  const isBuiltIn = source === 'LOYALTY' || source === 'WALLET';
  const mean = source === 'card' ? registeredMean(customer) : meanOfType(customer, isBuiltIn ? source : 'WALLET');
  const payment = {
    transactionId: `T-${customer.customerConnected.ouid}-${id}`,
    at: Date.now(),
    event: bill.event,
    amount: bill.amount,
    charges: bill.charges,
    reference: bill.reference ?? `${isBuiltIn ? source : 'REF'}${id}`,
    meanOuid: mean?.ouid,
    line,
    status,
  };
  addPayment(customer, payment);
  return payment;
}

/**
 * Takes the money and records the payment. A purchase that was free anyway leaves no payment, but one that a voucher
 * made free does.
 */
export function pay(given: Case, settlement: Settlement): Payment | undefined {
  const { bill, source } = settlement;
  if (bill.amount === 0 && !bill.charges.some(({ amount }) => amount > 0)) return undefined;
  if (source === 'LOYALTY') changeBalance(given.customer, POINTS, -bill.amount);
  if (source === 'WALLET') given.customer.accountWallet.amount -= bill.amount;
  return recordPayment(given, settlement);
}
