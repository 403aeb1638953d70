/*
 * Brings the app to the screens of the payments tab: the hub, the payment history with its
 * details, the saved means of payment, statements and the wallet. The customer largely decides the
 * content: aina has payments to list, imran has credits but no payments, and chen has no means of
 * payment. Delays and refusals are set through control before the page that asks for the data is
 * opened.
 */
import {
  openHistory,
  openHub,
  openStatementSheet,
  paymentRows,
  scrollToPayment,
  sendStatement,
} from '../../support/history';
import { openWalletForm, topUpWallet } from '../../support/payments';
import { signIn } from '../../support/session';
import type { SheetScreen, SheetScreens, Stage } from '../types';

const NO_PAYMENTS = /any payments yet|sebarang bayaran/;

/**
 * The pattern picks the payment by its row's text, and in /\+RM50/ the plus is escaped to be taken
 * literally. The history may need scrolling before the row exists, so scrollToPayment is awaited
 * first and then gives the row to click.
 */
const details = (row: RegExp): SheetScreen => ({
  async reach({ page, preview }) {
    await openHub(page, 'aina');
    await preview.navigate('paymentsList');
    await (await scrollToPayment(page, row)).click();
    await page.getByText(/^(Transaction Number|Nombor Transaksi)$/).waitFor();
  },
});

/**
 * Matches by the start of the name, since the rest names the means of payment. Waiting or clicking
 * fails if several buttons match, so customers used here need exactly one.
 */
const menuButton = ({ page }: Stage) => page.getByRole('button', { name: /^(Options for|Pilihan untuk)/ });

async function openMeans(stage: Stage, customer = 'aina') {
  await signIn(stage.page, customer, '/#connected/managePayments');
  await menuButton(stage).waitFor();
}

async function openSheet({ page }: Stage) {
  await openHistory(page, 'aina');
  await openStatementSheet(page);
}

export const screens: SheetScreens = {
  hubWithCredits: {
    async reach({ page }) {
      await openHub(page, 'imran');
      await page.getByText(NO_PAYMENTS).waitFor();
    },
  },
  hub: {
    async reach({ page }) {
      await openHub(page, 'aina');
      await paymentRows(page).first().waitFor();
    },
  },
  creditsInfo: {
    async reach({ page }) {
      await openHub(page, 'imran');
      await page.getByTestId('credits').getByRole('button').last().click();
    },
  },
  list: {
    async reach({ page }) {
      await openHistory(page, 'aina');
      await paymentRows(page).first().waitFor();
    },
  },
  listEnd: {
    async reach({ page }) {
      await openHistory(page, 'aina');
      await scrollToPayment(page, /Premium/);
    },
  },
  listLoading: {
    async reach({ page, control }) {
      // The ten seconds' delay keeps the list waiting long enough for the progress bar to be seen.
      // It has to be set before openHistory, which starts the request.
      await control.answer({ path: '/paymentRequest', delay: 10_000 });
      await openHistory(page, 'aina');
      await page.getByRole('progressbar').first().waitFor();
    },
  },
  listEmpty: {
    async reach({ page }) {
      await openHistory(page, 'imran');
      await page.getByText(NO_PAYMENTS).waitFor();
    },
  },
  listFailed: {
    async reach({ page, control }) {
      await control.answer({ path: '/paymentRequest', status: 500 });
      await openHistory(page, 'aina');
      await page.getByRole('button', { name: /^(Try again|Cuba lagi)$/i }).waitFor();
    },
  },
  detailsRenewal: details(/Monthly Plan|Pelan Bulanan/),
  detailsValidity: details(/Change Plan|Tukar Pelan/),
  detailsInPoints: details(/IDD/),
  detailsRejected: details(/\+RM50/),
  means: { reach: openMeans },
  meansMenu: {
    async reach(stage) {
      await openMeans(stage, 'imran');
      await menuButton(stage).click();
    },
  },
  meansEmpty: {
    async reach({ page }) {
      // Does not use openMeans, because that waits for a menu button and chen has no means of
      // payment to show one for.
      await signIn(page, 'chen', '/#connected/managePayments');
      await page.getByRole('heading', { name: /No Payment Method|Belum Ada/ }).waitFor();
    },
  },
  statement: { reach: openSheet },
  statementCalendar: {
    async reach(stage) {
      await openSheet(stage);
      // The 30 option is chosen before the From button is pressed. The button's pattern ends in a
      // space, so it matches only when more text, such as a date, follows.
      await stage.page.getByRole('radio', { name: /30/ }).click();
      await stage.page.getByRole('button', { name: /^(From|Dari) / }).click();
      // The calendar's days are checkboxes, so the first one shows that it is open.
      await stage.page.getByRole('checkbox').first().waitFor();
    },
  },
  statementRefused: {
    async reach(stage) {
      await stage.control.nextOrder({ codes: ['TOO_MANY_TRANSACTION_HISTORY'] });
      await openSheet(stage);
      await sendStatement(stage.page);
      await stage.page.getByRole('button', { name: 'OK' }).waitFor();
    },
  },
  wallet: {
    async reach({ page }) {
      await signIn(page, 'imran', '/#connected/myWallet');
      await page.getByText('RM 20').waitFor();
    },
  },
  receipt: {
    async reach({ page }) {
      await openWalletForm(page, 'imran');
      await topUpWallet(page, 10.5);
      // The amount 10.5 appears without a trailing zero. A plain string matches part of a text, so
      // other words around it do no harm.
      await page.getByText('+RM10.5').waitFor();
    },
  },
  creditFailure: {
    async reach({ page, preview }) {
      await signIn(page, 'imran');
      // Jumps to the page without any top-up before it, and the ticket button shows that it has
      // taken the failure form.
      await preview.navigate('walletSuccess');
      await page.getByTestId('submitTicketButton').waitFor();
    },
  },
};
