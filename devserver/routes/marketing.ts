import type { FastifyInstance } from 'fastify';

import { noteOnRequest } from '../http/traffic';
import { readBody, text } from '../input';

/**
 * The marketing service knows no users here. The list of requests shows which user the app asked it to erase, but not
 * the key.
 */
export function marketingRoutes(app: FastifyInstance) {
  app.post('/api', async request => {
    const { userId } = readBody(request, { appId: text, clientKey: text, userId: text });
    noteOnRequest(request, { userId });
    return {};
  });
}
