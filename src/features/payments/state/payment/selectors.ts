import type { PaymentRequest } from '@/platform';
import { errorSelector, isLoadingSelector } from '@/services/loadingStatus';
import { createSelector, type RootState } from '@/services/store';

export const braintreeClientTokenSelector = (state: RootState) => state.payment.braintreeClientToken;

/** The payments that have succeeded or failed. */
export const paymentsSelector = createSelector([(state: RootState) => state.payment.history], history =>
  history.filter(({ paymentRequests: [request] }) => request?.status === 'DONE' || request?.status === 'REJECTED'),
);

export const recentPaymentsSelector = createSelector([paymentsSelector], payments => payments.slice(0, 2));

/** Says why the history is empty. The stored error is undefined until the first read ends, and null after a success. */
export function historyStatusSelector(state: RootState) {
  const error = errorSelector(state, 'refreshPaymentsHistory');
  if (error === null) return 'empty';
  return error && !isLoadingSelector(state, 'refreshPaymentsHistory') ? 'failed' : 'loading';
}

/** Whether the customer paid with points. The amount is then in points, not in cents. */
export const isPaidInPoints = (request?: PaymentRequest) => Boolean(request?.externalReference?.includes('LOYALTY'));

export const paymentByTransactionIdSelector = (state: RootState, transactionId?: string) =>
  transactionId
    ? paymentsSelector(state).find(({ paymentRequests }) => paymentRequests[0]?.transactionId === transactionId)
    : undefined;
