import { select } from 'typed-redux-saga';

import { balanceSelector } from '@/features/account/state';
import { t } from '@/i18n';
import { formatAmount } from '@/services/format/prices';
import { hasErrorSelector } from '@/services/loadingStatus';
import type { RootState } from '@/services/store';
import { Toast, toastOutlet } from '@/services/toast';

import { isPurchaseCreditedSelector } from './selectors';

/**
 * Returns the text that says that the money of a failed purchase is in the wallet. Undefined if it never was there, or
 * if the wallet is empty. If the last read of the wallet failed, the text names no sum, because the stored balance may
 * be from before the money came back.
 */
export function keptCreditsText(state: RootState, isPurchaseCredited = isPurchaseCreditedSelector(state)) {
  if (!isPurchaseCredited) return undefined;
  if (hasErrorSelector(state, 'fetchCustomerWallet')) return t('SelectPayment.keptSafe');
  const credits = balanceSelector(state) ?? 0;
  return credits > 0 ? t('SelectPayment.keptAsCredits', { amount: formatAmount(credits) }) : undefined;
}

/** Adds this text to the toast that reports the failure. */
export function* tellCredits(isPurchaseCredited?: boolean) {
  const text = yield* select(keptCreditsText, isPurchaseCredited);
  const shown = toastOutlet.current();
  if (!text || shown?.isPending) return;
  const message = [shown?.message, text].filter(Boolean).join('\n');
  if (shown?.error) Toast.showFailure(message, shown.title);
  else Toast.showMessage(message, shown?.title);
}
