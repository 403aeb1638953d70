import { AppConfig } from '@/config';
import { platformNow } from '@/platform';
import type { RootState } from '@/services/store';

const MALAYSIAN_DOCUMENTS = ['Malaysia - Id Card #1', 'Malaysia - Id Card #2'];
const MALAYSIAN_CARD_TYPES = ['IDENTITY_CARD', 'POLICE_ID_CARD'];

export const individualSelector = (state: RootState) => state.customer.data.individual;

const identificationsOf = (state: RootState) => individualSelector(state)?.identifications ?? [];

const newestDocumentOf = (state: RootState) =>
  identificationsOf(state)
    .filter(({ identificationType }) => identificationType !== 'SELFIE')
    .sort((a, b) => (b.dateTimeCreate ?? 0) - (a.dateTimeCreate ?? 0))[0];

export const hasIdentificationSelector = (state: RootState) =>
  Object.keys(state.customer.data.identification ?? {}).length > 0;

export const isIndividualValidSelector = (state: RootState) =>
  identificationsOf(state).length > 0 && newestDocumentOf(state)?.characteristics?.status !== 'INVALID';

/**
 * Whether the identity was checked recently enough for a SIM swap. The configured delay is negative. A check that seems
 * to lie further in the future than that isn't recent either: the phone's clock has been set back.
 */
export function individualLastUpdateIsValidSelector(state: RootState) {
  const now = platformNow();
  return Math.abs((individualSelector(state)?.dateTimeLastModif ?? now) - now) <= -AppConfig.simSwapIdvDelay;
}

/** Returns the number of the newest document that the platform has, or else that of the document just scanned. */
export function customerIdNumberSelector(state: RootState) {
  if (identificationsOf(state).length > 0) return newestDocumentOf(state)?.identificationId;
  const scanned = state.signUp.identifications.document;
  return scanned?.identificationId || state.customer.data.identification?.identificationId;
}

export const customerNationalitySelector = (state: RootState) => state.customer.data.nationality ?? undefined;

export const isMalaysianSelector = (state: RootState) => customerNationalitySelector(state) === 'MYS';

export function isMalaysianIDHolderSelector(state: RootState) {
  const document = newestDocumentOf(state);
  return (
    isMalaysianSelector(state) &&
    (MALAYSIAN_DOCUMENTS.includes(document?.characteristics?.documentType ?? '') ||
      MALAYSIAN_CARD_TYPES.includes(document?.identificationType ?? ''))
  );
}

export const hasModifiedIdNumberSelector = (state: RootState) => state.customer.hasModifiedIdNumber ?? false;
export const getDocumentCheckStatusSelector = (state: RootState) => state.customer.documentCheckStatus;
export const getSelfieCheckStatusSelector = (state: RootState) => state.customer.selfieCheckStatus;
