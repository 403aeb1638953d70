import { clipboard } from '@/device/phone/clipboard';
import { t } from '@/i18n';

import { Toast } from './toast';

/** Copies a text and returns whether it worked. Tells the customer of a failure; the caller shows the success. */
export async function copyText(text: string) {
  const isCopied = await clipboard.copy(text);
  if (!isCopied) Toast.showError(t('copyFailed'));
  return isCopied;
}
