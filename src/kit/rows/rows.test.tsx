/*
 * Checks the rows as a customer or a screen reader meets them: by role, name and state, and by
 * what a press or an edit reports. The tests share one `handler`.
 */
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';

import { ListItemOption } from './ListItemOption';
import { ListItemRadio } from './ListItemRadio';
import { ListSelection } from './ListSelection';

const handler = jest.fn();

// Clears the calls of the test before, as the counts below start from zero.
beforeEach(() => handler.mockClear());

test('an option says whether it is selected, and keeps its name while it shows a spinner', () => {
  render(<ListItemOption title="Card" rightText="RM5" selected onPress={handler} />);
  fireEvent.press(screen.getByRole('radio', { name: /Card/, checked: true }));
  expect(handler).toHaveBeenCalledTimes(1);

  screen.rerender(<ListItemOption title="Card" rightText="RM5" isLoading onPress={handler} />);
  expect(screen.getByRole('button', { name: 'Card', busy: true })).toBeTruthy();
  // The texts are gone, so the name found above can come only from the row's label.
  expect(screen.queryByText(/Card|RM5/)).toBeNull();
});

// The same tap reaches the row in all three cases, but a disabled row and one being edited must
// ignore it.
test.each([
  [{}, 1],
  [{ disabled: true }, 0],
  [{ isEditing: true }, 0],
])('a tap on a radio row with %j selects it %p times', (inputs, times) => {
  render(<ListItemRadio title="May" onSelect={() => handler()} {...inputs} />);
  fireEvent.press(screen.getByText('May'));
  expect(handler).toHaveBeenCalledTimes(times);
});

test('a radio row that is being edited reports each change with its id', () => {
  render(<ListItemRadio title="012" id={7} subtitle="Work" isEditing subtitleChanged={handler} />);
  fireEvent.changeText(screen.getByDisplayValue('Work'), 'Home');
  expect(handler.mock.calls).toEqual([[{ id: 7, subtitle: 'Home' }]]);
});

test('in a row with a switch only the switch takes presses, and it changes only with its value', async () => {
  render(<ListSelection title="Push" toggle value onPress={handler} />);
  await userEvent.press(screen.getByText('Push'));
  await userEvent.press(screen.getByRole('switch', { name: 'Push' }));
  // The press on the title adds no call. The switch reports false, yet stays on below, because the
  // parent has not changed `value`.
  expect(handler.mock.calls).toEqual([[false]]);
  expect(screen.getByRole('switch')).toBeChecked();
});
