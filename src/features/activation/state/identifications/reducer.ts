import { createReducer, isAnyOf } from '@reduxjs/toolkit';

import {
  clearPersonalInfo,
  setIdentificationTimestamp,
  setPersonalInfo,
  storePassportInfo,
  type CustomerData,
  type IdentificationDocument,
} from '@/features/account/state';
import { forgetActivation } from '@/features/lines/state';
import type { Identification } from '@/platform';

import {
  closeIdentityCheck,
  setIdentificationUuid,
  setNextActionResubmission,
  setSelfieIdentification,
  type IdResubmissionNextAction,
} from './actions';

/** The data of the current identity check. */
interface IdentificationsState {
  readonly document: IdentificationDocument | null;
  readonly selfie: Identification | null;
  /** The uuid of the sandbox order that the platform uses for this check. */
  readonly uuid: string | null;
  /** When the check began. The names of its files contain this time. */
  readonly timestamp: number | null;
  readonly nextPage: IdResubmissionNextAction;
  /** The customer before the document was read. */
  readonly initialCustomer: CustomerData | null;
}

const initialState: IdentificationsState = {
  document: null,
  selfie: null,
  uuid: null,
  timestamp: null,
  nextPage: null,
  initialCustomer: null,
};

/** Removes the pictures, which were sent or will be taken again. Keeps the data that were read from them. */
const withoutPictures = ({ document, selfie, ...state }: IdentificationsState): IdentificationsState => ({
  ...state,
  document: document && { ...document, contentBase64: undefined },
  selfie: selfie && { ...selfie, contentBase64: undefined },
});

export const identificationsReducer = createReducer<IdentificationsState>(initialState, builder =>
  builder
    .addCase(setIdentificationTimestamp, withoutPictures)
    .addCase(clearPersonalInfo, withoutPictures)
    .addCase(setIdentificationUuid, (state, { payload: { uuid, timestamp, customer } }) => ({
      ...state,
      uuid,
      timestamp,
      initialCustomer: customer,
    }))
    .addCase(closeIdentityCheck, state => ({ ...state, uuid: null }))
    .addCase(setNextActionResubmission, (state, { payload }) => ({ ...state, nextPage: payload.nextAction }))
    .addCase(setSelfieIdentification, (state, { payload }) => ({
      ...state,
      selfie: { ...payload.identification, identificationId: 'SELFIE', identificationType: 'SELFIE' },
    }))
    .addCase(forgetActivation, state => ({ ...state, nextPage: null }))
    .addMatcher(isAnyOf(setPersonalInfo, storePassportInfo), (state, { payload }) => ({
      ...state,
      document: payload.identification ?? null,
    })),
);
