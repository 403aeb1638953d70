import { useEffect } from 'react';

import { currentTheme } from '@/config/themes';
import { activeSubscriptionsSelector, esimOrdersSelector, updateOrder } from '@/features/dashboard/state';
import { useSuspensionAfterSwap } from '@/features/lines/components';
import { isEsimSelector, nextActionAfterSwapSIM } from '@/features/lines/state';
import { chosenPhoneNumberSelector, installEsim, portabilityCharacteristicsSelector } from '@/features/ordering/state';
import { GenericPostRequestModal } from '@/kit';
import { pageErrorSelector } from '@/services/loadingStatus';
import { resetToDashboard, type RouteParams, type ScreenProps } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading, type RootState } from '@/services/store';

import { FinalPage } from '../../components';
import { headerOf, isForOtherDevice, successOf, type Arrival } from './resultTexts';

/** Until the number has arrived. It may take days. */
const isPortInRunningSelector = (state: RootState) =>
  portabilityCharacteristicsSelector(state) !== null &&
  !activeSubscriptionsSelector(state).some(({ line }) => line.number === chosenPhoneNumberSelector(state));

function ActivationResult({ params = {}, onInstall }: { params?: RouteParams; onInstall?: () => void }) {
  const dispatch = useAppDispatch();
  const arrival: Arrival = {
    isLoading: useIsLoading('redirectAfterActivating'),
    error: useAppSelector(state => pageErrorSelector(state, 'redirectAfterActivating')),
    isRequestingPortability: useAppSelector(isPortInRunningSelector),
    isEsim: useAppSelector(isEsimSelector),
    deviceCompatible: onInstall !== undefined,
    isEsimInstall: params.isEsimInstall === true,
  };
  const isSwap = useAppSelector(nextActionAfterSwapSIM) === 'swapSim';
  const suspension = useSuspensionAfterSwap();
  const { isLoading, error, isEsim, isEsimInstall, isRequestingPortability } = arrival;
  // The customer has installed it, or reads here that she gets it by the mailed code. So she does after a failed try.
  const hasEnd = isEsimInstall || !error;
  const isSettled = isEsim && !onInstall && !isLoading && hasEnd && !isRequestingPortability;
  const orders = useAppSelector(esimOrdersSelector);
  useEffect(() => {
    if (isSettled) orders.forEach(({ orderDate }) => dispatch(updateOrder(orderDate, { is: 'installed' })));
  }, [dispatch, isSettled, orders]);
  return (
    <FinalPage
      {...successOf(arrival, isSwap ? suspension?.text : undefined)}
      pageTitle={headerOf(arrival)}
      isLoading={isLoading}
      error={error}
      isEsim={isEsim}
      image={isEsim ? currentTheme.activationESIMSuccessImage : currentTheme.activationSuccessImage}
      showGetHelpButton={isForOtherDevice(arrival)}
      // The platform has no eSIM to install before the number is there.
      onInstallEsim={isEsim && !isRequestingPortability ? onInstall : undefined}
      belowButtons={isSwap && suspension?.button}
      msisdn={[params.msisdn, params.phoneNo].find(number => typeof number === 'string') ?? '-'}
      goToDashboard={() => dispatch(resetToDashboard())}
    />
  );
}

export const Congrats = ({ route }: ScreenProps) => <ActivationResult params={route.params} />;

/** The result on a phone that supports eSIM, whichever kind of SIM was activated. */
export function EsimInstall({ route }: ScreenProps) {
  const dispatch = useAppDispatch();
  return (
    <>
      <ActivationResult params={route.params} onInstall={() => dispatch(installEsim())} />
      <GenericPostRequestModal loadingSelector="installEsim" />
    </>
  );
}
