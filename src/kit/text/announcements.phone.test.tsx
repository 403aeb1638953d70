/*
 * Checks what a phone's screen reader is told, by reading the calls of the mocked
 * `announceForAccessibility`.
 */
import { render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Text } from 'react-native';

import { ErrorText } from './ErrorText';
import { LiveRegion } from './LiveRegion';

// Runs twice, as iOS and as Android: see jest.config.js.

const said = () => jest.mocked(AccessibilityInfo.announceForAccessibility).mock.calls.flat();

beforeEach(() => jest.clearAllMocks());

test('a form error is said once each time it appears', () => {
  render(<ErrorText />);
  // The repeated text stays silent. The `undefined` in between removes the error and resets what
  // was said last, so the same words count as new: two announcements in all.
  for (const text of ['Too short', 'Too short', undefined, 'Too short']) screen.rerender(<ErrorText text={text} />);
  expect(said()).toEqual(['Too short', 'Too short']);
});

test('only the changes of a live region are said, and only once', () => {
  const region = (total: string) => (
    <LiveRegion testID="total" says={total}>
      <Text>{total}</Text>
    </LiveRegion>
  );
  render(region('RM 30'));
  // The first text is read along with the page, so announcing it would say it twice.
  expect(said()).toEqual([]);
  screen.rerender(region('RM 35'));
  expect(said()).toEqual(['RM 35']);
  // With `aria-live`, Android would say the change too.
  expect(screen.getByTestId('total').props['aria-live']).toBeUndefined();
});
