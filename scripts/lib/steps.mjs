import { runTool } from './run.mjs';

export const total = { passed: 0, failed: 0 };

export const quietly = (tool, args, env) => runTool(tool, args, { env, show: 'nothing' });

/**
 * Runs one step and prints its result. Steps run side by side, so each prints only after it has ended, and shows its
 * output only if it failed. A step counts as one test unless `count` returns how many it ran.
 */
export async function step(name, work, count) {
  const start = Date.now();
  const failure = await work().then(
    () => undefined,
    error => error,
  );
  const { passed, failed } = count?.() ?? { passed: failure ? 0 : 1, failed: 0 };
  total.passed += passed;
  total.failed += failure ? Math.max(failed, 1) : 0;

  const seconds = Math.round((Date.now() - start) / 1000);
  console.log(`${failure ? '✘' : '✓'} ${name} (${count ? `${passed + failed} tests, ` : ''}${seconds} s)`);
  if (failure) console.log(`\n${failure.message}\n`);
  return !failure;
}

export const sourceChecks = [
  () => step('format', () => quietly('prettier', ['--check', '--cache', '--cache-location', '.cache/prettier', '.'])),
  () => step('types', () => quietly('typescript', [])),
  () => step('circles of imports', () => quietly('@biomejs/biome', ['lint'])),
  () => step('linter', () => quietly('eslint', ['--max-warnings', '0', '--concurrency', '3', '.'])),
];

export function tellTotal() {
  console.log(`\n${total.passed} passed, ${total.failed} failed`);
  if (total.failed > 0) process.exitCode = 1;
}
