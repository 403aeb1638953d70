import { createAction } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';

import { customerEmailSelector, customerSelector, fetchCustomerSaga } from '@/features/account/state';
import {
  reloadSubscriptions,
  selectSubscription,
  shouldChooseAPlanForActivationSelector,
  subscriptionsSelector,
} from '@/features/dashboard/state';
import { velmora } from '@/platform';
import { whileLoading } from '@/services/store';

import { prepareOffer } from '../activation/line';
import { identificationsSelector } from '../identifications/selectors';

export const getCustomerOffer = createAction('GET_CUSTOMER_OFFER');
export const updateCustomerKYC = createAction('UPDATE_CUSTOMER_KYC');

/** A customer who has only ordered SIMs without a plan activates the first of them. Any other gets a new line. */
function* selectSubscriptionForActivation() {
  const [first] = yield* select(subscriptionsSelector);
  yield* put(selectSubscription((yield* select(shouldChooseAPlanForActivationSelector)) ? null : (first ?? null)));
}

/** Prepares the activation of a customer who has just signed in. */
export function* getCustomerOfferSaga() {
  yield* call(reloadSubscriptions);
  yield* selectSubscriptionForActivation();
  yield* prepareOffer();
  yield* call(fetchCustomerSaga);
}

export function* updateCustomerKYCSaga() {
  yield* whileLoading('updateCustomerKYC', function* () {
    const customer = yield* select(customerSelector);
    if (!customer?.ouid) throw new Error('There is no customer to validate');
    yield* call([velmora, 'validateIndividual'], {
      customer: { ...customer, ouid: customer.ouid },
      identifications: yield* select(identificationsSelector),
      notificationContact: yield* select(customerEmailSelector),
    });
  });
}
