import type { Page } from '@playwright/test';

import { expect, holdBack, openApp, signIn, test, type Control } from '../support';
import { allowance, lineButton } from '../support/dashboard';
import {
  askToSuspend,
  askToTerminate,
  backHomeButton,
  chooseFromMenu,
  confirmButton,
  dialog,
  erasedUsers,
  lineRow,
  openLines,
  openMenu,
  pull,
} from '../support/lines';
import { orderCategories } from '../support/payments';
import { scan } from '../support/scan';

const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name, level: 2 });
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const shownLine = (page: Page) => lineButton(page).first();

/** Turns off Fara's promotion, which would cover the dashboard. */
async function withoutPromotion(control: Control) {
  const { login } = await control.customer('fara@example.com');
  const { customerPreference } = login;
  const characteristics = { ...customerPreference.characteristics, ackCny2026: 'true' };
  await control.changeCustomer('fara@example.com', {
    login: { ...login, customerPreference: { ...customerPreference, characteristics } },
  });
}

test('a line is suspended and resumed from its menu, and the dashboard follows', async ({ page, control }) => {
  await openLines(page, 'aina');
  await askToSuspend(page, 'Mine');
  await expect(dialog(page)).toContainText('+60 12 345 6701');
  const release = await holdBack(page, /sandBoxUuid/);
  await confirmButton(page).click();
  await expect(dialog(page)).toHaveText('Processing your request...');
  await page.goBack();
  await expect(dialog(page)).toBeVisible();
  release();
  await expect(page.getByText('Your line is now suspended')).toContainText('aina@example.com');
  await scan(page, 'the suspension');
  await backHomeButton(page).click();
  await expect(page.getByTestId('status-card')).toContainText('Your line is suspended');

  await lineButton(page).last().click();
  await chooseFromMenu(page, 'Mine', 'resume');
  await confirmButton(page).click();
  await expect(heading(page, /Congratulations/)).toBeVisible();
  await scan(page, 'the resumption');
  await backHomeButton(page).click();
  await expect(allowance(page, 'Facebook')).toBeVisible();
  await expect(page.getByTestId('status-card')).toBeHidden();
  expect(await orderCategories(control)).toHaveLength(2);
});

test('a customer who opens "Terminate" for another line and goes back finds the whole dashboard', async ({
  page,
  control,
}) => {
  await openLines(page, 'aina');
  await chooseFromMenu(page, 'Line 2', 'terminate');
  await expect(heading(page, 'Terminate This Line?')).toBeVisible();
  await scan(page, 'the termination');
  await button(page, 'Back').click();
  await button(page, 'Back').click();
  await expect(shownLine(page)).toContainText('6702');
  await expect(allowance(page, 'Hotspot')).toBeVisible();
  expect(await control.requests('customerPreference')).toEqual([]);
});

test('only its own number terminates a line, once, and another becomes current', async ({ page, control }) => {
  await openLines(page, 'aina');
  await askToTerminate(page, 'Mine', '');
  const field = dialog(page).getByRole('textbox');
  await expect(dialog(page).getByRole('alert')).toBeHidden();
  await page.setViewportSize({ width: 360, height: 340 });
  for (const [typed, message] of [
    ['0123456702', /^Incorrect phone number/],
    ['+6512345670', /^Your phone number must start/],
  ] as const) {
    await field.fill(typed);
    await field.press('Enter');
    await expect(dialog(page).getByRole('alert')).toHaveText(message);
    await expect(confirmButton(page)).toBeDisabled();
    for (const part of [field, confirmButton(page)]) await expect(part).toBeInViewport({ ratio: 1 });
  }
  await page.setViewportSize({ width: 360, height: 640 });
  expect(await orderCategories(control)).toEqual([]);

  await field.clear();
  await field.pressSequentially('0123456701');
  await expect(field).toHaveValue('012-345-6701');
  await scan(page, 'the termination dialog');
  await confirmButton(page).dblclick();
  await expect(page.getByText('Your line +60 12 345 6701 is now terminated')).toBeVisible();
  expect(await orderCategories(control)).toEqual(['TERMINATION']);
  await expect.poll(() => erasedUsers(control)).toEqual(['SUB50001']);
  expect(await control.requests('/marketing')).toMatchObject([{ customer: null }]);

  await backHomeButton(page).click();
  await expect(shownLine(page)).toContainText('6702');
  await page.reload();
  await expect(shownLine(page)).toContainText('6702');
});

test('a customer who has ended her only line can delete her account, even if the marketing service fails', async ({
  page,
  control,
  preview,
}) => {
  await control.answer({ path: '/marketing', status: 503 });
  await openLines(page, 'jia');
  const [, number = ''] = /\+6([\d ]+)/.exec(await page.getByRole('radio').innerText()) ?? [];
  await askToTerminate(page, '.+', number.replaceAll(' ', ''));
  await confirmButton(page).click();
  await expect(heading(page, 'Line Terminated')).toBeVisible();
  await scan(page, 'the end of a line');
  await backHomeButton(page).click();
  await expect(shownLine(page)).toContainText('N/A');

  await preview.navigate('deleteAccount');
  await expect(button(page, 'Proceed')).toBeVisible();
});

test('a line that was off is offered no reactivation once it has ended', async ({ page }) => {
  await openLines(page, 'mei');
  await expect(lineRow(page, 'Line 1')).toContainText('Inactive');
  await askToTerminate(page, 'Line 1', '+60 12 345 6774');
  await confirmButton(page).click();
  await backHomeButton(page).click();

  await expect(page.getByTestId('status-card')).toContainText("You don't have an active line yet");
  await expect(shownLine(page)).toContainText('N/A');
  await page.reload();
  await expect(page.getByTestId('status-card')).toContainText("You don't have an active line yet");
});

test('each line offers what its own status allows', async ({ page, control }) => {
  await openLines(page, 'aina');
  await chooseFromMenu(page, 'Tablet', 'resume');
  await expect(dialog(page)).toContainText('+60 12 345 6703');
  await confirmButton(page).click();
  await expect(page.getByText('Your line is active again.')).toBeVisible();
  expect(JSON.stringify((await control.orders())[0]?.order)).toContain('"50003"');
  await backHomeButton(page).click();
  await expect(shownLine(page)).toContainText('6703');

  await openLines(page, 'kumar');
  await openMenu(page, 'Line 1');
  await button(page, 'Contact Us').click();
  await expect(page.getByRole('heading', { name: /^Help/ }).first()).toBeVisible();

  await openLines(page, 'lina');
  await expect(lineRow(page, 'Line 1')).toContainText('Being suspended');
  await expect(page.getByRole('button', { name: /^Options for/ })).toHaveCount(0);

  await signIn(page, 'mei', '/#connected/yourPlan');
  await page.getByTestId('yourPlan').waitFor();
  await expect(page.getByRole('switch')).toHaveCount(0);
  await button(page, 'Reactivate Now').click();
  await expect(page.getByRole('heading', { name: 'Select a Plan' })).toBeVisible();
});

for (const { operation, ask, failure, pending, success } of [
  {
    operation: 'suspension',
    ask: askToSuspend,
    failure: /couldn't suspend/,
    pending: /We're suspending/,
    success: 'Success',
  },
  {
    operation: 'termination',
    ask: askToTerminate,
    failure: /couldn't terminate/,
    pending: /We're terminating/,
    success: 'Line Terminated',
  },
]) {
  /** The app erases a line's user at the marketing service once the line has ended, however late that is. */
  const erasedOf = (user: string) => (operation === 'termination' ? [user] : []);

  test(`a ${operation} that fails or is refused is shown as failed, and an unreadable one as the list of orders says`, async ({
    page,
    control,
  }) => {
    await withoutPromotion(control);
    await signIn(page, 'fara');
    for (const [line, number, title] of [
      ['Fails', '0123456732', failure],
      ['Refused', '0123456734', failure],
      ['Unreadable', '0123456735', success],
    ] as const) {
      await lineButton(page).last().click();
      await ask(page, line, number);
      await confirmButton(page).click();
      await expect(heading(page, title)).toBeVisible({ timeout: 15_000 });
      await expect(button(page, 'Get Help')).toHaveCount(title === failure ? 1 : 0);
      await backHomeButton(page).click();
    }
    expect(await erasedUsers(control)).toEqual(erasedOf('SUB50305'));
  });

  test(`a slow ${operation} is shown as pending, and the dashboard shows its end`, async ({ page, control }) => {
    await withoutPromotion(control);
    await control.nextOrder({ state: 'IN_PROGRESS' });
    await openLines(page, 'fara');
    await ask(page, 'Slow', '0123456733');
    await confirmButton(page).click();
    await expect(heading(page, pending)).toBeVisible({ timeout: 15_000 });
    await backHomeButton(page).click();
    await expect(shownLine(page)).toContainText('Slow');

    const [order] = await control.orders();
    await control.endOrder(order?.uuid ?? '', 'COMPLETED');
    await expect(async () => {
      await pull(page);
      const shown = operation === 'termination' ? shownLine(page) : page.getByTestId('status-card');
      await expect(shown).toContainText(operation === 'termination' ? 'Works' : 'is suspended', { timeout: 1000 });
    }).toPass();
    expect(await erasedUsers(control)).toEqual(erasedOf('SUB50303'));
  });
}

test('a replacement SIM is ordered from the result of a suspension', async ({ page, preview }) => {
  await openLines(page, 'aina');
  await chooseFromMenu(page, 'Mine', 'suspend');
  await expect(heading(page, /Lost your SIM/)).toBeVisible();
  await scan(page, 'the lost SIM');
  await button(page, 'Suspend +60 12 345 6701').click();
  await confirmButton(page).click();
  await button(page, 'Order Replacement SIM').click();
  await expect(heading(page, 'Need a New SIM?')).toBeVisible();
  await scan(page, 'the replacement SIM');
  await button(page, 'Order Replacement SIM').click();
  await expect.poll(preview.route).toBe('deliveryMap');
});

test.describe('from a cold start', () => {
  for (const [route, trigger, result] of [
    ['pickLineToSuspend', 'Suspend Line', 'Your line is now suspended'],
    ['pickLineToTerminate', 'Terminate', 'Your line +60 11 2345 6702 is now terminated'],
  ] as const) {
    test(`${route} acts on the line that was picked`, async ({ page, control }) => {
      const release = await holdBack(page, /private\/v1\/resource$/);
      await signIn(page, 'aina', `/#connected/${route}`);
      await button(page, 'Back').waitFor();
      await expect(page.getByText('You have no lines yet.')).toBeHidden();
      release();
      await expect(lineRow(page, 'Mine')).toBeChecked();

      await lineRow(page, 'Line 2').click();
      await button(page, trigger).click();
      await expect(dialog(page)).toContainText('011-2345-6702');
      await confirmButton(page).click();
      await expect(page.getByText(result)).toBeVisible();
      const orders = await control.orders();
      expect(orders).toHaveLength(1);
      expect(JSON.stringify(orders[0]?.order)).toContain('"50002"');
    });
  }

  test('a line without a plan can be picked too', async ({ page }) => {
    await signIn(page, 'imran', '/#connected/pickLineToSuspend');
    await lineRow(page, 'Bonus only').click();
    await expect(page.getByTestId('chosenLine')).toContainText('0123456762');
  });

  test('a picker without lines says so', async ({ page }) => {
    await signIn(page, 'ben', '/#connected/pickLineToTerminate');
    await expect(page.getByText('You have no lines yet.')).toBeVisible();
    await expect(button(page, 'Terminate')).toBeDisabled();
  });

  for (const [path, text] of [
    ['portaOut/accepted', "You've approved the request"],
    ['portaOut', "You've declined the request"],
  ] as const) {
    test(`${path} acknowledges the choice`, async ({ page }) => {
      await openApp(page, `/#${path}`);
      await expect(page.getByText(text)).toBeVisible();
      await expect(backHomeButton(page)).toBeEnabled();
      await scan(page, path);
    });
  }

  test('the links of a port-out text from a label file can be followed', async ({ page, preview, baseURL }) => {
    const form = `${baseURL}/pages/port-out`;
    const PortaOut = { refused: `Changed your mind? Ask again ${form}, or see example.com/help.` };
    await page.route(/pelvar_label_en\.json/, route => route.fulfill({ json: { PortaOut } }));
    await openApp(page, '/#portaOut');
    await expect(page.getByRole('link')).toHaveText(['here', 'example.com/help']);
    await preview.answer('links.open', true);
    await page.getByRole('link', { name: 'here' }).press('Enter');
    await expect.poll(() => preview.calls('links.open')).toEqual([[form]]);
  });
});
