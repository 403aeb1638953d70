import { createListeners } from '@/device/listeners';

export interface ToastContent {
  readonly message: string;
  readonly error: boolean;
  /** Null stands for the default title, "Error" or "Info". */
  readonly title?: string | null;
  /** True if the operation may still succeed. */
  readonly isPending?: boolean;
  /** True for a toast that says what to do next. It stays until the customer closes it or tries again. */
  readonly stays?: boolean;
}

let shown: ToastContent | null = null;
const listeners = createListeners<[]>();

function replace(toast: ToastContent | null) {
  shown = toast;
  listeners.tellAll();
}

/** Shows one toast at a time: a new one replaces the one on screen. */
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

  /** For a failed order, or other failed work that the customer must try again. The toast stays until she does. */
  static showFailure(message: string, title: string | null = null) {
    replace({ message, error: true, title, stays: true });
  }

  static showPending(message: string, title: string | null = null) {
    replace({ message, error: false, title, isPending: true });
  }

  static hide() {
    replace(null);
  }

  /** Called when the customer tries again, so that the old failure isn't on screen together with the new result. */
  static hideError() {
    if (shown?.error) replace(null);
  }
}

/** The toast on screen, for the component that draws it and for code that must know about it. */
export const toastOutlet = {
  current: () => shown,
  subscribe: listeners.add,
};
