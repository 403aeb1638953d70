import { act, fireEvent, screen } from '@testing-library/react-native';

import { PRESS_DELAY } from '@/device/PressGuard';

/** Presses the button that opens a question, and lets the time pass in which that takes no press. */
export function openQuestion(button: string) {
  jest.useFakeTimers();
  fireEvent.press(screen.getByRole('button', { name: button }));
  act(() => jest.advanceTimersByTime(PRESS_DELAY));
  jest.useRealTimers();
}
