import { cp, mkdir, mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import path from 'node:path';

import { inProject, root } from './project.mjs';
import { runExpo } from './run.mjs';

/**
 * Returns the settings in .env, as Expo understands them. Expo's export reads the app's configuration before this file,
 * and would check and report the settings as if they were missing.
 * @returns {Record<string, string>}
 */
function settingsInFile() {
  const { parseProjectEnv } = createRequire(inProject('node_modules', 'expo', 'package.json'))('@expo/env');
  const { env } = parseProjectEnv(root, { mode: 'production', silent: true });
  return Object.fromEntries(Object.entries(env).filter(([name]) => !(name in process.env)));
}

/** Writes the splash picture into the page, so that the first paint shows it without another request. */
async function embedSplash(folder) {
  const [page, picture] = ['index.html', 'splash.png'].map(name => path.join(folder, name));
  const address = `data:image/png;base64,${await readFile(picture, 'base64')}`;
  await writeFile(page, (await readFile(page, 'utf8')).replace("url('/splash.png')", `url('${address}')`));
  await rm(picture);
}

/**
 * Builds one bundle. Replaces the content of `outDir` only after the build has succeeded.
 * @param {object} options
 * @param {'web' | 'android' | 'ios'} options.platform
 * @param {string} options.outDir absolute, or relative to the project
 * @param {Record<string, string | undefined>} [options.env] settings that replace those of this process
 * @param {boolean} [options.quiet] hide the build's warnings, too
 * @returns {Promise<string>} what the build printed
 */
export async function exportBundle({ platform, outDir, env, quiet = false }) {
  const target = path.resolve(root, outDir);
  // Expo writes only into the project's own folder.
  const scratch = path.join(root, '.cache');
  await mkdir(scratch, { recursive: true });
  const draft = await mkdtemp(path.join(scratch, `${platform}-`));
  try {
    const output = await runExpo(['export', '--platform', platform, '--output-dir', draft], {
      env: { ...settingsInFile(), CI: '1', NODE_ENV: 'production', EXPO_PUBLIC_PREVIEW: undefined, ...env },
      show: quiet ? 'nothing' : 'warnings',
    });
    if (platform === 'web') await embedSplash(draft);
    await rm(target, { recursive: true, force: true });
    await cp(draft, target, { recursive: true });
    return output;
  } finally {
    await rm(draft, { recursive: true, force: true });
  }
}
