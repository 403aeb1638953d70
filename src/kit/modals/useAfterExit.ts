import { useRef } from 'react';

import { platform } from '@/config/platform';

/** For what a modal's button opens. iOS opens no camera, alert or chat over a modal that is on its way out. */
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
