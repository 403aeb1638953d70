import type { Locator } from '@playwright/test';

/** More controls than any page has. */
const MOST_STOPS = 80;

/** Moves the focus to a control with the Tab key, and presses it. Throws if the Tab key doesn't reach it. */
export async function pressByKeyboard(control: Locator, key = 'Enter') {
  await control.waitFor();
  const page = control.page();
  const isReached = () => control.evaluate(element => element === document.activeElement);
  for (let stop = 0; !(await isReached()); stop++) {
    if (stop > MOST_STOPS) throw new Error(`The Tab key never reaches ${String(control)}`);
    await page.keyboard.press('Tab');
  }
  // A question takes no press for its first half second. This waits for that.
  await control.click({ trial: true });
  await page.keyboard.press(key);
}
