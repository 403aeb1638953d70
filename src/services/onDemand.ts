import { useEffect, useRef, useState } from 'react';

import { reloadPage } from '@/device/browser/pageReload';

/**
 * Another try to load a script. A release gives the scripts new names, which an open page doesn't know: where one try
 * hasn't helped, the next loads the page anew.
 */
export function useScriptRetry(load: () => void) {
  const hasTried = useRef(false);
  return async () => {
    if (hasTried.current && (await reloadPage())) return;
    hasTried.current = true;
    load();
  };
}

/** Makes the hook for a heavy module. Its script is fetched when the first component that needs it is drawn. */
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
    /** `status` tells why there is no module yet. */
    return { module, status, retry };
  };
}
