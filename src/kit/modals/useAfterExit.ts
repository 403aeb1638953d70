import { useRef } from 'react';

import { platform } from '@/config/platform';

/** For what a modal's button opens. On iOS it waits until the modal has gone, as nothing can open before that. */
export function useAfterExit() {
  const next = useRef<() => void>(undefined);
  return {
    afterExit(action?: () => void) {
      if (platform.isIPhone) next.current = action;
      else action?.();
    },
    onGone() {
      next.current?.();
      next.current = undefined;
    },
  };
}
