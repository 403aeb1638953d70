import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { useAppDispatch, type AppThunk } from '@/services/store';

import {
  currentSubscriptionSelector,
  hasSubscriptionEnded,
  selectSubscription,
  subscriptionsSelector,
  visibleSubscriptionsSelector,
} from '../../state';

const ensureCurrentLine: AppThunk = (dispatch, getState) => {
  const [visible] = visibleSubscriptionsSelector(getState());
  const first = visible ?? subscriptionsSelector(getState()).find(line => !hasSubscriptionEnded(line));
  if (first && !currentSubscriptionSelector(getState())) dispatch(selectSubscription(first, true));
};

/** The activation of a new line leaves none current. Whoever turns back from it finds the first one again. */
export function useLineOnReturn() {
  const dispatch = useAppDispatch();
  useFocusEffect(useCallback(() => dispatch(ensureCurrentLine), [dispatch]));
}
