import { useEffectEvent, useLayoutEffect } from 'react';

import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { availableOptionsFailedSelector, fetchAvailableOptions, hasAvailableOptionsSelector } from '../state';

/**
 * Loads the available options if the store has none. Until they are there, `missing` says whether they are still
 * loading or have failed.
 */
export function useAvailableOptions() {
  const dispatch = useAppDispatch();
  const areKnown = useAppSelector(hasAvailableOptionsSelector);
  const hasFailed = useAppSelector(availableOptionsFailedSelector);
  const isLoading = useIsLoading('fetchAvailableOptions');

  function ask() {
    if (!areKnown && !isLoading) dispatch(fetchAvailableOptions());
  }
  // Ask before the page is first drawn, or it would briefly show the failure of an earlier visit.
  const askOnOpening = useEffectEvent(ask);
  useLayoutEffect(() => askOnOpening(), []);

  const missing = areKnown ? undefined : hasFailed ? ('failed' as const) : ('loading' as const);
  return { missing, retry: ask };
}
