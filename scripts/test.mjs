import { readdirSync, readFileSync } from 'node:fs';
import { mkdir, rm } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import path from 'node:path';

import { ensureBrowser } from './lib/browser.mjs';
import { exportBundle } from './lib/bundle.mjs';
import { ensurePackages } from './lib/packages.mjs';
import { ensurePreview } from './lib/preview.mjs';
import { command, inProject } from './lib/project.mjs';
import { quietly, sourceChecks, step, tellTotal, total } from './lib/steps.mjs';

const scratch = inProject('.cache', 'test');
const browserReport = path.join(scratch, 'browser.json');
/** `npm test -- NAME…` runs only the unit and browser tests whose paths match. */
const names = process.argv.slice(2);
const unlessNamed = names.length > 0 ? [] : ['--ignoreProjects', 'native'];

function readReport(file, count) {
  try {
    return count(JSON.parse(readFileSync(file, 'utf8')));
  } catch {
    // The runner ended before it could report; its step has failed and says why.
    return { passed: 0, failed: 0 };
  }
}

const buildPreview = () => step('preview', () => ensurePreview({ quiet: true }));

async function checkSources() {
  for (const check of sourceChecks) await check();
}

/**
 * Builds the bundles one after the other, because each build uses all cores. Resolves with whether there is a preview.
 */
async function buildBundles() {
  const hasPreview = await buildPreview();
  for (const platform of ['android', 'ios']) {
    await step(`${platform} bundle`, () =>
      exportBundle({ platform, outDir: path.join(scratch, platform), quiet: true }),
    );
  }
  return hasPreview;
}

function runJest(name, args) {
  const report = path.join(scratch, `${name}.json`);
  return step(
    name,
    () => quietly('jest', [...args, '--json', '--outputFile', report, '--maxWorkers', workers()]),
    () =>
      readReport(report, ({ numPassedTests, numFailedTests }) => ({ passed: numPassedTests, failed: numFailedTests })),
  );
}

const checkNativeProjects = () => runJest('native projects', ['--selectProjects', 'native']);
const runUnitTests = () => runJest('unit and component tests', [...names, '--passWithNoTests', ...unlessNamed]);

/** Lists the tests that passed only at their second try. */
const unsteadyTests = ({ suites = [], specs = [] }) => [
  ...specs
    .filter(({ tests }) => tests.some(({ status }) => status === 'flaky'))
    .map(({ file, line, title }) => `${file}:${line} ${title}`),
  ...suites.flatMap(unsteadyTests),
];

function countBrowserTests(report) {
  const unsteady = unsteadyTests(report);
  if (unsteady.length > 0) console.log(`Passed only at the second try:\n  ${unsteady.join('\n  ')}`);
  return { passed: report.stats.expected + report.stats.flaky, failed: report.stats.unexpected };
}

/** A failed browser test gets a second try, since other programs may have slowed the machine down for a moment. */
const runBrowserTests = () =>
  step(
    'browser tests',
    () =>
      quietly(
        '@playwright/test',
        ['test', ...names, '--reporter', 'dot,json', '--workers', workers(), '--retries', '1'],
        { PLAYWRIGHT_JSON_OUTPUT_FILE: browserReport },
      ),
    () => readReport(browserReport, countBrowserTests),
  );

const workers = () => String(Math.min(6, Math.max(2, Math.floor(availableParallelism() * 0.75))));

async function runEverything() {
  console.log('Checking the sources, building the bundles and the native projects…');
  const [hasPreview] = await Promise.all([buildBundles(), checkSources(), checkNativeProjects()]);
  // The tests have time limits, so nothing else runs beside them.
  await runUnitTests();
  if (hasPreview) await runBrowserTests();
}

async function runNamedTests() {
  await runUnitTests();
  const browserFiles = readdirSync(inProject('e2e'), { recursive: true }).filter(file => file.endsWith('.e2e.ts'));
  const needsBrowser = names.some(name => browserFiles.some(file => new RegExp(name, 'i').test(`e2e/${file}`)));
  if (needsBrowser && (await ensureBrowser()) && (await buildPreview())) await runBrowserTests();
  if (total.passed + total.failed === 0) throw new Error(`No test file matches "${names.join('" or "')}".`);
}

await command(async () => {
  // A developer who runs everything learns at once that there is no browser. With a name, she may not need one.
  await Promise.all([ensurePackages(), names.length === 0 && ensureBrowser()]);
  await rm(scratch, { recursive: true, force: true });
  await mkdir(scratch, { recursive: true });

  await (names.length > 0 ? runNamedTests() : runEverything());

  tellTotal();
});
