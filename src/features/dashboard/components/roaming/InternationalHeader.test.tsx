/*
 * Checks that pressing the header's button opens the in-app web view with a web address and the
 * button's own text as title.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { navigate } from '@/services/navigation';

import { InternationalHeader } from './InternationalHeader';

// Only navigate is replaced, so the module's other exports keep working.
jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

test('an offer leads to the web page of its countries', () => {
  render(<InternationalHeader title="Thailand" roamingCountryId="THA" />);
  fireEvent.press(screen.getByRole('button', { name: 'Eligible Countries' }));
  expect(navigate).toHaveBeenCalledWith('inAppWebView', {
    url: expect.stringMatching(/^https?:\/\//),
    title: 'Eligible Countries',
  });
});
