import { spawn } from 'node:child_process';
import { readFileSync } from 'node:fs';

import { inProject, root } from './project.mjs';

/**
 * @typedef {object} RunOptions
 * @property {Record<string, string | undefined>} [env] variables to change in this process's; undefined removes one
 * @property {'all' | 'warnings' | 'nothing'} [show] what the terminal shows; the rest is collected
 */

/**
 * Resolves with the collected output. Rejects, with that output in the message, when the program fails.
 * @param {string} program
 * @param {string[]} args
 * @param {RunOptions} [options]
 * @returns {Promise<string>}
 */
export function run(program, args, { env, show = 'all' } = {}) {
  return new Promise((resolve, reject) => {
    const child = spawn(program, args, {
      cwd: root,
      env: { ...process.env, ...env },
      stdio: show === 'all' ? 'inherit' : ['ignore', 'pipe', 'pipe'],
      // On Windows npm is a batch file, which needs a shell.
      shell: process.platform === 'win32' && program === 'npm',
    });
    let output = '';
    child.stdout?.on('data', text => (output += text));
    child.stderr?.on('data', text => {
      output += text;
      if (show === 'warnings') process.stderr.write(text);
    });

    const stop = () => child.kill();
    process.once('SIGTERM', stop);
    child.on('error', reject);
    child.on('close', code => {
      process.off('SIGTERM', stop);
      // When Expo is asked to stop, it ends with status 0, as if it had finished.
      if (code === 0 && !child.killed) resolve(output);
      else reject(new Error(`${output}"${[program, ...args].join(' ')}" ${code ? 'failed' : 'was stopped'}.`));
    });
  });
}

/**
 * Runs the program of an installed package.
 * @param {string} packageName
 * @param {string[]} args
 * @param {RunOptions} [options]
 */
export function runTool(packageName, args, options) {
  const { bin } = JSON.parse(readFileSync(inProject('node_modules', packageName, 'package.json'), 'utf8'));
  const script = typeof bin === 'string' ? bin : Object.values(bin)[0];
  return run(process.execPath, [inProject('node_modules', packageName, script), ...args], options);
}

/**
 * Runs an Expo command without its requests to Expo's servers.
 * @param {string[]} args
 * @param {RunOptions} [options]
 */
export const runExpo = (args, { env, ...options } = {}) =>
  runTool('expo', args, { ...options, env: { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...env } });
