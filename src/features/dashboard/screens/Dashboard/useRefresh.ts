import { useEffect, useEffectEvent, useState } from 'react';

import { fetchNotifications } from '@/features/help/state';
import { fetchAvailableTopUps } from '@/features/topup/state';
import { whenUncovered } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { fetchDashboardContentData, fetchDashboardData, isNetworkFailureSelector, setLoadedAhead } from '../../state';

interface RefreshOptions {
  /** The start has begun the page's first load. */
  wasLoadedAhead: boolean;
  /** Runs when the usage load before this one has failed. */
  onServerError: () => void;
}

/** Loads the page when it opens and at every pull. Gives the inputs of the refresh control. */
export function useRefresh({ wasLoadedAhead, onServerError }: RefreshOptions) {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('dashboard');
  const isNetworkFailure = useAppSelector(isNetworkFailureSelector);
  // The first load has its placeholders, and one that another flow starts needs no spinner over the page.
  const [wasPulled, setWasPulled] = useState(false);
  if (wasPulled && !isLoading) setWasPulled(false);

  function fetchExtras() {
    dispatch(fetchDashboardContentData());
    dispatch(fetchNotifications());
  }

  function fetchData() {
    dispatch(fetchDashboardData());
    fetchExtras();
    dispatch(fetchAvailableTopUps());
    if (isNetworkFailure) onServerError();
  }

  const onOpen = useEffectEvent(() => {
    if (!wasLoadedAhead) return fetchData();
    dispatch(setLoadedAhead(false));
    fetchExtras();
  });
  useEffect(() => whenUncovered(() => onOpen()), []);

  return {
    refreshing: wasPulled,
    onRefresh() {
      fetchData();
      setWasPulled(true);
    },
  };
}
