import type { PayloadAction } from '@reduxjs/toolkit';
import { call, delay, put, select } from 'typed-redux-saga';

import {
  fetchCustomerSaga,
  isLoggedInSelector,
  loginCall,
  orderUuidSelector,
  setOrderUuid,
  type Credentials,
} from '@/features/account/state';
import { fetchAllPlansSaga, fetchAvailableOptionsSaga } from '@/features/plans/state';
import { t } from '@/i18n';
import { velmora, type OrderAnswer } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { setSubmitErrors } from '@/services/forms';
import { getCurrentRoute, isOn, isOnEntryPage, navigate, pageInFront, replace, reset } from '@/services/navigation';
import { showEnd } from '@/services/showEnd';
import { whileLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import { setLogin, setValidationCode } from '../login/actions';
import { loginSelector } from '../login/selectors';
import { validateEmailForm, type MailedCode } from './actions';
import { dropAccountPages, flowOf, flowOfCodePage, type RegistrationFlow } from './flows';
import { registrationOutcome } from './outcome';

/** Milliseconds. The platform needs a moment before a new account can sign in. */
const LOGIN_DELAY = 1000;

/** Returns whether the sign-in worked. */
function* loginUser(credentials: Credentials) {
  const answer = yield* call(loginCall, credentials, { bypassUnauthorizedRequestCheck: true });
  if (!answer || !answer.externalId) return false;
  yield* call(fetchCustomerSaga);
  yield* put(setOrderUuid(null));
  return true;
}

/**
 * Signs in a new customer whose first sign-in, right after the mailed code, has failed. She can't order or pay without
 * it. Returns whether she is signed in now.
 */
export function* signInNewcomer() {
  if (yield* select(isLoggedInSelector)) return true;
  const { email, password } = yield* select(loginSelector);
  return password !== '' && (yield* loginUser({ email, password }));
}

/** Sends the stored credentials and code. Without a code, the platform mails one. With the right one, this signs in. */
function* registerUser() {
  const { email, password, validationCode = '' } = yield* select(loginSelector);
  const answer = yield* call([velmora, 'register'], {
    credentials: { email, password },
    orderUuid: yield* select(orderUuidSelector),
    notificationContact: email,
    orderCharacteristics: { validationCode },
  });
  if (answer?.status === 'VALIDATED') {
    yield* delay(LOGIN_DELAY);
    yield* loginUser({ email, password });
  } else {
    yield* put(setOrderUuid(answer?.uuid));
  }
  return answer;
}

/** Has a code mailed. Clears the stored code first, or the platform would check that one instead of mailing another. */
function* askForCode() {
  yield* put(setValidationCode());
  const isOldOrder = (yield* select(orderUuidSelector)) !== null;
  const answer = yield* call(registerUser);
  if (!isOldOrder || !answer?.errorCodeList?.includes('BAD_ORDER_VALIDATION_CODE')) return answer;
  // Too many wrong codes were entered for the earlier order, perhaps by another person. Begin a new order.
  yield* put(setOrderUuid(null));
  return yield* call(registerUser);
}

const showFailure = () => Toast.showError(t('error.default'));

/** Opens the success page, from which the customer can't go back to the form or the code page. */
function openSuccess({ navigator, success, standsAlone }: RegistrationFlow) {
  const params = { replaceRoute: true };
  if (standsAlone) {
    reset({ routes: [{ name: navigator, state: { routes: [{ name: success, params }] } }] });
  } else {
    replace(success, params);
    dropAccountPages();
  }
}

function showSuccess(flow: RegistrationFlow) {
  showEnd({
    // A customer who has an account by now belongs in the app, not on the welcome page.
    page: { isLeft: () => !isOn(flow.code, flow.create) && !(flow.standsAlone && isOnEntryPage()) },
    open: () => openSuccess(flow),
    done: t('SignUp.success.ready'),
  });
}

export function* triggerEmailValidationSaga(action: PayloadAction<Credentials>) {
  const flow = flowOf(action);
  const page = pageInFront();
  yield* whileLoading(flow.create, function* () {
    yield* put(setLogin(action.payload));
    const answer = yield* askForCode();
    yield* call(fetchAllPlansSaga);
    yield* call(fetchAvailableOptionsSaga);
    switch (registrationOutcome('create', answer)) {
      case 'emailUsed':
        yield* put(setSubmitErrors(flow.create, { error: t('SignUp.CreateAccount.emailAlreadyUsed') }));
        yield* put(setOrderUuid(null));
        break;
      case 'weakPassword':
        yield* put(setSubmitErrors(flow.create, { fields: { password: t('zxcvbn.warnings.strength') } }));
        break;
      case 'codeMailed':
        // If the customer has left the form, she can submit it again later and gets another code.
        if (!page.isLeft()) navigate(flow.code);
        break;
      case 'accepted':
        showSuccess(flow);
        break;
      default:
        showFailure();
    }
  });
}

function* completeRegistration(flow: RegistrationFlow, answer: OrderAnswer) {
  trackAnalyticsEvent('registration_success', { customerOuid: answer?.customerOuid });
  trackAnalyticsEvent('af_complete_registration', { af_registration_method: 'email' });
  // The activation needs an order of its own, even if the sign-in has failed.
  if (flow.navigator === 'activate') yield* put(setOrderUuid(null));
  showSuccess(flow);
}

/** The email may be used because the code was right and only the answer was lost. Then the typed password works. */
function* enterAccount(flow: RegistrationFlow, answer: OrderAnswer) {
  const { email, password } = yield* select(loginSelector);
  if (yield* loginUser({ email, password })) return yield* completeRegistration(flow, answer);
  yield* put(setSubmitErrors(validateEmailForm, { error: t('SignUp.CreateAccount.emailAlreadyUsed') }));
}

export function* validateEmailSaga(action: PayloadAction<MailedCode>) {
  const flow = flowOf(action);
  yield* whileLoading('validateEmail', function* () {
    yield* put(setValidationCode(action.payload.code));
    const answer = yield* call(registerUser);
    switch (registrationOutcome('code', answer)) {
      case 'wrongCode':
        yield* put(setSubmitErrors(validateEmailForm, { error: t('SignUp.ValidateEmail.invalidCode') }));
        yield* put(setValidationCode());
        break;
      case 'tooManyCodes':
        yield* put(setSubmitErrors(validateEmailForm, { error: t('SignUp.ValidateEmail.tooManyCodes') }));
        break;
      case 'emailUsed':
        yield* enterAccount(flow, answer);
        break;
      case 'accepted':
        yield* completeRegistration(flow, answer);
        break;
      default:
        showFailure();
    }
  });
}

export function* resendEmailSaga() {
  const flow = flowOfCodePage(getCurrentRoute()?.name);
  yield* put(setOrderUuid(null));
  const answer = yield* askForCode();
  const outcome = registrationOutcome('resend', answer);
  if (outcome === 'codeMailed') Toast.show(t('SignUp.ValidateEmail.modal.resendSuccess'));
  else if (outcome === 'emailUsed') yield* enterAccount(flow, answer);
  else showFailure();
}
