import { useEffect } from 'react';

import { fetchAll } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { FooterPage, ListState } from '@/kit';
import { useAppDispatch, useHasFailed } from '@/services/store';

/** Asks for the lines where the dashboard couldn't read them. Without them nobody can tell whether one is live. */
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
