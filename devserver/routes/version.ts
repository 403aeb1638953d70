/*
 * Answers a ping with the app's minimum version in a header, read at each request.
 */
import type { FastifyInstance } from 'fastify';

import type { World } from '../world';

export const appVersion = () => ({ minimum: '0' });

export function versionRoutes(app: FastifyInstance, world: World) {
  app.get('/ping', (_, reply) => reply.header('mobile-app-min-version', world.own(appVersion).minimum).send('OK'));
}
