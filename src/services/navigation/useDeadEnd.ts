import { useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

import { getCurrentRoute } from './service';
import type { ScreenProps } from './types';
import { useBackKey } from './useBackKey';

/** The keys of the pages that use the hook below. */
const deadEnds = new Set<string>();

export const isAtDeadEnd = () => deadEnds.has(getCurrentRoute()?.key ?? '');

/**
 * For a page whose way back would lead into an operation that is over: it has no arrow and no swipe.
 * The back key takes the page's main way on, and does nothing while there is none.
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
