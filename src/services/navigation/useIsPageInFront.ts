import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useSyncExternalStore } from 'react';

/** Whether the page around a component is the one in front. What belongs to no page always is. */
export function useIsPageInFront() {
  const page = use(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const unsubscribe = page && [page.addListener('focus', onChange), page.addListener('blur', onChange)];
      return () => unsubscribe?.forEach(stop => stop());
    },
    [page],
  );
  return useSyncExternalStore(subscribe, () => page?.isFocused() ?? true);
}
