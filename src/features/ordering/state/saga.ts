import { loginDuringSignUp } from '@/features/account/state';
import { unlessPaymentRuns } from '@/features/payments/state';
import { onEvery } from '@/services/store';

import {
  confirmPlan,
  initializeSignUp,
  initSimReplacement,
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

export function* orderingSaga() {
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
  yield* deliveryAddressSaga();
  yield* deliveryMethodSaga();
  yield* availablePhoneNumbersSaga();
}
