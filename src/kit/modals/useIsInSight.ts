import { useSyncExternalStore } from 'react';

import { appState } from '@/device/phone/appState';
import { openDialogs } from '@/device/phone/openDialogs';

function subscribe(look: () => void) {
  const subscriptions = [appState.subscribe(look), openDialogs.subscribe(look)];
  return () => subscriptions.forEach(unsubscribe => unsubscribe());
}

const isInSight = () => appState.current() === 'active' && !openDialogs.areAny();

/**
 * Whether the customer sees the app: not while it is in the background, or under a sheet of the system. A notice starts
 * its time only when she sees it.
 */
export const useIsInSight = () => useSyncExternalStore(subscribe, isInSight);
