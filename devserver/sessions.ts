/*
 * Keeps the sessions as a map from token to customer, held by the world. Signing in adds a token,
 * and each lookup goes from the request's bearer token to the customer. One customer can hold
 * several tokens.
 */
import type { FastifyRequest } from 'fastify';

import { HttpError } from './input';
import type { Customer } from './records';
import { randomText, type World } from './world';

const customersByToken = () => new Map<string, Customer>();

/**
 * Undefined if the header is missing or has another scheme.
 */
export const tokenOf = (request: FastifyRequest) => /^Bearer (.+)$/.exec(request.headers.authorization ?? '')?.[1];

export function openSession(world: World, customer: Customer) {
  const token = randomText();
  world.own(customersByToken).set(token, customer);
  return token;
}

export function endSessions(world: World, fits: (customer: Customer, token: string) => boolean) {
  const sessions = world.own(customersByToken);
  // A Map allows deleting the current entry while it is iterated, without skipping others.
  for (const [token, customer] of sessions) if (fits(customer, token)) sessions.delete(token);
}

export const visitorOf = (world: World, request: FastifyRequest) =>
  world.own(customersByToken).get(tokenOf(request) ?? '');

export function customerOf(world: World, request: FastifyRequest): Customer {
  const customer = visitorOf(world, request);
  if (!customer) throw new HttpError(401, 'Not signed in');
  return customer;
}
