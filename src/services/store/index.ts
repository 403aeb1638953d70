export type { RootState } from '@/app/store';

export { resetCustomerData } from './actions';
export { ActionTypes } from './ActionTypes';
export { createSelector } from './createSelector';
export { createFlatAction } from './flatAction';
export { useAppDispatch, useAppSelector, useHasFailed, useIsLoading } from './hooks';
export { flushPersistedState, getStore, setStore, type AppDispatch, type AppStore, type AppThunk } from './instance';
export { untilState } from './untilState';
export { useRead, type Read } from './useRead';
export { onEvery, onLatest, whileLoading, whileReading } from './workers';
