import { currentTheme } from '@/config/themes';
import { customerEmailSelector } from '@/features/account/state';
import { t } from '@/i18n';
import { SuccessPage } from '@/kit';
import { pageErrorSelector } from '@/services/loadingStatus';
import { resetToDashboard } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { LineResultPage, useSuspensionAfterSwap } from '../../components';

/** The result of a swap to a SIM card. A swap to an eSIM ends on the activation's pages. */
export function SwapSimSuccess() {
  const customerEmail = useAppSelector(customerEmailSelector);
  const setback = useAppSelector(state => pageErrorSelector(state, 'suspendSwapTerminateLine'));
  const suspension = useSuspensionAfterSwap();
  return (
    <LineResultPage
      pageTitle={setback?.pageTitle ?? t('SignUp.SwapSim.successTitle')}
      successImage={currentTheme.simSwapSuccessImage}
      successTitle={t('congratulation')}
      successText={suspension?.text ?? t('SignUp.SwapSim.text', { customerEmail })}
      confirmButtonText={t('backToHome')}
      belowButtons={!setback && suspension?.button}
    />
  );
}

/** Shown when the identity check refused the swap. No order was sent, so a stored outcome is that of an earlier one. */
export function SwapSimFailed() {
  const dispatch = useAppDispatch();
  return (
    <SuccessPage
      icon
      pageTitle={t('SignUp.SwapSim.failureTitle')}
      successTitle={t('SignUp.SwapSim.failureSubtitle')}
      successText={t('SignUp.SwapSim.failureText')}
      confirmButtonText={t('backToHome')}
      confirmButtonAction={() => dispatch(resetToDashboard())}
    />
  );
}
