import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { shallowEqual } from 'react-redux';

import {
  areSubscriptionsKnownSelector,
  currentLineStateSelector,
  currentSubscriptionDaysLeftSelector,
  currentSubscriptionNextRenewalDateSelector,
  currentSubscriptionOuidSelector,
  currentSubscriptionSelector,
  fetchDashboardData,
} from '@/features/dashboard/state';
import { t } from '@/i18n';
import { daysToMillis, platformNow } from '@/platform';
import { afterPaint } from '@/services/afterPaint';
import { getDaysLeft, getRenewalDate } from '@/services/format/days';
import { useAppDispatch, useAppSelector, useIsLoading, type RootState } from '@/services/store';

import {
  emptyBasket,
  fetchAvailableTopUps,
  restoreBasket,
  selectedOffersSelector,
  selectedTopUpsBillSelector,
  selectedTopUpsSelector,
} from '../../state';

/** All pages of offers share one basket. When this page is in front again, restores what it had in the basket. */
export function useOwnBasket() {
  const dispatch = useAppDispatch();
  const { isFocused } = useNavigation();
  const basket = useAppSelector(selectedTopUpsSelector);
  const own = useRef(basket);
  const wasLeft = useRef(false);
  useEffect(() => {
    if (isFocused()) own.current = basket;
  }, [isFocused, basket]);

  useFocusEffect(
    useCallback(() => {
      if (wasLeft.current) dispatch(restoreBasket(own.current));
      return () => {
        wasLeft.current = true;
      };
    }, [dispatch]),
  );
}

/**
 * Empties the basket when the page opens, but not when the customer returns to it, as from the payment chooser. If
 * Android draws the app anew during a payment, the page may lie behind the confirmation, which still needs the basket.
 */
export function useEmptyBasket() {
  const dispatch = useAppDispatch();
  const { isFocused } = useNavigation();
  useLayoutEffect(() => {
    if (isFocused()) dispatch(emptyBasket());
  }, [isFocused, dispatch]);
  useOwnBasket();
}

export interface PriceList {
  isLoading: boolean;
  /** What is missing, so that there are no offers. They depend on the line's plan. */
  lacks?: 'line' | 'plan';
  refresh: () => void;
}

function lackSelector(state: RootState) {
  const line = currentSubscriptionSelector(state);
  if (line) return line.plan === null ? 'plan' : undefined;
  return areSubscriptionsKnownSelector(state) ? 'line' : undefined;
}

interface PriceListOptions {
  /** The page already has what it needs, so it doesn't read when it opens. */
  isKnown?: boolean;
  /** The page has offers from the last read. It shows them first, and then reads again. */
  hasOffers?: boolean;
}

/** Reads what the customer can buy for the current line. A link can open the page before the line is known. */
export function usePriceList({ isKnown, hasOffers }: PriceListOptions = {}): PriceList {
  const dispatch = useAppDispatch();
  const line = useAppSelector(currentSubscriptionOuidSelector);
  const isLineAwaited = useIsLoading('dashboard') && !line;
  // Without a line, read the lines first. The effect below reads the offers once there is one.
  const refresh = () => void dispatch(line ? fetchAvailableTopUps() : fetchDashboardData());

  const readIfNeeded = useEffectEvent(() => {
    const read = () => void dispatch(fetchAvailableTopUps());
    if (isKnown) return undefined;
    return hasOffers ? afterPaint(read) : read();
  });
  useLayoutEffect(() => readIfNeeded(), [line]);

  return {
    isLoading: useIsLoading('fetchTopUps') || isLineAwaited,
    lacks: useAppSelector(lackSelector),
    refresh,
  };
}

export const useBasketBill = () => useAppSelector(selectedTopUpsBillSelector, shallowEqual);

/**
 * Returns the text that says until when the selected offers last. An offer with its own time limit counts as lasting
 * until tomorrow. Undefined for a line that isn't active: it can't have boosters, and its plan doesn't renew.
 */
export function useValidityLine() {
  const renewal = useAppSelector(currentSubscriptionNextRenewalDateSelector);
  const daysLeft = useAppSelector(currentSubscriptionDaysLeftSelector);
  const isLineInUse = useAppSelector(currentLineStateSelector) === 'inUse';
  const isLimited = useAppSelector(selectedOffersSelector).some(({ validity }) => validity && validity !== Infinity);

  if (!isLineInUse) return undefined;
  if (isLimited) return t('oneDayExplanation', { date: getRenewalDate(platformNow() + daysToMillis()) });
  return renewal ? t('topUpExplanation', { date: getRenewalDate(renewal), days: getDaysLeft(daysLeft) }) : undefined;
}
