import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

import { startPlatform, type RunningPlatform } from '../../devserver/server';
import { exportBundle } from '../../scripts/lib/bundle.mjs';
import { inProject } from '../../scripts/lib/project.mjs';
import { controlClient } from './control';
import { test } from './fixtures';

/** The addresses of the local platform's pages that replace a vendor's screen. */
export const REHEARSALS = ['/captcha', '/card-form', '/gateway'];

/**
 * Makes a web build once for all tests of a file, and serves it with a local platform that is reset before each test.
 */
export function withWebBuild(environment: 'devWeb' | 'prod', settings: Record<string, string> = {}) {
  const outDir = inProject('dist', 'test', environment);
  let platform: RunningPlatform;

  // Without this, each worker that gets one of the tests would make its own build.
  test.describe.configure({ mode: 'default' });

  test.beforeAll(async () => {
    test.setTimeout(600_000);
    const env = { ...settings, EXPO_PUBLIC_ENVIRONMENT: environment };
    await exportBundle({ platform: 'web', outDir, env, quiet: true });
    platform = await startPlatform({ port: 0, orderDelay: 0, preview: outDir });
  });
  test.beforeEach(() => controlClient(platform.url).reset());
  test.afterAll(() => platform.close());

  return {
    get url() {
      return platform.url;
    },
    get control() {
      return controlClient(platform.url);
    },
    /** Returns those of the words that are in the build's scripts and pages. */
    foundInFiles(words: string[]) {
      const texts = readdirSync(outDir, { recursive: true, encoding: 'utf8' })
        .filter(file => /\.(js|json|html)$/.test(file))
        .map(file => readFileSync(path.join(outDir, file), 'utf8'));
      return words.filter(word => texts.some(text => text.includes(word)));
    },
  };
}
