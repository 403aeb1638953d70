import { ensurePackages } from './lib/packages.mjs';
import { ensurePreview } from './lib/preview.mjs';
import { command } from './lib/project.mjs';

await command(async () => {
  await ensurePackages();
  await ensurePreview();
});
