import type { Page } from '@playwright/test';

const RAW_VALUE = /.*(undefined|\bnull\b|NaN|\[object|\{\{|Invalid Date).*/g;

/** The parts that the navigators draw around a page. */
const FRAME = /^\s*- (main|tablist|tab |button "Back"|heading .*\[level=1\]|\/url|img$)/;

const WAY_ON = /- (button|link|tab) (?!.*\[disabled\])/;

/** Pages that consist of one heading, which confirms a choice made outside the app. */
const ACKNOWLEDGEMENTS = ['accepted', 'refused'];

/**
 * Lists the flaws of a page: raw values, a blank page, or no way on. It reads the page as a screen reader does, so that
 * labels count and covered pages don't.
 */
export async function flawsOf(page: Page, route = '') {
  const content = await page.locator('body').ariaSnapshot();
  const rawValues = content.match(RAW_VALUE) ?? [];
  // A single button belongs to the header.
  const [first = '- button', ...more] = content.split('\n').filter(line => line && !FRAME.test(line));
  const isBlank = more.length === 0 && first.includes('- button') && !ACKNOWLEDGEMENTS.includes(route);
  return [...rawValues, ...(isBlank ? ['a blank page'] : []), ...(WAY_ON.test(content) ? [] : ['no way on'])];
}
