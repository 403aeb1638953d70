import { fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { ScrollView } from 'react-native';

import { NumberWheelPicker, type Wheel } from './NumberWheelPicker';

const numbers = ['0128881000', '0128881007', '0128881014'].map(phoneNumber => ({ ouid: phoneNumber, phoneNumber }));

afterEach(() => jest.useRealTimers());

test('a rolling wheel knows the row between its rules, and reports only the one on which it rests', () => {
  jest.useFakeTimers();
  const wheel = createRef<Wheel>();
  const onValueChange = jest.fn();
  render(<NumberWheelPicker ref={wheel} numbers={numbers} selectedIndex={0} onValueChange={onValueChange} />);

  const rows = [29, 30, 400, 65].map(y => {
    fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), { nativeEvent: { contentOffset: { y } } });
    jest.advanceTimersByTime(50);
    return wheel.current?.rowBetweenTheRules();
  });
  expect(rows).toEqual([0, 1, 2, 1]);
  expect(onValueChange).not.toHaveBeenCalled();

  jest.runAllTimers();
  expect(onValueChange.mock.calls).toEqual([[1]]);
});
