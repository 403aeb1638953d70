/*
 * Shows the outcome of a claim that didn't succeed, and leads back to the dashboard.
 */
import { t } from '@/i18n';
import { SuccessPage } from '@/kit';
import { pageErrorSelector } from '@/services/loadingStatus';
import { resetToDashboard } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { ClaimOf } from './ClaimOf';

/** Shown when a claim has failed, or when its result isn't known yet. */
export function RewardsFailed() {
  const dispatch = useAppDispatch();
  // An error stored for the claim takes precedence over the general failure texts. If it has no
  // page title of its own, the title for a failed claim is used.
  const pending = useAppSelector(state => pageErrorSelector(state, 'topUpConfirmation'));
  return (
    <ClaimOf>
      {() => (
        <SuccessPage
          error={pending ?? { title: t('rewards.failedSubTitle'), text: t('rewards.failedText') }}
          pageTitle={pending?.pageTitle ?? t('rewards.failedTitle')}
          confirmButtonText={t('backToHome')}
          confirmButtonAction={() => dispatch(resetToDashboard())}
        />
      )}
    </ClaimOf>
  );
}
