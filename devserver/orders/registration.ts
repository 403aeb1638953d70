/*
 * Creates a customer in two rounds that share one `Registration`. An order without a validation
 * code mails a new code and is refused; the order that comes back with that code adds the customer
 * to the world. Both rounds pass the same checks first, so an address that was taken in between is
 * still refused.
 */
import { randomInt } from 'node:crypto';

import { addActivity } from '../customer/history';
import { newCustomer } from '../customer/person';
import { sameAddress, type World } from '../world';
import type { Answer } from './journal';
import { Refusal, requireField, requireItem, type Order } from './order';

const SHORTEST_PASSWORD = 8;
const TRIES = 5;

export interface Registration {
  mailed?: { email: string; code: string };
  wrongCodes: number;
}

/** The registrations that have begun, by uuid. */
export const registrations = () => new Map<string, Registration>();

export function register(world: World, registration: Registration, order: Order): Partial<Answer> {
  if (order.category !== 'REGISTRATION') throw new Refusal('CATEGORY_NOT_SUPPORTED');
  const login = requireItem(order, 'LOGIN');
  requireItem(order, 'INDIVIDUAL');
  const email = requireField(login, 'email');
  const { password = '' } = login.characteristics;
  if (!/^[^@\s]+@[^@\s]+$/.test(email)) throw new Refusal('BAD_EMAIL');
  if (world.customerByEmail(email)) throw new Refusal('EMAIL_ALREADY_USED');
  if (password.length < SHORTEST_PASSWORD) throw new Refusal('PASSWORD_STRENGTH_TOO_LOW');
  // Stands before the codes are compared: after five wrong codes even the right one is refused,
  // and no new code is mailed.
  if (registration.wrongCodes >= TRIES) throw new Refusal('BAD_ORDER_VALIDATION_CODE');

  const { validationCode } = order.characteristics;
  if (!validationCode) {
    // The upper bound is exclusive, so the code runs from 100000 to 999999. It replaces the code
    // mailed before.
    registration.mailed = { email, code: String(randomInt(100_000, 1_000_000)) };
    world.sendMail({ to: email, kind: 'code', code: registration.mailed.code });
    throw new Refusal('BAD_EMAIL_VALIDATION_CODE');
  }
  // A code counts only for the address it was mailed to. If none was mailed, any code is wrong.
  if (registration.mailed?.code !== validationCode || !sameAddress(registration.mailed.email, email)) {
    registration.wrongCodes++;
    throw new Refusal('BAD_EMAIL_VALIDATION_CODE');
  }

  registration.mailed = undefined;
  const name = email.replace(/@.*/, '');
  const customer = newCustomer({ serial: world.customers.length + 1, name, email, password, since: Date.now() });
  addActivity(customer, 'REGISTRATION_OK');
  world.customers.push(customer);
  return { customerOuid: customer.customerConnected.ouid, productOrder: { ...order.echo, state: 'COMPLETED' } };
}
