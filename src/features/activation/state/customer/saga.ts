import { call, put } from 'typed-redux-saga';

import {
  checkIdStatus,
  confirmPersonalInfo,
  fetchCustomer,
  fetchCustomerFailure,
  fetchCustomerRequest,
  fetchCustomerSuccess,
  fetchCustomerWallet,
  getCustomerOffer,
  getDocumentCheck,
  submitSelfie,
  updateCustomerKYC,
} from '@/features/account/state';
import { velmora } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { onEvery, whileLoading } from '@/services/store';

import { finalizeValidateIndividual } from '../identifications/actions';
import { confirmPersonalInfoSaga, initValidateIndividualSaga } from '../identifications/documentSaga';
import { finalizeValidateIndividualSaga, submitSelfieSaga } from '../identifications/selfieSaga';
import { checkIdStatusSaga } from '../identifications/statusSaga';
import { getCustomerOfferSaga, updateCustomerKYCSaga } from './offer';
import { fetchCustomerWalletSaga } from './wallet';

function* readCustomer(onFailure?: (error: unknown) => void) {
  yield* put(fetchCustomerRequest());
  try {
    yield* put(fetchCustomerSuccess(yield* call([velmora, 'getCustomer'])));
    return true;
  } catch (error) {
    yield* put(fetchCustomerFailure(error));
    onFailure?.(error);
    return false;
  }
}

/** Shows its own failure, so its caller always goes on. Gives whether the customer was read. */
export function* fetchCustomerSaga() {
  return yield* whileLoading('fetchCustomer', () => readCustomer(HandleErrorService.showToastError));
}

export function* customerSaga() {
  yield* onEvery(fetchCustomer, () => readCustomer());
  yield* onEvery(fetchCustomerWallet, fetchCustomerWalletSaga);
  yield* onEvery(getCustomerOffer, getCustomerOfferSaga);
  yield* onEvery(updateCustomerKYC, updateCustomerKYCSaga);
  yield* onEvery(getDocumentCheck, initValidateIndividualSaga);
  yield* onEvery(confirmPersonalInfo, confirmPersonalInfoSaga);
  yield* onEvery(submitSelfie, submitSelfieSaga);
  yield* onEvery(finalizeValidateIndividual, finalizeValidateIndividualSaga);
  yield* onEvery(checkIdStatus, checkIdStatusSaga);
}
