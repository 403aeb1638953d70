export type Unsubscribe = () => void;

export function createListeners<Args extends unknown[], Result = void>() {
  let listeners: readonly { call: (...args: Args) => Result }[] = [];
  return {
    add(call: (...args: Args) => Result): Unsubscribe {
      const entry = { call };
      listeners = [...listeners, entry];
      return () => void (listeners = listeners.filter(other => other !== entry));
    },
    tellAll: (...args: Args) => listeners.forEach(({ call }) => call(...args)),
    /** Calls the listeners, the newest first, until one returns true. Returns whether one did. */
    offer: (...args: Args) => [...listeners].reverse().some(({ call }) => call(...args)),
  };
}
