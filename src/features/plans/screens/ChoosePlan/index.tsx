/*
 * Adapts one plan page to six routes: two for changing a line's plan and four for a new SIM. Both
 * groups draw ChoosePlan with an OfferBar, and differ in what its button requests first:
 * PlanOfLine asks for all options, PlanOfNewSim for the bonuses that the chosen options may bring.
 * Neither waits for the answer before it navigates to the add-on route that the screen passed in.
 */
import type { ReactNode } from 'react';

import { getAllOptions } from '@/features/dashboard/state';
import { fetchEligibleMandatoryBonuses } from '@/features/loyalty/state';
import { navigate, type RouteName, type ScreenProps } from '@/services/navigation';
import { useAppDispatch, useAppSelector, type RootState } from '@/services/store';

import {
  atLeastOneCreditableOption,
  dataPlanTypeSelector,
  isAddOnSelected,
  isNewOfferValidSelector,
  isUnlimitedOptionSelected,
  newOfferOptionsSelector,
  ouidsOf,
} from '../../state';
import { OfferBar } from '../OfferBar';
import { isRecommended, OrderStep, PlanStep } from '../steps';
import { ChoosePlan } from './ChoosePlan';

/**
 * True while the offer holds an add-on but isn't valid yet.
 */
const addOnLacksDataSelector = (state: RootState) => isAddOnSelected(state) && !isNewOfferValidSelector(state);

interface StepProps extends Pick<ScreenProps, 'route'> {
  addOnRoute: RouteName;
}

function PlanOfLine({ route, addOnRoute, keepsOffer }: StepProps & { keepsOffer: boolean }) {
  const dispatch = useAppDispatch();
  // Until a kind of plan is set this is false, and the price bar with its button is left out.
  const hasKind = useAppSelector(dataPlanTypeSelector) !== null;
  const recommendedPlan = isRecommended(route);

  function next() {
    dispatch(getAllOptions());
    navigate(addOnRoute, { recommendedPlan });
  }

  return (
    <ChoosePlan
      showsHint={recommendedPlan}
      keepsOffer={keepsOffer}
      showsAddOnAlert={useAppSelector(addOnLacksDataSelector)}
      priceBar={hasKind && <OfferBar onNext={next} />}
    />
  );
}

export const ChangePlan = ({ route }: ScreenProps) => (
  <PlanOfLine keepsOffer route={route} addOnRoute="changePlanSelectAddOn" />
);

export const ChangePlanDuringModeOff = ({ route }: ScreenProps) => (
  <PlanOfLine keepsOffer={false} route={route} addOnRoute="changePlanSelectAddOnModeOff" />
);

interface NewSimProps extends StepProps {
  stepBar: ReactNode;
  /** The customer came from a checkout to change her plan. The add-on page that follows then shows no hint. */
  isEdit?: boolean;
  showsAddOnAlert?: boolean;
}

/**
 * The rest props, here the step bar and the alert flag, go to ChoosePlan untouched. Unlike for a
 * line, the price bar is drawn even before a kind of plan is set; OfferBar itself keeps the button
 * disabled until the offer is valid.
 */
function PlanOfNewSim({ route, addOnRoute, isEdit, ...view }: NewSimProps) {
  const dispatch = useAppDispatch();
  const options = useAppSelector(newOfferOptionsSelector);
  const recommendedPlan = isRecommended(route);

  function next() {
    dispatch(fetchEligibleMandatoryBonuses(ouidsOf(options)));
    navigate(addOnRoute, isEdit ? undefined : { recommendedPlan });
  }

  return (
    <ChoosePlan
      {...view}
      showsHint={recommendedPlan}
      keepsOffer={recommendedPlan}
      priceBar={<OfferBar onNext={next} />}
    />
  );
}

export function ChoosePlanDuringSignUp({ route }: ScreenProps) {
  // Sign-up narrows the alert further: there must be a creditable option in the offer and no
  // unlimited one. An invalid offer with nothing but an add-on therefore raises no alert here,
  // though it does in PlanOfLine.
  const showsAddOnAlert = useAppSelector(
    state => addOnLacksDataSelector(state) && atLeastOneCreditableOption(state) && !isUnlimitedOptionSelected(state),
  );
  return (
    <PlanOfNewSim route={route} stepBar={<OrderStep />} addOnRoute="chooseAddOn" showsAddOnAlert={showsAddOnAlert} />
  );
}

export const ChoosePlanDuringActivate = ({ route }: ScreenProps) => (
  <PlanOfNewSim route={route} stepBar={<PlanStep />} addOnRoute="chooseAddOnDuringActivate" />
);

export const EditPlanDuringSignUp = ({ route }: ScreenProps) => (
  <PlanOfNewSim isEdit route={route} stepBar={<OrderStep />} addOnRoute="editAddOnDuringSignUp" />
);

export const EditPlanDuringActivate = ({ route }: ScreenProps) => (
  <PlanOfNewSim isEdit route={route} stepBar={<PlanStep />} addOnRoute="editAddOnDuringActivate" />
);
