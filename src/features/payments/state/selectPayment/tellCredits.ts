import { t } from '@/i18n';
import { Toast, toastOutlet } from '@/services/toast';

/** Adds to the toast of a failed purchase where the money is, when it was paid into the wallet before. */
export function tellCredits(isPurchaseCredited: boolean) {
  const shown = toastOutlet.current();
  const text = t('SelectPayment.keptAsCredits');
  // The purchase's worker and the page to which it returns may both tell.
  if (!isPurchaseCredited || shown?.isPending || shown?.message.includes(text)) return;
  Toast.show([shown?.message, text].filter(Boolean).join('\n'), shown?.error, shown?.title);
}
