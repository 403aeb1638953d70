import { AppConfig } from '@/config';
import { abortAfter, PATIENCE } from '@/device/timeLimit';
import { isRecord, textOrNone } from '@/services/records';

interface City {
  readonly name: string;
  readonly postcodes: readonly string[];
}

interface State {
  readonly name: string;
  readonly cities: readonly City[];
}

type PostcodeMatch = { found: false } | { found: true; state: string; city: string };

let states: readonly State[] = [];
let loading: Promise<void> | undefined;

const listIn = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);
const nameOf = (entry: Record<string, unknown>) => textOrNone(entry.name) ?? '';

async function readTable(signal: AbortSignal): Promise<State[]> {
  const response = await fetch(AppConfig.POSTCODE_TO_STATE_CONFIG, { signal });
  const table: unknown = response.ok && (await response.json());
  if (!isRecord(table) || !Array.isArray(table.state)) throw new Error(`No table in an answer of ${response.status}`);
  return table.state.filter(isRecord).map(state => ({
    name: nameOf(state),
    cities: listIn(state.city)
      .filter(isRecord)
      .map(city => ({ name: nameOf(city), postcodes: listIn(city.postcode).filter(code => typeof code === 'string') })),
  }));
}

/** Reads the table once. Never fails: without the table nothing is found, and the next call tries again. */
export function loadPostcodes() {
  loading ??= abortAfter(PATIENCE, readTable).then(
    table => void (states = table),
    (error: unknown) => {
      loading = undefined;
      console.info('The postcodes were not loaded', error);
    },
  );
  return loading;
}

/** If two cities list the same postcode, the later one counts. */
export function findPostcode(postcode: string): PostcodeMatch {
  const matches = states.flatMap(state =>
    state.cities
      .filter(city => city.postcodes.includes(postcode))
      .map(city => ({ found: true as const, state: state.name, city: city.name })),
  );
  return matches.at(-1) ?? { found: false };
}

const named = (wanted: string) => (entry: State | City) => entry.name.toLowerCase() === wanted.toLowerCase();
const citiesOf = (state: string) => states.filter(named(state)).flatMap(({ cities }) => cities);

export const getStates = () => states.map(({ name }) => name);
export const getCities = (state: string) => citiesOf(state).map(({ name }) => name);
export const getPostcodes = (state: string, city: string) =>
  citiesOf(state).filter(named(city)).at(-1)?.postcodes ?? [];
