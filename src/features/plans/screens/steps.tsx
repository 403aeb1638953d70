import { useNavigation } from '@react-navigation/native';

import { ActivationStep, useOrderProgress } from '@/features/ordering/components';
import { openNextOrderPage } from '@/features/ordering/state';
import { t } from '@/i18n';
import { StepProgressBar, Text } from '@/kit';
import { returnTo, type ScreenProps } from '@/services/navigation';
import { useAppDispatch } from '@/services/store';

/** All pages of the plan are the first step of a SIM order. */
export const OrderStep = () => <StepProgressBar {...useOrderProgress()} />;

/** In an activation the plan is a step of its own. */
export const PlanStep = () => <ActivationStep at="plan" />;

/** Returns a function that opens the page after the choice of a plan in a SIM order. */
export function useNextOrderPage() {
  const dispatch = useAppDispatch();
  return () => void dispatch(openNextOrderPage());
}

// The customer edits the plan from the checkout, and returns there.
export const backToOrder = () => returnTo({ name: 'confirmPlan' });
export const backToActivation = () => returnTo({ name: 'confirmPlanDuringActivate' });

/** Runs `step` only while the page is in front, so that a double press doesn't run it twice. */
export function useOneStep(step: () => void) {
  const navigation = useNavigation();
  return () => {
    if (navigation.isFocused()) step();
  };
}

/** Whether the page was opened with an offer that is already composed. */
export const isRecommended = ({ params }: ScreenProps['route']) => params?.recommendedPlan === true;

export const AddMoreHint = () => (
  <Text gray size={12} textAlign="center">
    {t('SignUp.ChooseAddOn.addMoreOrNext')}
  </Text>
);
