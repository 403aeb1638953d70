import { useEffect, useState } from 'react';

import { fetchRecommendedPlans, type RecommendedPlan } from './readyMadePlans';

/** The file is read anew at each visit, and kept nowhere else. */
export function useRecommendedPlans() {
  const [plans, setPlans] = useState<readonly RecommendedPlan[] | 'loading' | 'failed'>('loading');
  const isWanted = plans === 'loading';

  useEffect(() => {
    if (!isWanted) return;
    const request = new AbortController();
    fetchRecommendedPlans(request.signal).then(setPlans, (error: unknown) => {
      if (request.signal.aborted) return;
      console.info('The ready-made plans could not be read', error);
      setPlans('failed');
    });
    return () => request.abort();
  }, [isWanted]);

  return { plans, retry: () => setPlans(last => (last === 'failed' ? 'loading' : last)) };
}
