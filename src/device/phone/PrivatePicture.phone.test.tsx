import { render, screen } from '@testing-library/react-native';

import { platform } from '@/config/platform';

import { PrivatePicture } from './PrivatePicture';

// Runs twice, as iOS and as Android: see jest.config.js.

// Jest replaces React Native's `Image`, but only the real one shows what it gives to the system's view.
jest.unmock('react-native/Libraries/Image/Image');

/**
 * Returns the headers with which the phone asks for the photo. On Android, React Native's `Image` takes them out of the
 * source and gives them to the system's view as a prop, because that view ignores the headers in a source.
 */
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
