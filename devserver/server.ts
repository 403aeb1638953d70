import type { IncomingMessage, ServerResponse } from 'node:http';

import fastifyCompress from '@fastify/compress';
import fastifyStatic from '@fastify/static';
import Fastify, { type FastifyError, type FastifyReply, type FastifyRequest } from 'fastify';

import { allowLocalOrigin, browserRules } from './http/browserRules';
import { firstSegmentOf, INVITATION_PAGE, pathOf, withoutPrefix } from './http/paths';
import { traffic } from './http/traffic';
import { readFilters } from './input';
import { services } from './routes';
import { World } from './world';

interface PlatformOptions {
  /** 0 for any free port. */
  port: number;
  /** The name or address under which the app reaches the platform. */
  host?: string;
  /** Milliseconds for which an accepted order runs. */
  orderDelay?: number;
  /** The folder of a web bundle to serve beside the API. */
  preview?: string;
}

export interface RunningPlatform {
  url: string;
  close: () => Promise<void>;
}

const USUAL_ORDER_DELAY = 1500;

function answerError(error: FastifyError, request: FastifyRequest, reply: FastifyReply) {
  const status = error.statusCode ?? 500;
  if (status >= 500) console.error(`${request.method} ${pathOf(request.url)} failed: ${error.message}`);
  allowLocalOrigin(request, reply);
  void reply.code(status).send({ message: status >= 500 ? 'Internal error' : error.message });
}

async function assemble(world: World, preview?: string) {
  const app = Fastify({
    forceCloseConnections: true,
    rewriteUrl: ({ url = '/' }) => withoutPrefix(url),
    frameworkErrors: answerError,
  });
  const roots = new Set<string | undefined>(['velmora', 'apiadaptor']);
  const isPlatformPath = (url: string) => roots.has(firstSegmentOf(url)) || pathOf(url) === INVITATION_PAGE;

  app.setErrorHandler(answerError);
  app.setNotFoundHandler(({ method, originalUrl, headers }, reply) =>
    preview && method === 'GET' && headers.accept?.includes('text/html') && !isPlatformPath(originalUrl)
      ? reply.sendFile('index.html')
      : reply.code(404).send({ message: 'Not found' }),
  );
  browserRules(app);
  traffic(app, world);
  // Most routes ignore the filters, but none accepts unreadable ones.
  app.addHook('preHandler', async request => void readFilters(request));
  // Node would send the computer's time, even where a test has moved the platform's clock.
  app.addHook('onSend', async (_, reply) => void reply.header('Date', new Date(Date.now()).toUTCString()));
  app.addHook('onClose', async () => world.end());

  if (preview) await app.register(fastifyStatic, { root: preview, preCompressed: true });
  app.get(INVITATION_PAGE, ({ url }, reply) => reply.redirect(url.replace(INVITATION_PAGE, '/')));

  // Compresses the answers of the routes below. The build has already compressed the preview's files.
  await app.register(fastifyCompress, { encodings: ['gzip'], globalDecompression: false });
  app.addHook('onRoute', ({ url }) => void roots.add(firstSegmentOf(url)));
  for (const [prefix, service] of services) await app.register(async scope => service(scope, world), { prefix });
  return { app, isPlatformPath };
}

export async function startPlatform({
  port,
  host = 'localhost',
  orderDelay = USUAL_ORDER_DELAY,
  preview,
}: PlatformOptions): Promise<RunningPlatform> {
  const world = new World(orderDelay);
  const { app } = await assemble(world, preview);
  // Node queues 511 connections by default; the rest would wait a second for their retry.
  await app.listen({ port, host, backlog: 4096 });
  const url = `http://${host}:${new URL(app.listeningOrigin).port}`;
  world.reset(url);
  return { url, close: () => app.close() };
}

/**
 * Runs the platform inside another server, for hot reload. That server answers every path that isn't the platform's.
 */
export function platformMiddleware(origin: string) {
  const world = new World(USUAL_ORDER_DELAY);
  world.reset(origin);
  const assembled = assemble(world);

  return async (request: IncomingMessage, response: ServerResponse, next: () => void) => {
    const { app, isPlatformPath } = await assembled;
    await app.ready();
    if (isPlatformPath(request.url ?? '/')) app.routing(request, response);
    else next();
  };
}
