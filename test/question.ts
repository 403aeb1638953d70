import { act, fireEvent, screen } from '@testing-library/react-native';

import { FIRST_LOOK } from '@/device/FirstLook';

/** Presses the button that opens a question, and lets the time pass in which that takes no press. */
export function openQuestion(button: string) {
  jest.useFakeTimers();
  fireEvent.press(screen.getByRole('button', { name: button }));
  act(() => jest.advanceTimersByTime(FIRST_LOOK));
  jest.useRealTimers();
}
