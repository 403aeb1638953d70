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
 * For a customer who gives a registration up and signs in instead. Their next order would be written into the
 * registration's, and its mails would go to an address that nobody has confirmed.
 */
function* forgetRegistration() {
  if (!(yield* select(hasLoginInfoSelector))) return;
  yield* put(setLogin({ email: '', password: '' }));
  yield* put(setOrderUuid(null));
}

/** For every page on which a customer signs in. A wrong password is no reason to leave it, and stands on its form. */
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
    // The checkout asks for it too, once everything else has been chosen.
    if (yield* select(deliveryMethodSelector)) navigate('confirmPlan');
    else openPageAfterAccount(yield* select((state: RootState) => state));
  });
}
