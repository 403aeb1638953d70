import { addPayment, type Payment } from '../customer/history';
import { balanceOf, changeBalance, meanOfType, POINTS, registeredMean } from '../customer/person';
import type { Line } from '../records';
import { gatewayPaymentOf } from './gateway';
import { itemNamed, Refusal } from './order';
import type { Bill, Case } from './rules';

type Source = 'LOYALTY' | 'WALLET' | 'card' | 'gateway';

/** One source pays the whole sum; a point is a cent. What the order itself brings counts: a new card, a gateway's result. */
export function sourceFor(given: Case, { amount, paidBy }: Bill): Source {
  const { customer, order } = given;
  if (paidBy === 'gateway') return paidBy;
  if (!paidBy) {
    const brought = gatewayPaymentOf(given);
    if (amount > 0 && !brought && balanceOf(customer, POINTS) >= amount) return 'LOYALTY';
    if (customer.accountWallet.amount + (brought?.outcome === 'paid' ? brought.amount : 0) >= amount) return 'WALLET';
  }
  if (registeredMean(customer) || itemNamed(order, 'BRAINTREEPAYMENTMEAN')) return 'card';
  throw new Refusal('PAYMENT_REFUSED');
}

interface Settlement {
  bill: Bill;
  source: Source;
  line?: Line;
  status?: Payment['status'];
}

/** Writes a payment into the history. It moves no money. */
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

/** What is free by itself leaves no payment; what a voucher made free does. */
export function pay(given: Case, settlement: Settlement): Payment | undefined {
  const { bill, source } = settlement;
  if (bill.amount === 0 && !bill.charges.some(({ amount }) => amount > 0)) return undefined;
  if (source === 'LOYALTY') changeBalance(given.customer, POINTS, -bill.amount);
  if (source === 'WALLET') given.customer.accountWallet.amount -= bill.amount;
  return recordPayment(given, settlement);
}
