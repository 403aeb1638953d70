import { act, renderHook } from '@testing-library/react-native';

import { usePages } from './usePages';

const listOf = (length: number) => Array.from({ length }, (_, index) => index);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each([
  { when: 'the next page was on its way', before: 25, shown: 20 },
  { when: 'there was no next page', before: 10, shown: 20 },
  { when: 'the old list was empty', before: 0, shown: 10 },
])('shows $shown rows of a new list if the end of the old one was reached and $when', ({ before, shown }) => {
  const { result, rerender } = renderHook(usePages<number>, { initialProps: listOf(before) });
  act(() => result.current.onEndReached());
  rerender(listOf(25));
  expect(result.current.shown).toHaveLength(10);

  act(() => void jest.advanceTimersByTime(500));
  expect(result.current.shown).toHaveLength(shown);
});

it('keeps the rows that were shown if it can tell the rows apart', () => {
  const { result, rerender } = renderHook((items: number[]) => usePages(items, String), { initialProps: listOf(25) });
  act(() => result.current.onEndReached());
  act(() => void jest.advanceTimersByTime(500));
  rerender([-2, -1, ...listOf(25)]);
  expect(result.current.shown).toEqual([-2, -1, ...listOf(20)]);
});
