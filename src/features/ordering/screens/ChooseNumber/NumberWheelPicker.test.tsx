import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { ScrollView } from 'react-native';
import { Provider } from 'react-redux';

import { platform } from '@/config/platform';
import { velmora } from '@/platform';
import { appStore, untilLoaded } from '@test/appStore';

import { currentPhoneNumberSelector, phoneNumbersSelector } from '../../state';
import { ChooseNumberView } from './ChooseNumberView';
import { NumberWheelPicker, type Wheel } from './NumberWheelPicker';

const numbersFrom = (first: number, count: number) =>
  Array.from({ length: count }, (_, index) => String(first + index)).map(ouid => ({ ouid, phoneNumber: `012${ouid}` }));

const onWheel = (event: string, y = 0) =>
  fireEvent(screen.getByRole('radio', { checked: true }), event, { nativeEvent: { contentOffset: { y } } });

/** Turns the wheel by hand. */
function roll(y: number) {
  onWheel('scrollBeginDrag');
  onWheel('scroll', y);
  onWheel('scrollEndDrag');
}

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a rolling wheel stops on its middle row, and reports only the row on which it comes to rest', () => {
  jest.useFakeTimers();
  const wheel = createRef<Wheel>();
  const onValueChange = jest.fn();
  render(<NumberWheelPicker ref={wheel} numbers={numbersFrom(1, 3)} selectedIndex={0} onValueChange={onValueChange} />);
  const { scrollTo } = screen.UNSAFE_getByType(ScrollView).instance;

  const rows = [29, 30, 400, 65].map(y => {
    roll(y);
    jest.advanceTimersByTime(50);
    return wheel.current?.stop();
  });
  expect(rows).toEqual([0, 1, 2, 1]);
  expect(scrollTo.mock.calls).toEqual(rows.map(row => [{ y: Number(row) * 60, animated: false }]));
  expect(onValueChange).not.toHaveBeenCalled();

  jest.runAllTimers();
  expect(onValueChange.mock.calls).toEqual([[1]]);
});

test("only the customer's hand chooses a number, not a screen reader that scrolls to read the next one", () => {
  jest.useFakeTimers();
  const wheel = createRef<Wheel>();
  const onValueChange = jest.fn();
  render(<NumberWheelPicker ref={wheel} numbers={numbersFrom(1, 9)} selectedIndex={2} onValueChange={onValueChange} />);

  onWheel('scroll', 300);
  jest.runAllTimers();
  expect([wheel.current?.stop(), onValueChange.mock.calls]).toEqual([2, []]);

  onWheel('scrollBeginDrag');
  onWheel('scroll', 60);
  // The finger rests on the wheel for a while, and then goes on.
  jest.runAllTimers();
  onWheel('scroll', 180);
  onWheel('scrollEndDrag');
  onWheel('scroll', 240);
  jest.runAllTimers();
  expect(onValueChange.mock.calls).toEqual([[1], [4]]);

  onWheel('scroll', 0);
  jest.runAllTimers();
  expect([wheel.current?.stop(), onValueChange.mock.calls.length]).toEqual([4, 2]);
});

test('a removed wheel reports no row, although the browser sends its last scroll event late', () => {
  jest.useFakeTimers();
  const onValueChange = jest.fn();
  render(<NumberWheelPicker numbers={numbersFrom(1, 3)} selectedIndex={2} onValueChange={onValueChange} />);
  const { onScroll } = screen.UNSAFE_getByType(ScrollView).props;
  onWheel('scrollBeginDrag');
  screen.unmount();
  onScroll({ nativeEvent: { contentOffset: { y: 0 } } });
  jest.runAllTimers();
  expect(onValueChange).not.toHaveBeenCalled();
});

test('a wheel that comes to rest while other numbers load selects none of the old ones', async () => {
  // On Android, the worker pauses between two lists.
  jest.replaceProperty(platform, 'os', 'ios');
  jest.spyOn(velmora, 'getAvailablePhoneNumbers').mockResolvedValue(numbersFrom(1000, 25));
  const store = await appStore();
  render(
    <Provider store={store}>
      <ChooseNumberView progress={{ step: 1, total: 2 }} goToNextPage={() => undefined} />
    </Provider>,
  );
  await act(() => untilLoaded(store, 'getAvailablePhoneNumbers'));

  jest.useFakeTimers();
  roll(300);
  act(() => jest.runAllTimers());
  roll(240);
  fireEvent.press(screen.getByText(/other numbers/i));
  act(() => jest.runAllTimers());
  const shown = phoneNumbersSelector(store.getState()).map(({ ouid }) => ouid);
  expect(shown[0]).toBe('1010');
  expect(currentPhoneNumberSelector(store.getState())).toBe(shown[2]);
});
