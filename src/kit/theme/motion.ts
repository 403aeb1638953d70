import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

import { platform } from '@/config/platform';
import { createListeners } from '@/device/listeners';

/** A browser has no native thread to hand an animation to. */
export const useNativeDriver = !platform.isBrowser;

let isReduced = false;
let isWatching = false;
const listeners = createListeners<[]>();

function update(reduced: boolean) {
  if (reduced === isReduced) return;
  isReduced = reduced;
  listeners.tellAll();
}

function subscribe(listener: () => void) {
  if (!isWatching) {
    isWatching = true;
    AccessibilityInfo.addEventListener('reduceMotionChanged', update);
    void AccessibilityInfo.isReduceMotionEnabled().then(update);
  }
  return listeners.add(listener);
}

/** Whether the system asks for less motion. */
export const useReducedMotion = () => useSyncExternalStore(subscribe, () => isReduced);
