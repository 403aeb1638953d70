/*
 * Runs the celebratePurchase saga against a real store under fake timers, and checks when the
 * notice shows and whether a rating is asked for. The saga listens on a channel of the test's own,
 * so an action wakes it only if it goes through the `dispatch` that celebrate returns.
 */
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
// Only watchOwnSteps is replaced, so that a test can decide whether the customer has gone on. The
// rest of the module stays real.
jest.mock('@/services/navigation', () => ({
  ...jest.requireActual('@/services/navigation'),
  watchOwnSteps: jest.fn(),
}));

beforeEach(() => jest.useFakeTimers());
// Clearing the mocks resets the calls of rateApp, which the last tests count from zero.
afterEach(() => {
  jest.useRealTimers();
  jest.clearAllMocks();
});

/** Celebrates a purchase while the page loads the line again. */
function celebrate({ awaitsPage = false, asksForRating = true, hasGoneOn = false } = {}) {
  // Has to be set before the saga starts, because the saga calls watchOwnSteps first.
  jest.mocked(watchOwnSteps).mockReturnValue(() => hasGoneOn);
  const store = storeWithLines();
  store.dispatch(setLoading('dashboard', true));
  const channel = stdChannel();
  void runSaga({ ...store, channel }, celebratePurchase, { text: 'It is active', awaitsPage, asksForRating });
  // The store handles the action before the channel passes it on. In the other order the saga
  // would wake, select the old state and go on waiting.
  const dispatch = (action: Parameters<typeof store.dispatch>[0]) => channel.put(store.dispatch(action));
  async function isToldAfter(time: number) {
    await jest.advanceTimersByTimeAsync(time);
    return snackbarSelector(store.getState()).visibility;
  }
  return { dispatch, isToldAfter };
}

test('a notice that waits for the page shows as soon as the line has been read again', async () => {
  const { dispatch, isToldAfter } = celebrate({ awaitsPage: true });
  // After 3000 ms the arrival time of 2000 is over, but only 1000 of the 3000 ms of patience. So
  // the notice is held back by the line that is still being read.
  expect(await isToldAfter(3000)).toBe(false);
  dispatch(setLoading('dashboard', false));
  dispatch(fetchUsagesSuccess([]));
  expect(await isToldAfter(500)).toBe(true);
  dispatch(dismissSnackbar());
});

test.each([true, false])('the notice also shows on a slow network, with awaitsPage: %s', async awaitsPage => {
  const { dispatch, isToldAfter } = celebrate({ awaitsPage });
  // The longest wait is 2000 + 3000 = 5000 ms, so 6000 is enough even though the loading never
  // ends here.
  expect(await isToldAfter(6000)).toBe(true);
  dispatch(dismissSnackbar());
});

test.each([
  ['has waited for the purchase', {}, 1],
  ['has opened another page', { hasGoneOn: true }, 0],
  ['is not to be asked', { asksForRating: false }, 0],
])(
  'a customer who %s, with %j, is asked %d times for a rating, and only after the notice',
  async (_, circumstances, times) => {
    const { dispatch, isToldAfter } = celebrate(circumstances);
    expect(await isToldAfter(3000)).toBe(true);
    expect(rateApp).not.toHaveBeenCalled();
    // Dismissing the notice lets the saga go on to the rating, with no timer in between.
    dispatch(dismissSnackbar());
    expect(rateApp).toHaveBeenCalledTimes(times);
  },
);
