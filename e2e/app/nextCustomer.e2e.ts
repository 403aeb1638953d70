import type { Page } from '@playwright/test';

import { expect, followLink, signIn, signInFromWelcome, signOut, tab, test, type PreviewHandle } from '../support';
import { activationOrders, choosePlan, payButton, takeESim, takeNewLine, takeNumber } from '../support/activation';
import { lineShown } from '../support/dashboard';
import { attachPhoto, messageField, row } from '../support/help';
import { resumeButton } from '../support/identity';
import { offer } from '../support/topUps';
import { pickVoucher, voucherRow } from '../support/vouchers';

const DRAFT = 'Words that are meant for the help desk alone';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const topic = (page: Page) => page.getByRole('radio', { name: 'Network Coverage' });

const remainsOf = async (page: Page, preview: PreviewHandle) =>
  [
    JSON.stringify(await preview.state()),
    await page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }])),
    await page.locator('#root').innerText(),
  ].join();

test('Ben finds nothing of what Aina had begun', async ({ page, control, preview }) => {
  test.slow();
  await signIn(page, 'aina');
  await lineShown(page);

  await followLink(page, 'connected/reportIssue');
  await topic(page).click();
  await messageField(page).fill(DRAFT);
  await attachPhoto(page);

  await followLink(page, 'connected/powerPass');
  await offer(page, /^60 mins/).click();
  await pickVoucher(page, 'HORSE2026');
  await expect(voucherRow(page)).toContainText('RM8 OFF');

  await preview.navigate('activate');
  await takeESim(page);
  await takeNewLine(page);
  await choosePlan(page, /Light 20GB/);
  await takeNumber(page);
  await payButton(page).click({ trial: true });
  await pickVoucher(page, 'HORSE2026');
  await payButton(page).click({ trial: true });

  const traces = [DRAFT, 'TZVOICESP1H60', 'HORSE2026', 'OZDATA20GB', '896000000000009001', '0128881014', 'aina@'];
  const found = async () => {
    const remains = await remainsOf(page, preview);
    return traces.filter(trace => remains.includes(trace));
  };
  expect(await found()).toEqual(traces);

  await followLink(page, 'connected/profile');
  await signOut(page);
  await expect.poll(found).toEqual([]);
  await signInFromWelcome(page, 'ben');
  await page.getByTestId('status-card').waitFor();
  expect(await found()).toEqual([]);
  await expect(resumeButton(page)).toBeHidden();

  await tab(page, 'help').click();
  await row(page, 'Submit a Ticket').click();
  await expect(messageField(page)).toHaveValue('');
  await expect(topic(page)).not.toBeChecked();
  await expect(button(page, 'Add a photo')).toBeVisible();

  await preview.navigate('activate', { screen: 'confirmPlanDuringActivate' });
  await expect(payButton(page)).toBeDisabled();
  await expect(page.getByText(/888.?1014|RM8|20\s?GB/)).toHaveCount(0);
  expect(await activationOrders(control)).toEqual([]);
});
