import { expect, test } from '../support';
import { openGallery } from '../support/gallery';
import { scan } from '../support/scan';

const errorText = "We couldn't open this page. Try again later.";

test.beforeEach(({ page }) => openGallery(page, 'Glyphs'));

test('a web page shows under its title, and cannot reach the app', async ({ page, preview, platform }) => {
  await preview.navigate('inAppWebView', { url: `${platform.url}/pages/terms`, title: 'Our terms' });
  await expect(page.getByRole('heading', { name: 'Our terms' })).toBeVisible();
  const framed = page.frameLocator('iframe');
  await expect(framed.getByRole('heading').first()).toContainText(/terms/i);
  await expect(page.getByRole('progressbar')).toBeHidden();
  await scan(page, 'a web page');
  await expect(framed.locator('body').evaluate(() => parent.localStorage.length)).rejects.toThrow('SecurityError');
});

const refused = {
  'a script': 'javascript:parent.alert(1)',
  'a page in the address itself': 'data:text/html,<h1>Hello</h1>',
  'an address that nobody answers': 'http://localhost:9/',
};

for (const [what, url] of Object.entries(refused)) {
  test(`${what} shows the error text in place of a page`, async ({ page, preview }) => {
    await preview.navigate('inAppWebView', { url });
    await expect(page.getByText(errorText)).toBeVisible();
    await expect(page.locator('iframe')).toHaveCount(0);
  });
}
