import { readdirSync } from 'node:fs';

import { ensureBrowser } from './lib/browser.mjs';
import { ensurePackages } from './lib/packages.mjs';
import { ensurePreview } from './lib/preview.mjs';
import { command, inProject } from './lib/project.mjs';
import { runTool } from './lib/run.mjs';

const ENDING = '.bench.ts';

// `npm run bench -- start` runs bench/start.bench.ts alone.
await command(async () => {
  const chosen = process.argv.slice(2);
  const names = readdirSync(inProject('bench'))
    .filter(file => file.endsWith(ENDING))
    .map(file => file.slice(0, -ENDING.length))
    .filter(name => chosen.length === 0 || chosen.includes(name));

  await ensurePackages();
  await ensureBrowser();
  await ensurePreview();

  const failed = [];
  for (const name of names) {
    console.log(name);
    await runTool('tsx', [inProject('bench', name + ENDING)]).catch(() => failed.push(name));
  }
  if (failed.length > 0) throw new Error(`Failed or over budget: ${failed.join(', ')}`);
});
