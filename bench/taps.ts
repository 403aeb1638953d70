import type { Browser, Page } from '@playwright/test';

import { controlClient } from '../e2e/support/control';
import { credentialsOf } from '../e2e/support/customers';
import { allowance } from '../e2e/support/dashboard';
import { paymentRows } from '../e2e/support/history';
import { signIn, tab } from '../e2e/support/session';
import { manyPayments } from './manyPayments';
import { inTurns, report } from './measure';

interface Tap {
  name: string;
  target: string;
  /** The selector of something on the opened page. The page shows once there are more matches than before. */
  sight: string;
  text?: RegExp;
  /** Opens the page on which the target is. */
  prepare?: (page: Page) => Promise<unknown>;
}

const taps: readonly Tap[] = [
  { name: 'Change Plan', target: '[data-testid=changePlanButton]', sight: '[role=radio]' },
  { name: 'Buy More', target: '[data-testid=boostPlanButton]', sight: '[role=radio]' },
  { name: 'Payment', target: '[role=tab][aria-label=Payment]', sight: '[data-testid=payment-means]' },
  { name: 'Help', target: '[role=tab][aria-label=Help]', sight: 'input' },
  { name: 'Account', target: '[role=tab][aria-label=Account]', sight: '[role=button]', text: /^Sign out$/i },
  {
    name: 'Show All, of 300 payments',
    target: '[data-testid=show-all-payments]',
    sight: '[data-testid=payment]',
    async prepare(page) {
      await tab(page, 'payments').click();
      await paymentRows(page).first().waitFor();
    },
  },
];

/** How many milliseconds a switch to an already open tab takes on a quiet machine with the same slowdown. */
const OPEN_TAB_TIME = 60;

const openTab: Tap = {
  name: 'a tab that was open before',
  target: '[role=tab][aria-label=Account]',
  sight: '[role=tab][aria-label=Account][aria-selected=true]',
};

/**
 * Runs in the page: taps the target, and resolves with the milliseconds until a frame with the opened page is drawn.
 */
const timeOfTap = ({ target, sight, text = /^/ }: Tap) => `
  new Promise(resolve => {
    const count = () => [...document.querySelectorAll('${sight}')].filter(each => ${text}.test(each.textContent)).length;
    const before = count();
    const start = performance.now();
    const observer = new MutationObserver(() => {
      if (count() <= before) return;
      observer.disconnect();
      requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - start)));
    });
    observer.observe(document, { attributes: true, childList: true, subtree: true });
    setTimeout(() => resolve(NaN), 30000);
    document.querySelector('${target}').click();
  })`;

/**
 * Times the first taps of a session. Each is compared with a switch to an open tab, which a busy machine slows down
 * just as much.
 */
export async function reportTaps(browser: Browser, url: string, slowdown: number) {
  await controlClient(url).changeCustomer(credentialsOf('aina').email, { paymentRequest: manyPayments(300) });

  async function openDashboard() {
    const page = await browser.newPage({ baseURL: url, viewport: { width: 390, height: 844 }, locale: 'en-GB' });
    await signIn(page, 'aina');
    await allowance(page, 'Data').waitFor();
    return page;
  }

  async function measure(page: Page, tap: Tap) {
    const tools = await page.context().newCDPSession(page);
    await tools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
    const time = await page.evaluate<number>(timeOfTap(tap));
    await tools.detach();
    return time;
  }

  const other = await openDashboard();
  await tab(other, 'account').click();

  const firstTap = (tap: Tap) => async () => {
    const page = await openDashboard();
    await tap.prepare?.(page);
    // Wait until the page has finished its own loads.
    await page.waitForTimeout(2000);
    const time = await measure(page, tap);
    await page.close();

    await tab(other, 'home').click();
    return (time / (await measure(other, openTab))) * OPEN_TAB_TIME;
  };
  const times = await inTurns(taps.map(firstTap), 3);
  taps.forEach(({ name }, place) => report(`tap on ${name}`, times[place] ?? NaN, { unit: 'ms', budget: 300 }));
}
