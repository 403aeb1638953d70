import { useEffect, useState, useSyncExternalStore } from 'react';

import { customerSelector } from '@/features/account/state';
import { availableAddonsTopUpsSelector } from '@/features/topup/state';
import { has } from '@/i18n';
import { isLoadingSelector } from '@/services/loadingStatus';
import { SETTLING } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading, type RootState } from '@/services/store';
import { toastOutlet } from '@/services/toast';

import {
  ackCny,
  currentLineStateSelector,
  isLoadedAheadSelector,
  runningOrdersSelector,
  snackbarSelector,
} from '../../../state';
import type { PromoModalProps } from './PromoModal';

const ORDINARY_OFFERS = ['DATA', 'VOICE', 'SMS'];

/** Whether the promotion is for this customer; undefined while that can't be told. */
function isPromotionDueSelector(state: RootState) {
  const customer = customerSelector(state);
  if (!customer || currentLineStateSelector(state) !== 'inUse') return undefined;
  // It is written as true, but the platform keeps texts.
  if (customer.login?.customerPreference?.characteristics?.ackCny2026 === 'true') return false;

  const offers = availableAddonsTopUpsSelector(state);
  return offers.length === 0 ? undefined : offers.some(({ type }) => !ORDINARY_OFFERS.includes(type));
}

/** Nothing is being read, bought or told. */
const isAtRestSelector = (state: RootState) =>
  !isLoadingSelector(state, 'dashboard') &&
  !isLoadingSelector(state, 'celebratePurchase') &&
  runningOrdersSelector(state).length === 0 &&
  !snackbarSelector(state).visibility &&
  // The page is drawn already, but the splash still covers it.
  !isLoadedAheadSelector(state);

/** How a purchase has ended comes first. An order leaves the list a moment before its end is told, so rest must last. */
function useIsFree() {
  const isToastShown = useSyncExternalStore(toastOutlet.subscribe, toastOutlet.current) !== null;
  const isAtRest = useAppSelector(isAtRestSelector) && !isToastShown;
  const [hasSettled, setHasSettled] = useState(false);
  if (hasSettled && !isAtRest) setHasSettled(false);

  useEffect(() => {
    if (!isAtRest) return;
    const timer = setTimeout(() => setHasSettled(true), SETTLING);
    return () => clearTimeout(timer);
  }, [isAtRest]);
  return hasSettled && isAtRest;
}

/** Decides once, after the page's own first load, whether the promotion shows. Gives the inputs of its sheet. */
export function usePromotion({ wasLoadedAhead }: { wasLoadedAhead: boolean }): PromoModalProps {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('dashboard');
  const isDue = useAppSelector(isPromotionDueSelector);

  // A page that opens again finds the customer of its last visit, who may have acknowledged since.
  const [hasLoadBegun, setHasLoadBegun] = useState(wasLoadedAhead);
  if (isLoading && !hasLoadBegun) setHasLoadBegun(true);

  const [isShown, setIsShown] = useState<boolean>();
  if (isShown === undefined && isDue !== undefined && hasLoadBegun && !isLoading) setIsShown(isDue);

  const isFree = useIsFree();
  return {
    // Its texts come with the label files only.
    visible: Boolean(isShown) && isFree && has('promo.modal.showOffers'),
    onClose: () => setIsShown(false),
    onHideForever() {
      dispatch(ackCny());
      setIsShown(false);
    },
  };
}
