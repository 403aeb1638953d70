import { useEffect } from 'react';

import { fetchAll } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { FooterPage, ListState } from '@/kit';
import { useAppDispatch, useHasFailed, useIsLoading } from '@/services/store';

/** Asks for the lines where the dashboard couldn't read them. Without them nobody can tell whether one is live. */
export function LinesUnknown() {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('fetchAllSubscriptions');
  const hasFailed = useHasFailed('fetchAllSubscriptions');
  useEffect(() => void dispatch(fetchAll()), [dispatch]);

  return (
    <FooterPage>
      <ListState
        status={isLoading || !hasFailed ? 'loading' : 'failed'}
        failedText={t('error.sorry')}
        onRetry={() => dispatch(fetchAll())}
      />
    </FooterPage>
  );
}
