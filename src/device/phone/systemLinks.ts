import { platform } from '@/config/platform';

import { takeNewLink } from '../browser/addressBar';
import { createListeners, type Unsubscribe } from '../listeners';
import { preview } from '../standIns/preview';

/** The links that the system hands to the running app. */
export interface SystemLinks {
  subscribe: (listener: (url: string) => void) => Unsubscribe;
}

const listeners = createListeners<[string]>();

if (platform.isBrowser) {
  window.addEventListener('hashchange', () => {
    const link = takeNewLink();
    if (link) listeners.tellAll(link);
  });
}
declare module '../standIns/preview' {
  interface DeviceEvents {
    systemLink: (url: string) => void;
  }
}
preview.emit.systemLink = listeners.tellAll;

export const systemLinks: SystemLinks = { subscribe: listeners.add };
