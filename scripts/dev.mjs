import { once } from 'node:events';
import { createServer } from 'node:net';

import { ensurePackages } from './lib/packages.mjs';
import { previewSettings } from './lib/preview.mjs';
import { command } from './lib/project.mjs';
import { runExpo } from './lib/run.mjs';

/** Throws if the port is taken. Expo would offer another port instead. */
async function checkPort(port) {
  const probe = createServer().listen(port, 'localhost');
  await once(probe, 'listening');
  await once(probe.close(), 'close');
}

await command(async () => {
  await ensurePackages();
  const { require } = await import('tsx/cjs/api');
  const { chosenPort, explainTakenPort, printWelcome } = require('../devserver/main.ts', import.meta.url);
  const port = chosenPort();
  await checkPort(port).catch(explainTakenPort(port));

  const origin = `http://localhost:${port}`;
  printWelcome(origin);
  // The bundler's server answers the platform's paths too: see metro.config.js.
  await runExpo(['start', '--localhost', '--port', String(port)], {
    // Without the headless mode, Expo downloads a debugger for phones at every start.
    env: { ...previewSettings, LOCAL_PLATFORM_ORIGIN: origin, EXPO_UNSTABLE_HEADLESS: '1' },
  });
});
