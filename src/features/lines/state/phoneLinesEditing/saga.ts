import { call, put, select } from 'typed-redux-saga';

import { subscriptionsSelector } from '@/features/dashboard/state';
import { velmora, type SubscriptionLine } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { onEvery, type AppThunk } from '@/services/store';

import { fetchPhoneLinesSuccess, updatePhoneLineAlias, updatePhoneLines, updatePhoneLineSuccess } from './actions';
import { editedLinesSelector, joinedBy } from './selectors';

/** Names a line and saves the list. A suspended line isn't in it, and joins its end. */
export const renameLine =
  (line: SubscriptionLine, alias: string): AppThunk =>
  (dispatch, getState) => {
    if (!line.number) return;
    dispatch(fetchPhoneLinesSuccess(joinedBy(editedLinesSelector(getState()), [line])));
    dispatch(updatePhoneLineAlias(line.number, alias));
    dispatch(updatePhoneLines());
  };

/** Gives the editing list the names that the subscriptions have. Its order is newer than theirs, and stays. */
function* resetPhoneLines() {
  const stored = (yield* select(subscriptionsSelector)).map(({ line }) => line);
  const edited = yield* select(editedLinesSelector);
  yield* put(fetchPhoneLinesSuccess(edited.flatMap(line => stored.find(({ number }) => number === line.number) ?? [])));
}

function* updatePhoneLinesSaga() {
  const lines = yield* select(editedLinesSelector);
  try {
    yield* call([velmora, 'changePhoneLinesPreferences'], lines);
    yield* put(updatePhoneLineSuccess(lines));
  } catch (error) {
    yield* resetPhoneLines();
    HandleErrorService.showToastError(error);
  }
}

export function* phoneLinesEditingSaga() {
  yield* onEvery(updatePhoneLines, updatePhoneLinesSaga);
}
