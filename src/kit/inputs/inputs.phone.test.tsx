import { render, screen } from '@testing-library/react-native';

import { platform } from '@/config/platform';

import { DigitsInput } from './DigitsInput';
import { HoshiInput } from './HoshiInput';
import { Slider } from './Slider';

// Runs twice, as iOS and as Android: see jest.config.js.

const isAndroid = platform.os === 'android';
const input = { name: 'amount', value: '', onChange() {}, onFocus() {}, onBlur() {} };

test.each([
  { placeholder: 'Amount', error: undefined, hint: undefined },
  { placeholder: '0', error: undefined, hint: 'Amount' },
  { placeholder: '0', error: 'Required', hint: 'Amount, Required' },
])("a screen reader says a field's label, not only its placeholder: %j", ({ placeholder, error, hint }) => {
  render(<HoshiInput {...{ input, placeholder }} meta={{ touched: true, error }} aria-label="Amount" />);
  const field = screen.getByPlaceholderText(placeholder);
  // Android's doesn't say the label, and leaves out a hint that equals the label.
  const isInHint = isAndroid && placeholder !== 'Amount';
  expect(field.props['aria-label']).toBe(isInHint ? undefined : 'Amount');
  expect(field.props.accessibilityHint).toBe(isInHint ? hint : error);
});

test('a mailed code can be pasted by a long press', () => {
  render(<DigitsInput input={input} meta={{ touched: false }} placeholder="Code" />);
  // Android's `Editor` offers no menu in a field without a caret.
  expect(screen.getByPlaceholderText('Code')).toHaveProp('caretHidden', !isAndroid);
});

test('a screen reader can move the slider', () => {
  render(<Slider aria-label="Months" value={0} />);
  const { role, accessibilityRole, accessibilityActions } = screen.getByLabelText('Months').props;
  // React Native gives an iPhone the trait "adjustable" only for this role, and Android the two actions only by this list.
  expect(role ?? accessibilityRole).toBe(isAndroid ? 'slider' : 'adjustable');
  expect(accessibilityActions?.length).toBe(isAndroid ? 2 : undefined);
});
