import { useEffect } from 'react';

import { useAppDispatch, useAppSelector } from '@/services/store';

import { allOptionsSelector, getAllOptions } from '../state';

/** The whole catalogue. It is read where the store has none, and null until it is there. */
export function useAllOptions(isNeeded = true) {
  const dispatch = useAppDispatch();
  const catalog = useAppSelector(allOptionsSelector) ?? null;
  const isMissing = isNeeded && !catalog;
  useEffect(() => {
    if (isMissing) dispatch(getAllOptions());
  }, [dispatch, isMissing]);
  return catalog;
}
