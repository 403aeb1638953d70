import { clipboard } from '@/device/phone/clipboard';
import { t } from '@/i18n';

import { Toast } from './toast';

/** Puts a text on the clipboard, and tells whether it worked. The success is the caller's to show. */
export async function copyText(text: string) {
  const isCopied = await clipboard.copy(text);
  if (!isCopied) Toast.showError(t('copyFailed'));
  return isCopied;
}
