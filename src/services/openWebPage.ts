import { platform } from '@/config/platform';
import { dialog } from '@/device/phone/dialog';
import { links, type OpenOptions } from '@/device/phone/links';
import { isWebAddress } from '@/device/webAddress';
import { t } from '@/i18n';

import { navigate } from './navigation';
import { Toast } from './toast';

/** Opens an address outside the app. If the browser blocks the new tab, a dialog offers a button that opens it. */
export async function openAddress(url: string, options?: OpenOptions) {
  if (await links.open(url, options)) return;
  const words = { title: t('blockedPage.title'), text: t('blockedPage.text') };
  const answer = await dialog.show({ ...words, buttons: [t('blockedPage.open')], isDismissable: true });
  if (answer) await links.open(url, options);
}

/** Opens a page outside the app. If the build has no address for it, tells the customer. Never rejects. */
export async function openWebPage(address?: string | null) {
  if (!address) return Toast.showError(t('error.webError'));
  try {
    if (await links.canOpen(address)) await openAddress(address);
    else console.info('[openWebPage] Nothing opens', address);
  } catch (error) {
    console.info('[openWebPage]', error);
  }
}

/** Shows a web page inside the app. The web build opens it in a new tab, because many sites refuse to be in a frame. */
export function showWebPage(url: string | null | undefined, title?: string) {
  if (platform.isPhone) navigate('inAppWebView', { url, title });
  else void openWebPage(url && isWebAddress(url) ? url : null);
}
