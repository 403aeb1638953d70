import { useNavigation } from '@react-navigation/native';

import { activationStepsSelector, orderStepsSelector } from '@/features/ordering/state';
import { t } from '@/i18n';
import { StepProgressBar, Text } from '@/kit';
import type { ScreenProps } from '@/services/navigation';
import { useAppSelector } from '@/services/store';

/** All pages of the plan are the first step of a SIM order. */
export const OrderStep = () => <StepProgressBar step={1} total={useAppSelector(orderStepsSelector)} />;

export const ActivationStep = ({ step }: { step: number }) => (
  <StepProgressBar step={step} total={useAppSelector(activationStepsSelector)} />
);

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
