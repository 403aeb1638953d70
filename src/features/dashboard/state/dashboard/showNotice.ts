import { put, take } from 'typed-redux-saga';

import { dismissSnackbar, showSnackbar } from './actions';

/** Shows a notice and waits until it has gone. Call it inside `inTurn`. */
export function* showNotice(text: string) {
  yield* put(showSnackbar(text));
  yield* take(dismissSnackbar.type);
}
