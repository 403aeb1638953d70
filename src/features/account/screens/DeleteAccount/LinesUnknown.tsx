import { useEffect } from 'react';

import { fetchAll } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { FooterPage, ListState } from '@/kit';
import { useAppDispatch, useHasFailed } from '@/services/store';

/**
 * Reads the lines if the dashboard couldn't. Without them the app can't tell whether the customer must still terminate
 * one.
 */
export function LinesUnknown() {
  const dispatch = useAppDispatch();
  const hasFailed = useHasFailed('fetchAllSubscriptions');
  useEffect(() => void dispatch(fetchAll()), [dispatch]);

  return (
    <FooterPage>
      <ListState
        status={hasFailed ? 'failed' : 'loading'}
        failedText={t('error.sorry')}
        onRetry={() => dispatch(fetchAll())}
      />
    </FooterPage>
  );
}
