// Measures a first visit with nothing cached, on an average phone and a mobile network.
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { gzipSync } from 'node:zlib';

import { chromium, type Browser, type Page } from '@playwright/test';

import { startPlatform } from '../devserver/server';
import { skipOnboarding, storeSignIn } from '../e2e/support/session';
import { findBrowser } from '../scripts/lib/browser.mjs';
import { previewDir } from '../scripts/lib/preview.mjs';
import { inTurns, report } from './measure';
import { reportTaps } from './taps';

const SPLASH_TIME = 3000;
const BYTES_A_SECOND = 9_000_000 / 8;
const NETWORK = { offline: false, latency: 60, downloadThroughput: BYTES_A_SECOND, uploadThroughput: BYTES_A_SECOND };
const SLOWDOWN = 4;

/** Adds up all scripts that the page names, since the app starts only when it has them all. */
function firstScriptSize(folder: string) {
  const page = readFileSync(path.join(folder, 'index.html'), 'utf8');
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, source = '']) => path.join(folder, source));
  return scripts.reduce((size, script) => size + gzipSync(readFileSync(script)).length, 0) / 1024;
}

interface Sight {
  selector: string;
  text: RegExp;
}

const ALLOWANCE: Sight = { selector: '[role=listitem]', text: /\d\s?GB/ };
const SIGN_IN_LINK: Sight = { selector: '[role=link]', text: /^Sign In$/i };

/**
 * Runs in the page: resolves `seenAt` with the milliseconds from the start of the visit until a frame with this text is
 * drawn. Text behind the splash doesn't count.
 */
const watchFor = ({ selector, text }: Sight) => `
  window.seenAt = new Promise(resolve => {
    const observer = new MutationObserver(() => {
      const isInSight = each => ${text}.test(each.textContent) && !each.closest('[aria-hidden=true]');
      if (![...document.querySelectorAll('${selector}')].some(isInSight)) return;
      observer.disconnect();
      requestAnimationFrame(() => setTimeout(() => resolve(performance.now())));
    });
    observer.observe(document, { attributes: true, childList: true, characterData: true, subtree: true });
    setTimeout(() => resolve(NaN), 60000);
  });`;

async function fontsSize(page: Page) {
  await page.waitForFunction(`document.fonts.status === 'loaded'`);
  const files = await page.evaluate<{ name: string; transferSize: number }[]>(
    `performance.getEntriesByType('resource').map(entry => entry.toJSON())`,
  );
  const fonts = files.filter(({ name }) => /\.(woff2?|[ot]tf)$/.test(name));
  return fonts.reduce((size, { transferSize }) => size + transferSize, 0) / 1024;
}

async function firstVisit(browser: Browser, url: string, { isSignedIn }: { isSignedIn: boolean }) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, locale: 'en-GB' });
  await skipOnboarding(page);
  if (isSignedIn) await storeSignIn(page, 'aina', url);
  await page.addInitScript(watchFor(isSignedIn ? ALLOWANCE : SIGN_IN_LINK));
  const tools = await page.context().newCDPSession(page);
  await tools.send('Network.enable');
  await tools.send('Network.emulateNetworkConditions', NETWORK);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });

  await page.goto(url, { waitUntil: 'commit' });
  const time = await page.evaluate<number>('window.seenAt');
  const fonts = await fontsSize(page);
  await page.close();
  return { time, fonts };
}

function reportWait(what: string, time: number, budget: number) {
  report(what, time, { unit: 'ms' });
  report('against the splash', time / SPLASH_TIME, { unit: 'times', budget });
}

async function main() {
  report('first script', firstScriptSize(previewDir), { unit: 'KB', budget: 600 });

  const server = await startPlatform({ port: 0, preview: previewDir });
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const fontSizes: number[] = [];
  const timeOfVisit = (isSignedIn: boolean) => async () => {
    const { time, fonts } = await firstVisit(browser, server.url, { isSignedIn });
    fontSizes.push(fonts);
    return time;
  };
  try {
    const [dashboard = NaN, welcome = NaN] = await inTurns([timeOfVisit(true), timeOfVisit(false)], 5);
    report('fonts', Math.max(...fontSizes), { unit: 'KB', budget: 120 });
    reportWait('until the allowances show, with a stored sign-in', dashboard, 1.2);
    reportWait('until the welcome screen can be used', welcome, 1.5);
    await reportTaps(browser, server.url, SLOWDOWN);
  } finally {
    await Promise.all([browser.close(), server.close()]);
  }
}

void main();
