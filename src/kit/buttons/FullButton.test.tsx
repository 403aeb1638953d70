import { fireEvent, render, screen } from '@testing-library/react-native';

import { Toast, toastOutlet } from '@/services/toast';

import { FullButton } from './FullButton';

afterEach(() => Toast.hide());

test.each([
  ['the failure of the last try', Toast.showFailure, undefined],
  ['an error', Toast.showError, undefined],
  ['word of an order that still runs', Toast.showPending, 'message'],
])('a press that begins a new try meets %s', (_, show, left) => {
  show('message');
  const seen: unknown[] = [];
  render(<FullButton text="Try" onPress={() => seen.push(toastOutlet.current()?.message)} />);
  fireEvent.press(screen.getByRole('button'));
  expect(seen).toEqual([left]);
});
