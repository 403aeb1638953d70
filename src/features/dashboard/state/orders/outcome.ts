import { put } from 'typed-redux-saga';

import { has, t } from '@/i18n';
import { OrderOutcomeUnknown } from '@/platform';
import { asError } from '@/services/errors';
import { setError, type OperationKey, type PageError } from '@/services/loadingStatus';
import { Toast } from '@/services/toast';

/** An order whose end is unknown may still be carried out: it must be told as neither done nor failed. */
export type EndOfOrder = 'completed' | 'failed' | 'unknown';

/** What a flow's result page shows when its order doesn't complete, and under which key it looks for that. */
export interface ErrorMapForOrderState {
  readonly key: OperationKey;
  readonly type: Readonly<Partial<Record<'FAILED' | 'IN_PROGRESS', PageError>>>;
}

/** Returns the end of an order that was refused or not answered. Without an answer it may still be unknown. */
export const endFromError = (error: unknown): EndOfOrder =>
  error instanceof OrderOutcomeUnknown ? 'unknown' : 'failed';

/** For an order that does no harm when sent twice: if no answer comes, the message asks the customer to try again. */
export const repeatable = async <Answer>(sent: Promise<Answer>) =>
  sent.catch((error: unknown) => {
    throw error instanceof OrderOutcomeUnknown ? new Error('mayRepeat') : error;
  });

/** Makes an error of the codes with which the platform refused an order. `refusalReason` reads them. */
export const refusalError = (codes: readonly string[] = []) => new Error(codes.join(','));

/** Returns why the platform refused an order, or undefined if none of its codes has a text. */
export function refusalReason(refusal: unknown) {
  const codes = asError(refusal).message.split(',');
  const key = codes.map(code => `error.${code}`).find(has);
  return key === undefined ? undefined : t(key);
}

/** Stores the end for the flow's result page. A failure's reason replaces the usual text. */
export function* storeEnd(end: EndOfOrder, { key, type }: ErrorMapForOrderState, reason?: string) {
  const failure = type.FAILED && reason ? { ...type.FAILED, text: reason } : type.FAILED;
  const setback = end === 'failed' ? failure : type.IN_PROGRESS;
  yield* put(setError(key, end === 'completed' ? null : (setback ?? null)));
}

/** Shows a toast for an order that didn't complete, in a flow without a result page. */
export function toastSetback(end: EndOfOrder, failure: string = t('error.orderFailedTitle')) {
  if (end === 'failed') Toast.showFailure(failure);
  if (end === 'unknown') Toast.showPending(t('error.orderInProgress'));
}
