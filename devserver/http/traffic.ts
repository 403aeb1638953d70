// Lets tests read the list of requests, and prepare answers to later ones.
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';

import { anything, characteristics, flag, number, optional, shape, text } from '../input';
import { Prepared } from '../prepared';
import { openSession, visitorOf } from '../sessions';
import type { World } from '../world';
import { CONTROL_ROOT, pathOf } from './paths';

export interface ReceivedRequest {
  method: string;
  /** Includes the prefix and the query. */
  path: string;
  /** The e-mail address of the customer who was signed in. */
  customer: string | null;
  /** Null while the request is being answered, and when the connection was cut. */
  status: number | null;
  at: number;
  noted?: Record<string, string>;
}

export const readPreparedAnswer = shape({
  method: optional(text),
  path: text,
  status: optional(number),
  body: anything,
  headers: optional(characteristics),
  delay: optional(number),
  drop: optional(flag),
  /** The platform carries the request out all the same: only its answer is lost or replaced. */
  delivered: optional(flag),
  renewToken: optional(flag),
  times: optional(number),
});
export type PreparedAnswer = ReturnType<typeof readPreparedAnswer>;

export const preparedAnswers = () => new Prepared<PreparedAnswer>();
export const receivedRequests = (): ReceivedRequest[] => [];

const MOST_REQUESTS_KEPT = 10_000;

const cut = (reply: FastifyReply) => reply.raw.socket?.destroy();

const isReplaced = ({ status, body }: PreparedAnswer) => status !== undefined || body !== undefined;

const textOf = (body: unknown = '') => (typeof body === 'string' ? body : JSON.stringify(body));

const underWay = new WeakMap<FastifyRequest, { received: ReceivedRequest; prepared?: PreparedAnswer }>();

/**
 * Adds to the list what a test may read of a request's body. The body itself isn't listed, since it may hold a secret.
 */
export function noteOnRequest(request: FastifyRequest, noted: ReceivedRequest['noted']) {
  const { received } = underWay.get(request) ?? {};
  if (received) received.noted = noted;
}

export function traffic(app: FastifyInstance, world: World) {
  app.addHook('onRequest', async (request, reply) => {
    if (request.url.startsWith(CONTROL_ROOT)) return;
    const { method, originalUrl } = request;
    const customer = visitorOf(world, request);
    const received = { method, path: originalUrl, customer: customer?.email ?? null, status: null, at: Date.now() };
    const requests = world.own(receivedRequests);
    if (requests.push(received) > MOST_REQUESTS_KEPT) requests.shift();

    const prepared = world
      .own(preparedAnswers)
      .take(answer => (answer.method?.toUpperCase() ?? method) === method && pathOf(originalUrl).includes(answer.path));
    underWay.set(request, { received, prepared });
    if (!prepared) return;

    if (prepared.renewToken && customer) reply.header('Authorization', `Bearer ${openSession(world, customer)}`);
    if (prepared.delivered) return;
    if (prepared.drop) {
      reply.hijack();
      await world.wait(prepared.delay ?? 0);
      cut(reply);
      return;
    }
    if (isReplaced(prepared)) return reply.code(prepared.status ?? 200).send(prepared.body);
  });

  // A delayed answer is made at once and then held back, so that it is as out of date as a real late answer.
  app.addHook('onSend', async (request, reply, answer) => {
    const { received, prepared } = underWay.get(request) ?? {};
    if (prepared?.headers) reply.headers(prepared.headers);
    if (prepared?.delay) await world.wait(prepared.delay);
    if (prepared?.delivered && prepared.drop) {
      cut(reply);
      // The connection is closed, so the answer must never be sent.
      return new Promise(() => {});
    }
    const replacement = prepared?.delivered && isReplaced(prepared) ? prepared : undefined;
    if (replacement) reply.code(replacement.status ?? 200);
    if (received) received.status = reply.statusCode;
    return replacement ? textOf(replacement.body) : answer;
  });
}
