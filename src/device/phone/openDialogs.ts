import { platform } from '@/config/platform';

import { createListeners } from '../listeners';

interface OpenDialog {
  /** An iPhone's alerts have a window of their own. It presents all else over the app's modals. */
  isAlert?: boolean;
}

/** In milliseconds. An iPhone may tell of a sheet's end while that slides out, and would open and close no modal then. */
const WAY_OUT = 500;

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
      const end = () => change(open.filter(other => other !== own));
      if (platform.isIPhone && !dialog.isAlert) setTimeout(end, WAY_OUT);
      else end();
    }
  },
};
