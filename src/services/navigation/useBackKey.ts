import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { backKey } from '@/device/phone/backKey';

/** While the component's page is in front, the system's back key calls `onPress` instead of going back. */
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
