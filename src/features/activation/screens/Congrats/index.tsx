import { currentTheme } from '@/config/themes';
import { installEsim, portabilityCharacteristicsSelector } from '@/features/ordering/state';
import { GenericPostRequestModal } from '@/kit';
import { pageErrorSelector } from '@/services/loadingStatus';
import { resetToDashboard, type RouteParams, type ScreenProps } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { FinalPage } from '../../components';
import { isEsimSelector } from '../../state';
import { headerOf, isForOtherDevice, successOf, type Arrival } from './resultTexts';

function ActivationResult({ params = {}, onInstall }: { params?: RouteParams; onInstall?: () => void }) {
  const dispatch = useAppDispatch();
  const arrival: Arrival = {
    isLoading: useIsLoading('redirectAfterActivating'),
    error: useAppSelector(state => pageErrorSelector(state, 'redirectAfterActivating')),
    isRequestingPortability: useAppSelector(portabilityCharacteristicsSelector) !== null,
    isEsim: useAppSelector(isEsimSelector),
    deviceCompatible: onInstall !== undefined,
    isEsimInstall: params.isEsimInstall === true,
  };
  const { isLoading, error, isEsim } = arrival;
  return (
    <FinalPage
      {...successOf(arrival)}
      pageTitle={headerOf(arrival)}
      isLoading={isLoading}
      error={error}
      isEsim={isEsim}
      image={isEsim ? currentTheme.activationESIMSuccessImage : currentTheme.activationSuccessImage}
      showGetHelpButton={isForOtherDevice(arrival)}
      onInstallEsim={isEsim ? onInstall : undefined}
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
