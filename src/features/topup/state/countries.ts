import type { Country, IddZone, RoamingGroup } from '@/config/countries';
import { has, t, translator } from '@/i18n';

/** Named in the language of the moment at which its list was made. */
export type NamedCountry = Country & { readonly name: string };

function countryName(id: string) {
  const key = `countries.${id}`;
  return has(key) ? t(key) : id;
}

function namedAndSorted(countries: readonly Country[]): NamedCountry[] {
  const { compare } = new Intl.Collator(translator.locale);
  return countries
    .map(country => ({ ...country, name: countryName(country.id) }))
    .sort((left, right) => compare(left.name, right.name));
}

/** The countries that can be called: those of one zone, or of any. */
export const getIddZoneCountries = (countries: readonly Country[], zone?: IddZone) =>
  namedAndSorted(countries.filter(({ iddZone }) => iddZone && (!zone || iddZone === zone)));

/** The countries with roaming: those of one group, or of any. */
export const getRoamingGroupCountries = (countries: readonly Country[], group?: RoamingGroup) =>
  namedAndSorted(countries.filter(({ callFromAbroad }) => callFromAbroad && (!group || callFromAbroad === group)));
