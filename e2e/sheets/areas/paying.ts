/*
 * Brings the app to the screens of paying: the wallet form, the payment chooser, the card form,
 * the bank and e-wallet gateway, and the outcomes. Chooser screens start in openChooser, which
 * prepares a purchase in the app's state and then jumps to the page; choose adds a click on a
 * method. Wallet screens go through the wallet form instead. Both paths can end in resultPage.
 */
import { holdBack } from '../../support/holdBack';
import {
  answerCardForm,
  answerGateway,
  cardForm,
  gateway,
  methodRow,
  openWalletForm,
  topUpWallet,
  walletForm,
  type Method,
} from '../../support/payments';
import { signIn } from '../../support/session';
import type { SheetScreens, Stage } from '../types';

/**
 * Opens the payment chooser. Chen has nothing to pay with. Dina has a card, and not enough credits: with enough, the
 * page would close at once.
 */
async function openChooser({ page, preview }: Stage, customer = 'chen') {
  await signIn(page, customer);
  // Polls the app's state until the customer's data has arrived, because the dispatch and the jump
  // below would otherwise run before the app knows who is paying.
  await page.waitForFunction(() => Object(window.preview?.getState?.()).customer.data.ouid);
  const purchase = { during: 'topUp', basket: [], order: { type: 'NOTHING' } };
  // The amount must be stored before the page opens, since no top-up form was filled in to supply
  // it.
  await preview.dispatch({ type: 'SET_PAYMENT_AMOUNT', payload: { amount: 1272, purchase } });
  await preview.navigate('selectPaymentDuringTopUp');
  await methodRow(page, 'card').waitFor();
}

/**
 * Takes the default customer, chen, who has no saved means of payment, so a click leads on to the
 * card form or gateway.
 */
async function choose(stage: Stage, method: Method) {
  await openChooser(stage);
  await methodRow(stage.page, method).click();
}

/**
 * The help button appears on failed and pending pages alike, so this proves that an outcome is
 * shown, not which one.
 */
const resultPage = ({ page }: Stage) => page.getByRole('button', { name: /^(Get Help|Bantuan)$/ }).waitFor();

/**
 * Opens a screen nested in another flow, such as selectPaymentDuringActivation inside activate,
 * and waits for the guarantee text that these pages share.
 */
const pageOfFlow = (navigator: string, screen: string) => ({
  async reach({ page, preview }: Stage) {
    await signIn(page, 'chen');
    await preview.navigate(navigator, { screen });
    await page.getByText(/Guaranteed|dijamin/i).waitFor();
  },
});

export const screens: SheetScreens = {
  walletFormEmpty: { reach: ({ page }) => openWalletForm(page, 'chen') },
  walletForm: {
    async reach({ page }) {
      await openWalletForm(page, 'imran');
      await walletForm(page).tile(50).click();
    },
  },
  walletFormTooMuch: {
    async reach({ page }) {
      await openWalletForm(page, 'aina');
      await walletForm(page).amount.fill('201');
    },
  },
  chooser: { reach: openChooser },
  chooserWithCard: { reach: stage => openChooser(stage, 'dina') },
  chooserBusy: {
    async reach(stage) {
      // Must come before the click, which sends the request being held. While it waits for its
      // answer, the chooser stays busy.
      await holdBack(stage.page, /directBankingOrderId/);
      await choose(stage, 'bank');
    },
  },
  chooserInActivation: pageOfFlow('activate', 'selectPaymentDuringActivation'),
  cardForm: {
    async reach(stage) {
      await choose(stage, 'card');
      // The Cancel text lies inside the card form, so finding it shows that the form's own content
      // has loaded and not just its frame.
      await cardForm(stage.page).getByText('Cancel').waitFor();
    },
  },
  gatewayBank: {
    async reach(stage) {
      await choose(stage, 'bank');
      await gateway(stage.page).getByText('Cancel').waitFor();
    },
  },
  gatewayEWallet: {
    async reach(stage) {
      await choose(stage, 'eWallet');
      await gateway(stage.page).getByText('Cancel').waitFor();
    },
  },
  cardIssue: {
    async reach(stage) {
      await choose(stage, 'card');
      await answerCardForm(stage.page, 'Card that is refused');
      await resultPage(stage);
    },
  },
  failed: {
    async reach(stage) {
      await choose(stage, 'bank');
      await answerGateway(stage.page, 'Fail');
      await resultPage(stage);
    },
  },
  pending: {
    async reach(stage) {
      await choose(stage, 'bank');
      await answerGateway(stage.page, 'Pay, not confirmed yet');
      await resultPage(stage);
    },
  },
  creditFailed: {
    async reach(stage) {
      // Makes the next order fail with this code. Set after topUpWallet, it would miss the order
      // that the top-up places.
      await stage.control.nextOrder({ codes: ['PAYMENT_REFUSED'] });
      await openWalletForm(stage.page, 'imran');
      await topUpWallet(stage.page, 10);
      await resultPage(stage);
    },
  },
  creditInProgress: {
    async reach(stage) {
      await stage.control.nextOrder({ state: 'IN_PROGRESS' });
      await openWalletForm(stage.page, 'imran');
      await topUpWallet(stage.page, 10);
      await resultPage(stage);
    },
  },
  registerDetails: pageOfFlow('signUp', 'registerPaymentDetails'),
  registerDetailsInActivation: pageOfFlow('activate', 'registerPaymentDetailsDuringActivate'),
};
