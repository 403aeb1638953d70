/*
 * Reaches the dialog that a higher minimum version brings up, and the in-app web view, opened from
 * the gallery with an address on the page's own origin or with a file address.
 */
import { openGallery } from '../../support/gallery';
import type { SheetScreen, SheetScreens } from '../types';

const webPage = (url: (origin: string) => string): SheetScreen => ({
  async reach({ page, preview }) {
    await openGallery(page, 'Glyphs');
    // The origin can be read only once the gallery is open, since the page is blank before.
    await preview.navigate('inAppWebView', { url: url(new URL(page.url()).origin), title: 'Terms' });
    await page.getByRole('heading', { name: 'Terms' }).waitFor();
    await page.getByRole('progressbar').waitFor({ state: 'hidden' });
  },
});

export const screens: SheetScreens = {
  update: {
    async reach({ page, control }) {
      await control.setMinimumVersion('99.0.0');
      await page.goto('/');
      await page.getByRole('dialog').waitFor();
    },
  },
  webPage: webPage(origin => `${origin}/pages/terms`),
  webError: webPage(() => 'file:///terms'),
};
