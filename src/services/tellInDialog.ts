import { dialog } from '@/device/phone/dialog';
import { t } from '@/i18n';

/** Shows a message that the customer must read, over any page. Resolves once she has closed it. */
export const tellInDialog = (words: { title: string; text: string }) =>
  dialog.show({ ...words, buttons: [t('ok')], isDismissable: true });
