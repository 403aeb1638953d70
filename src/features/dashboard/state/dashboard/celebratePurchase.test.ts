import { runSaga, stdChannel } from 'redux-saga';

import { openDialogs } from '@/device/phone/openDialogs';
import { setLoading } from '@/services/loadingStatus';
import { watchOwnSteps } from '@/services/navigation';
import { rateApp } from '@/services/rateApp';
import { storeWithLines } from '@test/lines';

import { fetchUsagesRequest, fetchUsagesSuccess } from '../usage/actions';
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

function celebrate({ awaitsPage = false, asksForRating = true, hasGoneOn = false } = {}) {
  jest.mocked(watchOwnSteps).mockReturnValue(() => hasGoneOn);
  const store = storeWithLines();
  store.dispatch(setLoading('dashboard', true));
  const channel = stdChannel();
  void runSaga({ ...store, channel }, celebratePurchase, { text: 'It is active', awaitsPage, asksForRating });
  const isToldAfter = async (action: Parameters<typeof store.dispatch>[0]) => {
    store.dispatch(action);
    await jest.advanceTimersByTimeAsync(5000);
    return snackbarSelector(store.getState()).visibility;
  };
  return { channel, isToldAfter };
}

test('a purchase is told on a slow network, too', async () => {
  const { isToldAfter } = celebrate();
  expect(await isToldAfter(fetchUsagesRequest())).toBe(true);
});

test('one that the old page would contradict is told once that has been read anew', async () => {
  const { isToldAfter } = celebrate({ awaitsPage: true });
  expect(await isToldAfter(fetchUsagesRequest())).toBe(false);
  expect(await isToldAfter(setLoading('dashboard', false))).toBe(false);
  expect(await isToldAfter(fetchUsagesSuccess([]))).toBe(true);
});

test.each([
  ['whoever has waited for it, and is still there', {}, 1],
  ['nobody who has gone on', { hasGoneOn: true }, 0],
  ['nobody for whom none is wanted', { asksForRating: false }, 0],
])('a rating is asked of %s, after the notice has gone', async (_, circumstances, times) => {
  const { channel, isToldAfter } = celebrate(circumstances);
  expect(await isToldAfter(setLoading('dashboard', false))).toBe(true);
  expect(rateApp).not.toHaveBeenCalled();
  channel.put(dismissSnackbar());
  expect(rateApp).toHaveBeenCalledTimes(times);
});

test('a rating lies over no question that has been opened meanwhile', async () => {
  let answer = () => {};
  const answered = openDialogs.until(() => new Promise<void>(resolve => (answer = resolve)));
  const { channel, isToldAfter } = celebrate();
  expect(await isToldAfter(setLoading('dashboard', false))).toBe(true);
  channel.put(dismissSnackbar());
  expect(rateApp).not.toHaveBeenCalled();
  answer();
  await answered;
});
