import { useEffect } from 'react';

import { currentTheme } from '@/config/themes';
import { isLoggedInSelector } from '@/features/account/state';
import { fetchDashboardData } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { GenericPostRequestModal, SecondaryFullButton, SuccessPage } from '@/kit';
import type { PageError } from '@/services/loadingStatus';
import { resetToHome, resetToTrackSIMOrder, type ScreenProps } from '@/services/navigation';
import { textOrNone } from '@/services/records';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { redirectAfterOrderingSIM } from '../../state';
import { useOrderOutcome } from './useOrderOutcome';

interface SetbackProps {
  error: PageError;
  /** Whether there is an order whose state can be read again. */
  mayAskAgain: boolean;
  goHome: () => void;
}

function Setback({ error, mayAskAgain, goHome }: SetbackProps) {
  const dispatch = useAppDispatch();
  // A failed order stays failed, so checking it again is useless.
  const offersCheck = error.isPending && mayAskAgain;
  return (
    <SuccessPage
      offersHelp
      pageTitle={t(error.isPending ? 'signUp' : 'error.orderFailedTitle')}
      error={error.isPending ? error : { title: t('error.orderFailedSubtitle'), text: error.title }}
      confirmButtonText={t(offersCheck ? 'SignUp.ConfirmPersonalInfo.idVerificationFailed.checkStatus' : 'goToHome')}
      confirmButtonAction={offersCheck ? () => dispatch(redirectAfterOrderingSIM()) : goHome}
      belowButtons={offersCheck && <SecondaryFullButton text={t('goToHome')} onPress={goHome} />}
      onBackKey={goHome}
    />
  );
}

export function OrderSuccess({ route }: ScreenProps) {
  const dispatch = useAppDispatch();
  const outcome = useOrderOutcome();
  const loadsDashboard = useAppSelector(isLoggedInSelector) && outcome !== undefined;
  useEffect(() => {
    if (loadsDashboard) dispatch(fetchDashboardData());
  }, [dispatch, loadsDashboard]);
  if (!outcome) return null;

  const goHome = () => void dispatch(resetToHome());
  const orderID = textOrNone(route.params?.orderID);
  const success = {
    pageTitle: t('SignUp.OrderSuccess.title'),
    successImage: currentTheme.orderSuccessImage,
    successTitle: t('congratulation'),
    detail: orderID && `${t('orderID')} #${orderID}`,
    successText: t('SignUp.success.orderSuccess'),
  };

  return (
    <>
      {outcome.error ? (
        <Setback error={outcome.error} mayAskAgain={outcome.mayAskAgain} goHome={goHome} />
      ) : (
        <SuccessPage
          {...(!outcome.isLoading && success)}
          isWaiting={outcome.isLoading}
          confirmButtonText={t('Dashboard.Orders.trackSimOrder')}
          confirmButtonAction={() => dispatch(resetToTrackSIMOrder())}
          onBackKey={goHome}
        />
      )}
      <GenericPostRequestModal loadingSelector="redirectAfterOrderingSIM" />
    </>
  );
}
