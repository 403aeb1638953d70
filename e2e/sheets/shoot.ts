/*
 * Takes the picture of one screen on a stage of its own. The screen's steps run first, the window
 * is lengthened if the screen asks for it, and the picture follows after a pause. Errors thrown in
 * the page are gathered from before the first step and returned next to the picture, so the caller
 * decides what a fault means.
 */
import type { Browser, Page } from '@playwright/test';

import { onStage } from './stage';
import type { SheetScreen, Variant } from './types';

const windowHeights: Record<number, number> = { 320: 568, 360: 740, 390: 844, 430: 932, 1280: 720, 1440: 900 };
const LONGEST_WINDOW = 16_000;
const TIME_TO_SETTLE = 400;

async function lengthenWindow(page: Page, window: { width: number; height: number }) {
  // Only the box that hides the most counts: with 600 hidden points in a window of 390 × 844, the
  // height becomes 1444.
  const hidden = await page.evaluate(() =>
    Array.from(document.querySelectorAll('*'))
      .filter(box => /auto|scroll/.test(getComputedStyle(box).overflowY))
      .reduce((most, box) => Math.max(most, box.scrollHeight - box.clientHeight), 0),
  );
  await page.setViewportSize({ width: window.width, height: Math.min(window.height + hidden, LONGEST_WINDOW) });
}

export function shoot(browser: Browser, screen: SheetScreen, { width, mode, language }: Variant) {
  // A width without an entry in the table gets the height of the 390 window.
  const viewport = { width, height: windowHeights[width] ?? 844 };
  return onStage(browser, { viewport, mode, language }, async stage => {
    const { page } = stage;
    const faults: string[] = [];
    page.on('pageerror', error => faults.push(error.message));
    try {
      await screen.reach(stage);
      if (screen.whole || screen.part) await lengthenWindow(page, viewport);
      await page.waitForTimeout(TIME_TO_SETTLE);
      return { image: await (screen.part?.(page) ?? page).screenshot(), faults };
    } catch (error) {
      // Show the page on which the steps stopped, which says more than the error.
      return { image: await page.screenshot(), faults: [...faults, String(error)] };
    }
  });
}
