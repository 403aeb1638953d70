// Reads the zone of international calls (IDD) or of roaming out of the catalogue's labels.

type Labelled<Field extends string> = Readonly<Record<Field, string>>;

const ROAM_LIKE_HOME_ZONES = new Map([
  ['RLH', 'A'],
  ['RLH2', 'B'],
  ['RLH3', 'C'],
]);

const isRoaming = (label: string) => label.includes('ROAMING') || label.includes('RLH');

/** Returns "A" for "IDDVOICEA_CREDIT". */
export const extractIddZone = (label: string) => /\bIDD(?:SMS|VOICE|DATA)([A-Z])/.exec(label)?.[1] ?? null;

export function extractIddZoneFromArrayElements<Field extends string>(items: readonly Labelled<Field>[], field: Field) {
  const item = items.find(candidate => candidate[field].includes('IDD'));
  return item ? extractIddZone(item[field]) : null;
}

/**
 * Returns a letter for roam-like-home, and digits for a group of countries. Null means roaming without a zone, false
 * means no roaming.
 */
export function extractRoamingZone(label: string): string | null | false {
  const name = label.replace('_*', '');
  return ROAM_LIKE_HOME_ZONES.get(name) ?? (name.includes('ROAMING') && (/G(\d+)/.exec(name)?.[1] ?? null));
}

export function extractRoamingZoneFromArrayElements<Field extends string>(
  items: readonly Labelled<Field>[],
  field: Field,
) {
  const item = items.find(candidate => isRoaming(candidate[field]));
  return item ? extractRoamingZone(item[field]) : false;
}

/** Returns the top-up code of a roam-like-home pack. For three or seven days it ends with the number of days. */
export function rlhPackZone<Field extends string>(
  items: readonly (Labelled<Field> & Readonly<{ value?: unknown }>)[],
  field: Field,
) {
  const item = items.find(candidate => isRoaming(candidate[field]));
  if (!item) return false;
  return item.value === '3' || item.value === '7' ? `TZ${item[field]}_${item.value}` : `TZ${item[field]}`;
}
