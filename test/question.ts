import { act, fireEvent, screen } from '@testing-library/react-native';

import { PRESS_DELAY } from '@/device/PressGuard';

/** Presses the button that opens a question, and waits until the question accepts presses. */
export function openQuestion(button: string) {
  jest.useFakeTimers();
  fireEvent.press(screen.getByRole('button', { name: button }));
  act(() => jest.advanceTimersByTime(PRESS_DELAY));
  jest.useRealTimers();
}
