import { useEffect, useState } from 'react';

import { fetchRecommendedPlans, type RecommendedPlan } from './readyMadePlans';

/** In milliseconds. */
const LIFE = 300_000;

let ahead: { readonly plans: readonly RecommendedPlan[]; readonly readAt: number } | undefined;

/** For the next visit alone, if it comes soon. */
export async function readRecommendedPlansAhead() {
  ahead = { plans: await fetchRecommendedPlans(), readAt: Date.now() };
}

const plansAhead = () => (ahead && Math.abs(Date.now() - ahead.readAt) < LIFE ? ahead.plans : undefined);

/** The file is read anew at each visit, and kept nowhere else. */
export function useRecommendedPlans() {
  const [plans, setPlans] = useState<readonly RecommendedPlan[] | 'loading' | 'failed'>(
    () => plansAhead() ?? 'loading',
  );
  const isWanted = plans === 'loading';

  useEffect(() => {
    ahead = undefined;
  }, []);

  useEffect(() => {
    if (!isWanted) return;
    fetchRecommendedPlans().then(setPlans, (error: unknown) => {
      console.info('The ready-made plans could not be read', error);
      setPlans('failed');
    });
  }, [isWanted]);

  return { plans, retry: () => setPlans(last => (last === 'failed' ? 'loading' : last)) };
}
