import type { Page } from '@playwright/test';

import { expect, holdBack, loseNext, signIn, test, type Control } from '../support';
import { attachPhoto, goBack, messageField, openHelp, openTicket, row, TICKETS } from '../support/help';
import { scan } from '../support/scan';

const SAMPLES = 6;

const submit = (page: Page) => page.getByRole('button', { name: 'Submit', exact: true });
const send = (page: Page) => page.getByRole('button', { name: 'Send', exact: true });
const comments = (page: Page) => page.getByRole('listitem');
const newTickets = async (control: Control) => (await control.tickets()).slice(SAMPLES);

const failures = [
  [500, 'We are experiencing some issues'],
  [422, 'Oops! An error occurred'],
  ['no answer', 'You have no connection'],
] as const;

test('a ticket with a photo is sent once, tops the list and shows its photo', async ({ page, control }) => {
  await openHelp(page);
  await row(page, 'Submit a Ticket').click();
  await page.getByRole('radio', { name: 'Network Coverage' }).click();
  await messageField(page).fill('No');
  await expect(submit(page)).toBeDisabled();
  await messageField(page).fill('No <b>5G</b> here');
  const bytes = await attachPhoto(page);
  await scan(page, 'form');
  await submit(page).dblclick();

  await expect(row(page, /#\d+/).first()).toHaveText(/^Help Ticket #1007New/);
  await scan(page, 'tickets');
  const sent = (await control.requests('/helpdesk/api')).filter(({ method }) => method === 'POST');
  expect(sent.map(({ path }) => path)).toEqual([expect.stringContaining('uploads.json'), TICKETS]);
  expect(await newTickets(control)).toMatchObject([{ subject: 'Network Coverage' }]);

  await row(page, '#1007').click();
  await expect(comments(page)).toHaveText([/You.*No <b>5G<\/b> here.*Today/]);
  const shown = await comments(page)
    .locator('img')
    .evaluate(async (picture: HTMLImageElement) => [...new Uint8Array(await (await fetch(picture.src)).arrayBuffer())]);
  expect(Buffer.from(shown)).toEqual(bytes);
  await scan(page, 'conversation');

  await goBack(page);
  await goBack(page);
  await expect(messageField(page)).toHaveValue('');
  await expect(row(page, 'Add a photo')).toBeVisible();
});

test('the list hides tickets on hold, and each page holds its own conversation', async ({ page, control }) => {
  await openHelp(page);
  await row(page, 'My submitted tickets').click();
  await expect(row(page, /#\d+/)).toHaveText([/#1006/, /#1005/, /#1004/, /Live Chat #1002Resolved/, /#1001Closed/]);

  await row(page, '#1001').click();
  await expect(comments(page)).toHaveText([/^You/, /^Customer Service/]);
  await expect(messageField(page)).toHaveCount(0);
  await goBack(page);

  await row(page, '#1004').click();
  await messageField(page).fill('A');
  await expect(send(page)).toBeDisabled();
  await messageField(page).fill(`A new one.${' It is quite new.'.repeat(80)}`);
  await messageField(page).press('Enter');
  await expect(comments(page).last()).toContainText('A new one.');
  await expect(
    comments(page)
      .last()
      .getByText(/^Today/),
  ).toBeInViewport();
  await expect(messageField(page)).toHaveValue('');
  await goBack(page);

  await control.answer({ path: '1005/comments', status: 500 });
  await row(page, '#1005').click();
  await expect(page.getByRole('heading', { name: 'Help Ticket #1005' })).toBeVisible();
  await expect(page.getByRole('alert')).toContainText("couldn't load");
  await expect(comments(page)).toHaveCount(0);

  const release = await holdBack(page, /1005\/comments/);
  await row(page, 'Try again').click();
  await expect(page.getByRole('progressbar')).toBeVisible();
  await expect(comments(page)).toHaveCount(0);
  release();
  await expect(comments(page)).toHaveText([/parcel/, /courier/]);
});

test('a link to a conversation has no ticket to show, and goes back', async ({ page, preview }) => {
  await signIn(page, 'aina', '/#connected/issueDetail?issue=1004');
  const opened = async () => (await preview.calls('analytics.logEvent')).map(([event]) => event);
  await expect.poll(opened).toContain('scene_view_issueDetail');
  await expect.poll(preview.route).toBe('home');
});

test('a ticket whose upload or sending fails loses nothing, and then arrives once', async ({ page, control }) => {
  await signIn(page, 'aina', '/#connected/reportIssue');
  await page.getByRole('radio', { name: 'General Enquiry' }).click();
  await messageField(page).fill('My words');
  await attachPhoto(page);

  for (const path of ['uploads.json', TICKETS]) {
    for (const [status, words] of failures) {
      const request = { method: 'POST', path };
      await (status === 'no answer' ? loseNext(page, request) : control.answer({ ...request, status }));
      await submit(page).click();
      await expect(page.getByRole('alert')).toContainText(words);
    }
  }
  expect(await newTickets(control)).toEqual([]);

  await submit(page).click();
  await expect(row(page, '#1007')).toBeVisible();
  expect(await newTickets(control)).toMatchObject([
    { subject: 'General Enquiry', comments: [{ body: 'My words', uploads: expect.any(String) }] },
  ]);
});

test('a reply that fails keeps its text and photo, and then arrives once', async ({ page, control }) => {
  await openTicket(page, 1004);
  await messageField(page).fill('My words');
  await attachPhoto(page);

  for (const [status, words] of failures) {
    const request = { method: 'PUT', path: '1004.json' };
    await (status === 'no answer' ? loseNext(page, request) : control.answer({ ...request, status }));
    await send(page).click();
    await expect(page.getByRole('alert')).toContainText(words);
  }

  await send(page).dblclick();
  await expect(comments(page)).toHaveText([/No 5G/, /Which phone/, /My words/]);
  await expect(comments(page).last().getByLabel('Attached photo').first()).toBeVisible();
  await expect(row(page, 'Add a photo')).toBeVisible();
});

const REFUSED = { path: '/helpdesk/api', status: 401, times: 0 };

test('a ticket that the help desk refuses can be taken along to its own pages', async ({ page, control, preview }) => {
  await preview.answer('clipboard.copy', true);
  await preview.answer('links.open', true);
  await signIn(page, 'aina', '/#connected/reportIssue');
  await messageField(page).fill('My words');
  await control.answer(REFUSED);
  await submit(page).click();
  await expect(page.getByRole('alert')).toContainText('Please use our help centre');
  await scan(page, 'the refused ticket');
  await row(page, 'Copy My words').click();
  await expect.poll(() => preview.calls('clipboard.copy')).toEqual([['My words']]);

  await page.getByRole('link', { name: 'Submit a Ticket' }).click();
  await expect
    .poll(() => preview.calls('links.open'))
    .toEqual([[expect.stringMatching(/\/helpdesk\/hc\/en-us\/requests\/new$/)]]);
});

test('a reply that the help desk refuses stays, and the conversation leads to the help centre', async ({
  page,
  control,
}) => {
  await openTicket(page, 1004);
  await messageField(page).fill('My words');
  await control.answer(REFUSED);
  await send(page).click();
  await expect(row(page, 'Copy My words')).toBeInViewport();
  await expect(comments(page)).toHaveCount(2);
  await expect(messageField(page)).toHaveCount(0);
  await page.getByRole('link', { name: 'Open the Help Centre' }).click();
  await expect(page.getByTitle('Help', { exact: true })).toHaveAttribute('src', /\/helpdesk\/hc$/);
});

test('after too many requests the form comes back with what the customer has typed', async ({ page, control }) => {
  await page.clock.install();
  await signIn(page, 'aina', '/#connected/reportIssue');
  await page.getByRole('radio', { name: 'General Enquiry' }).click();
  await messageField(page).fill('My words');
  await attachPhoto(page);
  await control.answer({ method: 'POST', path: TICKETS, status: 429, headers: { 'Retry-After': '93' } });
  await submit(page).click();
  await expect(row(page, 'Copy My words')).toBeVisible();

  await page.clock.fastForward(93_000);
  await submit(page).click();
  await expect(row(page, '#1007')).toBeVisible();
  expect(await newTickets(control)).toMatchObject([
    { subject: 'General Enquiry', comments: [{ body: 'My words', uploads: expect.any(String) }] },
  ]);
});

test('a deletion request names the customer and the reason, and is confirmed only once it has arrived', async ({
  page,
  control,
}) => {
  await signIn(page, 'dina', '/#connected/settings');
  await row(page, /Delete Account/i).click();
  await row(page, 'Proceed').click();
  await page.getByRole('dialog').getByRole('textbox').fill('dina@example.com');
  await page.getByRole('button', { name: 'Delete', exact: true }).click();
  await page.getByRole('radio', { name: 'Other Reasons' }).click();
  await messageField(page).fill('Moving abroad');
  await scan(page, 'the deletion form');

  await control.answer({ method: 'POST', path: TICKETS, status: 500 });
  await submit(page).click();
  await expect(page.getByText('We are experiencing some issues')).toBeVisible();
  await expect(page.getByText('Deletion Request Sent')).toHaveCount(0);

  await submit(page).click();
  await expect(page.getByText('Deletion Request Sent')).toBeVisible();
  await scan(page, 'the deletion request');
  const { login } = await control.customer('dina@example.com');
  expect(await newTickets(control)).toMatchObject([
    {
      subject: `Account deletion request for user:${login.externalId}`,
      comments: [{ body: 'Account Deletion Reason: Other Reasons\n\nDescription:Moving abroad' }],
    },
  ]);
});
