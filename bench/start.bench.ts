import { readFileSync } from 'node:fs';
import path from 'node:path';
import { gzipSync } from 'node:zlib';

import { chromium, type Browser } from '@playwright/test';

import { startPlatform } from '../devserver/server';
import { findBrowser } from '../scripts/lib/browser.mjs';
import { exportBundle } from '../scripts/lib/bundle.mjs';
import { previewSettings } from '../scripts/lib/preview.mjs';
import { inProject } from '../scripts/lib/project.mjs';
import { inTurns, report } from './measure';

/** All scripts that the page names count, since it runs none of the app before it has them. */
function firstScriptSize(folder: string) {
  const page = readFileSync(path.join(folder, 'index.html'), 'utf8');
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, source = '']) => path.join(folder, source));
  return scripts.reduce((size, script) => size + gzipSync(readFileSync(script)).length, 0) / 1024;
}

/** Runs in the page: resolves `firstText` with the time at which the app first says something, in words or by a label. */
const WATCH_FOR_TEXT = `
  window.firstText = new Promise(resolve =>
    new MutationObserver(() => {
      const root = document.getElementById('root');
      if (root?.textContent || root?.querySelector('[aria-label]')) resolve(performance.now());
    }).observe(document, { childList: true, subtree: true }),
  );`;

async function timeToFirstText(browser: Browser, url: string) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.addInitScript(WATCH_FOR_TEXT);
  await page.goto(url);
  const time = await page.evaluate<number>('window.firstText');
  await page.close();
  return time;
}

async function main() {
  const blankDir = inProject('dist', 'bench', 'blank');
  const appDir = inProject('dist', 'bench', 'app');
  await exportBundle({ platform: 'web', outDir: blankDir, projectRoot: inProject('bench', 'blank'), quiet: true });
  await exportBundle({ platform: 'web', outDir: appDir, env: previewSettings, quiet: true });
  report('first script of a blank app', firstScriptSize(blankDir), { unit: 'KB' });
  report('first script of the preview', firstScriptSize(appDir), { unit: 'KB', budget: 600 });

  const servers = await Promise.all([blankDir, appDir].map(preview => startPlatform({ port: 0, preview })));
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const [blank = NaN, app = NaN] = await inTurns(
      servers.map(
        ({ url }) =>
          () =>
            timeToFirstText(browser, url),
      ),
      11,
    );
    report('first text of a blank app', blank, { unit: 'ms' });
    report('first text of the preview', app, { unit: 'ms' });
    report('the preview against the blank app', app / blank, { unit: 'times', budget: 3 });
  } finally {
    await Promise.all([browser.close(), ...servers.map(server => server.close())]);
  }
}

void main();
