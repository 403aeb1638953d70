import { createAction, createReducer } from '@reduxjs/toolkit';

import { t } from '@/i18n';
import { platformNow } from '@/platform';
import type { RootState } from '@/services/store';

export const setIdentificationTimestamp = createAction('SIGNUP_SET_TIMESTAMP', (timestamp: number | null) => ({
  payload: { timestamp },
}));

/** When the platform accepted the customer's identity check, and began to process it. */
export const identityTimestampReducer = createReducer<number | null>(null, builder =>
  builder.addCase(setIdentificationTimestamp, (_, { payload }) => payload.timestamp),
);

export const identificationProcessStartTimestamp = (state: RootState) => state.signUp.identityTimestamp;

/** The platform needs that long after an identity check. A label that is no number makes nobody wait. */
export function isIdentityInProcessSelector(state: RootState) {
  const start = identificationProcessStartTimestamp(state);
  return !!start && (platformNow() - start) / 1000 < parseInt(t('idVerificationProcessTime'), 10);
}
