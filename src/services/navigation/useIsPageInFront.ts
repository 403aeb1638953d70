import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useSyncExternalStore } from 'react';

/** Whether the component's page is in front. Always true for a component that isn't part of a page. */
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
