import { currentTheme } from '@/config/themes';
import { customerEmailSelector } from '@/features/account/state';
import { t } from '@/i18n';
import { SecondaryFullButton, SuccessPage } from '@/kit';
import { lineNumber } from '@/services/format/lines';
import { pageErrorSelector } from '@/services/loadingStatus';
import { navigate, resetToDashboard, type ScreenProps } from '@/services/navigation';
import { textOrNone } from '@/services/records';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { LineResultPage } from '../../components';

const phoneNumberIn = (route: ScreenProps['route']) => lineNumber(textOrNone(route.params?.phoneNo));

export function SuspendSuccess() {
  const customerEmail = useAppSelector(customerEmailSelector);
  const isPending = useAppSelector(state => pageErrorSelector(state, 'suspendSwapTerminateLine')?.isPending);
  const isStarting = useIsLoading('initSignUp');
  return (
    <LineResultPage
      pageTitle={t('LineSelector.suspendLostSIM')}
      successImage={currentTheme.simSuspendSuccessImage}
      successTitle={t('success')}
      successText={t('Dashboard.LostAndStolen.suspensionSuccessTitle', { customerEmail })}
      confirmButtonText={t('backToHome')}
      secondaryButton={
        !isPending && (
          <SecondaryFullButton
            text={t('Dashboard.LostAndStolen.orderReplacementSim')}
            isLoading={isStarting}
            onPress={() => navigate('simReplacement')}
          />
        )
      }
    />
  );
}

export function UnsuspendSuccess() {
  return (
    <LineResultPage
      pageTitle={t('Dashboard.Unsuspension.title')}
      successImage={currentTheme.unsuspendSuccessImage}
      successTitle={t('congratulation')}
      successText={t('Dashboard.Unsuspension.successTitle')}
      confirmButtonText={t('backToHome')}
    />
  );
}

export function TerminateSuccess({ route }: ScreenProps) {
  const customerEmail = useAppSelector(customerEmailSelector);
  const phoneNumber = phoneNumberIn(route);
  return (
    <LineResultPage
      pageTitle={t('Dashboard.LineTermination.title')}
      successImage={currentTheme.lineTerminationImage}
      successTitle={t('Dashboard.LineTermination.terminationSuccessTitle')}
      successText={t('Dashboard.LineTermination.terminationSuccessText', { customerEmail, phoneNumber })}
      confirmButtonText={t('backToHome')}
    />
  );
}

/**
 * Opens only after the platform has accepted the request. So it doesn't read the stored outcome, which is that of the
 * last operation on a line.
 */
export function DeleteAccountSuccess({ route }: ScreenProps) {
  const dispatch = useAppDispatch();
  const customerEmail = useAppSelector(customerEmailSelector);
  const phoneNumber = phoneNumberIn(route);
  const text = t('Dashboard.LineTermination.deleteAccountSuccessText', { customerEmail, phoneNumber });
  return (
    <SuccessPage
      pageTitle={t('deleteAccount.title')}
      successImage={currentTheme.lineTerminationImage}
      successTitle={t('Dashboard.LineTermination.deleteAccountTitle')}
      // Without a number, the text has two spaces in a row.
      successText={text.replace('  ', ' ')}
      confirmButtonText={t('backToHome')}
      confirmButtonAction={() => dispatch(resetToDashboard())}
    />
  );
}
