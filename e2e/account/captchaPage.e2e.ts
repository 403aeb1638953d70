// Tests the page that a phone shows around the captcha service's widget. The test plays the parts of the app and the
// service.
import { expect, test } from '@playwright/test';

import { captchaPage } from '@/device/vendors/captchaPage';

const ADDRESS = 'https://platform.example/';

const serviceScript = `
  window.grecaptcha = { render: id => { document.getElementById(id).innerHTML = '<button>Not a robot</button>' } };
  draw();`;

/** WebKit on an iPhone reports no tap on the body itself, nor on the document. */
const tapsOfAnIPhone = `
  addEventListener('click', event => {
    if (event.target === document.body || event.target === document.documentElement) event.stopImmediatePropagation();
  }, true);`;

test('a tap beside the captcha closes it, and one on it does not', async ({ page }) => {
  const answers: string[] = [];
  await page.exposeFunction('answerApp', (answer: string) => void answers.push(answer));
  await page.addInitScript(`window.ReactNativeWebView = { postMessage: window.answerApp }; ${tapsOfAnIPhone}`);
  await page.route(ADDRESS, route =>
    route.fulfill({ contentType: 'text/html', body: captchaPage({ siteKey: 'site-key', language: 'en' }) }),
  );
  await page.route('https://www.google.com/**', route =>
    route.fulfill({ contentType: 'text/javascript', body: serviceScript }),
  );
  await page.goto(ADDRESS);

  await page.getByRole('button').click();
  expect(answers).toEqual([]);
  await page.mouse.click(20, 20);
  await expect.poll(() => answers).toEqual(['cancel']);
});
