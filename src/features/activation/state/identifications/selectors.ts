import { createSelector, type RootState } from '@/services/store';

export const identificationDocumentSelector = (state: RootState) => state.signUp.identifications.document;
const identificationSelfieSelector = (state: RootState) => state.signUp.identifications.selfie;
export const identificationUuidSelector = (state: RootState) => state.signUp.identifications.uuid;
/** When the check began, which `setIdentificationUuid` stores. `setIdentificationTimestamp` stores a later time. */
export const identificationTimestampSelector = (state: RootState) => state.signUp.identifications.timestamp;
export const initialCustomerSelector = (state: RootState) => state.signUp.identifications.initialCustomer;
export const nextPageAfterIdResubmission = (state: RootState) => state.signUp.identifications.nextPage;
export const hasIdDocumentSelector = (state: RootState) => identificationDocumentSelector(state) !== null;

export const identificationsSelector = createSelector(
  [identificationDocumentSelector, identificationSelfieSelector],
  (document, selfie) => [document, selfie].filter(record => record !== null),
);
