import type { NamedCountry } from '../../state';

/** Where most customers go and call. */
const PINNED = ['SGP', 'THA', 'IDN', 'JPN', 'CHN', 'KOR'];

/** Names under which a country is looked for, though no table has them. */
const ALSO_CALLED: Readonly<Record<string, string>> = { ARE: 'UAE', GBR: 'UK', TUR: 'Turkey', USA: 'US' };

/** Without what people leave out: "Türkiye" and "turkiye", "Hong Kong" and "hongkong" are the same. */
const plain = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\s\u0300-\u036f]/g, '')
    .toLowerCase();

/**
 * The countries whose name holds the search, or whose code it is: first the pinned ones, then the one for which the
 * search is short, and the others in the order given.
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
