import { runSaga, stdChannel } from 'redux-saga';

import { setLoading } from '@/services/loadingStatus';
import { watchOwnSteps } from '@/services/navigation';
import { rateApp } from '@/services/rateApp';
import { storeWithLines } from '@test/lines';

import { fetchUsagesSuccess } from '../usage/actions';
import { dismissSnackbar } from './actions';
import { celebratePurchase } from './celebratePurchase';
import { snackbarSelector } from './selectors';

jest.mock('@/services/rateApp');
jest.mock('@/services/navigation', () => ({
  ...jest.requireActual('@/services/navigation'),
  watchOwnSteps: jest.fn(),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.clearAllMocks();
});

/** While the page reads the line anew. */
function celebrate({ awaitsPage = false, asksForRating = true, hasGoneOn = false } = {}) {
  jest.mocked(watchOwnSteps).mockReturnValue(() => hasGoneOn);
  const store = storeWithLines();
  store.dispatch(setLoading('dashboard', true));
  const channel = stdChannel();
  void runSaga({ ...store, channel }, celebratePurchase, { text: 'It is active', awaitsPage, asksForRating });
  const dispatch = (action: Parameters<typeof store.dispatch>[0]) => channel.put(store.dispatch(action));
  async function isToldAfter(time: number) {
    await jest.advanceTimersByTimeAsync(time);
    return snackbarSelector(store.getState()).visibility;
  }
  return { dispatch, isToldAfter };
}

test('one that the old page would contradict is told as soon as that has been read anew', async () => {
  const { dispatch, isToldAfter } = celebrate({ awaitsPage: true });
  expect(await isToldAfter(3000)).toBe(false);
  dispatch(setLoading('dashboard', false));
  dispatch(fetchUsagesSuccess([]));
  expect(await isToldAfter(500)).toBe(true);
  dispatch(dismissSnackbar());
});

test.each([true, false])('a purchase is told on a slow network, too; it waits for the page: %s', async awaitsPage => {
  const { dispatch, isToldAfter } = celebrate({ awaitsPage });
  expect(await isToldAfter(6000)).toBe(true);
  dispatch(dismissSnackbar());
});

test.each([
  ['whoever has waited for it, and is still there', {}, 1],
  ['nobody who has gone on', { hasGoneOn: true }, 0],
  ['nobody for whom none is wanted', { asksForRating: false }, 0],
])('a rating is asked of %s, after the notice has gone', async (_, circumstances, times) => {
  const { dispatch, isToldAfter } = celebrate(circumstances);
  expect(await isToldAfter(3000)).toBe(true);
  expect(rateApp).not.toHaveBeenCalled();
  dispatch(dismissSnackbar());
  expect(rateApp).toHaveBeenCalledTimes(times);
});
