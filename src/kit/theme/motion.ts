import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

import { platform } from '@/device/platform';

/** A browser has no native thread to hand an animation to. */
export const useNativeDriver = !platform.isBrowser;

let isReduced = false;
let isWatching = false;
const listeners = new Set<() => void>();

function update(reduced: boolean) {
  if (reduced === isReduced) return;
  isReduced = reduced;
  listeners.forEach(listener => listener());
}

function subscribe(listener: () => void) {
  if (!isWatching) {
    isWatching = true;
    AccessibilityInfo.addEventListener('reduceMotionChanged', update);
    void AccessibilityInfo.isReduceMotionEnabled().then(update);
  }
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Whether the system asks for less motion. */
export const useReducedMotion = () => useSyncExternalStore(subscribe, () => isReduced);
