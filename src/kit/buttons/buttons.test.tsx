import { render, screen, userEvent } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { StyleSheet, Text } from 'react-native';

import { currentTheme } from '@/config/themes';

import { CommonStyles } from '../theme/CommonStyles';
import { ThemeColors } from '../theme/ThemeColors';
import { Button } from './Button';
import { ClearButton } from './ClearButton';
import { EmphasizedSubText } from './EmphasizedSubText';
import { FullButton } from './FullButton';
import { fullButtonLook, type LookInputs } from './fullButtonLooks';
import { GradientButton } from './GradientButton';
import { SubmitButton } from './mainButtons';
import { ValidationButton } from './ValidationButton';

const onPress = jest.fn();
const go = { text: 'Go', onPress };

beforeEach(() => onPress.mockClear());

describe('presses', () => {
  test.each<[string, ReactElement, { presses: boolean; busy?: boolean }]>([
    ['Button', <Button aria-label="Go" onPress={onPress} />, { presses: true }],
    ['Button, disabled', <Button aria-label="Go" onPress={onPress} disabled />, { presses: false }],
    ['FullButton with marks in its text', <FullButton {...go} text="**Go**" />, { presses: true }],
    ['FullButton, disabled', <FullButton {...go} disabled />, { presses: false }],
    ['FullButton, loading', <FullButton {...go} isLoading />, { presses: false, busy: true }],
    ['FullButton without a handler', <FullButton text="Go" />, { presses: false }],
    ['ValidationButton', <ValidationButton {...go} />, { presses: true }],
    ['ValidationButton, disabled', <ValidationButton {...go} disabled />, { presses: false }],
    ['ValidationButton, loading', <ValidationButton {...go} loading />, { presses: false, busy: true }],
    ['GradientButton, loading', <GradientButton {...go} loading />, { presses: false, busy: true }],
    ['ClearButton, loading', <ClearButton {...go} loading />, { presses: true, busy: true }],
    ['ClearButton, disabled', <ClearButton {...go} disabled />, { presses: false }],
  ])('%s', async (_, button, { presses, busy = false }) => {
    render(button);
    await userEvent.press(screen.getByRole('button', { name: 'Go', disabled: !presses, busy }));
    expect(onPress.mock.calls).toEqual(presses ? [[]] : []);
    if (busy) expect(screen.queryByText('Go')).toBeNull();
  });

  test('a button that becomes enabled says so, since Android keeps the last state until it hears of another', () => {
    render(<SubmitButton {...go} valid={false} />);
    screen.rerender(<SubmitButton {...go} valid />);
    expect(screen.getByRole('button').props.accessibilityState).toMatchObject({ disabled: false });
  });

  test('a Button without a handler is no control', () => {
    render(
      <Button>
        <Text>Go</Text>
      </Button>,
    );
    expect(screen.queryByRole('button')).toBeNull();
  });
});

describe('the looks of FullButton', () => {
  const { black, gradient, gray, pastelYellow, primaryColor, secondaryColor, white } = currentTheme;

  test.each<[LookInputs, unknown, string]>([
    [{ ombrelBlueButtonColors: true }, primaryColor, gray.dark],
    [{ gradient: true }, gradient.pastelBlue, gray.dark],
    [{ gradient: true, ombrelBlueButtonColors: true }, gradient.ombrelBlue, white],
    [{ gradient: true, yellowButtonColors: true, inactiveColors: true }, pastelYellow, black],
    [{ whiteButtonColors: true }, white, secondaryColor],
    [{ neutralColors: true }, gray.border, gray.dark],
    [{ yellowButtonColors: true, customColors: gray.navy }, gray.navy, white],
  ])('%j', (inputs, fill, labelColor) => {
    expect(fullButtonLook(inputs, ThemeColors.light)).toMatchObject({ fill, labelColor });
  });

  test("the label suits a background from the caller's style, unless the caller colours it too", () => {
    render(<FullButton {...go} style={{ backgroundColor: secondaryColor }} />);
    expect(screen.getByText('Go')).toHaveStyle({ color: white });
    render(<FullButton {...go} customColors={primaryColor} customTextColors="pink" />);
    expect(screen.getByText('Go')).toHaveStyle({ color: 'pink' });
  });
});

describe('EmphasizedSubText', () => {
  const boldRuns = () =>
    screen
      .UNSAFE_getAllByType(Text)
      .filter(text => StyleSheet.flatten(text.props.style).fontFamily === CommonStyles.textBold.fontFamily)
      .map(text => text.props.children);

  test.each([
    ['A**B**C', 'ABC', ['B']],
    ['plain', 'plain', []],
    ['**A** and **B**', 'A and B', ['A', 'B']],
    ['A**B to the end', 'AB to the end', ['B to the end']],
    ['A****B', 'AB', []],
  ])('splits %s', (text, shown, bold) => {
    render(<EmphasizedSubText text={text} />);
    expect(screen.root).toHaveTextContent(shown);
    expect(boldRuns()).toEqual(bold);
  });

  test('draws nothing without a text', () => {
    expect(render(<EmphasizedSubText text="" />).toJSON()).toBeNull();
  });

  test('turns the words between custom separators into links', async () => {
    render(<EmphasizedSubText separator="|" emphType="link" onPressLink={onPress} text="Read the |terms|." />);
    await userEvent.press(screen.getByRole('link', { name: 'terms' }));
    expect(onPress).toHaveBeenCalledTimes(1);
  });
});
