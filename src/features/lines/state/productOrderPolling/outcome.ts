import { put } from 'typed-redux-saga';

import { t } from '@/i18n';
import { OrderOutcomeUnknown } from '@/platform';
import { setError, type OperationKey, type PageError } from '@/services/loadingStatus';
import { navigate } from '@/services/navigation';
import { Toast } from '@/services/toast';

type Setback = 'FAILED' | 'IN_PROGRESS';

/** What a flow's result page shows when its order doesn't complete, and under which key it looks for that. */
export interface ErrorMapForOrderState {
  readonly key: OperationKey;
  readonly type: Readonly<Partial<Record<Setback, PageError>>>;
}

export function getErrorToast(setback: Setback, errorMap?: ErrorMapForOrderState | null) {
  const entry = errorMap?.type[setback];
  return entry?.title || entry?.text;
}

/** Stores and tells how an order ended. One whose state is unknown may still be carried out, so it is in progress. */
export function* handlePollingError(state: string | null, errorMap?: ErrorMapForOrderState | null, notify = false) {
  if (state === 'COMPLETED') {
    if (errorMap && !notify) yield* put(setError(errorMap.key, null));
    return;
  }

  const setback = state === 'FAILED' ? 'FAILED' : 'IN_PROGRESS';
  if (errorMap) yield* put(setError(errorMap.key, errorMap.type[setback] ?? null));

  if (errorMap?.key === 'addMoney') {
    if (setback === 'FAILED') navigate('cardRegistrationIssue');
  } else if (notify || !errorMap) {
    const message = getErrorToast(setback, errorMap);
    if (setback === 'FAILED') Toast.showFailure(message || t('error.orderFailedTitle'));
    else Toast.showPending(message || t('error.orderInProgress'));
  }
}

/** Does the same for an order that was refused or not answered: it has failed, unless nobody can say that. */
export function* handleOrderError(error: unknown, errorMap?: ErrorMapForOrderState | null) {
  yield* handlePollingError(error instanceof OrderOutcomeUnknown ? 'IN_PROGRESS' : 'FAILED', errorMap);
}
