import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { returnTo } from '@/services/navigation';
import { useAppSelector } from '@/services/store';

import { isPaymentRunningSelector, purchaseToPaySelector } from '../state';

/**
 * For a page on which a purchase is paid. Once no payment runs and it is still or again in front, it gives way: to the
 * purchase's own page when there is nothing left to pay there, or else, when it has done its part, to the one below.
 * `isCovered` says that money has come meanwhile which pays for it. Gives whether the purchase is over.
 */
export function useBackWhenOver({ hasDoneItsPart = false, isCovered = false }) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const isRunning = useAppSelector(isPaymentRunningSelector);
  const purchase = useAppSelector(purchaseToPaySelector);
  const [opened] = useState(purchase);
  const isOver = opened !== null && (isCovered || purchase !== opened);

  useEffect(() => {
    // Asked again: a worker may have moved on since this was drawn.
    if (isRunning || !isFocused || !navigation.isFocused()) return;
    if (isOver && opened.page) returnTo(opened.page);
    else if (isOver || hasDoneItsPart) navigation.goBack();
  }, [hasDoneItsPart, isOver, opened, isFocused, isRunning, navigation]);

  return isOver;
}
