import { changeTheme, currentTheme, getCatalogStyle, getUsageStyle, loadThemes, setTheme, themeSwitchEnabled } from '.';
import { editionTheme } from './pelvar';

const first = { ...editionTheme, name: 'A' };
const second = { ...editionTheme, name: 'B', primaryColor: 'red', onlyHere: true };

it('cycles through the themes in the same record, and keeps no entry of the last theme', () => {
  const held = currentTheme;
  loadThemes([first, second]);
  expect(themeSwitchEnabled).toBe(true);
  expect([changeTheme(), held.primaryColor]).toEqual(['B', 'red']);
  expect(changeTheme()).toBe('A');
  expect(held).toEqual(first);
});

it('goes on from a theme that was set by name, and keeps it for an unknown name', () => {
  loadThemes([first, second]);
  expect([setTheme('B'), setTheme('gone'), changeTheme()]).toEqual(['B', 'B', 'A']);
});

it("draws with the edition's theme when none is listed", () => {
  loadThemes([]);
  expect([changeTheme(), setTheme('A'), themeSwitchEnabled]).toEqual(['Zorbik', 'Zorbik', false]);
  expect(currentTheme).toEqual(editionTheme);
});

it.each([
  ['SMS', 'sms'],
  ['UNKNOWN', 'star'],
  ['toString', 'star'],
  [undefined, 'star'],
])('gives the type %s the glyph "%s"', (type, icon) => {
  expect(getCatalogStyle(type, editionTheme).icon).toBe(icon);
  expect(getUsageStyle(`${type}_CREDIT`, editionTheme).icon).toBe(icon);
});
