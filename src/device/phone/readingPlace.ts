import type { HostInstance } from 'react-native';

import { platform } from '@/config/platform';

interface ReadingPlace {
  /** A new page has settled after this many milliseconds, and no longer takes the place away again. */
  settled: number;
  /** Moves the screen reader to a heading, and a browser's keyboard with it. Whoever is typing stays where they are. */
  startAt: (heading: HostInstance) => void;
}

const isTyping = () => Boolean(document.activeElement?.matches('input, textarea'));

export const readingPlace: ReadingPlace = {
  settled: 50,
  // The phone preview is no page of a browser's own.
  startAt(heading) {
    if (!platform.isWebBuild || !(heading instanceof HTMLElement) || isTyping()) return;
    heading.tabIndex = -1;
    heading.focus({ preventScroll: true });
  },
};
