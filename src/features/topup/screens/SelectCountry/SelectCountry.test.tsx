import { fireEvent, render, screen } from '@testing-library/react-native';

import { SelectCountry } from './SelectCountry';

test('a search without a match hides the choice, which "Next" still takes', () => {
  const selectCountry = jest.fn();
  const country = { id: 'THA', name: 'Thailand', callFromAbroad: 'ZONE_1' } as const;
  render(<SelectCountry initialCountries={[country]} selectCountry={selectCountry} />);
  fireEvent.press(screen.getByRole('radio'));
  expect(screen.getByText('Selected country')).toBeTruthy();

  fireEvent.changeText(screen.getByPlaceholderText('Search'), 'Atlantis');
  expect(screen.queryByText('Selected country')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Next' }));
  expect(selectCountry).toHaveBeenCalledWith(country);
});
