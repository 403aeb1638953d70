import { platform } from '@/device/platform';

import { recordCall } from '../standIns/preview';

/** Texts by key. A read that fails counts as nothing stored; a write that fails rejects. */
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
    async get(key) {
      try {
        return recordCall(`${name}.get`, [key], () => backing().getItem(key));
      } catch {
        return null;
      }
    },
    set: async (key, value) => recordCall(`${name}.set`, [key], () => backing().setItem(key, value)),
    remove: async key => recordCall(`${name}.remove`, [key], () => backing().removeItem(key)),
  };
}
