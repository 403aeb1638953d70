import { createAction } from '@reduxjs/toolkit';
import { call, delay, put, select } from 'typed-redux-saga';

import { AppConfig } from '@/config';
import { eSim } from '@/device/phone/eSim';
import { esimToInstallSelector } from '@/features/dashboard/state';
import { forgetActivation, setIsEsim, setSIMCardNumber, SIMSerialNumberSelector } from '@/features/lines/state';
import { t } from '@/i18n';
import { responseCache, velmora, type Resource } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { HandleErrorService } from '@/services/errors';
import { isLoadingSelector, setError } from '@/services/loadingStatus';
import { whileLoading } from '@/services/store';

import { openActivationPage, openResultPage } from './router';

/** Milliseconds. The phone answers before it has downloaded the eSIM's profile. */
const DOWNLOAD_TIME = 10_000;

function* findESim(iccid: string) {
  responseCache.invalidate();
  const { resources } = yield* call([velmora, 'getAllBasicInformations']);
  const active = (wanted: string) => resources.filter(({ type, status }) => type === wanted && status === 'ACTIVE');

  const sim = active('eSIM').find(({ characteristics }) => characteristics?.ICCID === iccid);
  if (!sim) throw new Error('eSIM resource not found');
  const number = active('STANDARD_MSISDN').find(({ modifierOuid }) => modifierOuid === sim.modifierOuid);
  return { sim, msisdn: number?.resourceSerialNumber ?? '' };
}

function* install(iccid: string, { characteristics }: Resource) {
  const address = AppConfig.esimAddress;
  const matchingId = characteristics?.MatchingId;
  if (!address || !matchingId) throw new Error('The eSIM has no activation code');

  const confirmationCode = `LPA:1$${address}$${matchingId}`;
  if (!(yield* call(eSim.install, { iccid, matchingId, confirmationCode, address }))) {
    trackAnalyticsEvent('esim_install_failed');
    throw new Error('eSIM plan failed to installed');
  }
  trackAnalyticsEvent('esim_installed');
  trackAnalyticsEvent('sim_profile_download');
  yield* delay(DOWNLOAD_TIME);
}

export function* installEsimSaga() {
  if (yield* select(isLoadingSelector, 'installEsim')) return;

  let msisdn = '';
  yield* whileLoading('installEsim', function* () {
    const iccid = yield* select(SIMSerialNumberSelector);
    yield* put(setError('redirectAfterActivating', null));
    try {
      const found = yield* findESim(iccid);
      msisdn = found.msisdn;
      yield* install(iccid, found.sim);
    } catch (error) {
      HandleErrorService.showToastError(error);
      const [title, text] = [t('eSim.failed.pageTitle'), t('eSim.success.sub', { value: msisdn })];
      yield* put(setError('redirectAfterActivating', { type: 'FAILED', title, text }));
    }
  });
  openActivationPage('congrats', { cannotGoBack: true, msisdn, isEsimInstall: true });
}

/** Opens the result page again, for a customer who hasn't installed her eSIM from there. */
export const openEsimInstallation = createAction('OPEN_ESIM_INSTALLATION');

export function* openEsimInstallationSaga() {
  const serialNumber = yield* select(esimToInstallSelector);
  if (!serialNumber) return;
  yield* put(forgetActivation());
  yield* put(setSIMCardNumber(serialNumber));
  yield* put(setIsEsim(true));
  yield* put(setError('redirectAfterActivating', null));
  yield* openResultPage();
}
