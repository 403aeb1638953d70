import { platform } from '@/config/platform';

import { browserStore, type KeyValueStore } from './keyValueStore';
import { secureKey } from './secureKey';

// A browser has no safe place for secrets, so the web build keeps them only until the page is closed or reloaded.
const store = browserStore('secureStore', { isLasting: platform.isPreview });

export const secureStore: KeyValueStore = {
  get: key => store.get(secureKey(key)),
  set: (key, value) => store.set(secureKey(key), value),
  remove: key => store.remove(secureKey(key)),
};
