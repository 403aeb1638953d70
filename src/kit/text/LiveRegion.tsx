import { useEffect, useRef } from 'react';
import { AccessibilityInfo, View, type ViewProps } from 'react-native';

import { platform } from '@/config/platform';

/** Has a phone's screen reader say a text as it appears or changes. A browser's does that for `aria-live`. */
export function useAnnouncement(text = '', textBefore = '') {
  const last = useRef(textBefore);
  useEffect(() => {
    if (text && text !== last.current && !platform.isBrowser) AccessibilityInfo.announceForAccessibility(text);
    last.current = text;
  }, [text]);
}

interface LiveRegionProps extends ViewProps {
  /** What it has to say in words. Only a change is said: the page's first text is read in its turn. */
  says?: string;
}

/** Stands around what changes while the customer is busy elsewhere on the page. */
export function LiveRegion({ says, ...view }: LiveRegionProps) {
  useAnnouncement(says, says);
  // Of the phones' systems only Android knows live regions, and not for a text.
  return <View aria-live={platform.isBrowser ? 'polite' : undefined} {...view} />;
}
