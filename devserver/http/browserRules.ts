import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';

import { HttpError } from '../input';
import { CONTROL_ROOT } from './paths';

const isLocal = (origin: string) => /^https?:\/\/localhost(:\d+)?$/.test(origin);

/**
 * True for the controls and the mails. They are for tests and developers, so a page of another origin may not read
 * them.
 */
const isBackstage = ({ routeOptions: { url = '' } }: FastifyRequest) =>
  url.startsWith(CONTROL_ROOT) || url.startsWith('/mail');

/**
 * Lets a page from another local port read the answer. Without these headers the app gets no token there, and takes a
 * 401 for "no network".
 */
export function allowLocalOrigin(request: FastifyRequest, reply: FastifyReply) {
  const { origin } = request.headers;
  reply.header('Vary', 'Origin');
  if (!origin || !isLocal(origin) || isBackstage(request)) return;
  reply.header('Access-Control-Allow-Origin', origin);
  reply.header('Access-Control-Expose-Headers', 'Authorization, mobile-app-min-version');
}

export function browserRules(app: FastifyInstance) {
  app.addHook('onRequest', async (request, reply) => {
    allowLocalOrigin(request, reply);
    const { origin, host } = request.headers;
    if (origin && origin !== `http://${host}` && isBackstage(request))
      throw new HttpError(403, 'Not for other origins');
    if (request.method !== 'OPTIONS') return;
    return reply
      .code(204)
      .header('Access-Control-Allow-Methods', 'GET, POST, PUT, PATCH, DELETE, OPTIONS')
      .header('Access-Control-Allow-Headers', 'Authorization, Content-Type, Accept, Pragma, Cache-control, X-Inbox-Key')
      .send();
  });
}
