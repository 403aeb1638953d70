import { createAction } from '@reduxjs/toolkit';

import type { CustomerData } from '@/features/account/state';
import type { Identification } from '@/platform';
import type { RouteName } from '@/services/navigation';

const withImage = (base64image: string) => ({ payload: { base64image } });

export const getDocumentCheck = createAction('GET_DOCUMENT_CHECK', withImage);
export const confirmPersonalInfo = createAction(
  'SIGNUP_CONFIRM_PERSONAL_INFO',
  ({ useAddressAsBilling, ...values }: CustomerData & { useAddressAsBilling?: boolean }) => ({
    payload: values,
    meta: { useAddressAsBilling },
  }),
);
export const submitSelfie = createAction('SUBMIT_SELFIE', withImage);
export const checkIdStatus = createAction('CHECK_ID_STATUS');

/** What comes next when a known customer has passed another identity check. Null in a first activation. */
export type IdResubmissionNextAction = 'swapSim' | RouteName | null;

export const setIdentificationUuid = createAction(
  'SIGNUP_SET_UUID',
  (uuid: string | null, timestamp: number, customer: CustomerData | null) => ({
    payload: { uuid, timestamp, customer },
  }),
);

/** The platform accepts no more pictures for this check, so the next try begins with the document. */
export const closeIdentityCheck = createAction('SIGNUP_CLOSE_IDENTITY_CHECK');

export const setNextActionResubmission = createAction(
  'NEXT_ACTION_ID_RESUBMISSION',
  (nextAction: IdResubmissionNextAction) => ({ payload: { nextAction } }),
);

export const setSelfieIdentification = createAction(
  'SIGNUP_SET_SELFIE_IDENTIFICATION',
  (identification: Identification) => ({ payload: { identification } }),
);

export const finalizeValidateIndividual = createAction('FINALIZE_VALIDATE_INDIVIDUAL');
