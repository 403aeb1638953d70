import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import * as texts from '@/i18n/translator';
import { appStore } from '@test/appStore';

import { setIdentificationTimestamp } from '../../../state';
import { useProcessCountdown } from './countdown';

async function countdown(secondsAgo: number | null, restsAt = 0) {
  const store = await appStore();
  jest.useFakeTimers();
  store.dispatch(setIdentificationTimestamp(secondsAgo === null ? null : Date.now() - secondsAgo * 1000));
  const { result } = renderHook(() => useProcessCountdown(restsAt), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  return result;
}

const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each([
  [30, { secondsLeft: 60, isOver: false, percent: expect.closeTo(33.3, 0) }],
  [200, { secondsLeft: -110, isOver: true, percent: 100 }],
  [null, { secondsLeft: 90, isOver: false, percent: 0 }],
])('a check of %p seconds ago', async (secondsAgo, expected) => {
  expect((await countdown(secondsAgo)).current).toEqual(expected);
});

test('a count that rests at -1 is not over at 0', async () => {
  const count = await countdown(87, -1);
  pass(3);
  expect(count.current).toMatchObject({ secondsLeft: 0, isOver: false });
  pass(1);
  expect(count.current.isOver).toBe(true);
});

test('time in the background counts, though no timer ran', async () => {
  const count = await countdown(0);
  jest.setSystemTime(Date.now() + 89_000);
  pass(1);
  expect(count.current).toEqual({ secondsLeft: 0, isOver: true, percent: 100 });
});

test('a label that is no number counts as 130 seconds', async () => {
  jest.spyOn(texts, 't').mockReturnValue('soon');
  expect((await countdown(0)).current.secondsLeft).toBe(130);
});
