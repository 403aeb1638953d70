import { useEffect, useRef } from 'react';
import { AccessibilityInfo, View, type ViewProps } from 'react-native';

import { platform } from '@/config/platform';

/**
 * Makes a phone's screen reader say a text when it appears or changes. In a browser `aria-live` does that. The first
 * text isn't said if it equals `textBefore`.
 */
export function useAnnouncement(text = '', textBefore = '') {
  const last = useRef(textBefore);
  useEffect(() => {
    if (text && text !== last.current && !platform.isBrowser) AccessibilityInfo.announceForAccessibility(text);
    last.current = text;
  }, [text]);
}

interface LiveRegionProps extends ViewProps {
  /** The content in words. Phones say only its changes: the first text is read along with the page. */
  says?: string;
}

/** Wrap it around content that changes while the customer is busy elsewhere: screen readers say the change. */
export function LiveRegion({ says, ...view }: LiveRegionProps) {
  useAnnouncement(says, says);
  // Not on phones: iOS doesn't know live regions, and Android would say the change a second time.
  return <View aria-live={platform.isBrowser ? 'polite' : undefined} {...view} />;
}
