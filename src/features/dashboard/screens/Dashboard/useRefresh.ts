import { useEffect, useEffectEvent, useState } from 'react';

import { fetchNotifications } from '@/features/help/state';
import { fetchAvailableTopUps } from '@/features/topup/state';
import { whenUncovered } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { fetchDashboardContentData, fetchDashboardData, isNetworkFailureSelector, setLoadedAhead } from '../../state';

interface RefreshOptions {
  /** True if the page's first load began before it opened. */
  wasLoadedAhead: boolean;
  /** Called at a load if the usage couldn't be read the time before. */
  onServerError: () => void;
}

/** Loads the page when it opens and when the customer pulls it. Returns the props of the refresh control. */
export function useRefresh({ wasLoadedAhead, onServerError }: RefreshOptions) {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('dashboard');
  const isNetworkFailure = useAppSelector(isNetworkFailureSelector);
  // Only a pull shows the spinner. The first load has placeholders, and a load by another flow needs none.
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
