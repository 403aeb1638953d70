import { select } from 'typed-redux-saga';

import { balanceSelector } from '@/features/account/state';
import { t } from '@/i18n';
import { formatAmount } from '@/services/format/prices';
import type { RootState } from '@/services/store';
import { Toast, toastOutlet } from '@/services/toast';

import { isPurchaseCreditedSelector } from './selectors';

/** Where the money of a failed purchase is. Nothing when it wasn't paid into the wallet before, or is spent. */
export function keptCreditsText(state: RootState, isPurchaseCredited = isPurchaseCreditedSelector(state)) {
  const credits = balanceSelector(state) ?? 0;
  return isPurchaseCredited && credits > 0
    ? t('SelectPayment.keptAsCredits', { amount: formatAmount(credits) })
    : undefined;
}

/** Adds that text to the toast of the failure. */
export function* tellCredits(isPurchaseCredited?: boolean) {
  const text = yield* select(keptCreditsText, isPurchaseCredited);
  const shown = toastOutlet.current();
  if (!text || shown?.isPending) return;
  const message = [shown?.message, text].filter(Boolean).join('\n');
  if (shown?.error) Toast.showFailure(message, shown.title);
  else Toast.showMessage(message, shown?.title);
}
