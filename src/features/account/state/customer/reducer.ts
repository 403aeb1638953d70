import { createReducer } from '@reduxjs/toolkit';

import { signInSuccess } from '../auth/actions';
import {
  clearPersonalInfo,
  fetchCustomerFailure,
  fetchCustomerRequest,
  fetchCustomerSuccess,
  fetchCustomerWalletSuccess,
  hasModifiedIdNumber,
  paymentMeanRemoved,
  setBillingAddress,
  setDocumentCheckStatus,
  setPersonalInfo,
  setSelfieCheckStatus,
  storePassportInfo,
  type CustomerData,
} from './actions';

interface CustomerState {
  /** Also true from the start until the first fetch has ended. */
  readonly fetching: boolean;
  readonly failure: boolean;
  readonly data: CustomerData;
  readonly externalId?: string;
  /** `data` as it was before the last scanned document, for a customer who scans again. */
  readonly backupData?: CustomerData;
  readonly hasModifiedIdNumber?: boolean;
  readonly documentCheckStatus?: string | null;
  readonly selfieCheckStatus?: string | null;
}

export const customerInitialState: CustomerState = { fetching: true, failure: false, data: {} };

const withData = (state: CustomerState, fields: CustomerData): CustomerState => ({
  ...state,
  data: { ...state.data, ...fields },
});

export const customerReducer = createReducer<CustomerState>(customerInitialState, builder =>
  builder
    .addCase(fetchCustomerRequest, state => ({ ...state, fetching: true, failure: false }))
    .addCase(fetchCustomerSuccess, (_, { customer }) => ({ data: customer, fetching: false, failure: false }))
    .addCase(fetchCustomerFailure, state => ({ ...state, fetching: false, failure: true }))
    .addCase(fetchCustomerWalletSuccess, (state, { wallet }) => (wallet ? withData(state, { wallet }) : state))
    .addCase(paymentMeanRemoved, (state, { payload }) =>
      withData(state, {
        // Keep it in the list as expired. Without it, an older means would seem to be the one used for payments.
        paymentMeans: state.data.paymentMeans?.map(mean =>
          mean.ouid === payload ? { ...mean, endDateTime: 1 } : mean,
        ),
      }),
    )
    .addCase(signInSuccess, (state, { payload }) => ({ ...state, externalId: payload.externalId }))
    .addCase(storePassportInfo, (state, { payload }) => ({
      ...withData(state, payload.customer),
      backupData: state.data,
    }))
    .addCase(setPersonalInfo, (state, { payload: { identification, ...person } }) => withData(state, person))
    .addCase(setBillingAddress, (state, { payload }) => withData(state, payload))
    .addCase(clearPersonalInfo, state => ({ ...state, data: state.backupData ?? state.data }))
    .addCase(hasModifiedIdNumber, state => ({ ...state, hasModifiedIdNumber: true }))
    .addCase(setDocumentCheckStatus, (state, { payload }) => ({ ...state, documentCheckStatus: payload.success }))
    .addCase(setSelfieCheckStatus, (state, { payload }) => ({ ...state, selfieCheckStatus: payload.success })),
);
