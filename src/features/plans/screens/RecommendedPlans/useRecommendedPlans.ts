import { useEffect, useState } from 'react';

import { fetchRecommendedPlans, type RecommendedPlan } from './readyMadePlans';

/** How long plans that were read ahead stay usable, in milliseconds. */
const MAX_AGE = 300_000;

let ahead: { readonly plans: readonly RecommendedPlan[]; readonly readAt: number } | undefined;

/** Reads the plans before the customer opens their page. Only the next visit uses them, and only within `MAX_AGE`. */
export async function readRecommendedPlansAhead() {
  ahead = { plans: await fetchRecommendedPlans(), readAt: Date.now() };
}

const plansAhead = () => (ahead && Math.abs(Date.now() - ahead.readAt) < MAX_AGE ? ahead.plans : undefined);

/** Returns the ready-made plans. Each visit reads the file again, unless it has just been read ahead. */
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
