import { call, put, select } from 'typed-redux-saga';

import {
  fetchCustomerSaga,
  loginCall,
  setOrderUuid,
  type Credentials,
  type loginDuringSignUp,
} from '@/features/account/state';
import { navigate, pageInFront } from '@/services/navigation';
import { whileLoading, type RootState } from '@/services/store';

import { deliveryMethodSelector } from '../deliveryMethod/selectors';
import { openPageAfterAccount } from '../order/steps';
import { setLogin } from './actions';
import { hasLoginInfoSelector } from './selectors';

/**
 * For a customer who has begun to register, but then signs in to an existing account. Without this, her next order
 * would change the order of the registration, and its mails would go to an unconfirmed email address.
 */
function* forgetRegistration() {
  if (!(yield* select(hasLoginInfoSelector))) return;
  yield* put(setLogin({ email: '', password: '' }));
  yield* put(setOrderUuid(null));
}

/** Signs the customer in. Every sign-in form uses this, and shows the error after a wrong password. */
export function* signIn(credentials: Credentials) {
  const answer = yield* call(loginCall, credentials, { bypassUnauthorizedRequestCheck: true });
  if (answer) yield* forgetRegistration();
  return answer;
}

export function* loginDuringSignUpSaga({ payload }: ReturnType<typeof loginDuringSignUp>) {
  yield* whileLoading('loginDuringSignUp', function* () {
    const page = pageInFront();
    if (!(yield* signIn(payload))) return;
    yield* call(fetchCustomerSaga);
    if (page.isLeft()) return;
    // The customer came from the checkout, which also asks her to sign in. By then she has chosen a delivery method.
    if (yield* select(deliveryMethodSelector)) navigate('confirmPlan');
    else openPageAfterAccount(yield* select((state: RootState) => state));
  });
}
