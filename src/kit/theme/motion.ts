import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

import { platform } from '@/config/platform';
import { createListeners } from '@/device/listeners';

/** Browsers can't run animations natively. */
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

/** Whether the customer asks for less motion in the system's settings. */
export const useReducedMotion = () => useSyncExternalStore(subscribe, () => isReduced);
