import { useAppSelector } from '@/services/store';

import { activationStepsSelector, orderStepsSelector, type ActivationStep, type OrderStep } from '../state';

/** The props of a progress bar. */
export interface Progress {
  readonly step: number;
  readonly total: number;
}

const progressAt = <Step>(steps: readonly Step[], at: Step): Progress => ({
  step: steps.indexOf(at) + 1,
  total: steps.length,
});

/** Without `at`, returns the progress of the first step. The choice of the plan belongs to that step. */
export function useOrderProgress(at?: OrderStep) {
  const steps = useAppSelector(orderStepsSelector);
  return progressAt(steps, at ?? steps[0]);
}

export const useActivationProgress = (at: ActivationStep) => progressAt(useAppSelector(activationStepsSelector), at);
