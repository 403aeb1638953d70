import { createListeners } from '../listeners';

interface OpenDialog {
  /** An iPhone's alerts have a window of their own. It presents all else over the app's modals. */
  isAlert?: boolean;
}

let open: readonly OpenDialog[] = [];
const listeners = createListeners<[]>();

function change(next: typeof open) {
  open = next;
  listeners.tellAll();
}

/** The system's dialogs on screen, for whatever would lie over them. */
export const openDialogs = {
  areAny: () => open.length > 0,
  areAnyOverModals: () => open.some(({ isAlert }) => !isAlert),
  subscribe: listeners.add,
  /** For the ones that never told of their end. */
  forgetSheets() {
    if (openDialogs.areAnyOverModals()) change(open.filter(({ isAlert }) => isAlert));
  },
  async until<Answer>(ask: () => Promise<Answer>, dialog: OpenDialog = {}) {
    const own = { ...dialog };
    change([...open, own]);
    try {
      return await ask();
    } finally {
      change(open.filter(other => other !== own));
    }
  },
};
