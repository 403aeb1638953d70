import { platform } from '@/config/platform';

import { catchBackButton } from '../browser/pageHistory';
import { createListeners, type Unsubscribe } from '../listeners';
import { preview } from '../standIns/preview';

export interface BackKey {
  /** A press goes to an open modal, or else to the listeners, the newest first, until one returns true. */
  subscribe: (takesPress: () => boolean) => Unsubscribe;
}

const listeners = createListeners<[], boolean>();
let isCatching = false;

/** Asks the topmost modal to close, as a phone's back key does. In a browser React Native's modals close at Escape. */
function offerToModal() {
  if (!platform.isBrowser || !document.querySelector('[aria-modal="true"]')) return false;
  document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
  return true;
}

const press = () => offerToModal() || listeners.offer();

declare module '../standIns/preview' {
  interface DeviceEvents {
    /** Returns whether the app took the press. */
    backKey: () => boolean;
  }
}
preview.emit.backKey = press;

export const backKey: BackKey = {
  subscribe(takesPress) {
    if (platform.isBrowser && !isCatching) {
      isCatching = true;
      catchBackButton(press);
    }
    return listeners.add(takesPress);
  },
};
