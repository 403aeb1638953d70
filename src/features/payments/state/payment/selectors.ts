import type { PaymentRequest } from '@/platform';
import { errorSelector, isLoadingSelector } from '@/services/loadingStatus';
import { createSelector, type RootState } from '@/services/store';

export const braintreeClientTokenSelector = (state: RootState) => state.payment.braintreeClientToken;

/** The payments that have come to an end, well or badly. */
export const paymentsSelector = createSelector([(state: RootState) => state.payment.history], history =>
  history.filter(({ paymentRequests: [request] }) => request?.status === 'DONE' || request?.status === 'REJECTED'),
);

export const recentPaymentsSelector = createSelector([paymentsSelector], payments => payments.slice(0, 2));

/** Why the history has no entries, when it has none. Only a read that has ended stores an error, or clears it. */
export function historyStatusSelector(state: RootState) {
  const error = errorSelector(state, 'refreshPaymentsHistory');
  if (error === null) return 'empty';
  return error && !isLoadingSelector(state, 'refreshPaymentsHistory') ? 'failed' : 'loading';
}

/** Its amount is then a number of points, and not cents. */
export const isPaidInPoints = (request?: PaymentRequest) => Boolean(request?.externalReference?.includes('LOYALTY'));

export const paymentByTransactionIdSelector = (state: RootState, transactionId?: string) =>
  transactionId
    ? paymentsSelector(state).find(({ paymentRequests }) => paymentRequests[0]?.transactionId === transactionId)
    : undefined;
