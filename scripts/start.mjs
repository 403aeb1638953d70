import { ensurePackages } from './lib/packages.mjs';
import { ensurePreview, previewDir } from './lib/preview.mjs';
import { command } from './lib/project.mjs';

await command(async () => {
  await ensurePackages();
  await ensurePreview();
  // Imported only here, because tsx may not be installed before `ensurePackages`.
  const { require } = await import('tsx/cjs/api');
  await require('../devserver/main.ts', import.meta.url).serve(previewDir);
});
