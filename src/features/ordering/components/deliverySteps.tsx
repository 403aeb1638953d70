import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { StepProgressBar } from '@/kit';

import { useOrderProgress } from './progress';

export const DeliveryStep = () => <StepProgressBar {...useOrderProgress('delivery')} />;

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
