// The store of profile photos. It takes no token: the real one is another service and never sees the platform's.
import type { FastifyInstance, FastifyRequest } from 'fastify';

import { badRequest, found, pathParameter } from '../input';
import type { World } from '../world';

const SIZE_LIMIT = 5 * 1024 * 1024;

const photos = () => new Map<string, { type: string; bytes: Buffer }>();

/** By their first bytes: whatever a sender calls a file, only these are ever served. */
const pictureTypes = Object.entries({
  'image/png': /^\x89PNG/,
  'image/jpeg': /^\xff\xd8\xff/,
  'image/gif': /^GIF8/,
  'image/webp': /^RIFF.{4}WEBP/s,
});

export function photoRoutes(app: FastifyInstance, world: World) {
  app.removeAllContentTypeParsers();
  app.addContentTypeParser('*', { parseAs: 'buffer', bodyLimit: SIZE_LIMIT }, (_, bytes, done) => done(null, bytes));
  app.addHook('onRequest', async (_, reply) => void reply.header('Cache-Control', 'no-store'));

  const url = '/profileImage/:name';
  const nameIn = (request: FastifyRequest) => pathParameter(request, 'name');
  const storedPhoto = (request: FastifyRequest) => found(world.own(photos).get(nameIn(request)), 'photo');

  app.get(url, (request, reply) => {
    const { type, bytes } = storedPhoto(request);
    return reply.type(type).header('X-Content-Type-Options', 'nosniff').send(bytes);
  });

  app.put(url, { bodyLimit: SIZE_LIMIT }, request => {
    const bytes = Buffer.isBuffer(request.body) ? request.body : Buffer.alloc(0);
    const [type] = pictureTypes.find(([, start]) => start.test(bytes.toString('latin1', 0, 12))) ?? [];
    if (!type) throw badRequest('Only pictures are stored');
    world.own(photos).set(nameIn(request), { type, bytes });
    return {};
  });

  app.delete(url, request => {
    storedPhoto(request);
    world.own(photos).delete(nameIn(request));
    return {};
  });
}
