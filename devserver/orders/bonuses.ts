// The two bonuses of a first line: for a referral, and for the activation itself.
import { addActivity } from '../customer/history';
import { linesOf, productsOf } from '../customer/lines';
import { changeBalance, POINTS } from '../customer/person';
import { outcomes } from '../data/outcomes';
import type { Customer, Line } from '../records';
import type { World } from '../world';
import { itemNamed, Refusal, type Order } from './order';
import { putOnLine } from './products';

const requests = ['BMGM', 'BZACTIVATIONREQUEST'];

/** The points for the customer who referred another. The catalogue has no offering for them. */
const REFERRER_POINTS = 2000;

const referrerWith = (world: World, code: string | null | undefined) =>
  world.customers.find(({ login }) => login.externalId === code);

export function checkBonuses(world: World, customer: Customer | undefined, order: Order) {
  const referral = itemNamed(order, 'BMGM');
  if (referral) {
    const referrer = referrerWith(world, referral.serial);
    if (!referrer) throw new Refusal(outcomes.referralCode.get(referral.serial) ?? 'GODFATHER_ERROR');
    if (referrer === customer) throw new Refusal('SUBSCRIBER_AS_REFERRER');
  }
  // A line that is ordered but not activated doesn't count: its activation is still the customer's first.
  const hasALine = customer && linesOf(customer).some(({ status }) => status !== 'CREATED');
  if (hasALine && itemNamed(order, ...requests)) throw new Refusal('NOT_FIRST_SUBSCRIPTION');
}

/** Keeps the requested bonuses on the line from the SIM order until the activation. */
export function keepBonusRequests(customer: Customer, line: Line, order: Order) {
  for (const { name, serial } of order.items.filter(item => requests.includes(item.name))) {
    if (!productsOf(customer, line).some(product => product.name === name)) putOnLine(customer, line, name, { serial });
  }
}

export function grantBonuses(world: World, customer: Customer, line: Line) {
  if (linesOf(customer).some(other => other !== line && other.status !== 'CREATED')) return;
  for (const { name, productSerialNumber } of productsOf(customer, line)) {
    if (name === 'BZACTIVATIONREQUEST') putOnLine(customer, line, 'BZACTIVATION');
    if (name !== 'BMGM') continue;
    putOnLine(customer, line, 'BGODCHILD');
    const referrer = referrerWith(world, productSerialNumber);
    if (!referrer) continue;
    changeBalance(referrer, POINTS, REFERRER_POINTS);
    addActivity(referrer, 'GODFATHER_WALLET_CREDIT_OK');
    const referrersLine = linesOf(referrer).find(({ status }) => status === 'ACTIVE');
    if (referrersLine) putOnLine(referrer, referrersLine, 'BGODFATHER');
  }
}
