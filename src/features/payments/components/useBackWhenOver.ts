import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { platform } from '@/config/platform';
import { returnTo } from '@/services/navigation';
import { useAppSelector } from '@/services/store';

import { isPaymentRunningSelector, purchaseToPaySelector } from '../state';

/**
 * For a page on which the customer pays for a purchase. Closes the page once it is in front and no payment runs: if the
 * purchase needs no payment any more, she returns to the page where she pressed "Buy"; if only this page has done its
 * part, she goes back one page. `isCovered` says that her credits can pay by now. Returns whether the purchase needs no
 * payment any more.
 */
export function useBackWhenOver({ hasDoneItsPart = false, isCovered = false }) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const isRunning = useAppSelector(isPaymentRunningSelector);
  const purchase = useAppSelector(purchaseToPaySelector);
  const stored = useAppSelector(state => state.selectPayment.purchase);
  // On a phone, no such page can be opened while a purchase is ordered. Android may draw an open one anew, and that page
  // belongs to the purchase.
  const [opened] = useState(platform.isPhone ? stored : purchase);
  const isOver = opened !== null && (isCovered || purchase !== opened);

  useEffect(() => {
    // `isFocused` may be out of date: a worker may have opened another page since the last render.
    if (isRunning || !isFocused || !navigation.isFocused()) return;
    if (isOver && opened.page) returnTo(opened.page);
    else if (isOver || hasDoneItsPart) navigation.goBack();
  }, [hasDoneItsPart, isOver, opened, isFocused, isRunning, navigation]);

  return isOver;
}
