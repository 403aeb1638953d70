import { fireEvent, render, screen } from '@testing-library/react-native';

import { Toast, toastOutlet } from '@/services/toast';

import { FullButton } from './FullButton';

afterEach(() => Toast.hide());

test.each([
  ['hides the failure message of the last try', Toast.showFailure, undefined],
  ['hides an error message', Toast.showError, undefined],
  ['keeps the message about a running order', Toast.showPending, 'message'],
])('a press %s', (_, show, left) => {
  show('message');
  const seen: unknown[] = [];
  render(<FullButton text="Try" onPress={() => seen.push(toastOutlet.current()?.message)} />);
  fireEvent.press(screen.getByRole('button'));
  expect(seen).toEqual([left]);
});
