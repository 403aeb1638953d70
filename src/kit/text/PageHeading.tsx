import { useCallback, useEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';

import { openModals } from '@/device/phone/openModals';
import { readingPlace } from '@/device/phone/readingPlace';
import { useIsPageInFront } from '@/services/navigation';

import { VelmoraText, type VelmoraTextProps } from './VelmoraText';

/** For the first heading of a page: whenever its page comes to the front, a screen reader goes on from there. */
export function usePageStart() {
  const heading = useRef<HostInstance>(null);
  const isInFront = useIsPageInFront();
  useEffect(() => {
    if (!isInFront) return;
    const timer = setTimeout(() => {
      if (heading.current && !openModals.top()) readingPlace.startAt(heading.current);
    }, readingPlace.settled);
    return () => clearTimeout(timer);
  }, [isInFront]);
  const ref = useCallback((view: HostInstance | null) => void (heading.current = view), []);
  // Android's screen reader can be led only to what is `accessible`.
  return { ref, accessible: true };
}

/** The title of a whole page, of which it has one. */
export const PageHeading = (props: VelmoraTextProps) => (
  <VelmoraText {...usePageStart()} role="heading" aria-level={1} bold {...props} />
);
