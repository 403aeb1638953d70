import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { gzipSync } from 'node:zlib';

import { exportBundle } from './bundle.mjs';
import { inProject, root } from './project.mjs';

export const previewDir = inProject('dist', 'preview');
export const previewSettings = { EXPO_PUBLIC_PREVIEW: 'true' };

const stampFile = path.join(previewDir, '.sources');
const sourceNames =
  /^(src|scripts|resources|public|index\.ts|(app|babel|metro)\.config\..+|(package.*|tsconfig)\.json|\.env.*)$/;

const filesIn = entry =>
  statSync(entry).isDirectory()
    ? readdirSync(entry)
        .sort()
        .flatMap(name => filesIn(path.join(entry, name)))
    : [entry];

function hashOfSources() {
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  const hash = createHash('sha256').update(JSON.stringify(settings.sort()));
  const files = readdirSync(root)
    .filter(name => sourceNames.test(name))
    .sort()
    .flatMap(name => filesIn(inProject(name)))
    .filter(file => !/\.test\.tsx?$/.test(file));
  for (const file of files) hash.update(`${path.relative(root, file)}\0`).update(readFileSync(file));
  return hash.digest('hex');
}

/** Compresses the text files: the local platform sends "NAME.gz" to a browser that asks for NAME. */
function compressTexts() {
  for (const file of filesIn(previewDir).filter(name => /\.(html|js|css|json|svg)$/.test(name))) {
    writeFileSync(`${file}.gz`, gzipSync(readFileSync(file)));
  }
}

/** Builds the phone preview, unless the last one was built from the same sources and settings. */
export async function ensurePreview({ quiet = false } = {}) {
  const hash = hashOfSources();
  if (existsSync(stampFile) && readFileSync(stampFile, 'utf8') === hash) return;
  if (!quiet) console.log('Building the phone preview…');
  await exportBundle({ platform: 'web', outDir: previewDir, env: previewSettings, quiet });
  compressTexts();
  writeFileSync(stampFile, hash);
}
