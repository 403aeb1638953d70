import { put, select } from 'typed-redux-saga';

import { setLogin } from '../login/actions';
import { hasLoginInfoSelector } from '../login/selectors';
import { setOrderUuid } from '../order/actions';

/**
 * For a customer who gives a registration up and signs in instead. Their next order would be written into the
 * registration's, and its mails would go to an address that nobody has confirmed.
 */
export function* forgetRegistration() {
  if (!(yield* select(hasLoginInfoSelector))) return;
  yield* put(setLogin({ email: '', password: '' }));
  yield* put(setOrderUuid(null));
}
