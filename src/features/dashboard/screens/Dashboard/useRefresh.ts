import { useEffect, useEffectEvent, useState } from 'react';

import { fetchNotifications } from '@/features/help/state';
import { fetchAvailableTopUps } from '@/features/topup/state';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { fetchDashboardContentData, fetchDashboardData, isNetworkFailureSelector } from '../../state';

/**
 * Loads the page when it opens and at every pull. Gives the inputs of the refresh control.
 * `onServerError` runs when the usage load before this one has failed.
 */
export function useRefresh(onServerError: () => void) {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('dashboard');
  const isNetworkFailure = useAppSelector(isNetworkFailureSelector);
  // The first load has its placeholders, and one that another flow starts needs no spinner over the page.
  const [wasPulled, setWasPulled] = useState(false);
  if (wasPulled && !isLoading) setWasPulled(false);

  function fetchData() {
    dispatch(fetchDashboardData());
    dispatch(fetchDashboardContentData());
    dispatch(fetchNotifications());
    dispatch(fetchAvailableTopUps());
    if (isNetworkFailure) onServerError();
  }

  const onOpen = useEffectEvent(fetchData);
  useEffect(() => onOpen(), []);

  return {
    refreshing: wasPulled,
    onRefresh() {
      fetchData();
      setWasPulled(true);
    },
  };
}
