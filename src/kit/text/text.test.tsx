/*
 * Checks the way from a weight to a font, the order in which text styles apply, and the wording of
 * time labels. The font tests run once as the default system of the tests and again with
 * `platform.os` replaced by iOS. One of them reads the real font files, so it also fails if theme
 * and native project drift apart.
 */
import { render, screen } from '@testing-library/react-native';
import { readFileSync } from 'node:fs';

import { nativeFonts } from '../../../scripts/native/fonts';
import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';

import { ThemeContext } from '../theme/ThemeColors';
import { DateTimeLabel } from './DateTimeLabel';
import { FontService } from './FontService';
import { VelmoraText, type VelmoraTextProps } from './VelmoraText';

// Puts `platform.os` and the clock back, which would otherwise stay changed for the next test.
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

// The columns are the weight, the slant, the weight expected on iOS, and the family expected
// elsewhere. The names "semibold" and "light" add no suffix to the family.
it.each([
  ['bold', false, 'bold', 'Montserrat_bold'],
  ['semibold', false, '600', 'Montserrat'],
  ['light', false, '300', 'Montserrat'],
  ['500', false, '500', 'Montserrat_bold'],
  ['300', false, '300', 'Montserrat_light'],
  [700, false, 700, 'Montserrat'],
  [undefined, false, undefined, 'Montserrat'],
  ['bold', true, 'bold', 'Montserrat_italic'],
] as const)('finds the face for the weight %j (italic: %s)', (weight, italic, iosWeight, androidFamily) => {
  // `toEqual` ignores keys that are undefined, so the cleared `fontWeight` needn't be listed.
  expect(FontService.getStyle('Montserrat', weight, italic)).toEqual({ fontFamily: androidFamily });
  jest.replaceProperty(platform, 'os', 'ios');
  expect(FontService.getStyle('Montserrat', weight, italic)).toEqual({
    fontFamily: 'Montserrat',
    fontWeight: iosWeight,
    fontStyle: italic ? 'italic' : 'normal',
  });
});

it('asks each system for a family that the native project has', () => {
  const { fontFamily } = currentTheme;
  const families = nativeFonts.android.fonts.map(font => font.fontFamily);
  const weights = ['light', undefined, 'bold'] as const;
  // The project may have more families than these three, but none of them may be missing.
  expect(families).toEqual(
    expect.arrayContaining(weights.map(weight => FontService.getStyle(fontFamily, weight).fontFamily)),
  );

  // iOS finds a font by the family name inside its file.
  jest.replaceProperty(platform, 'os', 'ios');
  // Font files store such names in UTF-16 with the high byte first. Node writes the low byte
  // first, hence the swap.
  const name = Buffer.from(String(FontService.getStyle(fontFamily).fontFamily), 'utf16le').swap16();
  // Comparing the files without the name to an empty list makes a failure show which ones they
  // are.
  expect(nativeFonts.ios.fonts.filter(file => !readFileSync(file).includes(name))).toEqual([]);
});

// The caller's weight of '400' doesn't undo `bold`, since outside iOS the family name carries the
// weight and that style names no family.
it.each<[VelmoraTextProps, object]>([
  [{ size: 0 }, { fontFamily: 'Montserrat', fontSize: 14, color: currentTheme.black }],
  [{ style: [{ fontWeight: '300' }] }, { fontFamily: 'Montserrat_light' }],
  [{ bold: true, style: { fontWeight: '400' } }, { fontFamily: 'Montserrat_bold' }],
  [{ bold: true, light: true }, { fontFamily: 'Montserrat' }],
  [{ primary: true, gray: true }, { color: currentTheme.gray.dark }],
  [
    { gray: true, color: 'red', mt: -4 },
    { color: 'red', marginTop: -4 },
  ],
  [
    { color: 'red', size: 20, style: { color: 'blue' } },
    { color: 'blue', fontSize: 20 },
  ],
])('applies the styles of %j in their order', (props, style) => {
  render(<VelmoraText {...props}>Words</VelmoraText>);
  expect(screen.getByText('Words')).toHaveStyle(style);
});

it('writes in white in the dark mode', () => {
  render(
    <ThemeContext value={{ themeMode: 'dark', setTheme: jest.fn() }}>
      <VelmoraText>Words</VelmoraText>
    </ThemeContext>,
  );
  expect(screen.getByText('Words')).toHaveStyle({ color: currentTheme.white });
});

// Exactly three days still count as lately, and one minute more gives the date. The last time lies
// ten minutes ahead, as if the clock were slow, and must not read as future.
it.each([
  ['07T12:00', '3 days ago'],
  ['07T11:59', 'Jan 7, 2027 11:59 AM'],
  ['10T12:10', 'a few seconds ago'],
])('at noon on the 10th, labels %s as "%s"', (time, text) => {
  jest.useFakeTimers({ now: new Date('2027-01-10T12:00') });
  render(<DateTimeLabel timestamp={new Date(`2027-01-${time}`).getTime()} />);
  expect(screen.getByText(text)).toBeOnTheScreen();
});
