// Orders that switch a line on and off: its renewal, its suspension, its end.
import { productsOf } from '../customer/lines';
import type { Customer, Line, ProductStatus } from '../records';
import { dropPlannedChange, plannedChangeOf } from './changePlan';
import { Refusal, requireField, requireItem } from './order';
import { lineIn, type Rules } from './rules';

/** Changes the status of a line, and of its products that had the same status. */
export function setStatus(customer: Customer, line: Line, status: ProductStatus) {
  for (const product of productsOf(customer, line)) if (product.status === line.status) product.status = status;
  line.status = status;
}

export const switchMode: Rules = given => {
  const line = lineIn(given, 'ACTIVE', 'SUSPENDED');
  const mode = requireField(requireItem(given.order, 'SPELVAR'), 'MODE');
  if (mode !== 'ON' && mode !== 'PENDING_OFF') throw new Refusal('UNKNOWN_MODE');
  // A line that is off has no plan to renew: a change of plan turns it on.
  if (line.characteristics.MODE === 'OFF') throw new Refusal('NOT_ACTIVE_SUBSCRIPTION');
  return {
    complete() {
      line.characteristics.MODE = mode;
      return { activity: mode === 'ON' ? 'CHANGE_LINE_MODE_ON' : 'CHANGE_LINE_MODE_OFF' };
    },
  };
};

export const suspend: Rules = given => {
  const line = lineIn(given, 'ACTIVE');
  const reason = requireField(requireItem(given.order, 'ACTSUSPENSION'), 'SUSPENSION_REASON');
  return {
    complete() {
      setStatus(given.customer, line, 'SUSPENDED');
      line.characteristics.SUSPENSION_REASON = reason;
      return { activity: 'SUSPENSION_BY_CUSTOMER_OK' };
    },
  };
};

export const resume: Rules = given => {
  if (given.line && given.line.status !== 'SUSPENDED') throw new Refusal('NOT_SUSPENDED_SUBSCRIPTION');
  const line = lineIn(given, 'SUSPENDED');
  requireItem(given.order, 'AZREACTIVATION');
  if (line.characteristics.SUSPENSION_REASON !== 'CUSTOMER') throw new Refusal('SUSPENDED_BY_OPERATOR');
  return {
    complete() {
      setStatus(given.customer, line, 'ACTIVE');
      delete line.characteristics.SUSPENSION_REASON;
      return { activity: 'UNSUSPENSION_OK' };
    },
  };
};

export const terminate: Rules = given => {
  const { customer } = given;
  const line = lineIn(given, 'CREATED', 'ACTIVE', 'SUSPENDED');
  requireItem(given.order, 'ACTTERMINATION');
  return {
    complete() {
      const waiting = plannedChangeOf(customer, line);
      if (waiting) dropPlannedChange(customer, waiting);
      setStatus(customer, line, 'TERMINATED');
      line.endDateTime = Date.now();
      line.nextRenewalDate = null;
      return { activity: 'TERMINATION_OK' };
    },
  };
};
