import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { useAppSelector } from '@/services/store';

import { isPaymentRunningSelector } from '../state';

/** A page that has done its part of a payment goes back, once the payment is over and it is still or again in front. */
export function useBackWhenOver(hasDoneItsPart: boolean) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const isRunning = useAppSelector(isPaymentRunningSelector);

  useEffect(() => {
    // Asked again: a worker may have moved on since this was drawn.
    if (hasDoneItsPart && isFocused && !isRunning && navigation.isFocused()) navigation.goBack();
  }, [hasDoneItsPart, isFocused, isRunning, navigation]);
}
