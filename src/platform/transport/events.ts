import { createListeners } from '@/device/listeners';

const listeners = { UNAUTHORIZED_REQUEST: createListeners<[]>() };

type PlatformEvent = keyof typeof listeners;

/** Tells the app that the platform refused the token, as the client can't reach the store or the navigation. */
export const platformEvents = {
  /** Returns a function that removes the listener. */
  on: (event: PlatformEvent, listener: () => void) => listeners[event].add(listener),
  emit: (event: PlatformEvent) => listeners[event].tellAll(),
};
