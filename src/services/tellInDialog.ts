import { dialog } from '@/device/phone/dialog';
import { t } from '@/i18n';

/** Says something that must be read, over any page. Ends once it has been, so that nothing else lies over it. */
export const tellInDialog = (words: { title: string; text: string }) =>
  dialog.show({ ...words, buttons: [t('ok')], isDismissable: true });
