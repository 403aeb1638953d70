import { browserStore } from './keyValueStore';

export const storage = browserStore('storage', { isLasting: true });
