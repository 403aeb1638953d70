import type { Page } from '@playwright/test';

import { expect, test, type Control } from '../support';
import { openHistory, openStatementSheet, sendStatement, statementSheet } from '../support/history';
import { scan } from '../support/scan';

const DAY = 86_400_000;

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const period = (page: Page, name: string) => page.getByRole('radio', { name });
const sent = (page: Page) => page.getByText('e-Statement sent!');

async function lastPeriod(control: Control) {
  const [last] = await control.orders();
  const { historyStartDate, historyEndDate } = Object(last?.order).orderItems[0].product.characteristics;
  return [Number(historyStartDate), Number(historyEndDate)];
}

const startOfToday = (page: Page) => page.evaluate(now => new Date(now).setHours(0, 0, 0, 0), Date.now());

test('a statement is mailed for yesterday, and for two days tapped in the wrong order', async ({ page, control }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  const today = await startOfToday(page);
  await openHistory(page, 'aina');
  await openStatementSheet(page);
  await expect(period(page, 'Today')).toBeChecked();
  await scan(page, 'the periods');
  await period(page, 'Yesterday').click();
  await sendStatement(page);
  await expect(sent(page)).toBeVisible();
  await expect(statementSheet(page)).toBeHidden();
  const [start = 0, end] = await lastPeriod(control);
  // The test may run over midnight.
  expect([today, await startOfToday(page)]).toContain(start + DAY);
  expect(end).toBe(start + DAY - 1);

  await openStatementSheet(page);
  await expect(period(page, 'Yesterday')).toBeChecked();
  await period(page, 'Custom').click();
  await expect(button(page, 'Next month')).toBeDisabled();
  await button(page, 'Previous month').click();
  await page.getByRole('checkbox', { name: /^12 / }).click();
  await page.getByRole('checkbox', { name: /^10 / }).click();
  const tenth = await page.getByRole('checkbox', { name: /^10 / }).evaluate(day => Date.parse(day.ariaLabel ?? ''));
  await expect(page.getByRole('checkbox', { checked: true })).toHaveText(['10', '11', '12']);
  await scan(page, 'the calendar');
  await expect(button(page, 'Apply')).toBeInViewport({ ratio: 1 });
  await button(page, 'Apply').click();
  await expect(period(page, 'Custom')).toBeChecked();
  await sendStatement(page);

  await expect.poll(() => control.mails('aina@example.com')).toHaveLength(2);
  expect(await lastPeriod(control)).toEqual([tenth, tenth + 3 * DAY - 1]);
});

test('the eleventh statement meets the limit, and every refusal can come again', async ({ page, control, preview }) => {
  async function beRefused(title: string, answer: string) {
    await openStatementSheet(page);
    await sendStatement(page);
    await page.getByRole('dialog', { name: title }).getByRole('button', { name: answer }).click();
    await expect(page.getByRole('dialog')).toBeHidden();
  }
  await openHistory(page, 'aina');
  for (let turn = 0; turn < 2; turn++) {
    await control.nextOrder({ codes: ['ANYTHING_ELSE'] });
    await beRefused('Something went wrong.', 'Try again');
  }
  expect(await control.orders()).toHaveLength(2);

  for (let count = 1; count <= 10; count++) {
    await preview.dispatch({ type: 'TRIGGER_EMAIL_STATEMENT', payload: { startTime: '01/01/2020 00:00:00.000' } });
    await expect.poll(() => control.mails('aina@example.com')).toHaveLength(count);
  }
  for (let turn = 0; turn < 2; turn++) await beRefused('Oops, weekly limit reached!', 'OK');
});

test('a customer without a billing account gets an answer too', async ({ page }) => {
  await openHistory(page, 'ben');
  await openStatementSheet(page);
  await sendStatement(page);
  await expect(sent(page)).toBeVisible();
});

test('the sheet returns after a short drag, and closes after a long one', async ({ page }) => {
  const grip = page.getByTestId('sheet-grip');
  async function drag(distance: number) {
    await grip.hover();
    const { x = 0, y = 0, width = 0, height = 0 } = (await grip.boundingBox()) ?? {};
    await page.mouse.down();
    await page.mouse.move(x + width / 2, y + height / 2 + distance, { steps: 4 });
    expect((await grip.boundingBox())?.y).toBeCloseTo(y + distance, -1);
    await page.mouse.up();
    return y;
  }
  await openHistory(page, 'imran');
  await openStatementSheet(page);
  const top = await drag(40);
  await expect.poll(async () => (await grip.boundingBox())?.y).toBe(top);
  await drag(120);
  await expect(statementSheet(page)).toBeHidden();
});
