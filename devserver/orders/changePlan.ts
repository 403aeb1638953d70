import { aboutLine, addActivity } from '../customer/history';
import { linesOf } from '../customer/lines';
import type { Customer, Line, SandBox } from '../records';
import { BILLING_CYCLE } from '../time';
import { echoOf, readOrder, Refusal, requireItem } from './order';
import { billFor } from './prices';
import { replacePlan } from './products';
import { lineIn, type Rules } from './rules';
import { useVoucher } from './vouchers';

function lineOf(customer: Customer, { productOrder }: SandBox) {
  const { items } = readOrder(productOrder, 'sandBox');
  return linesOf(customer).find(line => items.some(({ lineOuid }) => lineOuid === line.ouid));
}

export const plannedChangeOf = (customer: Customer, line: Line) =>
  customer.sandBox.find(sandBox => lineOf(customer, sandBox) === line);

export function dropPlannedChange(customer: Customer, sandBox: SandBox, activity?: string) {
  customer.sandBox = customer.sandBox.filter(other => other !== sandBox);
  if (activity) addActivity(customer, activity, aboutLine(customer, lineOf(customer, sandBox)));
}

export const changePlan: Rules = given => {
  const { world, customer, order, uuid } = given;
  const line = lineIn(given, 'ACTIVE');
  requireItem(order, 'PPELVAR');
  const bill = billFor(given, 'paymentChangePlanResultMsg');
  const waiting = plannedChangeOf(customer, line);
  const { expectedCompletionDate } = order;

  // A planned change is paid for when it takes place.
  if (expectedCompletionDate && expectedCompletionDate > Date.now()) {
    if (waiting) throw new Refusal('CHANGE_PLAN_FOUND');
    return {
      course: 'atOnce',
      complete() {
        for (const { echo } of order.items) echo.product.ouid ??= world.nextId();
        customer.sandBox.push({
          uuid,
          type: 'CHANGEPLAN',
          status: 'VALIDATED',
          productOrder: { ...echoOf(order), expectedCompletionDate },
        });
        return { activity: 'CHANGEPLAN_SCHEDULED' };
      },
    };
  }

  return {
    bill,
    complete() {
      if (waiting) dropPlannedChange(customer, waiting, 'CHANGEPLAN_CANCELED');
      const currentMode = line.characteristics.MODE;
      // The customer pays for a full month, so a full month begins now. A change that was planned for the renewal keeps
      // the renewal's date.
      if (!expectedCompletionDate || currentMode === 'OFF') line.nextRenewalDate = Date.now() + BILLING_CYCLE;
      if (currentMode === 'OFF') {
        line.characteristics.MODE = 'ON';
        line.endDateTime = null;
      }
      replacePlan(customer, line, order);
      useVoucher(given, line);
      return { activity: 'CHANGEPLAN_OK', parameters: { currentMode } };
    },
  };
};
