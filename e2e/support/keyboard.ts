import type { Locator } from '@playwright/test';

/** More than any page has controls. */
const MOST_STOPS = 80;

/** Walks with the Tab key from where the focus is, and presses the control. Fails where the key doesn't lead to it. */
export async function pressByKeyboard(control: Locator, key = 'Enter') {
  await control.waitFor();
  const page = control.page();
  const isReached = () => control.evaluate(element => element === document.activeElement);
  for (let stop = 0; !(await isReached()); stop++) {
    if (stop > MOST_STOPS) throw new Error(`The Tab key never reaches ${String(control)}`);
    await page.keyboard.press('Tab');
  }
  // A question that has just opened takes no press.
  await control.click({ trial: true });
  await page.keyboard.press(key);
}
