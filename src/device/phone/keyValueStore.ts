import { platform } from '@/config/platform';

import { recordCall } from '../standIns/preview';

/** Texts by key. Null means that nothing is stored: what can't be read rejects, and isn't to be written over. */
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
  // Asked for at each call: merely naming a blocked storage throws.
  const backing = () => (isLasting && platform.isBrowser ? localStorage : memory);
  return {
    get: async key => recordCall(`${name}.get`, [key], () => backing().getItem(key)),
    set: async (key, value) => recordCall(`${name}.set`, [key], () => backing().setItem(key, value)),
    remove: async key => recordCall(`${name}.remove`, [key], () => backing().removeItem(key)),
  };
}
