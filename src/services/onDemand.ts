import { useEffect, useState } from 'react';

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

    /** `status` tells why there is no module yet. */
    return { module, status, retry: () => setStatus('loading') };
  };
}
