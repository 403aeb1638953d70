import type { FastifyReply } from 'fastify';

import { badRequest } from '../input';

export interface Picture {
  type: string;
  bytes: Buffer;
}

/**
 * The picture types that the platform serves, recognised by their first bytes. The type that the sender names doesn't
 * count.
 */
const pictureTypes = Object.entries({
  'image/png': /^\x89PNG/,
  'image/jpeg': /^\xff\xd8\xff/,
  'image/gif': /^GIF8/,
  'image/webp': /^RIFF.{4}WEBP/s,
});

export function readPicture(body: unknown): Picture {
  const bytes = Buffer.isBuffer(body) ? body : Buffer.alloc(0);
  const [type] = pictureTypes.find(([, start]) => start.test(bytes.toString('latin1', 0, 12))) ?? [];
  if (!type) throw badRequest('Only pictures are stored');
  return { type, bytes };
}

export const sendPicture = (reply: FastifyReply, { type, bytes }: Picture) =>
  reply.type(type).header('X-Content-Type-Options', 'nosniff').send(bytes);
