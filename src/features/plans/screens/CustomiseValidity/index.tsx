/*
 * Binds the validity step to six routes that differ only in their step bar, in where the button
 * leads and in the back guard that one of them adds. A new order or activation goes on to its next
 * page, an edit returns to the checkout it came from, and a change of plan, which has no step bar,
 * opens its confirmation.
 */
import { ActivationBackGuard } from '@/features/activation/components';
import { navigate, openAnew } from '@/services/navigation';

import { backToActivation, backToOrder, OrderStep, PlanStep, useNextOrderPage } from '../steps';
import { ValidityStep } from './ValidityStep';

export const CustomiseValidity = () => <ValidityStep stepBar={<OrderStep />} onNext={useNextOrderPage()} />;

export const CustomiseValidityDuringActivate = () => (
  <>
    <ValidityStep stepBar={<PlanStep />} onNext={() => navigate('chooseNumberDuringActivate')} />
    <ActivationBackGuard />
  </>
);

export const EditCustomiseValidityDuringSignUp = () => <ValidityStep stepBar={<OrderStep />} onNext={backToOrder} />;

export const EditCustomiseValidityDuringActivate = () => (
  <ValidityStep stepBar={<PlanStep />} onNext={backToActivation} />
);

export const CustomiseValidityDuringChangePlan = () => (
  <ValidityStep onNext={() => openAnew('changePlanConfirmation')} />
);

export const CustomiseValidityDuringChangePlanModeOff = () => (
  <ValidityStep onNext={() => openAnew('changePlanConfirmationModeOff')} />
);
