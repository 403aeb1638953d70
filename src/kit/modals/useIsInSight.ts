import { useSyncExternalStore } from 'react';

import { appState } from '@/device/phone/appState';
import { openDialogs } from '@/device/phone/openDialogs';
import { openModals } from '@/device/phone/openModals';

function subscribe(look: () => void) {
  const subscriptions = [appState.subscribe(look), openDialogs.subscribe(look), openModals.subscribe(look)];
  return () => subscriptions.forEach(unsubscribe => unsubscribe());
}

const isInSight = () => appState.current() === 'active' && !openDialogs.areAny() && !openModals.areNoticesHidden();

/**
 * Whether the customer sees the app's notices: not while it is in the background, or under a sheet of the system or of a
 * vendor, such as the card form. A notice starts its time only when she sees it.
 */
export const useIsInSight = () => useSyncExternalStore(subscribe, isInSight);
