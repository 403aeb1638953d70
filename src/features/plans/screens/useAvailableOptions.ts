import { useEffectEvent, useLayoutEffect } from 'react';

import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { availableOptionsFailedSelector, fetchAvailableOptions, hasAvailableOptionsSelector } from '../state';

/** Asks for the available options where the store has none. `missing` tells why they aren't there. */
export function useAvailableOptions() {
  const dispatch = useAppDispatch();
  const areKnown = useAppSelector(hasAvailableOptionsSelector);
  const hasFailed = useAppSelector(availableOptionsFailedSelector);
  const isLoading = useIsLoading('fetchAvailableOptions');

  function ask() {
    if (!areKnown && !isLoading) dispatch(fetchAvailableOptions());
  }
  // Before the first picture, which would otherwise tell of an earlier visit's failure.
  const askOnOpening = useEffectEvent(ask);
  useLayoutEffect(() => askOnOpening(), []);

  const missing = areKnown ? undefined : hasFailed ? ('failed' as const) : ('loading' as const);
  return { missing, retry: ask };
}
