import type { Page } from '@playwright/test';

const RAW_VALUE = /.*(undefined|\bnull\b|NaN|\[object|\{\{|Invalid Date).*/g;

/** What the navigators draw around a page. */
const FRAME = /^\s*- (main|tablist|tab |button "Back"|heading .*\[level=1\]|\/url|img$)/;

const WAY_ON = /- (button|link|tab) (?!.*\[disabled\])/;

/** They acknowledge a choice that was made outside the app, in one heading, and end the visit. */
const LAST_WORDS = ['accepted', 'refused'];

/** Reads the page as a screen reader does, so that labels count and covered pages don't. */
export async function flawsOf(page: Page, route = '') {
  const content = await page.locator('body').ariaSnapshot();
  const rawValues = content.match(RAW_VALUE) ?? [];
  if (LAST_WORDS.includes(route)) return content.includes('- heading') ? rawValues : ['a blank page'];

  // A button that stands alone is the header's.
  const [first = '- button', ...more] = content.split('\n').filter(line => line && !FRAME.test(line));
  const isBlank = more.length === 0 && first.includes('- button');
  return [...rawValues, ...(isBlank ? ['a blank page'] : []), ...(WAY_ON.test(content) ? [] : ['no way on'])];
}

const CONTROL = /- (button|link|switch) "([^"]+)"(?!.*\[disabled\])/g;

/** Tells whether anything follows a press: another picture of the page, a request, a new tab, a chooser. */
async function hasEffect(page: Page, press: () => Promise<void>) {
  const picture = () => page.locator('body').ariaSnapshot();
  const before = await picture();
  let isHeard = false;
  const hear = () => void (isHeard = true);
  page.on('request', hear);
  page.on('filechooser', hear);
  page.context().on('page', hear);
  await press();
  for (let look = 0; look < 50 && !isHeard; look++) {
    isHeard = (await picture()) !== before;
    if (!isHeard) await page.waitForTimeout(100);
  }
  page.off('request', hear);
  page.off('filechooser', hear);
  page.context().off('page', hear);
  return isHeard;
}

/**
 * Presses the page's controls, each from a fresh visit, and gives those that do nothing. `known` holds the names that
 * were pressed on earlier pages.
 */
export async function deadControlsOf(page: Page, visit: () => Promise<void>, known: Set<string>) {
  const dead: string[] = [];
  const content = await page.locator('body').ariaSnapshot();
  for (const [, role, name = ''] of content.matchAll(CONTROL)) {
    // The same control stands beside many a row or price.
    const kind = `${role} ${name.replace(/[\d.,]+/g, '#')}`;
    if (known.has(kind)) continue;
    known.add(kind);
    const control = page.getByRole(role as 'button', { name, exact: true }).filter({ visible: true });
    if ((await control.count()) === 0) continue;
    if (!(await hasEffect(page, () => control.last().press('Enter')))) dead.push(`${role} "${name}"`);
    await visit();
  }
  return dead;
}
