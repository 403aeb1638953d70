import { currentTheme } from '@/config/themes';

import { readableOn, type Fill } from './readable';

const { gradient, gray, white } = currentTheme;

test.each<[string, Fill | undefined, string | undefined, string]>([
  ['the light blue', currentTheme.primaryColor, undefined, gray.dark],
  ['the pastel blue gradient', gradient.pastelBlue, undefined, gray.dark],
  ['the yellow gradient', gradient.pastelYellow, undefined, gray.dark],
  ['the error colour', currentTheme.errorColor, undefined, gray.dark],
  ['the deep blue gradient', gradient.ombrelBlue, undefined, white],
  ['the navy gradient', gradient.navy, undefined, white],
  ['a gradient whose second stop is too light for white', ['#767676', '#eee'], undefined, gray.dark],
  ['a colour given by name, against a wish that is too pale', 'white', '#ABABAB', gray.dark],
  ['white, with a wish that can be read', white, currentTheme.secondaryColor, currentTheme.secondaryColor],
  ['a dark page, against a dark wish', gray.darkGray, currentTheme.secondaryColor, white],
  ['a transparent surface', 'rgba(255, 255, 255, 0.1)', undefined, white],
  ['no surface', undefined, undefined, white],
])('the label on %s', (_, surface, wanted, expected) => {
  expect(readableOn(surface, wanted)).toBe(expected);
});
