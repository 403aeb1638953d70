import { platform } from '@/config/platform';

import { createListeners } from '../listeners';

interface OpenDialog {
  /** True for an alert. An iPhone shows alerts in a separate window, and all other dialogs over the app's modals. */
  isAlert?: boolean;
}

/**
 * How long an iPhone's sheet counts as open after its answer, in milliseconds. The answer may come while the sheet
 * still slides out, and until it is gone the iPhone opens and closes no modal.
 */
const SLIDE_OUT_TIME = 500;

let open: readonly OpenDialog[] = [];
const listeners = createListeners<[]>();

function change(next: typeof open) {
  open = next;
  listeners.tellAll();
}

/** Knows which of the system's dialogs are on screen. Modals and notices wait for them. */
export const openDialogs = {
  areAny: () => open.length > 0,
  areAnyOverModals: () => open.some(({ isAlert }) => !isAlert),
  subscribe: listeners.add,
  /** Forgets all dialogs but alerts, for a sheet that has closed without telling the app. */
  forgetSheets() {
    if (openDialogs.areAnyOverModals()) change(open.filter(({ isAlert }) => isAlert));
  },
  /** Shows a dialog with `ask`. It counts as open until its answer comes. */
  async show<Answer>(ask: () => Promise<Answer>, dialog: OpenDialog = {}) {
    const own = { ...dialog };
    change([...open, own]);
    try {
      return await ask();
    } finally {
      const end = () => change(open.filter(other => other !== own));
      if (platform.isIPhone && !dialog.isAlert) setTimeout(end, SLIDE_OUT_TIME);
      else end();
    }
  },
};
