// The push service's inbox. It doesn't know the platform's token: the app proves with a digest whose messages it may
// read.
import { createHmac } from 'node:crypto';

import type { FastifyInstance, FastifyRequest } from 'fastify';

import { sampleMessages, type InboxMessage } from '../data/messages';
import { found, HttpError, pathParameter } from '../input';
import type { World } from '../world';

const PAGE_SIZE = 25;

/**
 * Returns the digests that a customer's app may send: one from the preview's keys, and one for each system whose "dev"
 * app was built with its own keys.
 */
function keysOf(externalId: string) {
  return ['', 'IOS', 'ANDROID'].map(system => {
    const key = process.env[`EXPO_PUBLIC_BATCH_API_KEY_${system}`] || '0123456789ABCDEF0123456789ABCD';
    const secret = process.env[`EXPO_PUBLIC_BATCH_INBOX_SECRET_${system}`] || '0123456789abcdef0123456789abcdef';
    return createHmac('sha256', secret).update(`${key}${externalId}`).digest('hex');
  });
}

const inboxes = () => new Map<string, InboxMessage[]>();

export function inboxRoutes(app: FastifyInstance, world: World) {
  function messagesOf(request: FastifyRequest) {
    const externalId = pathParameter(request, 'externalId');
    if (!keysOf(externalId).includes(String(request.headers['x-inbox-key']))) throw new HttpError(403, 'Wrong key');
    const email = world.customers.find(({ login }) => login.externalId === externalId)?.email ?? '';
    const messages = world.own(inboxes).get(externalId) ?? sampleMessages(email, world.origin);
    world.own(inboxes).set(externalId, messages);
    return messages;
  }

  const namedMessage = (request: FastifyRequest) =>
    found(
      messagesOf(request).find(({ identifier }) => identifier === pathParameter(request, 'identifier')),
      'message',
    );

  app.get('/:externalId/messages', request => messagesOf(request).slice(0, PAGE_SIZE));

  app.post('/:externalId/messages/:identifier/read', (request, reply) => {
    namedMessage(request).isUnread = false;
    return reply.code(204).send();
  });

  app.delete('/:externalId/messages/:identifier', (request, reply) => {
    const messages = messagesOf(request);
    messages.splice(messages.indexOf(namedMessage(request)), 1);
    return reply.code(204).send();
  });
}
