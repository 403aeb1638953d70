import type { OpaqueRecord, OrderDraft, Ouid } from '../../records';
import { sumOf } from '../collections';
import { buildOperationOrder, type AccountRequest } from './accounting';

/** A plan for paying off open balances in instalments. */
export type ClearancePlan = Readonly<{
  balances: readonly Readonly<{ ouid: Ouid; openAmount: number }>[];
  numberOfPayments: number;
  /** "YEAR", "MONTH", "WEEK", "DAY", "HOUR" or "MIN". */
  frequency: string;
  frequencyNumber: number;
  startDateTime: number;
}>;

type Installment = Readonly<{ date: number; amount: number; status: 'SCHEDULED' }>;

type DetailedClearancePlan = ClearancePlan &
  Readonly<{ totalAmount: number; amount: number; endDateTime: number; installments: readonly Installment[] }>;

type PlanRequest = Omit<AccountRequest, 'description'>;

const LAST_DAY_OF_EVERY_MONTH = 28;

/** Moves a date by some months. A day after the 28th becomes the 28th. */
export function addMonthsKeepDay(date: Date | number, months: number): number {
  const moved = new Date(date);
  moved.setDate(Math.min(moved.getDate(), LAST_DAY_OF_EVERY_MONTH));
  return moved.setMonth(moved.getMonth() + months);
}

/** Uses the device's time zone. A number of 0 counts as 1. An unknown frequency leaves the date as it is. */
export function computeNextDate({
  frequency,
  number,
  from,
}: Readonly<{ frequency: string; number: number; from: number }>) {
  const steps = number || 1;
  const date = new Date(from);
  switch (frequency) {
    case 'YEAR':
      return date.setFullYear(date.getFullYear() + steps);
    case 'MONTH':
      return addMonthsKeepDay(date, steps);
    case 'WEEK':
      return date.setDate(date.getDate() + 7 * steps);
    case 'DAY':
      return date.setDate(date.getDate() + steps);
    case 'HOUR':
      return date.setHours(date.getHours() + steps);
    case 'MIN':
      return date.setMinutes(date.getMinutes() + steps);
    default:
      return from;
  }
}

/** Splits the total into instalments. The last one evens out the rounding of the others. */
export function detailClearancePlan(plan: ClearancePlan): DetailedClearancePlan {
  const { numberOfPayments, frequency, frequencyNumber, startDateTime } = plan;
  const last = numberOfPayments - 1;
  const totalAmount = sumOf(plan.balances, balance => balance.openAmount);
  const amount = Math.round(totalAmount / numberOfPayments);
  const dateOf = (position: number) =>
    computeNextDate({ frequency, number: frequencyNumber * position, from: startDateTime });

  const installments = Array.from({ length: numberOfPayments }, (_, position): Installment => ({
    date: position === 0 ? startDateTime : dateOf(position),
    amount: position === last ? totalAmount - amount * last : amount,
    status: 'SCHEDULED',
  }));
  return { ...plan, totalAmount, amount, endDateTime: dateOf(last), installments };
}

export function createClearancePlan({ plan, ...request }: PlanRequest & Readonly<{ plan: ClearancePlan }>): OrderDraft {
  const balanceOuids = plan.balances.map(({ ouid }) => ouid).join(',');
  return buildOperationOrder(request, {
    category: 'PAYMENT_PLAN',
    priority: 'create',
    name: 'ADDPAYMENTPLAN',
    characteristics: { ...detailClearancePlan(plan), balanceOuids },
  });
}

export function updateClearancePlan(request: PlanRequest & Readonly<{ characteristics: OpaqueRecord }>): OrderDraft {
  return buildOperationOrder(request, {
    category: 'PAYMENT_PLAN',
    priority: 'update',
    name: 'UPDATEPAYMENTPLAN',
    characteristics: request.characteristics,
  });
}
