import { standardCountries } from '@/config/countries';
import { applyLanguage } from '@/i18n';

import { getIddZoneCountries, getRoamingGroupCountries } from '../../state';
import { listedCountries } from './order';

const found = (search: string) =>
  listedCountries(getRoamingGroupCountries(standardCountries), search).map(({ id }) => id);

afterEach(() => applyLanguage('en'));

it.each([
  ['en', ['ALB', 'ARM', 'AUS']],
  ['ms', ['ZAF', 'ALB', 'USA']],
] as const)('pins six countries, and orders the others by their names in "%s"', (language, next) => {
  applyLanguage(language);
  expect(found('').slice(0, 9)).toEqual(['SGP', 'THA', 'IDN', 'JPN', 'CHN', 'KOR', ...next]);
});

it.each([
  ['en', ' THAI ', ['THA']],
  ['en', 'ind', ['IDN', 'IND']],
  ['en', 'USA', ['USA']],
  ['en', 'Hongkong', ['HKG']],
  ['en', 'turkiye', ['TUR']],
  ['en', 'Turkey', ['TUR']],
  ['en', 'UK', ['GBR', 'UKR']],
  ['en', 'US', ['USA', 'AUS', 'AUT', 'BLR', 'CYP', 'RUS']],
  ['en', 'jepun', []],
  ['ms', 'jepun', ['JPN']],
] as const)('finds in "%s" for "%s" %j', (language, search, ids) => {
  applyLanguage(language);
  expect(found(search)).toEqual(ids);
});

it('lists for calls a country that has no roaming', () => {
  expect(found('Venezuela')).toEqual([]);
  expect(getIddZoneCountries(standardCountries, 'A').map(({ id }) => id)).toEqual(['IDN', 'SGP', 'THA', 'VEN']);
});
