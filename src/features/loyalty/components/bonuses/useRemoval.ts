import type { UnknownAction } from '@reduxjs/toolkit';

import { useAppDispatch, useAppSelector } from '@/services/store';

import { canDeleteABonusSelector } from '../../state';

/**
 * Returns a row's `onDelete`. Undefined if the customer can't remove the benefit: a referral can be removed only if the
 * activation bonus replaces it.
 */
export function useRemoval(removal: UnknownAction) {
  const dispatch = useAppDispatch();
  return useAppSelector(canDeleteABonusSelector) ? () => void dispatch(removal) : undefined;
}
