import { platform } from '@/config/platform';

import { createListeners, type Unsubscribe } from '../listeners';
import { preview } from '../standIns/preview';

export type AppStatus = 'active' | 'inactive' | 'background';

export interface AppState {
  current: () => AppStatus;
  subscribe: (listener: (status: AppStatus) => void) => Unsubscribe;
}

const listeners = createListeners<[AppStatus]>();

const visibility = (): AppStatus =>
  platform.isBrowser && document.visibilityState === 'hidden' ? 'background' : 'active';

let status = visibility();

function change(next: AppStatus) {
  if (next === status) return;
  status = next;
  listeners.tellAll(next);
}

if (platform.isBrowser) document.addEventListener('visibilitychange', () => change(visibility()));
declare module '../standIns/preview' {
  interface DeviceEvents {
    appState: (status: AppStatus) => void;
  }
}
preview.emit.appState = change;

export const appState: AppState = { current: () => status, subscribe: listeners.add };
