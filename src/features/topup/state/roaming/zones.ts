import { AppConfig } from '@/config';
import type { Country, IddZone } from '@/config/countries';
import type { RoamingBundle } from '@/platform';

const OUT_OF_ZONE_GROUPS = ['ZONE_1', 'ZONE_2', 'ZONE_3', 'ZONE_4'] as const;

/** A zone with day passes, or a group of countries that has one package instead. */
export type RoamingZone = IddZone | (typeof OUT_OF_ZONE_GROUPS)[number];

export const isPassZone = (zone?: RoamingZone): zone is IddZone => zone?.length === 1;

/** Turns "ZONE_3" into "3". A letter stays as it is. */
export const normalisedZone = (zone: RoamingZone) => zone.replace('ZONE_', '');

/** Returns a country's roaming zone. Day passes use the zone for calls to the country, not its roaming group. */
export function roamingZoneOf({ iddZone, callFromAbroad }: Country): RoamingZone | undefined {
  const group = OUT_OF_ZONE_GROUPS.find(candidate => candidate === callFromAbroad);
  return AppConfig.enableOutOfZoneRoaming && group ? group : iddZone;
}

/** The part of a pass's name that tells its zone. Zone A has none, because "TZRLH" is part of all these names. */
const PASS_FAMILIES: Partial<Record<IddZone, string>> = { B: 'TZRLH2', C: 'TZRLH3', D: 'TZRLH4' };

export function passesOf(bundles: readonly RoamingBundle[], zone: RoamingZone) {
  if (!isPassZone(zone))
    return bundles.filter(({ name }) => name.split('G').at(-1) === normalisedZone(zone)).slice(0, 1);

  const family = PASS_FAMILIES[zone];
  const ownPasses = [`OMBREL_ROAMING_ZONE${zone}_1`, `OMBREL_ROAMING_ZONE${zone}_7`];
  return bundles.filter(({ name }) => ownPasses.includes(name) || (family && name.includes(family)));
}

const HELD_PASS_ZONES: readonly (readonly [IddZone, RegExp])[] = [
  ['A', /^(RLH(_3|_7|_15)?|_ZONEA_DATA)$/],
  ['B', /^(RLH2(_3|_7|_15)?|_ZONEB_DATA)$/],
  ['D', /^(RLH4(_3|_7|_15)?|_ZONED_DATA)$/],
];

/** Returns the zone of a pass that a line has, or of a stamp card. Unknown names count as zone C. */
export const getZone = (name: string | null): IddZone =>
  HELD_PASS_ZONES.find(([, names]) => names.test(name ?? ''))?.[0] ?? 'C';
