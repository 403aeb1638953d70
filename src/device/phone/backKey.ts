import { platform } from '@/config/platform';

import { catchBackButton } from '../browser/pageHistory';
import { createListeners, type Unsubscribe } from '../listeners';
import { preview } from '../standIns/preview';

export interface BackKey {
  /** The newest listener is asked first; it answers true to take the press. An open modal comes before all of them. */
  subscribe: (takesPress: () => boolean) => Unsubscribe;
}

const listeners = createListeners<[], boolean>();
let isCatching = false;

/** On a phone the key asks the topmost modal to close. In a browser the toolkit's modals take that request as Escape. */
function offerToModal() {
  if (!platform.isBrowser || !document.querySelector('[aria-modal="true"]')) return false;
  document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
  return true;
}

const press = () => offerToModal() || listeners.offer();

declare module '../standIns/preview' {
  interface DeviceEvents {
    /** Answers whether the app took the press. */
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
