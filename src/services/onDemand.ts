import { useEffect, useRef, useState } from 'react';

import { reloadPage } from '@/device/browser/pageReload';

/**
 * Returns a function that tries again to load a script. From the second call on it reloads the page instead: a new
 * release has other names for its scripts, which an open page doesn't know.
 */
export function useScriptRetry(load: () => void) {
  const hasTried = useRef(false);
  return async () => {
    if (hasTried.current && (await reloadPage())) return;
    hasTried.current = true;
    load();
  };
}

/** Makes a hook that returns a heavy module. Its script is loaded when the first component that needs it is drawn. */
export function onDemand<Module extends object>(load: () => Promise<Module>) {
  let loaded: Module | undefined;

  return function useModule() {
    const [module, setModule] = useState(loaded);
    const [status, setStatus] = useState<'loading' | 'failed'>('loading');

    useEffect(() => {
      if (module || status === 'failed') return;
      load().then(
        arrived => setModule((loaded = arrived)),
        () => setStatus('failed'),
      );
    }, [module, status]);

    const retry = useScriptRetry(() => setStatus('loading'));
    /** While `module` is undefined, `status` says why. */
    return { module, status, retry };
  };
}
