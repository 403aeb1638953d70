import type { FastifyInstance } from 'fastify';

import { noteOnRequest } from '../http/traffic';
import { readBody, text } from '../input';

/** The marketing service knows no users here. The list of requests tells whom it was asked to erase, never the key. */
export function marketingRoutes(app: FastifyInstance) {
  app.post('/api', async request => {
    const { userId } = readBody(request, { appId: text, clientKey: text, userId: text });
    noteOnRequest(request, { userId });
    return {};
  });
}
