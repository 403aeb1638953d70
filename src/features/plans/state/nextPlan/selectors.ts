import type { CatalogOption } from '@/platform';
import type { RootState } from '@/services/store';

const NONE: readonly CatalogOption[] = [];

export const nextPlanSelector = (state: RootState) => state.nextPlan.data;
/** True once the answer is there. If `nextPlanSelector` is null then, no plan is booked for the renewal. */
export const isNextPlanKnownSelector = ({ nextPlan }: RootState) => !nextPlan.fetching && !nextPlan.failure;
export const hasNextPlanFailedSelector = (state: RootState) => state.nextPlan.failure;
export const nextPlanOptionsSelector = (state: RootState) => nextPlanSelector(state)?.options ?? NONE;
export const nextPlanBonusSelector = (state: RootState) => nextPlanSelector(state)?.bonuses ?? NONE;
export const nextPlanCharacteristicsSelector = (state: RootState) => nextPlanSelector(state)?.planCharacteristics;
export const nextPlanUuidSelector = (state: RootState) => nextPlanSelector(state)?.uuid;
