import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { StepProgressBar } from '@/kit';

import { useOrderProgress } from './progress';

export const DeliveryStep = () => <StepProgressBar {...useOrderProgress('delivery')} />;

/** For a list in which a tap opens the next page. Further taps do nothing until the customer comes back. */
export function useOneTap() {
  const navigation = useNavigation();
  const [tappedId, setTappedId] = useState<string>();
  useFocusEffect(useCallback(() => setTappedId(undefined), []));

  function tap(id: string, goOn: () => void) {
    // A second tap may come before React has drawn the first one.
    if (tappedId !== undefined || !navigation.isFocused()) return;
    setTappedId(id);
    goOn();
  }
  return { tappedId, tap };
}
