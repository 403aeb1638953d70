import { put, take } from 'typed-redux-saga';

import { dismissSnackbar, showSnackbar } from './actions';

/** For a worker that has its turn: shows a notice, and waits until it has gone. */
export function* showNotice(text: string) {
  yield* put(showSnackbar(text));
  yield* take(dismissSnackbar.type);
}
