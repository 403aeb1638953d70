import { createListeners } from '../listeners';

let count = 0;
const listeners = createListeners<[]>();

function change(by: number) {
  count += by;
  listeners.tellAll();
}

/** The system's dialogs on screen, for whatever would lie over them. */
export const openDialogs = {
  areAny: () => count > 0,
  subscribe: listeners.add,
  async until<Answer>(ask: () => Promise<Answer>) {
    change(1);
    try {
      return await ask();
    } finally {
      change(-1);
    }
  },
};
