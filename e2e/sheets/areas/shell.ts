import { openGallery } from '../../support/gallery';
import type { SheetScreen, SheetScreens } from '../types';

const webPage = (url: (origin: string) => string): SheetScreen => ({
  async reach({ page, preview }) {
    await openGallery(page);
    await preview.navigate('inAppWebView', { url: url(new URL(page.url()).origin), title: 'Terms' });
    await page.locator('iframe').or(page.getByRole('alert')).first().waitFor();
  },
});

export const screens: SheetScreens = {
  comingSoon: {
    async reach({ page, preview }) {
      await openGallery(page);
      await preview.navigate('friendInvitation');
    },
  },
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
