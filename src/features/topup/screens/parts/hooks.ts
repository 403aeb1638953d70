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

/** All pages of offers share one basket. What a page above this one has left there goes when this one is back. */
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

/** When the page opens, and not when it comes back into focus: the basket outlives the voucher list and the chooser. */
export function useEmptyBasket() {
  const dispatch = useAppDispatch();
  useLayoutEffect(() => void dispatch(emptyBasket()), [dispatch]);
  useOwnBasket();
}

export interface PriceList {
  isLoading: boolean;
  /** Why there is nothing to read: what can be added goes by the line's plan. */
  lacks?: 'line' | 'plan';
  refresh: () => void;
}

function lackSelector(state: RootState) {
  const line = currentSubscriptionSelector(state);
  if (line) return line.plan === null ? 'plan' : undefined;
  return areSubscriptionsKnownSelector(state) ? 'line' : undefined;
}

interface PriceListOptions {
  /** The page needs no new read. */
  isKnown?: boolean;
  /** The page shows the last read's offers, and draws itself before it asks again. */
  hasOffers?: boolean;
}

/** Reads what the current line may buy. A link can open the page before that line is known. */
export function usePriceList({ isKnown, hasOffers }: PriceListOptions = {}): PriceList {
  const dispatch = useAppDispatch();
  const line = useAppSelector(currentSubscriptionOuidSelector);
  const isLineAwaited = useIsLoading('dashboard') && !line;
  // Where the lines could not be read either, they come first, and the line that they bring sets off the rest.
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
 * Until when the selection lasts. Whatever has a limit of its own is told as lasting until tomorrow. Nothing for a line
 * that isn't in use: it takes no boosters, and doesn't renew.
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
