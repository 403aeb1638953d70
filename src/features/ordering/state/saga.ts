import { fork } from 'typed-redux-saga';

import {
  activateSimSaga,
  confirmSubscriptionDuringActivateSaga,
  confirmSubscriptionSelectionDuringActivateSaga,
  goToNextActivationPageSaga,
  installEsimSaga,
  simCardSaga,
} from '@/features/activation/state';
import { loginDuringSignUp } from '@/features/account/state';
import { paymentSaga, unlessPaymentRuns } from '@/features/payments/state';
import { onEvery } from '@/services/store';

import {
  activateSim,
  confirmPlan,
  confirmSubscriptionDuringActivate,
  confirmSubscriptionSelectionDuringActivate,
  goToNextActivationPage,
  initializeSignUp,
  initSimReplacement,
  installEsim,
  openOrderCheckout,
  redirectAfterOrderingSIM,
  submitOrderCheckout,
} from './actions';
import { availablePhoneNumbersSaga } from './availablePhoneNumbers/saga';
import { deliveryAddressSaga } from './deliveryAddress/saga';
import { deliveryMethodSaga } from './deliveryMethod/saga';
import { loginDuringSignUpSaga } from './login/signIn';
import { openOrderCheckoutSaga, submitOrderCheckoutSaga } from './placement/checkout';
import { confirmSignUp } from './placement/confirmSignUp';
import { redirectAfterOrderingSIMSaga } from './placement/outcome';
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
import { initializeSignUpSaga, initSimReplacementSaga } from './start/saga';

/** The one table of the workers of registration, ordering and activation. */
export function* signUpSaga() {
  yield* onEvery(loginDuringSignUp, loginDuringSignUpSaga);
  yield* onEvery(triggerEmailValidation, triggerEmailValidationSaga);
  yield* onEvery(triggerEmailValidationDuringOrderSIM, triggerEmailValidationSaga);
  yield* onEvery(triggerEmailValidationDuringActivate, triggerEmailValidationSaga);
  yield* onEvery(resendEmail, resendEmailSaga);
  yield* onEvery(validateEmail, validateEmailSaga);
  yield* onEvery(validateEmailDuringOrderSIM, validateEmailSaga);
  yield* onEvery(validateEmailDuringActivate, validateEmailSaga);
  yield* onEvery(openOrderCheckout, openOrderCheckoutSaga);
  yield* onEvery(submitOrderCheckout, unlessPaymentRuns(submitOrderCheckoutSaga));
  yield* onEvery(confirmPlan, confirmSignUp);
  yield* onEvery(redirectAfterOrderingSIM, redirectAfterOrderingSIMSaga);
  yield* onEvery(initializeSignUp, initializeSignUpSaga);
  yield* onEvery(initSimReplacement, initSimReplacementSaga);
  yield* onEvery(activateSim, activateSimSaga);
  yield* onEvery(installEsim, installEsimSaga);
  yield* onEvery(goToNextActivationPage, () => goToNextActivationPageSaga());
  yield* onEvery(confirmSubscriptionSelectionDuringActivate, confirmSubscriptionSelectionDuringActivateSaga);
  yield* onEvery(confirmSubscriptionDuringActivate, confirmSubscriptionDuringActivateSaga);
  yield* fork(simCardSaga);
  yield* fork(paymentSaga);
  yield* fork(deliveryAddressSaga);
  yield* fork(deliveryMethodSaga);
  yield* fork(availablePhoneNumbersSaga);
}
