/*
 * Tests the store as a whole: what outlives a reset or a restart, and how workers behave when they
 * fail, are cancelled or are overtaken. Each test builds a real store around small sample slices
 * and drives it by dispatching actions and moving a fake clock. The storage and the toast live
 * outside the store, so they are cleared before each test.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';
import { all, call, delay, put, take } from 'typed-redux-saga';

import { storage } from '@/device/phone/storage';
import { preview } from '@/device/standIns/preview';
import { initialState, isLoadingSelector, loadingStatusReducer } from '@/services/loadingStatus';
import { onEvery, onLatest, resetCustomerData, whileLoading } from '@/services/store';
import { Toast, toastOutlet } from '@/services/toast';

import { createStore } from './createStore';
import type { WatcherTable } from './rootSaga';
import { keptSlices } from './slices';

const write = createAction<string>('WRITE');
const load = createAction<{ text: string; after: number }>('LOAD');
const fail = createAction('FAIL');

/**
 * One `write` changes all the slices that use this reducer. Whatever differs between them
 * afterwards comes from the keeping and resetting, not from the action.
 */
const sample = createReducer({ text: '' }, builder => builder.addCase(write, (_, { payload }) => ({ text: payload })));
/**
 * `customer` stands for the slices that are reset. The other samples use names from the real
 * `keptSlices`, so the tests check the app's own list.
 */
const slices = {
  customer: sample,
  localization: sample,
  theme: sample,
  events: sample,
  yourOrders: sample,
  loadingStatus: loadingStatusReducer,
};

/**
 * Starts a store as the app does after a launch. Calling it twice in a test imitates a restart,
 * because both stores share the storage.
 */
async function start(watchers: WatcherTable = {}) {
  const built = createStore({ slices, keptSlices, watchers });
  // Moving the clock by zero still runs pending promises, which is enough to read the stored
  // state. Without it a test could write before the read has ended.
  await jest.advanceTimersByTimeAsync(0);
  expect(built.persistor.getState().bootstrapped).toBe(true);
  return built;
}

/**
 * Takes `after` milliseconds before it writes, so a test can place a reset, a failure or a newer
 * request inside that time.
 */
function* loadSaga({ payload }: ReturnType<typeof load>) {
  yield* whileLoading('dashboard', function* () {
    yield* delay(payload.after);
    yield* put(write(payload.text));
  });
}

const onlyKept = (text: string) => ({
  customer: { text: '' },
  localization: { text },
  theme: { text },
  events: { text },
  yourOrders: { text },
});

beforeEach(async () => {
  jest.useFakeTimers();
  Toast.hide();
  // All kept slices are stored in this one record. If it stayed, the next test would start with
  // the texts of the last one.
  await storage.remove('root');
});

describe('the kept slices', () => {
  it('are the only ones that survive a reset', async () => {
    const { store } = await start();
    store.dispatch(write('mine'));
    store.dispatch(resetCustomerData());
    expect(store.getState()).toMatchObject(onlyKept('mine'));
  });

  it('are the only ones that come back after a restart', async () => {
    const { store, persistor } = await start();
    store.dispatch(write('mine'));
    // Forces the pending write out, as the second store can only read what has reached the
    // storage.
    await persistor.flush();
    expect((await start()).store.getState()).toMatchObject(onlyKept('mine'));
  });

  // The cases are a record that isn't JSON, a record that is `null`, a readable record with one
  // unreadable slice, and a read that fails. In the third, the slice is itself JSON text inside
  // the record, so it is parsed separately.
  it.each(['{broken', 'null', '{"theme":"{broken"}', new Error('blocked')])('start empty from %s', async stored => {
    jest.spyOn(console, 'log').mockImplementation();
    preview.answers['storage.get'] = stored;
    expect((await start()).store.getState()).toMatchObject(onlyKept(''));
  });

  it.each([
    ['fails', new Error('locked')],
    ['is too slow', new Promise(() => {})],
  ])('stay as they are stored when their read %s', async (_, answer) => {
    const { store, persistor } = await start();
    store.dispatch(write('mine'));
    await persistor.flush();

    preview.answers['storage.get'] = answer;
    // Calls `createStore` directly, because `start` expects the read to have ended at once, and
    // the second answer never comes.
    const unread = createStore({ slices, keptSlices, watchers: {} });
    await jest.advanceTimersByTimeAsync(5000);
    unread.store.dispatch(write('new'));
    await unread.persistor.flush();
    delete preview.answers['storage.get'];
    // Finding "mine" and not "new" proves that a store that couldn't read the record didn't write
    // over it either.
    expect((await start()).store.getState()).toMatchObject(onlyKept('mine'));
  });
});

describe('workers', () => {
  it('go on when one of them fails, and the failure is shown', async () => {
    const { store } = await start({
      *sampleSaga() {
        yield* onEvery(fail, () => Promise.reject({ status: 503 }));
        yield* onEvery(load, loadSaga);
      },
    });
    // This load is still waiting when the other worker fails, so its text arrives at 100 ms only
    // if the failure left it alone.
    store.dispatch(load({ text: 'running', after: 100 }));
    store.dispatch(fail());
    await jest.advanceTimersByTimeAsync(100);
    expect(toastOutlet.current()).toMatchObject({ error: true, message: expect.stringContaining('some issues') });
    expect(store.getState().customer.text).toBe('running');
  });

  it('react again, after a pause, when their watcher has failed', async () => {
    const started = jest.fn();
    const { store } = await start({
      *brittleSaga() {
        started();
        yield* take(fail.type);
        throw new Error('broken');
      },
    });
    store.dispatch(fail());
    expect(started).toHaveBeenCalledTimes(1);
    // Matches the pause of 1000 ms in `rootSaga`. The watcher has thrown by now, and its second
    // start must wait that long.
    await jest.advanceTimersByTimeAsync(1000);
    expect(started).toHaveBeenCalledTimes(2);
  });

  it('store nothing after a reset and leave the next session clean', async () => {
    const { store } = await start({ sampleSaga: () => onEvery(load, loadSaga) });
    store.dispatch(load({ text: 'late', after: 100 }));
    // The reset comes while the worker waits, 100 ms before its write. It must cancel the worker
    // and also take back its loading status.
    store.dispatch(resetCustomerData());
    await jest.advanceTimersByTimeAsync(100);
    expect(store.getState().customer.text).toBe('');
    expect(store.getState().loadingStatus).toEqual(initialState);

    // A second load shows that only the worker was cancelled: its watcher still listens.
    store.dispatch(load({ text: 'next', after: 100 }));
    await jest.advanceTimersByTimeAsync(100);
    expect(store.getState().customer.text).toBe('next');
    expect(isLoadingSelector(store.getState(), 'dashboard')).toBe(false);
  });

  it('survive a reset if they are registered with survivesReset', async () => {
    const { store } = await start({ sampleSaga: () => onEvery(load, loadSaga, { survivesReset: true }) });
    store.dispatch(load({ text: 'kept', after: 100 }));
    store.dispatch(resetCustomerData());
    await jest.advanceTimersByTimeAsync(100);
    // `theme` was empty at the time of the reset, so this text can only come from the worker that
    // went on.
    expect(store.getState().theme.text).toBe('kept');
  });

  it('keep loading until the latest request has ended', async () => {
    const { store } = await start({ sampleSaga: () => onLatest(load, loadSaga) });
    store.dispatch(load({ text: 'first', after: 100 }));
    store.dispatch(load({ text: 'second', after: 200 }));
    // The first load would have written at 100 ms, and the second does so at 200. At 150 an empty
    // text shows that the first was cancelled, and its end mustn't clear the loading status of the
    // second.
    await jest.advanceTimersByTimeAsync(150);
    expect(store.getState()).toMatchObject({
      customer: { text: '' },
      loadingStatus: { dashboard: { isLoading: true } },
    });
  });

  it('do nothing more after a newer one has cancelled them', async () => {
    const texts: string[] = [];
    function* loadAndTell(action: ReturnType<typeof load>) {
      // `loadSaga` marks "dashboard" as loading too, so the same key is marked twice, one inside
      // the other. Both marks must be gone at the end.
      yield* whileLoading('dashboard', () => loadSaga(action));
      texts.push(action.payload.text);
    }
    const { store } = await start({ sampleSaga: () => onLatest(load, loadAndTell) });
    store.dispatch(load({ text: 'first', after: 100 }));
    store.dispatch(load({ text: 'second', after: 100 }));
    await jest.advanceTimersByTimeAsync(200);
    expect(texts).toEqual(['second']);
    expect(isLoadingSelector(store.getState(), 'dashboard')).toBe(false);
  });

  it('stop loading when a failure beside them cancels them', async () => {
    function* loadBesideFailure(action: ReturnType<typeof load>) {
      // When one branch of `all` fails, the others are cancelled. The load is then still in its
      // delay and has to clear its status on the way out.
      yield* all([call(loadSaga, action), call(() => Promise.reject(new Error('beside')))]);
    }
    const { store } = await start({ sampleSaga: () => onEvery(load, loadBesideFailure) });
    store.dispatch(load({ text: 'never', after: 100 }));
    await jest.advanceTimersByTimeAsync(0);
    expect(isLoadingSelector(store.getState(), 'dashboard')).toBe(false);
  });
});
