import { render, screen } from '@testing-library/react-native';

import { platform } from '@/config/platform';

import { PrivatePicture } from './PrivatePicture';

// Runs twice, as iOS and as Android: see jest.config.js.

// Only React Native's own component shows what reaches the system's view. By default Jest replaces it.
jest.unmock('react-native/Libraries/Image/Image');

/** Android's view sends the headers that it got last, whatever the source says. */
function sentHeaders() {
  const { headers, source } = screen.getByLabelText('Photo').props;
  return platform.os === 'android' ? headers : source[0].headers;
}

test('a photo is asked for with its credential, and the next one in the same view without it', () => {
  render(<PrivatePicture aria-label="Photo" uri="https://desk.example/1" credential="Basic a" />);
  expect(sentHeaders()).toEqual({ Authorization: 'Basic a' });
  screen.rerender(<PrivatePicture aria-label="Photo" uri="https://files.example/2" />);
  expect(sentHeaders()).toEqual({});
});
