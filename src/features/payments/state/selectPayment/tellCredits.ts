import { t } from '@/i18n';
import { Toast, toastOutlet } from '@/services/toast';

/** Adds to the toast of a failed purchase where the money is, when it was paid into the wallet before. */
export function tellCredits(isPurchaseCredited: boolean) {
  const failure = toastOutlet.current();
  if (!isPurchaseCredited || failure?.isPending) return;
  const texts = [failure?.message, t('SelectPayment.keptAsCredits')];
  Toast.showError(texts.filter(Boolean).join('\n'), failure?.title);
}
