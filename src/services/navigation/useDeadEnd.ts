import { useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

import { getCurrentRoute } from './service';
import type { ScreenProps } from './types';
import { useBackKey } from './useBackKey';

/** The keys of the pages that use the hook below. */
const deadEnds = new Set<string>();

export const isAtDeadEnd = () => deadEnds.has(getCurrentRoute()?.key ?? '');

/**
 * For a page that follows a finished operation, so that the customer can't go back into it. The page gets no back arrow
 * and no swipe. The back key calls `leave`, which must do the same as the page's main button. Without `leave` the key
 * does nothing.
 */
export function useDeadEnd(leave?: () => void) {
  const navigation = useNavigation<ScreenProps['navigation']>();
  useLayoutEffect(() => navigation.setOptions({ headerLeft: () => null, gestureEnabled: false }), [navigation]);
  useBackKey(() => leave?.());

  const { key } = useRoute();
  useLayoutEffect(() => {
    deadEnds.add(key);
    return () => void deadEnds.delete(key);
  }, [key]);
}
