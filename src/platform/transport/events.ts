import { createListeners } from '@/device/listeners';

const listeners = { UNAUTHORIZED_REQUEST: createListeners<[]>() };

type PlatformEvent = keyof typeof listeners;

/** How the client, which knows neither store nor navigation, tells the app of a refused token. */
export const platformEvents = {
  /** Gives the function that ends the listening. */
  on: (event: PlatformEvent, listener: () => void) => listeners[event].add(listener),
  emit: (event: PlatformEvent) => listeners[event].tellAll(),
};
