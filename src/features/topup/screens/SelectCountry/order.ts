import type { NamedCountry } from '../../state';

/** Where most customers go and call. */
const PINNED = ['SGP', 'THA', 'IDN', 'JPN', 'CHN', 'KOR'];

const plain = (text: string) => text.trim().toLowerCase();

/** The countries whose name holds the search: the pinned ones first, the others in the order given. */
export function listedCountries(countries: readonly NamedCountry[], search: string) {
  const wanted = plain(search);
  const found = countries.filter(({ name }) => plain(name).includes(wanted));
  return [
    ...PINNED.flatMap(pinned => found.filter(({ id }) => id === pinned)),
    ...found.filter(({ id }) => !PINNED.includes(id)),
  ];
}
