import { t } from '@/i18n';
import { createSelector, type RootState } from '@/services/store';

export const identificationDocumentSelector = (state: RootState) => state.signUp.identifications.document;
export const identificationSelfieSelector = (state: RootState) => state.signUp.identifications.selfie;
export const identificationUuidSelector = (state: RootState) => state.signUp.identifications.uuid;
export const identificationTimestampSelector = (state: RootState) => state.signUp.identifications.timestamp;
export const initialCustomerSelector = (state: RootState) => state.signUp.identifications.initialCustomer;
export const nextPageAfterIdResubmission = (state: RootState) => state.signUp.identifications.nextPage;
export const identificationProcessStartTimestamp = (state: RootState) => state.signUp.identifications.idTimeStart;
export const hasIdDocumentSelector = (state: RootState) => identificationDocumentSelector(state) !== null;

export const identificationsSelector = createSelector(
  [identificationDocumentSelector, identificationSelfieSelector],
  (document, selfie) => [document, selfie].filter(record => record !== null),
);

/** The platform needs that long after an identity check. A label that is no number makes nobody wait. */
export function isIdentityInProcessSelector(state: RootState) {
  const start = identificationProcessStartTimestamp(state);
  return !!start && (Date.now() - start) / 1000 < parseInt(t('idVerificationProcessTime'), 10);
}
