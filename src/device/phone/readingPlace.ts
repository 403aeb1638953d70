import type { HostInstance } from 'react-native';

import { platform } from '@/config/platform';

interface ReadingPlace {
  /** How long to wait after a page opens, in milliseconds. Before that, the page would move the screen reader again. */
  settleTime: number;
  /** Moves the screen reader, and a browser's focus, to a heading. Does nothing while the customer is typing. */
  startAt: (heading: HostInstance) => void;
}

const isTyping = () => Boolean(document.activeElement?.matches('input, textarea'));

export const readingPlace: ReadingPlace = {
  settleTime: 50,
  // Only the web build moves the browser's focus. The preview behaves like a phone.
  startAt(heading) {
    if (!platform.isWebBuild || !(heading instanceof HTMLElement) || isTyping()) return;
    heading.tabIndex = -1;
    heading.focus({ preventScroll: true });
  },
};
