import { readFileSync } from 'node:fs';

import { inProject } from './project.mjs';
import { run, runTool } from './run.mjs';

function packagesIn(lockFile) {
  try {
    return JSON.parse(readFileSync(inProject(lockFile), 'utf8')).packages;
  } catch {
    return {};
  }
}

/**
 * Whether the installed packages are those of package-lock.json. npm lists what it has installed. An optional package
 * may be missing, since it may be for another system.
 */
function matchesLockFile() {
  const installed = packagesIn('node_modules/.package-lock.json');
  return Object.entries(packagesIn('package-lock.json')).every(
    ([folder, { version, optional }]) =>
      folder === '' || (installed[folder] ? installed[folder].version === version : optional),
  );
}

/**
 * Applies patches that were added since the installation. Returns false if one doesn't fit, as when a package still has
 * an older version of the same patch.
 */
const takesPatches = () =>
  runTool('patch-package', ['--error-on-fail'], { show: 'nothing' }).then(
    () => true,
    () => false,
  );

export async function ensurePackages() {
  if (matchesLockFile() && (await takesPatches())) return;
  console.log('Installing packages…');
  await run('npm', ['ci', '--include=dev', '--no-audit', '--no-fund']);
}
