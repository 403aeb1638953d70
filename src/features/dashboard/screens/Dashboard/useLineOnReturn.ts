import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { useAppDispatch, type AppThunk } from '@/services/store';

import {
  currentSubscriptionSelector,
  selectSubscription,
  subscriptionsSelector,
  visibleSubscriptionsSelector,
} from '../../state';

const ensureCurrentLine: AppThunk = (dispatch, getState) => {
  // The platform goes on listing a terminated line, maybe first.
  const first = visibleSubscriptionsSelector(getState())[0] ?? subscriptionsSelector(getState())[0];
  if (first && !currentSubscriptionSelector(getState())) dispatch(selectSubscription(first, true));
};

/** The activation of a new line leaves none current. Whoever turns back from it finds the first one again. */
export function useLineOnReturn() {
  const dispatch = useAppDispatch();
  useFocusEffect(useCallback(() => dispatch(ensureCurrentLine), [dispatch]));
}
