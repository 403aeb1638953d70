import fastifyStatic from '@fastify/static';
import Fastify from 'fastify';

export interface PlatformOptions {
  /** 0 takes a free one. */
  port: number;
  /** Milliseconds for which an accepted order runs. */
  orderDelay?: number;
  /** The folder of a web bundle to serve beside the API. */
  preview?: string;
}

export interface RunningPlatform {
  url: string;
  close: () => Promise<void>;
}

const initialState = () => ({ minimum: '0', events: [] as unknown[], appsFlyerActivated: false });
type State = ReturnType<typeof initialState>;

const platformPath = /^\/(velmora|api|apiui|apiadaptor|static|__control)(\/|\?|$)/;

export async function startPlatform({ port, preview }: PlatformOptions): Promise<RunningPlatform> {
  const state = initialState();
  const app = Fastify({ forceCloseConnections: true });

  for (const prefix of ['', '/velmora']) {
    app.get(`${prefix}/ping`, (_, reply) => reply.header('mobile-app-min-version', state.minimum).send('OK'));
    app.get(`${prefix}/apiui/v1/config`, () => ({
      ui: { properties: { events: state.events, 'appsFlyer.activated': state.appsFlyerActivated } },
      'ekyc.tdi.activated': 'true',
    }));
  }
  app.post('/__control/reset', () => Object.assign(state, initialState()));
  app.put<{ Body: Partial<State> }>('/__control/version', ({ body }) => Object.assign(state, body));
  app.put<{ Body: Partial<State> }>('/__control/config', ({ body }) => Object.assign(state, body));

  if (preview) await app.register(fastifyStatic, { root: preview, preCompressed: true });
  app.setNotFoundHandler(({ method, url, headers }, reply) =>
    preview && method === 'GET' && !platformPath.test(url) && headers.accept?.includes('text/html')
      ? reply.sendFile('index.html')
      : reply.code(404).send({ message: 'Not found' }),
  );

  await app.listen({ port, host: 'localhost' });
  return { url: `http://localhost:${new URL(app.listeningOrigin).port}`, close: () => app.close() };
}
