import { createAction } from '@reduxjs/toolkit';

import type { AddressRecord, FormattedCustomer, Identification, Ouid, Wallet } from '@/platform';
import { createFlatAction, type ReadOptions } from '@/services/store';

/** `documentType` is the platform's name for what it has read, such as "Malaysia - Id Card #1". */
export type IdentificationDocument = Identification & Readonly<{ documentType?: string }>;

/** During an activation the identity check fills the record before the platform knows the customer. */
export type CustomerData = Partial<Omit<FormattedCustomer, 'birthdate'>> &
  Readonly<{
    /** A text from the scan of a document until the customer has confirmed the data. */
    birthdate?: number | string | null;
  }>;

export interface ScannedIdentity {
  readonly customer: CustomerData;
  readonly identification: IdentificationDocument;
}

const withStatus = (success: string | null) => ({ payload: { success } });

/** Reads the customer again. A failure shows no message. */
export const fetchCustomer = createAction('FETCH_CUSTOMER');
export const fetchCustomerRequest = createAction('FETCH_CUSTOMER_REQUEST');
export const fetchCustomerSuccess = createFlatAction('FETCH_CUSTOMER_SUCCESS', (customer: FormattedCustomer) => ({
  customer,
}));
export const fetchCustomerFailure = createAction('FETCH_CUSTOMER_FAILURE', (error: unknown) => ({ payload: error }));

/**
 * The platform has removed this payment means from the account, even if the next read of the customer still contains
 * it.
 */
export const paymentMeanRemoved = createAction<Ouid>('PAYMENT_MEAN_REMOVED');

export const fetchCustomerWallet = createAction('FETCH_CUSTOMER_WALLET', (options: ReadOptions = {}) => ({
  payload: options,
}));
export const fetchCustomerWalletSuccess = createFlatAction(
  'FETCH_CUSTOMER_WALLET_SUCCESS',
  (wallet?: Wallet | null) => ({ wallet }),
);

export const storePassportInfo = createAction<ScannedIdentity>('SIGNUP_STORE_PASSPORT_INFO');
export const setPersonalInfo = createAction<CustomerData>('SIGNUP_SET_PERSONAL_INFO');
export const clearPersonalInfo = createAction('SIGNUP_CLEAR_PERSONAL_INFO');
export const setBillingAddress = createAction('SIGNUP_SET_BILLING_ADDRESS', (billingAddress: AddressRecord) => ({
  payload: { billingAddress },
}));

export const hasModifiedIdNumber = createAction('HAS_MODIFIED_ID_NUMBER');
export const setDocumentCheckStatus = createAction('SET_DOCUMENT_CHECK_STATUS', withStatus);
export const setSelfieCheckStatus = createAction('SET_SELFIE_CHECK_STATUS', withStatus);
