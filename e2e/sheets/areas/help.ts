import { attachPhoto, INBOX, messageField, openHelp, openInbox, openTicket, row, TICKETS } from '../../support/help';
import { signIn } from '../../support/session';
import type { SheetScreens, Stage } from '../types';

const LATE = { delay: 60_000, times: 0 };
const FAILING = { status: 500, times: 0 };
const REFUSED = { path: '/helpdesk/api', status: 401, times: 0 };
const ARTICLES = '/articles.json';

type Screen = SheetScreens[string];
type Answer = Parameters<Stage['control']['answer']>[0];

const given = (answer: Answer, { reach }: Screen): Screen => ({
  async reach(stage) {
    await stage.control.answer(answer);
    await reach(stage);
  },
});

const linked = (route: string, standing?: string): Screen => ({
  async reach({ page }) {
    await signIn(page, 'aina', `/#connected/${route}`);
    if (standing) await page.locator(standing).waitFor();
  },
});

const inboxOf = (customer: string): Screen => ({
  async reach({ page }) {
    await signIn(page, customer);
    await openInbox(page);
  },
});

const message = (name: RegExp): Screen => ({
  async reach(stage) {
    await inboxOf('aina').reach(stage);
    await row(stage.page, name).click();
  },
});

const article = (name: RegExp): Screen => ({
  async reach({ page }) {
    await openHelp(page);
    await row(page, name).click();
    await page.getByTestId('p').first().waitFor();
  },
});

const conversation = (id: number): Screen => ({ reach: ({ page }) => openTicket(page, id) });

const search: Screen = {
  async reach({ page }) {
    await openHelp(page);
    await page.getByRole('searchbox').press('Enter');
    await page.getByRole('searchbox').waitFor({ state: 'hidden' });
  },
};

/** The customer has typed a message when the help desk refuses it. */
const refusedForm = (route: 'reportIssue' | 'reportIssueDeleteAccount'): Screen => ({
  async reach({ page, preview, control }) {
    await signIn(page, 'aina', '/#connected/helpCenter');
    await page.locator('[data-testid=questions] [role=button] >> nth=0').waitFor();
    await preview.navigate(route);
    await messageField(page).fill('My signal drops every evening. It is fine at work, but never at home.');
    await control.answer(REFUSED);
    await page.getByRole('button', { name: /^(Submit|Hantar)$/ }).click();
    await row(page, /^(Copy|Salin) My signal/).waitFor();
  },
});

export const screens: SheetScreens = {
  bell: { reach: ({ page }) => signIn(page, 'aina') },
  inbox: inboxOf('aina'),
  inboxLoading: given({ path: INBOX, ...LATE }, inboxOf('aina')),
  inboxEmpty: inboxOf('ben'),
  inboxFailed: given({ path: INBOX, ...FAILING }, inboxOf('aina')),
  message: message(/RM8/),
  messageWithLink: message(/running low/),
  home: linked('helpCenter', '[data-testid=questions] [role=button] >> nth=0'),
  homeEnd: {
    async reach({ page }) {
      await openHelp(page);
      await page.getByRole('link', { name: /coverage|liputan/ }).scrollIntoViewIfNeeded();
    },
  },
  homeLoading: given({ path: ARTICLES, ...LATE }, linked('helpCenter')),
  homeRefused: given(REFUSED, linked('helpCenter')),
  homeFailed: given({ path: ARTICLES, ...FAILING }, linked('helpCenter')),
  articles: search,
  articlesEmpty: given({ path: '/search.json', body: { results: [] } }, search),
  article: article(/activate|mengaktifkan/),
  articleWithLink: article(/keep my number|mengekalkan/),
  articleWithTable: article(/slow|perlahan/),
  community: linked('communityCenter', 'iframe[src$="#community"]'),
  communityFailed: given({ path: '/noredirect', ...FAILING }, linked('communityCenter')),
  form: linked('reportIssue'),
  deletionForm: {
    async reach({ page, preview }) {
      await signIn(page, 'dina', '/#connected/deleteAccount');
      await page.getByTestId('DeleteAccountButton').waitFor();
      await preview.navigate('reportIssueDeleteAccount');
      await messageField(page).fill('I am moving abroad.');
      await attachPhoto(page);
    },
  },
  formRefused: refusedForm('reportIssue'),
  deletionRefused: refusedForm('reportIssueDeleteAccount'),
  tickets: linked('myIssue', 'text=#1001'),
  ticketsLoading: given({ path: TICKETS, ...LATE }, linked('myIssue')),
  ticketsEmpty: given({ path: TICKETS, body: { requests: [] } }, linked('myIssue')),
  ticketsFailed: given({ path: TICKETS, ...FAILING }, linked('myIssue')),
  conversation: conversation(1005),
  conversationClosed: conversation(1001),
  conversationFailed: given({ path: '/comments.json', ...FAILING }, conversation(1005)),
  replyRefused: {
    async reach({ page, control }) {
      await openTicket(page, 1004);
      await messageField(page).fill('A new one, bought last month. It shows 5G at work, but never at home.');
      await control.answer(REFUSED);
      await row(page, /^(Send|Hantar)$/).click();
      await row(page, /^(Copy|Salin) A new one/).waitFor();
    },
  },
  reply: {
    async reach({ page }) {
      await openTicket(page, 1004);
      await messageField(page).fill('A new one, bought last month. It shows 5G at work, but never at home.');
      await attachPhoto(page);
    },
  },
};
