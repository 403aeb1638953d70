import { currentTheme } from '@/config/themes';

import { getImageIcon } from './getImageIcon';

test.each([
  ['OZTIKTOKYOUTUBE', 'addonYoutube'],
  ['OZMLCOD', 'addonCodm'],
  ['STEAM', 'addonMSTeams'],
  ['OZRLH3D', 'roamLikeHomeOfferImage'],
  ['youtube', 'addonDefault'],
  [undefined, 'addonDefault'],
] as const)('the code %j gets the picture %s', (code, picture) => {
  expect(getImageIcon(code)).toBe(currentTheme[picture]);
});
