import { call, put, select } from 'typed-redux-saga';

import { getPreferenceDeviceId } from '@/device/phone/identity';
import {
  fetchPhoneLinesSuccess,
  isSubscriptionActive,
  reloadSubscriptions,
  saveAsFirstSubscription,
  subscriptionsSelector,
  updatePhoneLineSuccess,
} from '@/features/dashboard/state';
import { isRefused, velmora, type SubscriptionLine } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { isLoadingSelector } from '@/services/loadingStatus';
import { onEvery, whileLoading, type AppThunk } from '@/services/store';

import { updatePhoneLineAlias, updatePhoneLines } from './actions';
import { editedLinesSelector, joinedBy } from './selectors';

/** Renames a line and saves the list. A suspended line isn't in the list yet, so it is added at the end. */
export const renameLine =
  (line: SubscriptionLine, alias: string): AppThunk =>
  (dispatch, getState) => {
    if (!line.number) return;
    dispatch(fetchPhoneLinesSuccess(joinedBy(editedLinesSelector(getState()), [line])));
    dispatch(updatePhoneLineAlias(line.number, alias));
    dispatch(updatePhoneLines());
  };

const isSameList = (a: readonly SubscriptionLine[], b: readonly SubscriptionLine[]) =>
  JSON.stringify(a) === JSON.stringify(b);

function* withStoredNames(lines: readonly SubscriptionLine[]) {
  const stored = (yield* select(subscriptionsSelector)).map(({ line }) => line);
  return lines.map(line => ({ ...line, alias: stored.find(({ number }) => number === line.number)?.alias ?? '' }));
}

/** Undoes the refused names, except on a line that was renamed again since. Returns the list that the platform has. */
function* restoreNames(refused: readonly SubscriptionLine[]) {
  const stored = yield* withStoredNames(refused);
  const restored = (yield* select(editedLinesSelector)).map(line => {
    const at = refused.findIndex(({ number, alias }) => number === line.number && alias === line.alias);
    return stored[at] ?? line;
  });
  yield* put(fetchPhoneLinesSuccess(restored));
  return stored;
}

/**
 * Saves until the platform has the newest list. Sends one list at a time, as the platform keeps the one that arrives
 * last. Changes during a save go into the next one.
 */
function* updatePhoneLinesSaga({ payload: { namesDevice } }: ReturnType<typeof updatePhoneLines>) {
  if (yield* select(isLoadingSelector, 'updatePhoneLines')) return;
  yield* whileLoading('updatePhoneLines', function* () {
    let lines: readonly SubscriptionLine[];
    do {
      lines = yield* select(editedLinesSelector);
      try {
        const deviceId = namesDevice ? yield* call(getPreferenceDeviceId) : undefined;
        yield* call([velmora, 'changePhoneLinesPreferences'], lines, deviceId);
        yield* put(updatePhoneLineSuccess(lines));
      } catch (error) {
        // Without an answer, the platform may still have saved the names, so read them again.
        if (!isRefused(error)) yield* call(reloadSubscriptions);
        const stored = yield* restoreNames(lines);
        // If only the order of the lines wasn't saved, show no error: the chosen line is current anyway.
        if (!isSameList(stored, lines)) HandleErrorService.showToastError(error);
        lines = stored;
      }
    } while (!isSameList(lines, yield* select(editedLinesSelector)));
  });
}

function* saveAsFirstSubscriptionSaga({ payload: { subscription } }: ReturnType<typeof saveAsFirstSubscription>) {
  if (!isSubscriptionActive(subscription)) return;

  const lines = yield* select(editedLinesSelector);
  const chosen = lines.filter(({ number }) => number === subscription.line.number);
  yield* put(fetchPhoneLinesSuccess([...chosen, ...lines.filter(line => !chosen.includes(line))]));
  yield* put(updatePhoneLines({ namesDevice: true }));
}

export function* phoneLinesEditingSaga() {
  yield* onEvery(saveAsFirstSubscription, saveAsFirstSubscriptionSaga);
  yield* onEvery(updatePhoneLines, updatePhoneLinesSaga);
}
