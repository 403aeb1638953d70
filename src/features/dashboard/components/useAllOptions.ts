import { useEffect } from 'react';

import { useAppDispatch, useAppSelector } from '@/services/store';

import { allOptionsSelector, getAllOptions } from '../state';

/** Returns the whole catalogue, and loads it if the store has none. Null until it is loaded. */
export function useAllOptions(isNeeded = true) {
  const dispatch = useAppDispatch();
  const catalog = useAppSelector(allOptionsSelector) ?? null;
  const isMissing = isNeeded && !catalog;
  useEffect(() => {
    if (isMissing) dispatch(getAllOptions());
  }, [dispatch, isMissing]);
  return catalog;
}
