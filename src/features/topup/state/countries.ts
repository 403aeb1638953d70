import type { Country, IddZone, RoamingGroup } from '@/config/countries';
import { has, t, translator } from '@/i18n';

/** A country with its name in the language that was current when the list was made. */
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

/** Returns the countries that customers can call, in one zone or in all. */
export const getIddZoneCountries = (countries: readonly Country[], zone?: IddZone) =>
  namedAndSorted(countries.filter(({ iddZone }) => iddZone && (!zone || iddZone === zone)));

/** Returns the countries with roaming, in one group or in all. */
export const getRoamingGroupCountries = (countries: readonly Country[], group?: RoamingGroup) =>
  namedAndSorted(countries.filter(({ callFromAbroad }) => callFromAbroad && (!group || callFromAbroad === group)));
