import type { TextKey, TextValues } from './keys';
import { en } from './tables/en';

const isSection = (entry: unknown): entry is Record<string, unknown> => typeof entry === 'object' && entry !== null;

const lookUp = (key: string) =>
  key
    .split('.')
    .reduce<unknown>((entry, name) => (isSection(entry) && Object.hasOwn(entry, name) ? entry[name] : undefined), en);

export const has = (key: string): key is TextKey => lookUp(key) !== undefined;

export function t(key: TextKey, values: TextValues = {}): string {
  const entry = lookUp(key);
  const text = isSection(entry) ? entry[values.count === 1 ? 'one' : 'other'] : entry;
  if (typeof text !== 'string') return `NO TRANSLATION: ${key}`;
  return text.replace(/\{\{(\w+)\}\}/g, (_, name: string) => String(values[name] ?? ''));
}

export const translator = { t, has };
