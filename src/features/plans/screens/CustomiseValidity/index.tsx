import { ActivationBackGuard } from '@/features/activation/components';
import { setPromotion } from '@/features/loyalty/state';
import { navigate, pop } from '@/services/navigation';
import { useAppDispatch } from '@/services/store';

import { PlanStep, OrderStep } from '../steps';
import { ValidityStep } from './ValidityStep';

export function CustomiseValidity() {
  const dispatch = useAppDispatch();

  function next() {
    dispatch(setPromotion(null));
    navigate('chooseNumber');
  }

  return <ValidityStep stepBar={<OrderStep />} onNext={next} />;
}

export const CustomiseValidityDuringActivate = () => (
  <>
    <ValidityStep stepBar={<PlanStep />} onNext={() => navigate('chooseNumberDuringActivate')} />
    <ActivationBackGuard />
  </>
);

/** Past the pages of the plan and the add-ons, which lie between. */
const backToCheckout = () => pop(3);

export const EditCustomiseValidityDuringSignUp = () => <ValidityStep stepBar={<OrderStep />} onNext={backToCheckout} />;

export const EditCustomiseValidityDuringActivate = () => (
  <ValidityStep stepBar={<PlanStep />} onNext={backToCheckout} />
);

export const CustomiseValidityDuringChangePlan = () => (
  <ValidityStep onNext={() => navigate('changePlanConfirmation')} />
);

export const CustomiseValidityDuringChangePlanModeOff = () => (
  <ValidityStep onNext={() => navigate('changePlanConfirmationModeOff')} />
);
