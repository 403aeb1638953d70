import type { Browser, Page } from '@playwright/test';

import { startPlatform } from '../../devserver/server';
import { previewDir } from '../../scripts/lib/preview.mjs';
import { controlClient } from '../support/control';
import { previewOf } from '../support/preview';
import type { SheetScreen, Variant } from './types';

const windowHeights: Record<number, number> = { 320: 568, 360: 740, 390: 844, 430: 932, 1280: 720, 1440: 900 };
const LONGEST_WINDOW = 16_000;
const TIME_TO_SETTLE = 400;

async function lengthenWindow(page: Page, window: { width: number; height: number }) {
  const hidden = await page.evaluate(() =>
    Array.from(document.querySelectorAll('*'))
      .filter(box => /auto|scroll/.test(getComputedStyle(box).overflowY))
      .reduce((most, box) => Math.max(most, box.scrollHeight - box.clientHeight), 0),
  );
  await page.setViewportSize({ width: window.width, height: Math.min(window.height + hidden, LONGEST_WINDOW) });
}

/** Every picture has a platform of its own, so that screens may change it while others are being taken. */
export async function shoot(browser: Browser, screen: SheetScreen, { width, mode, language }: Variant) {
  const viewport = { width, height: windowHeights[width] ?? 844 };
  const platform = await startPlatform({ port: 0, orderDelay: 0, preview: previewDir });
  const context = await browser.newContext({
    baseURL: platform.url,
    viewport,
    locale: language,
    timezoneId: 'Asia/Kuala_Lumpur',
    reducedMotion: 'reduce',
  });
  try {
    context.setDefaultTimeout(20_000);
    // tsx wraps named functions in a helper, which the page lacks when they are sent there.
    await context.addInitScript('window.__name = value => value');
    await context.addInitScript(value => window === top && localStorage.setItem('APP_THEME', value), mode);
    const page = await context.newPage();
    const faults: string[] = [];
    page.on('pageerror', error => faults.push(error.message));
    try {
      await screen.reach({ page, control: controlClient(platform.url), preview: previewOf(page) });
      if (screen.whole || screen.part) await lengthenWindow(page, viewport);
      await page.waitForTimeout(TIME_TO_SETTLE);
      return { image: await (screen.part?.(page) ?? page).screenshot(), faults };
    } catch (error) {
      // Where the way ended says more than the error does.
      return { image: await page.screenshot(), faults: [...faults, String(error)] };
    }
  } finally {
    await context.close();
    await platform.close();
  }
}
