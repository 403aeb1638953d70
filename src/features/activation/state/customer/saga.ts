import { loginDuringActivate } from '@/features/account/state';
import { onEvery } from '@/services/store';

import {
  checkIdStatus,
  confirmPersonalInfo,
  finalizeValidateIndividual,
  getDocumentCheck,
  submitSelfie,
} from '../identifications/actions';
import { confirmPersonalInfoSaga, initValidateIndividualSaga } from '../identifications/documentSaga';
import { finalizeValidateIndividualSaga, submitSelfieSaga } from '../identifications/selfieSaga';
import { checkIdStatusSaga } from '../identifications/statusSaga';
import { getCustomerOffer, getCustomerOfferSaga, updateCustomerKYC, updateCustomerKYCSaga } from './offer';
import { loginDuringActivateSaga } from './signIn';

/** The workers for the customer in an activation: her sign-in, her offer and her identity check. */
export function* customerDuringActivateSaga() {
  yield* onEvery(loginDuringActivate, loginDuringActivateSaga);
  yield* onEvery(getCustomerOffer, getCustomerOfferSaga);
  yield* onEvery(updateCustomerKYC, updateCustomerKYCSaga);
  yield* onEvery(getDocumentCheck, initValidateIndividualSaga);
  yield* onEvery(confirmPersonalInfo, confirmPersonalInfoSaga);
  yield* onEvery(submitSelfie, submitSelfieSaga);
  yield* onEvery(finalizeValidateIndividual, finalizeValidateIndividualSaga);
  yield* onEvery(checkIdStatus, checkIdStatusSaga);
}
