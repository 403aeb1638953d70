import { createAction, createReducer } from '@reduxjs/toolkit';

import { t } from '@/i18n';
import { platformNow } from '@/platform';
import type { RootState } from '@/services/store';

export const setIdentificationTimestamp = createAction('SIGNUP_SET_TIMESTAMP', (timestamp: number | null) => ({
  payload: { timestamp },
}));

/** The time at which the platform accepted the customer's identity check and began to process it. */
export const identityTimestampReducer = createReducer<number | null>(null, builder =>
  builder.addCase(setIdentificationTimestamp, (_, { payload }) => payload.timestamp),
);

export const identificationProcessStartTimestamp = (state: RootState) => state.signUp.identityTimestamp;

/**
 * True while the platform may still be processing an identity check. A text gives the seconds that this takes; if it
 * isn't a number, the customer needn't wait.
 */
export function isIdentityInProcessSelector(state: RootState) {
  const start = identificationProcessStartTimestamp(state);
  return !!start && (platformNow() - start) / 1000 < parseInt(t('idVerificationProcessTime'), 10);
}
