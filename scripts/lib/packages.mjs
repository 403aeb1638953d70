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

/** npm keeps its own list of what it installed. Optional packages may be meant for another system. */
function matchesLockFile() {
  const installed = packagesIn('node_modules/.package-lock.json');
  return Object.entries(packagesIn('package-lock.json')).every(
    ([folder, { version, optional }]) =>
      folder === '' || (installed[folder] ? installed[folder].version === version : optional),
  );
}

/** Applies what has been added to `patches` since the installation. Over an older form of itself a patch fails. */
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
