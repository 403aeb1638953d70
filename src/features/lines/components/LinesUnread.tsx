import type { PropsWithChildren } from 'react';

import { areSubscriptionsKnownSelector, fetchDashboardData } from '@/features/dashboard/state';
import { FooterPage, ListState, type ListStateProps } from '@/kit';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

/** Shown instead of the lines until they are loaded. The retry uses the dashboard's load. */
export function LinesUnread(props: Pick<ListStateProps, 'placeholders'>) {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('dashboard');
  return (
    <ListState {...props} status={isLoading ? 'loading' : 'failed'} onRetry={() => dispatch(fetchDashboardData())} />
  );
}

/** For a page that a link can open before the lines are loaded. Without this, it would say that there are none. */
export function OnceLinesAreKnown({ children }: PropsWithChildren) {
  if (useAppSelector(areSubscriptionsKnownSelector)) return children;
  return (
    <FooterPage>
      <LinesUnread placeholders={{ count: 2, height: 160 }} />
    </FooterPage>
  );
}
