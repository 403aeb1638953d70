import type { Locator, Page } from '@playwright/test';
import sharp from 'sharp';

import { tourShade } from '../../src/config/themes/pelvar/tourShade';
import type { Subject } from './subjects';

export const viewport = { width: 390, height: 844 };
/** Pixels for each point. The file of the tab bar has nearly four. */
export const DENSITY = 4;

const TAB_BAR_TOP = 784;
/** Fixed headers end here. */
const HEADER_BOTTOM = 64;
/** The height of a call-out, in points of this window. On a small phone it takes the same share of the window. */
const CALL_OUT_HEIGHT = 245;
const GAP = 14;
const TIME_TO_SETTLE = 500;

interface Box {
  top: number;
  bottom: number;
  left: number;
  right: number;
}

const around = (boxes: Box[], margin = 0): Box => ({
  top: Math.min(...boxes.map(box => box.top)) - margin,
  bottom: Math.max(...boxes.map(box => box.bottom)) + margin,
  left: Math.min(...boxes.map(box => box.left)) - margin,
  right: Math.max(...boxes.map(box => box.right)) + margin,
});

const boxOf = (element: Locator) =>
  element.evaluate((node): Box => {
    const { top, bottom, left, right } = node.getBoundingClientRect();
    return { top, bottom, left, right };
  });

const windowsOf = ({ windows, margin }: Subject) =>
  Promise.all(windows.map(async elements => around(await Promise.all(elements.map(boxOf)), margin)));

/** Scrolls the page around an element, and makes the page longer if it would end too soon. */
const scrollBy = (element: Locator, distance: number) =>
  element.evaluate((node, by) => {
    let box = node.parentElement;
    while (box && getComputedStyle(box).overflowY !== 'auto') box = box.parentElement;
    if (!(box?.firstElementChild instanceof HTMLElement)) return;
    const top = Math.max(0, box.scrollTop + by);
    box.firstElementChild.style.minHeight = `${box.clientHeight + top}px`;
    box.scrollTop = top;
  }, distance);

/** Scrolls the subject as close to the call-out as the page allows. Throws if there is no room for it. */
async function placeBeside(subject: Subject, callOutTop: number) {
  const anchor = subject.windows[0]?.[0];
  if (!anchor) return [];
  const room = subject.below
    ? { top: callOutTop + CALL_OUT_HEIGHT, bottom: TAB_BAR_TOP }
    : { top: HEADER_BOTTOM, bottom: callOutTop - GAP };

  const before = around(await windowsOf(subject));
  await scrollBy(anchor, Math.round(subject.below ? before.top - room.top : before.bottom - room.bottom));
  await anchor.page().waitForTimeout(TIME_TO_SETTLE);

  const windows = await windowsOf(subject);
  const { top, bottom } = around(windows);
  if (top < room.top - 1 || bottom > room.bottom + 1) {
    throw new Error(`${String(anchor)} stands from ${top} to ${bottom}; its room is ${room.top} to ${room.bottom}`);
  }
  return windows;
}

const outlinesOf = (windows: Box[]) =>
  windows
    .map(({ top, bottom, left, right }) => {
      return `<rect x="${left}" y="${top}" width="${right - left}" height="${bottom - top}" rx="15"/>`;
    })
    .join('');

function layer(drawing: string) {
  const { width, height } = viewport;
  const size = `width="${width * DENSITY}" height="${height * DENSITY}" viewBox="0 0 ${width} ${height}"`;
  return Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" ${size}>${drawing}</svg>`);
}

interface Cut {
  top: number;
  bottom: number;
  size: [width: number, height: number];
  /** By how many points the dimmed part is blurred, so that the call-out's text is easy to read. */
  blur?: number;
}

async function dimmed(page: Page, windows: Box[], { top, bottom, size, blur }: Cut) {
  const shot = await page.screenshot();
  const ground = blur
    ? await sharp(shot)
        .blur(blur * DENSITY)
        .toBuffer()
    : shot;
  const outlines = outlinesOf(windows);
  const bright = await sharp(shot)
    .composite([{ input: layer(outlines), blend: 'dest-in' }])
    .toBuffer();
  const whole = await sharp(ground)
    .composite([
      { input: layer(`<rect width="100%" height="100%" fill="${tourShade}" opacity="0.82"/>`) },
      { input: bright },
      { input: layer(`<g fill="none" stroke="white" stroke-width="1.5">${outlines}</g>`) },
    ])
    .toBuffer();
  return sharp(whole)
    .extract({ left: 0, top: top * DENSITY, width: viewport.width * DENSITY, height: (bottom - top) * DENSITY })
    .resize(...size, { fit: 'fill' })
    .png({ palette: true, dither: 0, effort: 10, compressionLevel: 9 })
    .toBuffer();
}

/** Takes the picture of a slide. `top` is the call-out's place, in percent of the window's height. */
export async function photographSlide(page: Page, subject: Subject, top: number) {
  const windows = await placeBeside(subject, (viewport.height * top) / 100);
  return dimmed(page, windows, { top: 0, bottom: TAB_BAR_TOP, size: [780, 1568], blur: 4.5 });
}

export async function photographTabBar(tab: Locator) {
  const { top, bottom, left, right } = await boxOf(tab);
  const window = { top: top + 1, bottom: bottom - 1, left: left + 8, right: right - 8 };
  // Start at the bar's own edge, so that no strip of the page is in the picture.
  return dimmed(tab.page(), [window], { top: Math.ceil(top), bottom: viewport.height, size: [1500, 230] });
}
