import { useEffect, useEffectEvent, useState } from 'react';

import { useAppDispatch, useIsLoading } from '@/services/store';

import { fetchDashboardContentData, fetchDashboardData } from '../../state';

/** Loads the page when it opens and at every pull. Gives the inputs of the refresh control. */
export function useRefresh() {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('dashboard');
  // The first load has its placeholders, and one that another flow starts needs no spinner over the page.
  const [wasPulled, setWasPulled] = useState(false);
  if (wasPulled && !isLoading) setWasPulled(false);

  function fetchData() {
    dispatch(fetchDashboardData());
    dispatch(fetchDashboardContentData());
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
