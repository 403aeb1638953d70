import { useSyncExternalStore } from 'react';

let revision = 0;
const listeners = new Set<() => void>();

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Has open screens, headers and tab labels look their texts up again. Nothing is mounted anew. */
export function notifyTextsChanged() {
  revision += 1;
  listeners.forEach(listener => listener());
}

/** Draws the calling component again when the texts change. Only a memoised component needs it itself. */
export const useTextsRevision = () => useSyncExternalStore(subscribe, () => revision);
