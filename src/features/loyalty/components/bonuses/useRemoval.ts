import type { UnknownAction } from '@reduxjs/toolkit';

import { useAppDispatch, useAppSelector } from '@/services/store';

import { canDeleteABonusSelector } from '../../state';

/** Returns a row's `onDelete`. Undefined for a referral that no activation bonus would replace: it can't be removed. */
export function useRemoval(removal: UnknownAction) {
  const dispatch = useAppDispatch();
  return useAppSelector(canDeleteABonusSelector) ? () => void dispatch(removal) : undefined;
}
