import { parseJson } from '../../json';

/** The name that the customer gave a line, and its place in the list, counted from 0. */
export type LinePreference = Readonly<{ alias: string; rank: number }>;

const UNNAMED: LinePreference = { alias: '', rank: 1 };

export function asLinePreference(entry: unknown): LinePreference {
  if (typeof entry !== 'object' || entry === null) return UNNAMED;
  const rank = 'rank' in entry ? parseInt(String(entry.rank), 10) : NaN;
  return {
    alias: 'alias' in entry && typeof entry.alias === 'string' ? entry.alias : UNNAMED.alias,
    rank: Number.isNaN(rank) ? UNNAMED.rank : rank,
  };
}

/** Reads a stored entry. A damaged one counts as missing, so that the customer still sees her lines. */
export const readLinePreference = (stored: unknown): LinePreference => asLinePreference(parseJson(stored));

export const writeLinePreference = ({ alias, rank }: LinePreference): string => JSON.stringify({ alias, rank });
