import { expect, test } from '../support';
import { avatar, uploadPhoto } from '../support/account';
import { signIn, signInFromWelcome, signInLink, signOut, tab } from '../support/session';

test("a photo survives a reload, is not the next customer's, and can be deleted", async ({ page, control }) => {
  const photo = page.getByTestId('profile-photo');
  const answeredReads = async () =>
    (await control.requests('/files/')).filter(({ method, status }) => method === 'HEAD' && status).length;

  await signIn(page, 'aina');
  await tab(page, 'account').click();
  await uploadPhoto(page);
  await expect(page.getByText('Profile picture updated!')).toBeVisible();
  await expect(photo.locator('img')).toHaveJSProperty('naturalWidth', 300);

  await page.reload();
  await tab(page, 'account').click();
  await expect(photo).toBeVisible();

  await signOut(page);
  const readsBefore = await answeredReads();
  await signInFromWelcome(page, 'ben');
  await tab(page, 'account').click();
  await expect.poll(answeredReads).toBeGreaterThan(readsBefore);
  await avatar(page).click();
  await expect(page.getByRole('dialog').getByRole('button')).toHaveText([
    'Take Photo',
    'Choose from Library',
    'Cancel',
  ]);
  await expect(photo).toBeHidden();
  await page.getByRole('button', { name: 'Cancel' }).click();

  await uploadPhoto(page);
  await expect(photo).toBeVisible();
  await avatar(page).click();
  await page.getByRole('button', { name: 'Delete Photo' }).click();
  await expect(page.getByText('Profile picture deleted!')).toBeVisible();
  await expect(photo).toBeHidden();
});

test('the rewards tile waits for ten stamps, however many points a legacy customer has', async ({ page, preview }) => {
  const rewards = page.getByRole('button', { name: 'Rewards', exact: true });
  await signIn(page, 'imran');
  await tab(page, 'account').click();
  await expect(rewards).toBeVisible();

  for (const stamps of [9, 10]) {
    const loyaltyBalance = [
      { unit: 'MYR_LOYALTY', balance: 500 },
      { unit: 'RLH_STAMPS_LOYALTY', balance: stamps },
    ];
    await preview.dispatch({ type: 'SET_LOYALTY_BALANCE', payload: { loyaltyBalance } });
    await expect(rewards).toBeVisible({ visible: stamps === 10 });
  }
});

test('the smallest window shows that more tiles lie below, and the sign-out follows them', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await signIn(page, 'aina');
  await tab(page, 'account').click();
  await expect(page.getByRole('button', { name: 'Settings' })).toBeInViewport({ ratio: 0.25 });
  await signOut(page);
  await expect(signInLink(page)).toBeVisible();
});
