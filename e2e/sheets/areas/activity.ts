import { activityEntries, setActivity } from '../../support/activity';
import { openFromProfile } from '../../support/profile';
import type { SheetScreens } from '../types';

const card = { type: 'CREDIT_CARD', cardNumber: '411111******1111', cardType: 'Visa' };
const paypal = { type: 'PAYPAL', email: 'aina@example.com' };
const means = (characteristics: object) => ({
  paymentMean: { type: 'BRAINTREE', characteristics, endDateTime: Date.UTC(2030, 4, 20) },
});

export const screens: SheetScreens = {
  loading: {
    async reach({ page, control }) {
      await control.answer({ path: '/TIMELINE', delay: 5000 });
      await openFromProfile(page, 'aina', 'activity');
    },
  },
  full: {
    async reach({ page }) {
      await openFromProfile(page, 'aina', 'activity');
      await page.getByRole('article').first().waitFor();
    },
  },
  end: {
    async reach({ page, control }) {
      const entries = activityEntries([
        { type: 'TERMINATION_OK', parameters: { primaryResourceValue: '0123456703' } },
        { type: 'PORTA_ACTIVATION_OK', parameters: { amountToPay: 12_050, typeSIM: 'eSIM' } },
        { type: 'WALLET_CREDIT_OK', parameters: { amountToPay: 2000, walletCreditOrigin: 'DIRECT_BANKING_fpx' } },
        { type: 'PAYMENT_MEAN_REGISTRATION', parameters: means(card) },
        { type: 'PAYMENT_MEAN_PATCHED', parameters: means(paypal) },
      ]);
      await setActivity(control, 'aina', entries);
      await openFromProfile(page, 'aina', 'activity');
      await page.getByRole('article').last().scrollIntoViewIfNeeded();
    },
  },
  empty: {
    async reach({ page, control }) {
      await setActivity(control, 'ben', []);
      await openFromProfile(page, 'ben', 'activity');
      await page.getByText(/No activity|aktiviti\./).waitFor();
    },
  },
};
