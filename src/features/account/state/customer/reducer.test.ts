import type { UnknownAction } from '@reduxjs/toolkit';

import { signInSuccess } from '../auth/actions';
import {
  clearPersonalInfo,
  fetchCustomerFailure,
  fetchCustomerSuccess,
  fetchCustomerWalletSuccess,
  hasModifiedIdNumber,
  setPersonalInfo,
  storePassportInfo,
} from './actions';
import { customerInitialState, customerReducer } from './reducer';

const known = { fullName: 'Aina', email: 'aina@example.com', identification: { identificationId: '1' } };
const fetched = { type: fetchCustomerSuccess.type, customer: known };
const scanOf = (fullName: string) =>
  storePassportInfo({ customer: { fullName }, identification: { identificationId: '2' } });

const after = (...actions: UnknownAction[]) => actions.reduce(customerReducer, customerInitialState);

it('forgets the sign-in and the identity check with each fetched customer', () => {
  const before = [signInSuccess({ externalId: 'C1' }), scanOf('Scanned'), hasModifiedIdNumber()];
  expect(after(...before)).toMatchObject({ externalId: 'C1', backupData: {}, hasModifiedIdNumber: true });
  expect(after(...before, fetched)).toEqual({ data: known, fetching: false, failure: false });
});

it.each<[string, UnknownAction[], object]>([
  ['a failed fetch', [fetchCustomerFailure(new Error())], {}],
  ['an absent wallet', [fetchCustomerWalletSuccess(null)], {}],
  ['a scan', [scanOf('First')], { fullName: 'First' }],
  ['a cleared scan', [scanOf('First'), clearPersonalInfo()], {}],
  ['two scans and a clear', [scanOf('First'), scanOf('Second'), clearPersonalInfo()], { fullName: 'First' }],
  ['a clear without a scan', [clearPersonalInfo()], {}],
  [
    'confirmed details',
    [setPersonalInfo({ fullName: 'Typed', identification: { identificationId: '3' } })],
    { fullName: 'Typed' },
  ],
])('holds the right record after %s', (_, actions, changes) => {
  expect(after(fetched, ...actions).data).toEqual({ ...known, ...changes });
});
