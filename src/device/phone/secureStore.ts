import { platform } from '@/config/platform';

import { browserStore, type KeyValueStore } from './keyValueStore';
import { secureKey } from './secureKey';

// A browser has no safe place for a secret, so the web build forgets it with the page.
const store = browserStore('secureStore', { isLasting: platform.isPreview });

export const secureStore: KeyValueStore = {
  get: key => store.get(secureKey(key)),
  set: (key, value) => store.set(secureKey(key), value),
  remove: key => store.remove(secureKey(key)),
};
