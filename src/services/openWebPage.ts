import { links } from '@/device/phone/links';
import { t } from '@/i18n';

import { Toast } from './toast';

/** Opens a page outside the app. Its address is a setting, which a build may lack. Never fails. */
export async function openWebPage(address: string | undefined) {
  if (!address) return Toast.showError(t('error.webError'));
  try {
    if (await links.canOpen(address)) await links.open(address);
    else console.info('[openWebPage] Nothing opens', address);
  } catch (error) {
    console.info('[openWebPage]', error);
  }
}
