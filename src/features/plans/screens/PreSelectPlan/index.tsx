/*
 * Offers the choice between a ready-made and a self-made plan on four routes, and prepares the
 * offer in the store for the way the customer takes. Mostly the old options are removed before
 * navigating, so that the next page starts with none selected. Changing a plan differs: there,
 * customising starts from the line's current plan, or from a new offer in the mode-off variant.
 */
import { clearChosenPhoneNumber, openNextOrderPage } from '@/features/ordering/state';
import { navigate, type RouteName } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { addOptionToNewOffer, initNewOffer, newOfferOptionsSelector, offerCurrentPlan } from '../../state';
import { OrderStep, PlanStep } from '../steps';
import { PreSelectPlan } from './PreSelectPlan';

function useWaysOn() {
  const dispatch = useAppDispatch();
  const options = useAppSelector(newOfferOptionsSelector);
  return {
    // Passing the current options as the ones to remove empties the selection but starts no new
    // offer, so a validity chosen earlier can remain.
    withoutOptions(route: RouteName) {
      dispatch(addOptionToNewOffer(null, options));
      navigate(route);
    },
    withFreshOffer(route: RouteName) {
      dispatch(initNewOffer(null, true));
      navigate(route);
    },
  };
}

export function PreSelectPlanDuringSignUp() {
  const dispatch = useAppDispatch();
  const go = useWaysOn();

  // The chosen number and the old offer are reset before the next order page is requested, so this
  // way skips the plan pages.
  function orderFreeSim() {
    dispatch(clearChosenPhoneNumber());
    dispatch(initNewOffer(null, true));
    dispatch(openNextOrderPage());
  }

  return (
    <PreSelectPlan
      stepBar={<OrderStep />}
      onRecommended={() => go.withoutOptions('recommendedPlan')}
      onCustomise={() => go.withoutOptions('choosePlan')}
      onFreeSim={orderFreeSim}
    />
  );
}

export function PreSelectPlanDuringActivate() {
  const go = useWaysOn();
  return (
    <PreSelectPlan
      stepBar={<PlanStep />}
      onRecommended={() => go.withoutOptions('recommendedPlanDuringActivate')}
      onCustomise={() => go.withoutOptions('choosePlanDuringActivate')}
    />
  );
}

export function PreSelectPlanDuringChangePlan() {
  const dispatch = useAppDispatch();
  const go = useWaysOn();
  return (
    <PreSelectPlan
      onRecommended={() => go.withoutOptions('recommendedPlanDuringChangePlan')}
      onCustomise={() => dispatch(offerCurrentPlan())}
      isCustomising={useIsLoading('initNewOffer')}
    />
  );
}

export function PreSelectPlanDuringChangePlanModeOff() {
  const go = useWaysOn();
  return (
    <PreSelectPlan
      onRecommended={() => go.withoutOptions('recommendedPlanDuringChangePlanModeOff')}
      onCustomise={() => go.withFreshOffer('changePlanDuringModeOff')}
    />
  );
}
