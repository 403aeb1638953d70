import { useCallback, useEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';

import { openModals } from '@/device/phone/openModals';
import { readingPlace } from '@/device/phone/readingPlace';
import { useIsPageInFront } from '@/services/navigation';

import { VelmoraText, type VelmoraTextProps } from './VelmoraText';

/** Returns props for a page's first heading: screen readers start there whenever the page comes to the front. */
export function usePageStart() {
  const heading = useRef<HostInstance>(null);
  const isInFront = useIsPageInFront();
  useEffect(() => {
    if (!isInFront) return;
    const timer = setTimeout(() => {
      if (heading.current && !openModals.top()) readingPlace.startAt(heading.current);
    }, readingPlace.settleTime);
    return () => clearTimeout(timer);
  }, [isInFront]);
  const ref = useCallback((view: HostInstance | null) => void (heading.current = view), []);
  // Android can move its screen reader only to an `accessible` view.
  return { ref, accessible: true };
}

/** The title of a whole page. Each page has only one. */
export const PageHeading = (props: VelmoraTextProps) => (
  <VelmoraText {...usePageStart()} role="heading" aria-level={1} bold {...props} />
);
