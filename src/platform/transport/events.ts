type PlatformEvent = 'UNAUTHORIZED_REQUEST';

const listeners: Record<PlatformEvent, Set<() => void>> = { UNAUTHORIZED_REQUEST: new Set() };

/** How the client, which knows neither store nor navigation, tells the app of a refused token. */
export const platformEvents = {
  /** Gives the function that ends the listening. */
  on(event: PlatformEvent, listener: () => void) {
    listeners[event].add(listener);
    return () => void listeners[event].delete(listener);
  },
  emit(event: PlatformEvent) {
    listeners[event].forEach(listener => listener());
  },
};
