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

export const useOrderProgress = (at: OrderStep) => progressAt(useAppSelector(orderStepsSelector), at);

export const useActivationProgress = (at: ActivationStep) => progressAt(useAppSelector(activationStepsSelector), at);
