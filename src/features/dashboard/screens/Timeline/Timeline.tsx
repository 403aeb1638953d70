import { useEffect, useState } from 'react';

import { fetchPayments, paymentsSelector } from '@/features/payments/state';
import { useAppDispatch, useAppSelector, useHasFailed, useIsLoading } from '@/services/store';

import { fetchTimeline, timelineSelector } from '../../state';
import { Events } from './Events';

/** The account's activity. */
export function Timeline() {
  const dispatch = useAppDispatch();
  const entries = useAppSelector(timelineSelector);
  const hasPayments = useAppSelector(state => paymentsSelector(state).length > 0);
  const loadsEntries = useIsLoading('fetchTimeline');
  const loadsPayments = useIsLoading('refreshPaymentsHistory');
  const isLoading = loadsEntries || loadsPayments;
  const hasFailed = useHasFailed('fetchTimeline');

  // A top-up without its payment would look like a reward. So show new entries only when both loads have ended. Until
  // then, show those of an earlier visit, whose payments are known.
  const [events, setEvents] = useState(entries.length > 0 && hasPayments && !isLoading ? entries : undefined);
  const [reason, setReason] = useState<'opened' | 'pulled'>();
  if (reason && !isLoading && events !== entries) setEvents(entries);

  useEffect(() => {
    dispatch(fetchTimeline());
    dispatch(fetchPayments());
    setReason('opened');
  }, [dispatch]);

  function refresh() {
    dispatch(fetchTimeline(true));
    dispatch(fetchPayments({ silent: true }));
    setReason('pulled');
  }

  return (
    <Events
      events={events}
      status={!events || (isLoading && events.length === 0) ? 'loading' : hasFailed ? 'failed' : 'empty'}
      isRefreshing={isLoading && reason === 'pulled'}
      onRefresh={refresh}
    />
  );
}
