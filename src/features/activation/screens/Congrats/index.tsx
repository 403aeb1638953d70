import { useEffect } from 'react';

import { currentTheme } from '@/config/themes';
import { activeSubscriptionsSelector, esimOrdersSelector, updateOrder } from '@/features/dashboard/state';
import { useSuspensionAfterSwap } from '@/features/lines/components';
import { isEsimSelector, nextActionAfterSwapSIM } from '@/features/lines/state';
import { chosenPhoneNumberSelector, portabilityCharacteristicsSelector } from '@/features/ordering/state';
import { GenericPostRequestModal } from '@/kit';
import { pageErrorSelector } from '@/services/loadingStatus';
import { resetToDashboard, type RouteParams, type ScreenProps } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading, type RootState } from '@/services/store';

import { FinalPage } from '../../components';
import { installEsim } from '../../state';
import { headerOf, isForOtherDevice, successOf, type ResultFacts } from './resultTexts';

/** True until the number has arrived from the other operator, which may take days. */
const isPortInRunningSelector = (state: RootState) =>
  portabilityCharacteristicsSelector(state) !== null &&
  !activeSubscriptionsSelector(state).some(({ line }) => line.number === chosenPhoneNumberSelector(state));

function ActivationResult({ params = {}, onInstall }: { params?: RouteParams; onInstall?: () => void }) {
  const dispatch = useAppDispatch();
  const result: ResultFacts = {
    isLoading: useIsLoading('redirectAfterActivating'),
    error: useAppSelector(state => pageErrorSelector(state, 'redirectAfterActivating')),
    isRequestingPortability: useAppSelector(isPortInRunningSelector),
    isEsim: useAppSelector(isEsimSelector),
    deviceCompatible: onInstall !== undefined,
    isEsimInstall: params.isEsimInstall === true,
  };
  const isSwap = useAppSelector(nextActionAfterSwapSIM) === 'swapSim';
  const suspension = useSuspensionAfterSwap();
  const { isLoading, error, isEsim, isEsimInstall, isRequestingPortability } = result;
  // The app stops offering the installation once the customer has tried it, or has read here about the mailed code.
  const hasEnd = isEsimInstall || !error;
  const isSettled = isEsim && !onInstall && !isLoading && hasEnd && !isRequestingPortability;
  const orders = useAppSelector(esimOrdersSelector);
  useEffect(() => {
    if (isSettled) orders.forEach(({ orderDate }) => dispatch(updateOrder(orderDate, { is: 'installed' })));
  }, [dispatch, isSettled, orders]);
  return (
    <FinalPage
      {...successOf(result, isSwap ? suspension?.text : undefined)}
      pageTitle={headerOf(result)}
      isLoading={isLoading}
      error={error}
      isEsim={isEsim}
      image={isEsim ? currentTheme.activationESIMSuccessImage : currentTheme.activationSuccessImage}
      showGetHelpButton={isForOtherDevice(result)}
      // The platform has no eSIM to install until the number has arrived.
      onInstallEsim={isEsim && !isRequestingPortability ? onInstall : undefined}
      belowButtons={isSwap && suspension?.button}
      msisdn={[params.msisdn, params.phoneNo].find(number => typeof number === 'string') ?? '-'}
      goToDashboard={() => dispatch(resetToDashboard())}
    />
  );
}

export const Congrats = ({ route }: ScreenProps) => <ActivationResult params={route.params} />;

/** The result page on phones that support eSIM. It also shows the activation of a SIM card. */
export function EsimInstall({ route }: ScreenProps) {
  const dispatch = useAppDispatch();
  return (
    <>
      <ActivationResult params={route.params} onInstall={() => dispatch(installEsim())} />
      <GenericPostRequestModal loadingSelector="installEsim" />
    </>
  );
}
