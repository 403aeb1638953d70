import type { UnknownAction } from '@reduxjs/toolkit';
import { useLayoutEffect } from 'react';

import type { OperationKey } from '../loadingStatus';
import { useAppDispatch, useHasFailed, useIsLoading } from './hooks';

/** Starts a read when the page opens, and returns its state. Its worker must use `whileReading` with the same key. */
export function useRead(key: OperationKey, start: () => UnknownAction) {
  const dispatch = useAppDispatch();
  useLayoutEffect(() => void dispatch(start()), [dispatch, start]);
  return { isLoading: useIsLoading(key), hasFailed: useHasFailed(key), again: () => void dispatch(start()) };
}

export type Read = ReturnType<typeof useRead>;
