import { useSyncExternalStore } from 'react';

import { createListeners } from '@/device/listeners';

let revision = 0;
const listeners = createListeners<[]>();

/** Tells open screens, headers and tab labels to read their texts again. They keep their state. */
export function notifyTextsChanged() {
  revision += 1;
  listeners.tellAll();
}

/** Draws the calling component again when the texts change. Only memoised components need to call this. */
export const useTextsRevision = () => useSyncExternalStore(listeners.add, () => revision);
