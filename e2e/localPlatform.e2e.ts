import { expect, test } from './support';

test('the preview asks the platform on the port that served it', async ({ page, platform, control }) => {
  const origins = new Set<string>();
  page.on('request', request => request.url().startsWith('http') && origins.add(new URL(request.url()).origin));
  await page.goto('/');
  await expect.poll(() => control.requests('/ping')).toContainEqual(expect.objectContaining({ status: 200 }));
  expect([...origins]).toEqual([platform.url]);
});

test('a cut connection reaches the page as a failure, although browsers like to try again', async ({
  page,
  control,
}) => {
  await page.goto('/pages/terms');
  const ping = () =>
    page.evaluate(() =>
      fetch('/ping').then(
        response => response.text(),
        () => 'no network',
      ),
    );
  await control.answer({ path: '/ping', drop: true });
  expect([await ping(), await ping()]).toEqual(['no network', 'OK']);
});
