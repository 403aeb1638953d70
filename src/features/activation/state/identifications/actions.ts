import { createAction } from '@reduxjs/toolkit';

import type { CustomerData } from '@/features/account/state';
import type { Identification } from '@/platform';
import type { RouteName } from '@/services/navigation';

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
