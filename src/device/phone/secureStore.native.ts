import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

import type { KeyValueStore } from './keyValueStore';
import { secureKey } from './secureKey';

export const secureStore: KeyValueStore = {
  get: key => getItemAsync(secureKey(key)),
  set: (key, value) => setItemAsync(secureKey(key), value),
  remove: key => deleteItemAsync(secureKey(key)),
};
