import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { DigitsInput } from './DigitsInput';
import { HoshiInput } from './HoshiInput';
import { ProgressBar } from './ProgressBar';
import { SearchInput } from './SearchInput';
import { Slider } from './Slider';
import { StepProgressBar } from './StepProgressBar';

const hidden = { includeHiddenElements: true };
const inputOf = (value: string) => ({
  name: 'code',
  value,
  onChange: jest.fn(),
  onFocus: jest.fn(),
  onBlur: jest.fn(),
});

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('HoshiInput', () => {
  test.each([
    { touched: false, hideError: false, invalid: false, message: false },
    { touched: true, hideError: false, invalid: true, message: true },
    { touched: true, hideError: true, invalid: true, message: false },
  ])('with an error: %j', ({ touched, hideError, invalid, message }) => {
    render(
      <HoshiInput input={inputOf('')} meta={{ touched, error: 'Wrong' }} hideError={hideError} placeholder="Code" />,
    );
    expect(screen.getByLabelText('Code')).toHaveProp('aria-invalid', invalid);
    expect(Boolean(screen.queryByRole('alert', { name: 'Wrong' }))).toBe(message);
  });

  test("the screen's settings win over the type's, and the form's handlers are called besides the screen's", () => {
    const input = inputOf('');
    const onBlur = jest.fn();
    render(
      <HoshiInput
        {...{ input, onBlur }}
        meta={{ touched: false }}
        placeholder="Code"
        type="digits"
        keyboardType="phone-pad"
      />,
    );
    fireEvent(screen.getByLabelText('Code'), 'blur');
    expect(screen.getByLabelText('Code')).toHaveProp('keyboardType', 'phone-pad');
    expect([input.onBlur, onBlur].map(handler => handler.mock.calls.length)).toEqual([1, 1]);
  });
});

test.each([
  ['digits', '٤٨١۲۰۵', '481205', DigitsInput],
  ['text', 'A-१२', 'A-12', HoshiInput],
  ['text', 'Dato’ “A” 1–2—3', `Dato' "A" 1-2-3`, HoshiInput],
  ['text', '\u202aNo.\u00a05\u202c\n\tA', 'No. 5  A', HoshiInput],
  ['password', ' a١٢’\u00a0 ', ' a١٢’\u00a0 ', HoshiInput],
] as const)('a field of type "%s" reads "%s" as "%s"', (type, typed, read, Input) => {
  const input = inputOf('');
  const onChangeText = jest.fn();
  render(<Input {...{ input, type, onChangeText }} meta={{ touched: false }} maxLength={6} placeholder="Code" />);
  fireEvent.changeText(screen.getByPlaceholderText('Code'), typed);
  expect([input.onChange, onChangeText].map(handler => handler.mock.lastCall)).toEqual([[read], [read]]);
});

test('DigitsInput shows a digit in each box, and a tap on one focuses the field behind', () => {
  const ref = createRef<TextInput>();
  render(<DigitsInput ref={ref} input={inputOf('481')} meta={{ touched: false }} maxLength={6} />);
  expect(screen.getAllByText(/^\d$/, hidden).map(digit => digit.props.children)).toEqual(['4', '8', '1']);
  fireEvent.press(screen.getByText('8', hidden));
  expect(ref.current?.focus).toHaveBeenCalled();
});

test('DigitsInput takes a whole pasted code without its spaces, and nothing after it', () => {
  const input = inputOf('');
  render(<DigitsInput input={input} meta={{ touched: false }} maxLength={6} placeholder="Code" />);
  const field = screen.getByPlaceholderText('Code');
  expect(field).not.toHaveProp('maxLength', 6);
  fireEvent.changeText(field, ' 481 2057');
  expect(input.onChange).toHaveBeenCalledWith('481205');
});

test.each(['HoshiInput', 'SearchInput'])('%s shows what a phone composes, and the app reads plain characters', name => {
  const onChange = jest.fn();
  function Page() {
    const [value, setValue] = useState('');
    onChange.mockImplementation(setValue);
    return name === 'HoshiInput' ? (
      <HoshiInput input={{ ...inputOf(value), onChange }} meta={{ touched: false }} placeholder="Text" />
    ) : (
      <SearchInput value={value} onChangeText={onChange} placeholder="Text" />
    );
  }
  render(<Page />);
  for (const [typed, read] of [
    ['ji\u2006long\u2006po', 'jilongpo'],
    ['吉隆坡', '吉隆坡'],
    ['Côte d’Iv', "Côte d'Iv"],
  ]) {
    fireEvent.changeText(screen.getByLabelText('Text'), typed);
    expect(screen.getByLabelText('Text')).toHaveProp('value', typed);
    expect(onChange).toHaveBeenLastCalledWith(read);
  }

  // The customer can't see this character, so the field must be empty.
  fireEvent.changeText(screen.getByLabelText('Text'), '\u202a');
  expect(screen.getByLabelText('Text')).toHaveProp('value', '');
});

test('SearchInput offers to clear only while it holds a text', () => {
  const onClear = jest.fn();
  render(<SearchInput value="" onClear={onClear} />);
  expect(screen.queryByRole('button')).toBeNull();
  screen.rerender(<SearchInput value="roam" onClear={onClear} />);
  fireEvent.press(screen.getByRole('button'));
  expect(onClear).toHaveBeenCalled();
});

test.each([
  [2, 5, 'STEP 2 OF 5', 40],
  [3, 2, 'STEP 3 OF 3', 100],
  [undefined, 4, 'STEP 0 OF 0', 0],
  [2, undefined, 'STEP 2 OF 0', 0],
])('StepProgressBar at step %p of %p', (step, total, name, now) => {
  render(<StepProgressBar step={step} total={total} />);
  expect(screen.getByRole('progressbar', { name })).toHaveAccessibilityValue({ now });
});

test('ProgressBar waits before it fills, and leaves no timer behind', async () => {
  const fill = () => JSON.stringify(screen.toJSON()).match(/"width":"(\d+)/)?.[1];
  render(<ProgressBar progress={50} />);
  await act(() => jest.advanceTimersByTime(190));
  expect(fill()).toBe('0');
  await act(() => jest.advanceTimersByTime(200));
  expect(fill()).toBe('50');

  screen.rerender(<ProgressBar progress={80} />);
  screen.unmount();
  jest.advanceTimersByTime(1);
  expect(jest.getTimerCount()).toBe(0);
});

describe('Slider', () => {
  function showSlider(value: number, sliderDisabled = false) {
    const handlers = { onValueChange: jest.fn(), onSlidingComplete: jest.fn() };
    const scale = { value, maximumValue: 3, step: 0.01, graduation: 1 };
    render(
      <Slider
        aria-label="Days"
        {...scale}
        {...handlers}
        sliderDisabled={sliderDisabled}
        graduationLabel={mark => `${mark} months`}
      />,
    );
    return { ...handlers, slider: screen.getByRole('slider') };
  }

  test('follows a drag in steps and stops at its ends', async () => {
    const { slider, onValueChange, onSlidingComplete } = showSlider(0);
    await act(() =>
      slider.find(view => view.props.onLayout).props.onLayout({ nativeEvent: { layout: { width: 300 } } }),
    );
    // The slider begins 20 points from the page's edge, and its track 14 points further in.
    await act(() => slider.props.onResponderGrant({ nativeEvent: { pageX: 141, locationX: 121 } }));
    await act(() => slider.props.onResponderMove({ nativeEvent: { pageX: 900 } }));
    await act(() => slider.props.onResponderRelease());
    expect(onValueChange.mock.calls).toEqual([[1.07], [3]]);
    expect(onSlidingComplete.mock.calls).toEqual([[3]]);
  });

  test.each([
    [1, 'increment', false, [[2]]],
    [1.07, 'decrement', false, [[0]]],
    [3, 'increment', false, []],
    [1, 'increment', true, []],
  ])('from %p a screen reader may %s by one mark (disabled: %p)', (value, actionName, disabled, calls) => {
    const { slider, onSlidingComplete } = showSlider(value, disabled);
    expect(slider).toHaveAccessibilityValue({ text: `${Math.round(value)} months` });
    slider.props.onAccessibilityAction({ nativeEvent: { actionName } });
    expect(onSlidingComplete.mock.calls).toEqual(calls);
  });
});
