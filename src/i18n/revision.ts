import { useSyncExternalStore } from 'react';

import { createListeners } from '@/device/listeners';

let revision = 0;
const listeners = createListeners<[]>();

/** Has open screens, headers and tab labels look their texts up again. Nothing is mounted anew. */
export function notifyTextsChanged() {
  revision += 1;
  listeners.tellAll();
}

/** Draws the calling component again when the texts change. Only a memoised component needs it itself. */
export const useTextsRevision = () => useSyncExternalStore(listeners.add, () => revision);
