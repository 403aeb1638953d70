/*
 * Reaches the voucher list in its full, empty and failed states, a voucher's terms, and the choice
 * of a voucher while buying a pass. Apart from that choice, the screens end by waiting for a card,
 * text, button or list item that shows the state has been reached.
 */
import { offer, openTopUps } from '../../support/topUps';
import { openVouchers, termsLink, voucherCard, voucherRow } from '../../support/vouchers';
import type { SheetScreens } from '../types';

export const screens: SheetScreens = {
  full: {
    async reach({ page }) {
      await openVouchers(page, 'aina');
      await voucherCard(page, 'HORSE2026').waitFor();
    },
  },
  choosing: {
    async reach({ page }) {
      await openTopUps(page, 'aina', 'powerPass');
      await offer(page, /^60/).click();
      // Pressed only after a pass has been chosen above.
      await voucherRow(page).click();
      await voucherCard(page, 'HORSE2026').getByRole('radio').click();
    },
  },
  empty: {
    async reach({ page }) {
      await openVouchers(page, 'imran');
      await page.getByText(/no vouchers|tiada baucar/).waitFor();
    },
  },
  failed: {
    async reach({ page, control }) {
      // Set before the list opens, so that its request gets the failure.
      await control.answer({ path: '/voucher', status: 500 });
      await openVouchers(page, 'aina');
      await page.getByRole('button', { name: /Try again|Cuba lagi/i }).waitFor();
    },
  },
  terms: {
    whole: true,
    async reach({ page }) {
      await openVouchers(page, 'aina');
      await termsLink(page, 'MINE5').click();
      await page.getByRole('listitem').first().waitFor();
    },
  },
};
