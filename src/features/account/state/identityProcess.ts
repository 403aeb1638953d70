import { createAction, createReducer } from '@reduxjs/toolkit';

import { t } from '@/i18n';
import { platformNow } from '@/platform';
import type { RootState } from '@/services/store';

/**
 * Stores when the platform began to process an identity check. `identificationProcessStartTimestamp` returns this time.
 * `identificationTimestampSelector` of the activation returns an earlier one: when the customer began the check.
 */
export const setIdentificationTimestamp = createAction('SIGNUP_SET_TIMESTAMP', (timestamp: number | null) => ({
  payload: { timestamp },
}));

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
