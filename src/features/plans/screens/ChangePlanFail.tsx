/*
 * Turns the error stored for 'changePlanConfirmation' into a result page whose one button leads
 * back to the dashboard. A pending error reads as an order received, and the icon is drawn only
 * when there is no error.
 */
import { t } from '@/i18n';
import { SuccessPage } from '@/kit';
import { pageErrorSelector } from '@/services/loadingStatus';
import { resetToDashboard } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

/** Shown when a change of plan has failed, or when its result isn't known yet. */
export function ChangePlanFail() {
  const dispatch = useAppDispatch();
  // May be empty; the title and subtitle then fall back to those of a failed change.
  const error = useAppSelector(state => pageErrorSelector(state, 'changePlanConfirmation'));
  return (
    <SuccessPage
      error={error}
      icon={!error}
      pageTitle={error?.pageTitle ?? t('changePlanFailed.title')}
      successTitle={t(error?.isPending ? 'orderReceived' : 'changePlanFailed.subTitle')}
      successText={t('changePlanFailed.description')}
      confirmButtonText={t('backToHome')}
      confirmButtonAction={() => dispatch(resetToDashboard())}
    />
  );
}
