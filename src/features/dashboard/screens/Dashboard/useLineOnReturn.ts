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
 * Makes the first line current again when the customer comes back from an activation that she didn't finish. Until then
 * no line is current, or one that isn't in service yet.
 */
export function useLineOnReturn() {
  const dispatch = useAppDispatch();
  useFocusEffect(useCallback(() => dispatch(ensureCurrentLine), [dispatch]));
}
