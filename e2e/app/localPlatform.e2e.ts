import { expect, signIn, test } from '../support';

test('from the start through a sign-in, the preview asks only the port that served it', async ({
  page,
  platform,
  control,
}) => {
  const origins = new Set<string>();
  page.on('request', request => request.url().startsWith('http') && origins.add(new URL(request.url()).origin));
  await signIn(page, 'aina');
  await expect(page.getByText('+60 12 345 6701')).toBeVisible();
  expect(await control.requests('/ping')).toContainEqual(expect.objectContaining({ status: 200 }));
  expect([...origins]).toEqual([platform.url]);
});
