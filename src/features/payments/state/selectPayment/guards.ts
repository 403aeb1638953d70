import { call, select } from 'typed-redux-saga';

import { t } from '@/i18n';
import { Toast } from '@/services/toast';

import { isPaymentRunningSelector } from './selectors';

/** For the worker of a press: whichever page it came from, it starts no payment beside one that runs. */
export function unlessPaymentRuns<Action>(worker: (action: Action) => unknown) {
  return function* (action: Action) {
    if (!(yield* select(isPaymentRunningSelector))) yield* call(worker, action);
  };
}

/** Whether there is something to pay. A toast tells when there isn't. */
export function checkAmount(amount: number | null): amount is number {
  const isPayable = amount !== null && amount > 0;
  if (!isPayable) Toast.showError(t('error.default'));
  return isPayable;
}
