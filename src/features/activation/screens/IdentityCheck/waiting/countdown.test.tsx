import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { signUpReducer } from '@/app/store/signUp';
import { setIdentificationTimestamp } from '@/features/account/state';
import { mergeTranslation, rebuildTables } from '@/i18n/state';

import { useProcessCountdown } from './countdown';

function countdown(secondsAgo: number | null, restsAt = 0) {
  const store = configureStore({ reducer: { signUp: signUpReducer } });
  jest.useFakeTimers();
  store.dispatch(setIdentificationTimestamp(secondsAgo === null ? null : Date.now() - secondsAgo * 1000));
  const { result } = renderHook(() => useProcessCountdown(restsAt), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  return result;
}

const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

afterEach(() => {
  rebuildTables();
  jest.useRealTimers();
});

test.each([
  [30, { secondsLeft: 60, isOver: false, percent: expect.closeTo(33.3, 0) }],
  [200, { secondsLeft: -110, isOver: true, percent: 100 }],
  [null, { secondsLeft: 90, isOver: false, percent: 0 }],
])('a check of %p seconds ago', (secondsAgo, expected) => {
  expect(countdown(secondsAgo).current).toEqual(expected);
});

test('a countdown to -1 is not over at 0', () => {
  const count = countdown(87, -1);
  pass(3);
  expect(count.current).toMatchObject({ secondsLeft: 0, isOver: false });
  pass(1);
  expect(count.current.isOver).toBe(true);
});

test('time in the background counts, although no timer runs there', () => {
  const count = countdown(0);
  jest.setSystemTime(Date.now() + 89_000);
  pass(1);
  expect(count.current).toEqual({ secondsLeft: 0, isOver: true, percent: 100 });
});

test('a label that is no number counts as 130 seconds', () => {
  mergeTranslation({ idVerificationProcessTime: 'soon' }, 'en');
  expect(countdown(0).current.secondsLeft).toBe(130);
});
