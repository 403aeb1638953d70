import { createListeners } from '@/device/listeners';

export interface ToastContent {
  readonly message: string;
  readonly error: boolean;
  /** Null stands for the default title, "Error" or "Info". */
  readonly title?: string | null;
}

let shown: ToastContent | null = null;
const listeners = createListeners<[]>();

function replace(toast: ToastContent | null) {
  shown = toast;
  listeners.tellAll();
}

/** One toast at a time: a new one takes the place of the one on screen. */
export class Toast {
  static show(message: string, error = false, title?: string | null) {
    replace({ message, error, title });
  }

  static showMessage(message: string, title: string | null = null) {
    Toast.show(message, false, title);
  }

  static showError(message: string, title: string | null = null) {
    Toast.show(message, true, title);
  }

  static hide() {
    replace(null);
  }
}

/** What the host that draws the toast reads. */
export const toastOutlet = {
  current: () => shown,
  subscribe: listeners.add,
};
