import type { UnknownAction } from '@reduxjs/toolkit';

import { useAppDispatch, useAppSelector } from '@/services/store';

import { canDeleteABonusSelector } from '../../state';

/** A row's `onDelete`. None while the customer has a single benefit that isn't a promotion. */
export function useRemoval(removal: UnknownAction) {
  const dispatch = useAppDispatch();
  return useAppSelector(canDeleteABonusSelector) ? () => void dispatch(removal) : undefined;
}
