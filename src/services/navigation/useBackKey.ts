import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { backKey } from '@/device/phone/backKey';

/** While its page is in front, the system's back key does this instead of going back. */
export function useBackKey(onPress: () => void) {
  useFocusEffect(
    useCallback(
      () =>
        backKey.subscribe(() => {
          onPress();
          return true;
        }),
      [onPress],
    ),
  );
}
