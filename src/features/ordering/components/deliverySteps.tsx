import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { StepProgressBar } from '@/kit';
import { useAppSelector } from '@/services/store';

import { orderStepsSelector } from '../state';

/** The delivery is the step before the checkout. */
export function useDeliveryProgress() {
  const total = useAppSelector(orderStepsSelector);
  return { step: total - 1, total };
}

export const DeliveryStep = () => <StepProgressBar {...useDeliveryProgress()} />;

/** For a list whose tap opens the next page. The tapped row stays marked, and no other is taken, until the way back. */
export function useOneTap() {
  const navigation = useNavigation();
  const [tappedId, setTappedId] = useState<string>();
  useFocusEffect(useCallback(() => setTappedId(undefined), []));

  function tap(id: string, goOn: () => void) {
    // A second tap may come before the first one has been drawn.
    if (tappedId !== undefined || !navigation.isFocused()) return;
    setTappedId(id);
    goOn();
  }
  return { tappedId, tap };
}
