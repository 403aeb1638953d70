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
    /** Asks the newest listener first, and no further one once it has answered true. */
    offer: (...args: Args) => [...listeners].reverse().some(({ call }) => call(...args)),
  };
}
