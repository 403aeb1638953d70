import { call, put, select } from 'typed-redux-saga';

import { getDeviceUniqueId } from '@/device/phone/identity';
import { fetchCustomerSaga, isLoggedInSelector } from '@/features/account/state';
import { allOptionsSelector } from '@/features/dashboard/state';
import { setIsEsim, setSIMCardNumber } from '@/features/lines/state';
import { t } from '@/i18n';
import { velmora } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { HandleErrorService } from '@/services/errors';
import { setSubmitErrors } from '@/services/forms';
import { untilPageIsLeft } from '@/services/navigation';
import { onEvery, whileLoading } from '@/services/store';
import { Toast } from '@/services/toast';

import { confirmSubscriptionDuringActivateSaga } from '../activation/line';
import { confirmESimNumber, confirmSIMCardNumber, simCardForm } from './actions';

/** Has the platform check the serial of a SIM card. Stores a valid one. Otherwise, returns the reason as a text. */
export function* acceptSimCard(number: string) {
  const formattedCatalog = yield* call([velmora, 'getCatalog']);
  const tag = yield* call(getDeviceUniqueId);
  const answer = yield* call([velmora, 'validateSim'], { simSerialNumber: number, formattedCatalog, tag });
  if (!answer) throw new Error('The serial was not checked');
  const codes = answer.errorCodeList ?? [];
  if (codes.includes('SIM_NOT_FOUND')) return t('SignUp.SIMCardManual.numberDoesNotExist');
  if (codes.includes('SIM_NOT_AVAILABLE')) return t('SignUp.SIMCardManual.alreadyActivated');

  yield* put(setSIMCardNumber(number));
  yield* put(setIsEsim(false));
  return undefined;
}

/** Stores a free eSIM with its price. Returns its serial, or null if none is left. The platform doesn't reserve it. */
export function* acceptFreeESim() {
  const catalog = (yield* select(allOptionsSelector)) ?? (yield* call([velmora, 'getCatalog']));
  const price = catalog.allResources.Sim?.productsOfferingPrices[0]?.price;
  const serial = yield* call([velmora, 'getAvailableEsimSerialNumber']);
  if (!serial) return null;

  yield* put(setIsEsim(true));
  yield* put(setSIMCardNumber(serial, price));
  return serial;
}

function* refreshKnownCustomer() {
  if (yield* select(isLoggedInSelector)) yield* call(fetchCustomerSaga);
}

const serialError = (message: string) => setSubmitErrors(simCardForm, { fields: { number: message } });

function* confirmSimCardNumber({ payload: { number } }: ReturnType<typeof confirmSIMCardNumber>) {
  yield* whileLoading('confirmSimCardNumber', function* () {
    try {
      yield* refreshKnownCustomer();
      const refusal = yield* acceptSimCard(number);
      if (refusal) return yield* put(serialError(refusal));
      trackAnalyticsEvent('iccid_scan_success');
      yield* confirmSubscriptionDuringActivateSaga();
    } catch (error) {
      trackAnalyticsEvent('iccid_scan_fail');
      if (HandleErrorService.isNoNetworkError(error)) HandleErrorService.showToastError(error);
      else yield* put(serialError(HandleErrorService.getErrorMessage(error)));
    }
  });
}

function* confirmESimNumberSaga() {
  yield* whileLoading('confirmESimNumber', function* () {
    try {
      yield* refreshKnownCustomer();
      const iccid = yield* acceptFreeESim();
      if (!iccid) return Toast.showError(t('error.noESim'));
      trackAnalyticsEvent('esim_selected');
      yield* confirmSubscriptionDuringActivateSaga();
    } catch (error) {
      HandleErrorService.showToastError(error);
    }
  });
}

export function* simCardSaga() {
  yield* onEvery(confirmSIMCardNumber, action => untilPageIsLeft(() => confirmSimCardNumber(action)));
  yield* onEvery(confirmESimNumber, () => untilPageIsLeft(confirmESimNumberSaga));
}
