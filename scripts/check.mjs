import { ensurePackages } from './lib/packages.mjs';
import { command } from './lib/project.mjs';
import { sourceChecks, tellTotal } from './lib/steps.mjs';

await command(async () => {
  await ensurePackages();
  await Promise.all(sourceChecks.map(check => check()));
  tellTotal();
});
