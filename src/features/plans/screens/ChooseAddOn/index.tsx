/*
 * Connects the shared add-on step to each flow that uses it. One inner component serves an
 * existing line and leads to a confirmation page, the other serves a new SIM and adds a step bar
 * and, if asked, the loading of the catalogue. The exported pages only choose the route, the step
 * bar and where the button leads.
 */
import type { ReactNode } from 'react';

import { useAllOptions } from '@/features/dashboard/components';
import { t } from '@/i18n';
import { navigate, openAnew, type RouteName } from '@/services/navigation';
import { useAppDispatch, useIsLoading } from '@/services/store';

import { clearPlanValidity } from '../../state';
import { OfferBar } from '../OfferBar';
import { backToActivation, backToOrder, OrderStep, PlanStep, useNextOrderPage } from '../steps';
import { ChooseAddOn } from './ChooseAddOn';

function AddOnsOfLine({ confirmationRoute }: { confirmationRoute: RouteName }) {
  const dispatch = useAppDispatch();
  // The button stays disabled during the fetch, so the customer can't move on while the line's
  // options are still being read.
  const isFetching = useIsLoading('fetchAvailableOptions');

  function goToConfirmationScene() {
    // Comes before the navigation, so the confirmation doesn't open with a validity left from an
    // earlier choice.
    dispatch(clearPlanValidity());
    openAnew(confirmationRoute);
  }

  return (
    <ChooseAddOn
      alert={{ title: t('SignUp.ChooseAddOn.oops'), subtitle: t('SignUp.ChooseAddOn.needBasePlan') }}
      priceBar={<OfferBar buttonDisabled={isFetching} onNext={goToConfirmationScene} />}
    />
  );
}

export const ChangePlanAddOn = () => <AddOnsOfLine confirmationRoute="changePlanConfirmation" />;
export const ChangePlanAddOnModeOff = () => <AddOnsOfLine confirmationRoute="changePlanConfirmationModeOff" />;

interface NewSimProps {
  stepBar: ReactNode;
  /** Loads the whole catalogue. A later page needs it to offer paying ahead. */
  loadsCatalog?: boolean;
  onNext: () => void;
}

function AddOnsOfNewSim({ stepBar, loadsCatalog = false, onNext }: NewSimProps) {
  // The hook runs first and the flag is tested after it, as hooks must run on every render.
  // Without loadsCatalog, a load that another page started doesn't hold up this one.
  const isFetching = useIsLoading('getAllOption') && loadsCatalog;
  // Takes the flag as an argument for the same reason: the call itself can't be conditional.
  useAllOptions(loadsCatalog);

  return (
    <ChooseAddOn
      stepBar={stepBar}
      alert={{ title: t('SignUp.ChooseAddOn.alertTitle'), subtitle: t('SignUp.ChooseAddOn.alertSubtitle') }}
      priceBar={<OfferBar isLoading={isFetching} onNext={onNext} />}
    />
  );
}

/**
 * useNextOrderPage is a hook that returns the handler, so it is called during the render and not
 * on the press.
 */
export const ChooseAddOnDuringSignUp = () => (
  <AddOnsOfNewSim loadsCatalog stepBar={<OrderStep />} onNext={useNextOrderPage()} />
);

export const ChooseAddOnDuringActivate = () => (
  <AddOnsOfNewSim loadsCatalog stepBar={<PlanStep />} onNext={() => navigate('chooseNumberDuringActivate')} />
);

/**
 * The one page for a new SIM that doesn't load the catalogue, so its price bar never shows as
 * loading.
 */
export const EditAddOnDuringSignUp = () => <AddOnsOfNewSim stepBar={<OrderStep />} onNext={backToOrder} />;

export const EditAddOnDuringActivate = () => (
  <AddOnsOfNewSim loadsCatalog stepBar={<PlanStep />} onNext={backToActivation} />
);
