import { useEffect, useLayoutEffect, useRef } from 'react';

import { ActivationBackGuard } from '@/features/activation/components';
import { saveContinueActivationCheckpoint } from '@/features/activation/state';
import { navigate, openAnew, type ScreenProps } from '@/services/navigation';
import { useAppDispatch } from '@/services/store';

import { initNewOffer } from '../../state';
import { backToActivation, OrderStep, PlanStep, useNextOrderPage } from '../steps';
import { RecommendedPlans } from './RecommendedPlans';

/**
 * Starts an empty offer once for each visit. Picking a plan replaces only the options, so the customer would otherwise
 * pay for a validity that she chose earlier.
 */
function useFreshOffer() {
  const dispatch = useAppDispatch();
  const isFresh = useRef(false);
  useLayoutEffect(() => {
    if (isFresh.current) return;
    isFresh.current = true;
    dispatch(initNewOffer({ options: [], price: 0 }, true));
  }, [dispatch]);
}

export const RecommendedPlansDuringSignUp = () => (
  <RecommendedPlans stepBar={<OrderStep />} onNext={useNextOrderPage()} />
);

export function RecommendedPlansDuringActivate({ route }: ScreenProps) {
  const dispatch = useAppDispatch();
  // An edit from the checkout leaves the activation's saved progress as it is.
  const isEdit = route.name === 'recommendedPlanDuringConfirmation';
  useEffect(() => {
    if (!isEdit) dispatch(saveContinueActivationCheckpoint('step1'));
  }, [dispatch, isEdit]);
  return (
    <>
      <RecommendedPlans
        stepBar={<PlanStep />}
        onNext={isEdit ? backToActivation : () => navigate('chooseNumberDuringActivate')}
      />
      <ActivationBackGuard />
    </>
  );
}

export function RecommendedPlansDuringChangePlan() {
  useFreshOffer();
  return <RecommendedPlans onNext={() => openAnew('changePlanConfirmation')} />;
}

export function RecommendedPlansDuringChangePlanModeOff() {
  useFreshOffer();
  return <RecommendedPlans onNext={() => openAnew('changePlanConfirmationModeOff')} />;
}
