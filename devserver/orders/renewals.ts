// Renewals and planned changes that fall due while the server runs. There is no timer: each request of a customer first
// brings her records up to date.
import { grant, withdraw } from '../customer/buckets';
import { linesOf, productsOf } from '../customer/lines';
import type { Customer, Line } from '../records';
import { BILLING_CYCLE, isInForce } from '../time';
import type { World } from '../world';
import { dropPlannedChange } from './changePlan';
import { readOrder, Refusal } from './order';
import { carryOut } from './processing';
import { belongsToPlan } from './products';

const lastLooks = () => new Map<Customer, number>();

function renew(customer: Customer, line: Line, due: number) {
  line.nextRenewalDate = due + BILLING_CYCLE * (Math.floor((Date.now() - due) / BILLING_CYCLE) + 1);
  const plan = productsOf(customer, line).filter(product => belongsToPlan(product) && isInForce(product));
  for (const product of plan) withdraw(customer, line, product);
  for (const product of plan) grant(customer, line, product);
}

export function catchUp(world: World, customer: Customer) {
  const now = Date.now();
  // Only a renewal that fell due since the last look moves on, so a date that a test has set in the past stays there.
  const lastLook = world.own(lastLooks).get(customer) ?? 0;
  world.own(lastLooks).set(customer, now);
  for (const line of linesOf(customer)) {
    const due = line.nextRenewalDate;
    if (due && due > lastLook && due <= now) renew(customer, line, due);
  }

  for (const sandBox of customer.sandBox.filter(({ productOrder }) => productOrder.expectedCompletionDate <= now)) {
    dropPlannedChange(customer, sandBox);
    try {
      carryOut({ world, customer, order: readOrder(sandBox.productOrder, 'sandBox'), uuid: sandBox.uuid });
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      dropPlannedChange(customer, sandBox, 'CHANGEPLAN_CANCELED');
    }
  }
}
