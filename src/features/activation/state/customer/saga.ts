import { call, delay, put, select } from 'typed-redux-saga';

import {
  checkIdStatus,
  fetchCustomer,
  fetchCustomerFailure,
  fetchCustomerRequest,
  fetchCustomerSuccess,
  fetchCustomerWallet,
  getCustomerOffer,
  isIndividualValidSelector,
  updateCustomerKYC,
} from '@/features/account/state';
import { responseCache, velmora } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { HandleErrorService } from '@/services/errors';
import { navigate } from '@/services/navigation';
import { onEvery, whileLoading } from '@/services/store';

import { getCustomerOfferSaga, updateCustomerKYCSaga } from './offer';
import { fetchCustomerWalletSaga } from './wallet';

const VERDICT_DELAY = 500;

function* readCustomer(onFailure?: (error: unknown) => void) {
  yield* put(fetchCustomerRequest());
  try {
    yield* put(fetchCustomerSuccess(yield* call([velmora, 'getCustomer'])));
    return true;
  } catch (error) {
    yield* put(fetchCustomerFailure(error));
    onFailure?.(error);
    return false;
  }
}

/** Shows its own failure, so its caller always goes on. Gives whether the customer was read. */
export function* fetchCustomerSaga() {
  return yield* whileLoading('fetchCustomer', () => readCustomer(HandleErrorService.showToastError));
}

export function* checkIdStatusSaga() {
  yield* whileLoading('checkIdStatus', function* () {
    responseCache.invalidate();
    // A lost connection says nothing about the identity.
    if (!(yield* fetchCustomerSaga())) return;
    yield* delay(VERDICT_DELAY);

    if (yield* select(isIndividualValidSelector)) {
      trackAnalyticsEvent('id_verification_success');
      trackAnalyticsEvent('ekyc_verification_success');
      navigate('activate', { screen: 'requiredToActivateSim' });
    } else {
      trackAnalyticsEvent('id_verification_failed');
      trackAnalyticsEvent('ekyc_verification_fail');
      navigate('activate', { screen: 'idvVerificationFailed' });
    }
  });
}

export function* customerSaga() {
  yield* onEvery(fetchCustomer, () => readCustomer());
  yield* onEvery(fetchCustomerWallet, fetchCustomerWalletSaga);
  yield* onEvery(getCustomerOffer, getCustomerOfferSaga);
  yield* onEvery(updateCustomerKYC, updateCustomerKYCSaga);
  yield* onEvery(checkIdStatus, checkIdStatusSaga);
}
