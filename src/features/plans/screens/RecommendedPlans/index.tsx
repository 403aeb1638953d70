import { useEffect, useLayoutEffect, useRef } from 'react';

import { ActivationBackGuard } from '@/features/activation/components';
import { saveContinueActivationCheckpoint } from '@/features/activation/state';
import type { ScreenProps } from '@/services/navigation';
import { useAppDispatch } from '@/services/store';

import { initNewOffer } from '../../state';
import { PlanStep, OrderStep } from '../steps';
import { RecommendedPlans } from './RecommendedPlans';

/** Once for each visit: a pick replaces only the options, so a left-over validity would be charged. */
function useFreshOffer() {
  const dispatch = useAppDispatch();
  const isFresh = useRef(false);
  useLayoutEffect(() => {
    if (isFresh.current) return;
    isFresh.current = true;
    dispatch(initNewOffer({ options: [], price: 0 }, true));
  }, [dispatch]);
}

export const RecommendedPlansDuringSignUp = () => <RecommendedPlans stepBar={<OrderStep />} nextRoute="chooseNumber" />;

export function RecommendedPlansDuringActivate({ route }: ScreenProps) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    // Opened from the checkout, it leaves the later steps as they are.
    if (route.name === 'recommendedPlanDuringActivate') dispatch(saveContinueActivationCheckpoint('step1'));
  }, [dispatch, route.name]);
  return (
    <>
      <RecommendedPlans stepBar={<PlanStep />} nextRoute="chooseNumberDuringActivate" />
      <ActivationBackGuard />
    </>
  );
}

export function RecommendedPlansDuringChangePlan() {
  useFreshOffer();
  return <RecommendedPlans nextRoute="changePlanConfirmation" />;
}

export function RecommendedPlansDuringChangePlanModeOff() {
  useFreshOffer();
  return <RecommendedPlans nextRoute="changePlanConfirmationModeOff" />;
}
