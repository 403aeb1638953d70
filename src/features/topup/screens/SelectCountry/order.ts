import type { NamedCountry } from '../../state';

/** Where most customers go and call. */
const PINNED = ['SGP', 'THA', 'IDN', 'JPN', 'CHN', 'KOR'];

/** Names under which a country is looked for, though no table has them. */
const ALSO_CALLED: Readonly<Record<string, string>> = { ARE: 'UAE', GBR: 'UK', TUR: 'Turkey' };

/** Without what people leave out: "Türkiye" and "turkiye", "Hong Kong" and "hongkong" are the same. */
const plain = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\s\u0300-\u036f]/g, '')
    .toLowerCase();

/** The countries whose name holds the search, or whose code it is: first the pinned ones, the others in the order given. */
export function listedCountries(countries: readonly NamedCountry[], search: string) {
  const wanted = plain(search);
  const found = countries.filter(
    ({ id, name }) => plain(id) === wanted || [name, ALSO_CALLED[id] ?? ''].some(one => plain(one).includes(wanted)),
  );
  return [
    ...PINNED.flatMap(pinned => found.filter(({ id }) => id === pinned)),
    ...found.filter(({ id }) => !PINNED.includes(id)),
  ];
}
