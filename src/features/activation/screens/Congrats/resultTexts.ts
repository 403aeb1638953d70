import { t } from '@/i18n';
import type { PageError } from '@/services/loadingStatus';

export interface ResultFacts {
  isLoading: boolean;
  error?: PageError;
  /** The number hasn't arrived from the other operator yet. */
  isRequestingPortability: boolean;
  isEsim: boolean;
  /** This is the page for phones that can install an eSIM. */
  deviceCompatible: boolean;
  /** The customer has just tried to install the eSIM. */
  isEsimInstall: boolean;
}

/** Whether the eSIM is for another device, which gets it with the mailed code. */
export const isForOtherDevice = ({ isEsim, deviceCompatible, isEsimInstall }: ResultFacts) =>
  isEsim && !deviceCompatible && !isEsimInstall;

export function headerOf(result: ResultFacts) {
  const { isLoading, error, isRequestingPortability, isEsim, isEsimInstall } = result;
  if (isLoading) return t('SignUp.Congrats.processingTitle');
  if (error?.pageTitle) return error.pageTitle;
  if (error?.isPending) return t('SignUp.Congrats.processingTitle');
  if (error) return t('SignUp.Congrats.pageTitleFailed');
  if (isRequestingPortability) return t('SignUp.Congrats.processingTitle');
  if (isForOtherDevice(result)) return t('SignUp.Congrats.activationSuccessful');
  return t(isEsim && isEsimInstall ? 'eSim.success.pageTitle' : 'SignUp.Congrats.pageTitle');
}

const congratulation = (simType: string, text = t('SignUp.Congrats.swapYourSim', { simType })) => ({
  title: t('SignUp.Congrats.congrats'),
  text,
});

/** `obstacle` says why the customer can't use the line yet. */
export function successOf(
  { isRequestingPortability, isEsim, deviceCompatible, isEsimInstall }: ResultFacts,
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
