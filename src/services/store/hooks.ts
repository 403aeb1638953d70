import { useDispatch, useSelector } from 'react-redux';

import { hasErrorSelector, isLoadingSelector, type OperationKey } from '../loadingStatus';
import type { AppDispatch } from './instance';
import type { RootState } from './rootState';

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
export const useAppSelector = useSelector.withTypes<RootState>();

export const useIsLoading = (key: OperationKey) => useAppSelector(state => isLoadingSelector(state, key));

/** Whether the operation has failed. False while it is tried again. */
export const useHasFailed = (key: OperationKey) =>
  useAppSelector(state => hasErrorSelector(state, key) && !isLoadingSelector(state, key));
