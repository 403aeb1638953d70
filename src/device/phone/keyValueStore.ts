import { platform } from '@/config/platform';

import { recordCall } from '../standIns/preview';

/**
 * Stores texts by key. `get` returns null only if nothing is stored. It rejects if the entry can't be read; the caller
 * must not overwrite it then.
 */
export interface KeyValueStore {
  get: (key: string) => Promise<string | null>;
  set: (key: string, value: string) => Promise<void>;
  remove: (key: string) => Promise<void>;
}

type Backing = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;

function inMemory(): Backing {
  const entries = new Map<string, string>();
  return {
    getItem: key => entries.get(key) ?? null,
    setItem: (key, value) => void entries.set(key, value),
    removeItem: key => void entries.delete(key),
  };
}

/** The browser form of a store. Only keys are recorded, since a value may be a secret. */
export function browserStore(name: string, { isLasting }: { isLasting: boolean }): KeyValueStore {
  const memory = inMemory();
  // A function, since merely reading `localStorage` throws if the browser blocks it.
  const backing = () => (isLasting && platform.isBrowser ? localStorage : memory);
  return {
    get: async key => recordCall(`${name}.get`, [key], () => backing().getItem(key)),
    set: async (key, value) => recordCall(`${name}.set`, [key], () => backing().setItem(key, value)),
    remove: async key => recordCall(`${name}.remove`, [key], () => backing().removeItem(key)),
  };
}
