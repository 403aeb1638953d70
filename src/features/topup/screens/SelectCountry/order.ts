import type { NamedCountry } from '../../state';

/** The countries that most customers travel to or call. They come first in the list. */
const PINNED = ['SGP', 'THA', 'IDN', 'JPN', 'CHN', 'KOR'];

/** Names that customers search for, but that aren't the official ones. */
const ALSO_CALLED: Readonly<Record<string, string>> = { ARE: 'UAE', GBR: 'UK', TUR: 'Turkey', USA: 'US' };

/** Removes accents, capitals and spaces, so that "turkiye" finds "Türkiye" and "hongkong" finds "Hong Kong". */
const plain = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\s\u0300-\u036f]/g, '')
    .toLowerCase();

/**
 * Returns the countries whose name contains the search text, or whose code it is. The pinned ones come first, then the
 * country for which the text is a short name, then the others in the given order.
 */
export function listedCountries(countries: readonly NamedCountry[], search: string) {
  const wanted = plain(search);
  const isMeant = ({ id }: NamedCountry) => [id, ALSO_CALLED[id] ?? id].some(short => plain(short) === wanted);
  const found = countries.filter(
    country =>
      isMeant(country) || [country.name, ALSO_CALLED[country.id] ?? ''].some(one => plain(one).includes(wanted)),
  );
  const others = found.filter(({ id }) => !PINNED.includes(id));
  return [
    ...PINNED.flatMap(pinned => found.filter(({ id }) => id === pinned)),
    ...others.filter(isMeant),
    ...others.filter(country => !isMeant(country)),
  ];
}
