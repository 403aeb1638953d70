import { useSyncExternalStore } from 'react';

import { appState } from '@/device/phone/appState';
import { openDialogs } from '@/device/phone/openDialogs';

function subscribe(look: () => void) {
  const subscriptions = [appState.subscribe(look), openDialogs.subscribe(look)];
  return () => subscriptions.forEach(unsubscribe => unsubscribe());
}

const isInSight = () => appState.current() === 'active' && !openDialogs.areAny();

/**
 * Whether the customer sees what the app draws: not while it is away, or under a sheet of the system. The time of a
 * notice begins when she does.
 */
export const useIsInSight = () => useSyncExternalStore(subscribe, isInSight);
