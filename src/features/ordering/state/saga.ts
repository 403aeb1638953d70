import { fork } from 'typed-redux-saga';

import { goToNextActivationPageSaga } from '@/features/activation/state';
import { paymentSaga } from '@/features/payments/state';
import { onEvery } from '@/services/store';

import { goToNextActivationPage } from './actions';
import { availablePhoneNumbersSaga } from './availablePhoneNumbers/saga';
import {
  resendEmail,
  triggerEmailValidation,
  triggerEmailValidationDuringActivate,
  triggerEmailValidationDuringOrderSIM,
  validateEmail,
  validateEmailDuringActivate,
  validateEmailDuringOrderSIM,
} from './registration/actions';
import { resendEmailSaga, triggerEmailValidationSaga, validateEmailSaga } from './registration/saga';

/** The one table of the workers of registration, ordering and activation. */
export function* signUpSaga() {
  yield* onEvery(triggerEmailValidation, triggerEmailValidationSaga);
  yield* onEvery(triggerEmailValidationDuringOrderSIM, triggerEmailValidationSaga);
  yield* onEvery(triggerEmailValidationDuringActivate, triggerEmailValidationSaga);
  yield* onEvery(resendEmail, resendEmailSaga);
  yield* onEvery(validateEmail, validateEmailSaga);
  yield* onEvery(validateEmailDuringOrderSIM, validateEmailSaga);
  yield* onEvery(validateEmailDuringActivate, validateEmailSaga);
  yield* onEvery(goToNextActivationPage, goToNextActivationPageSaga);
  yield* fork(paymentSaga);
  yield* fork(availablePhoneNumbersSaga);
}
