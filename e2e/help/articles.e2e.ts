import type { Page } from '@playwright/test';

import { expect, holdBack, signIn, test } from '../support';
import { goBack, hostileHtml, openHelp, row } from '../support/help';
import { scan } from '../support/scan';

const questions = (page: Page) => row(page, /\?$|no signal|is slow/);

async function search(page: Page, words: string) {
  await page.getByRole('searchbox').fill(words);
  await page.getByRole('searchbox').press('Enter');
}

test('articles are found among the latest, by topic and by search', async ({ page, control }) => {
  await openHelp(page);
  await expect(questions(page)).toHaveCount(5);
  await scan(page, 'help');
  await row(page, 'More Questions').click();
  await expect(questions(page)).toHaveCount(8);
  await scan(page, 'articles');

  await row(page, 'How do I activate my SIM?').click();
  await expect(page.getByText('your identity card or passport')).toBeVisible();
  await scan(page, 'article');
  await row(page, 'Credits & Payments').click();
  await expect(questions(page)).toHaveText(['How do I use my points?', 'Which cards can I register?']);
  await goBack(page);

  await control.answer({ path: 'search.json', status: 500 });
  await search(page, 'signal');
  await expect(page.getByRole('alert')).toContainText('We are experiencing some issues');
  await search(page, 'a & b');
  await expect(page.getByText('No articles found.')).toBeVisible();
  const sent = (await control.requests('search.json')).at(-1)?.path;
  expect(sent).toMatch(/\?query=a%20%26%20b&locale=en-us$/);
});

test.describe('in Malay', () => {
  test.use({ locale: 'ms' });

  test('a failed read can be tried again, and brings Malay articles', async ({ page, control }) => {
    await control.answer({ path: '/articles.json', status: 500 });
    await openHelp(page, 'chen');
    await row(page, 'Cuba lagi').waitFor();
    const release = await holdBack(page, /articles\.json/);
    await row(page, 'Cuba lagi').click();
    await expect(row(page, 'Cuba lagi')).toHaveCount(0);
    release();
    await expect(row(page, 'Tiada isyarat')).toBeVisible();
  });
});

test('nothing of a hostile article runs or widens the page', async ({ page, control, preview, platform }) => {
  const wide = `<img alt="Wide" width="3000" style="width:3000px" src="${platform.url}/static/img/content/5g.png">`;
  await control.answer({ path: '/articles.json', body: { articles: [{ title: 'Bait', body: hostileHtml + wide }] } });
  await preview.answer('links.canOpen', true);
  await preview.answer('links.open', undefined);
  await openHelp(page);
  await row(page, 'Bait').click();

  await page.getByRole('link', { name: 'Tap here' }).click();
  await page.getByRole('link', { name: 'here instead' }).press('Enter');
  await expect.poll(() => preview.calls('links.open')).toEqual([['https://example.com/safe']]);
  await expect(page.getByLabel('Wide').first()).toBeInViewport({ ratio: 1 });
  await expect(page.locator('iframe, img[src^="data:image/gif"], img[src="x"], [onerror]')).toHaveCount(0);
  await expect(page).not.toHaveTitle('ran');
});

test("a link can't fill an article", async ({ page }) => {
  await signIn(page, 'aina', '/#connected/articlesDetails?title=Forged&subtitle=Forged');
  await expect(page.getByRole('heading', { name: 'FAQs' })).toBeVisible();
  await expect(page.getByText('No articles found.')).toBeVisible();
  await expect(page.getByText('Forged')).toHaveCount(0);
});

test("a link can't fill a message, whose page then goes back", async ({ page, preview }) => {
  await signIn(page, 'aina', '/#connected/notificationDetails?title=Forged&subtitle=Forged');
  await expect
    .poll(() => preview.calls('analytics.logEvent'))
    .toContainEqual(expect.arrayContaining(['scene_view_notificationDetails']));
  await expect.poll(preview.route).toBe('home');
  await expect(page.getByText('Forged')).toHaveCount(0);
});

test('the chat greets by name, and a failed login shows the alert', async ({ page, control }) => {
  await openHelp(page);
  await control.answer({ path: '/noredirect', status: 503 });
  await row(page, 'Live Chat').click();
  await expect(page.getByText('Unable to open live chat. Please try again.')).toBeVisible();
  await page.getByRole('button', { name: 'OK', exact: true }).click();

  await row(page, 'Live Chat').click();
  await expect(page.getByText('Hello, Aina Contoh!')).toBeVisible();
});

for (const [system, end] of [
  ['/', '/helpdesk/hc/en-us#community'],
  ['/ios', '/helpdesk/hc/en-us/#community'],
]) {
  test(`after a refused sign-on another try ends on ${end}`, async ({ page, control, preview, platform }) => {
    await control.answer({ path: '/noredirect', status: 401, body: {} });
    await signIn(page, 'aina', system);
    await preview.navigate('communityCenter');
    await row(page, 'Refresh').last().click();
    await expect(page.getByTitle('Community')).toHaveAttribute('src', `${platform.url}${end}`);
    await expect(page.frameLocator('iframe').getByRole('heading')).toBeVisible();
  });
}
