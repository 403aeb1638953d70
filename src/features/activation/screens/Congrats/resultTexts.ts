import { t } from '@/i18n';
import type { PageError } from '@/services/loadingStatus';

export interface Arrival {
  isLoading: boolean;
  error?: PageError;
  /** The number is still on its way. */
  isRequestingPortability: boolean;
  isEsim: boolean;
  /** This is the page for phones that can install an eSIM. */
  deviceCompatible: boolean;
  /** An installation has just ended. */
  isEsimInstall: boolean;
}

/** The eSIM is for another device, which gets it by the mailed code. */
export const isForOtherDevice = ({ isEsim, deviceCompatible, isEsimInstall }: Arrival) =>
  isEsim && !deviceCompatible && !isEsimInstall;

export function headerOf(arrival: Arrival) {
  const { isLoading, error, isRequestingPortability, isEsim, isEsimInstall } = arrival;
  if (isLoading) return t('SignUp.Congrats.processingTitle');
  if (error?.pageTitle) return error.pageTitle;
  if (error?.isPending) return t('SignUp.Congrats.processingTitle');
  if (error) return t('SignUp.Congrats.pageTitleFailed');
  if (isRequestingPortability) return t('SignUp.Congrats.processingTitle');
  if (isForOtherDevice(arrival)) return t('SignUp.Congrats.activationSuccessful');
  return t(isEsim && isEsimInstall ? 'eSim.success.pageTitle' : 'SignUp.Congrats.pageTitle');
}

const congratulation = (simType: string, text = t('SignUp.Congrats.swapYourSim', { simType })) => ({
  title: t('SignUp.Congrats.congrats'),
  text,
});

/** With `obstacle`, the line can't be used yet. */
export function successOf(
  { isRequestingPortability, isEsim, deviceCompatible, isEsimInstall }: Arrival,
  obstacle?: string,
) {
  if (isRequestingPortability) {
    return isEsim
      ? { title: t('eSim.portInSuccess.title'), text: t('eSim.portInSuccess.sub') }
      : { title: t('SignUp.Congrats.thanks'), text: t('SignUp.Congrats.contactingOperator') };
  }
  if (!isEsim) return congratulation('SIM');
  if (deviceCompatible) return { title: t('SignUp.CongratsEsim.pageTitle'), text: t('SignUp.CongratsEsim.sub') };
  if (isEsimInstall) return congratulation('eSIM', obstacle);
  return { title: t('eSim.success.title'), text: [t('eSim.success.sub'), obstacle].filter(Boolean).join('\n\n') };
}
