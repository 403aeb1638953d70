import { call, put, race, select, take } from 'typed-redux-saga';

import { t } from '@/i18n';
import { velmora } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { setError } from '@/services/loadingStatus';
import { onLatest, whileLoading, whileReading } from '@/services/store';
import { Toast } from '@/services/toast';

import { setDeliveryGeolocation } from '../deliveryAddress/actions';
import { deliveryAddressSelector } from '../deliveryAddress/selectors';
import {
  checkDropshipLocation,
  checkPremiumEligibility,
  resetDeliveryMethod,
  setDeliveryMethods,
  setDropshipLocations,
} from './actions';

function* refuseCheck(reason: 'NO_DELIVERY_PARTNER' | 'DEFAULT') {
  yield* put(setError('checkPremiumEligibility', reason));
  Toast.showError(t(`SignUp.DeliveryMethod.error.${reason}`));
}

function* checkPremiumEligibilitySaga() {
  yield* whileLoading('checkPremiumEligibility', function* () {
    yield* put(setError('checkPremiumEligibility', null));
    const { street1, street2, city, postCode, stateOrProvince } = yield* select(deliveryAddressSelector);
    try {
      const answer = yield* call([velmora, 'getDeliveryPrice'], {
        ECCustomer: {
          AddressLine1: street1,
          AddressLine2: street2,
          CityTown: city,
          Postcode: postCode,
          State: stateOrProvince,
        },
      });
      if (answer?.ResponseCode !== 'SUCCESS') return yield* refuseCheck('DEFAULT');
      const { DeliveryPartnerList: partners, Latitude: lat, Longitude: lng } = answer;
      if (!partners?.some(({ DeliveryType }) => DeliveryType === 'S')) return yield* refuseCheck('NO_DELIVERY_PARTNER');

      yield* put(setDeliveryMethods(partners));
      if (lat && lng) yield* put(setDeliveryGeolocation({ lat, lng }));
    } catch (error) {
      yield* put(setError('checkPremiumEligibility', 'DEFAULT'));
      HandleErrorService.showToastError(error, () => t('SignUp.DeliveryMethod.error.DEFAULT'));
    }
  });
}

function* getDropshipLocation() {
  try {
    yield* whileReading('getDropshipLocation', function* () {
      const { postCode } = yield* select(deliveryAddressSelector);
      const request = { DeliveryTypeCode: 'PGN', Postcode: postCode };
      const answer = yield* call([velmora, 'postDropshipLocationRequest'], request);
      if (!answer) throw new Error('no pickup points');
      yield* put(setDropshipLocations(answer.DropshipList ?? []));
    });
  } catch (error) {
    HandleErrorService.showToastError(error, () => t('SignUp.DeliveryMethod.error.error'));
  }
}

/** Cancels the worker when the address changes, so that the partners of the old address aren't offered. */
const untilAnotherAddress = (worker: () => Generator) =>
  function* () {
    yield* race([call(worker), take(resetDeliveryMethod.type)]);
  };

export function* deliveryMethodSaga() {
  yield* onLatest(checkPremiumEligibility, untilAnotherAddress(checkPremiumEligibilitySaga));
  yield* onLatest(checkDropshipLocation, untilAnotherAddress(getDropshipLocation));
}
