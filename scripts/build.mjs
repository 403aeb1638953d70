import { readFileSync } from 'node:fs';

import { exportBundle } from './lib/bundle.mjs';
import { ensurePackages } from './lib/packages.mjs';
import { ensurePreview } from './lib/preview.mjs';
import { command, inProject } from './lib/project.mjs';
import { runExpo } from './lib/run.mjs';

await command(async () => {
  await ensurePackages();

  for (const platform of ['web', 'android', 'ios']) {
    console.log(`Building dist/${platform}…`);
    // Each build warns of the same missing settings, so only the first shows its warnings.
    await exportBundle({ platform, outDir: `dist/${platform}`, quiet: platform !== 'web' });
  }

  console.log('Generating the native projects…');
  await runExpo(['prebuild', '--clean', '--no-install'], {
    env: { CI: '1', NODE_ENV: 'production' },
    show: 'nothing',
  });

  // Expo also reads the settings in .env, which this process doesn't know. So look at what Expo has made.
  const environment = readFileSync(inProject('android', 'environment.txt'), 'utf8');
  if (environment === 'prod') console.log('There is no preview of "prod".');
  else await ensurePreview({ quiet: true });
});
