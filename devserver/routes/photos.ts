// The store of profile photos. It asks for no token: the real store is another service and never sees the platform's
// token.
import type { FastifyInstance, FastifyRequest } from 'fastify';

import { readPicture, sendPicture, type Picture } from '../http/pictureTypes';
import { found, pathParameter } from '../input';
import type { World } from '../world';

/**
 * 5,242,880 bytes. Fastify refuses a larger body before the handler runs.
 */
const SIZE_LIMIT = 5 * 1024 * 1024;

const photos = () => new Map<string, Picture>();

export function photoRoutes(app: FastifyInstance, world: World) {
  // Fastify's built-in parsers would turn a JSON or text body into a value. Without them, the
  // catch-all below hands over raw bytes.
  app.removeAllContentTypeParsers();
  app.addContentTypeParser('*', { parseAs: 'buffer', bodyLimit: SIZE_LIMIT }, (_, bytes, done) => done(null, bytes));
  app.addHook('onRequest', async (_, reply) => void reply.header('Cache-Control', 'no-store'));

  const url = '/profileImage/:name';
  const nameIn = (request: FastifyRequest) => pathParameter(request, 'name');
  const storedPhoto = (request: FastifyRequest) => found(world.own(photos).get(nameIn(request)), 'photo');

  app.get(url, (request, reply) => sendPicture(reply, storedPhoto(request)));

  app.put(url, { bodyLimit: SIZE_LIMIT }, request => {
    // `readPicture` runs before `set`, so if it throws, the photo stored under this name stays.
    // Otherwise the new one replaces it.
    world.own(photos).set(nameIn(request), readPicture(request.body));
    return {};
  });

  app.delete(url, request => {
    // Called only for its check: a name without a photo mustn't be answered like a successful
    // delete.
    storedPhoto(request);
    world.own(photos).delete(nameIn(request));
    return {};
  });
}
