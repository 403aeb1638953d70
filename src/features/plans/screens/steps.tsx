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

/** Goes on with a SIM order whose plan is chosen. */
export function useNextOrderPage() {
  const dispatch = useAppDispatch();
  return () => void dispatch(openNextOrderPage());
}

// An edit lies over a checkout, and ends there.
export const backToOrder = () => returnTo({ name: 'confirmPlan' });
export const backToActivation = () => returnTo({ name: 'confirmPlanDuringActivate' });

/** One step for one press: a second press finds the page no longer in front. */
export function useOneStep(step: () => void) {
  const navigation = useNavigation();
  return () => {
    if (navigation.isFocused()) step();
  };
}

/** The page was opened on an offer that was composed before. */
export const isRecommended = ({ params }: ScreenProps['route']) => params?.recommendedPlan === true;

export const AddMoreHint = () => (
  <Text gray size={12} textAlign="center">
    {t('SignUp.ChooseAddOn.addMoreOrNext')}
  </Text>
);
