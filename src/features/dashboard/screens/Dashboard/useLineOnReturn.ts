import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { useAppDispatch, type AppThunk } from '@/services/store';

import {
  currentSubscriptionSelector,
  hasSubscriptionEnded,
  isSubscriptionHeld,
  selectSubscription,
  subscriptionsSelector,
  visibleSubscriptionsSelector,
} from '../../state';

const ensureCurrentLine: AppThunk = (dispatch, getState) => {
  const current = currentSubscriptionSelector(getState());
  const [visible] = visibleSubscriptionsSelector(getState());
  const first = visible ?? subscriptionsSelector(getState()).find(line => !hasSubscriptionEnded(line));
  const isRight = visible ? current && isSubscriptionHeld(current) : current;
  if (first && !isRight) dispatch(selectSubscription(first, true));
};

/**
 * The activation of a new line leaves none current, and that of an ordered line the one that isn't in service yet.
 * Whoever turns back from it finds the first line again.
 */
export function useLineOnReturn() {
  const dispatch = useAppDispatch();
  useFocusEffect(useCallback(() => dispatch(ensureCurrentLine), [dispatch]));
}
