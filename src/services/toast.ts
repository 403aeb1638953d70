import { createListeners } from '@/device/listeners';

export interface ToastContent {
  readonly message: string;
  readonly error: boolean;
  /** Null stands for the default title, "Error" or "Info". */
  readonly title?: string | null;
  /** What it tells of may still succeed. */
  readonly isPending?: boolean;
  /** It says what to do next, so it is there until it is closed or the next try begins. */
  readonly stays?: boolean;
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

  /** An order has failed, or something else ended that the customer must take up again. */
  static showFailure(message: string, title: string | null = null) {
    replace({ message, error: true, title, stays: true });
  }

  static showPending(message: string, title: string | null = null) {
    replace({ message, error: false, title, isPending: true });
  }

  static hide() {
    replace(null);
  }

  /** At the press that begins a new try, whose end must not stand below the failure of the last one. */
  static hideError() {
    if (shown?.error) replace(null);
  }
}

/** For those who draw the toast, or must know of it. */
export const toastOutlet = {
  current: () => shown,
  subscribe: listeners.add,
};
