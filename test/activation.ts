import { runSaga, stdChannel, type Saga } from 'redux-saga';

import { fetchCustomerSuccess } from '@/features/account/state';
import { setIsEsim, setLineToActivate, setSIMCardNumber } from '@/features/lines/state';
import { setPickedPhoneNumber } from '@/features/ordering/state';
import { addOptionToNewOffer, fetchAvailableOptionsSuccess } from '@/features/plans/state';
import { velmora } from '@/platform';
import type { AppStore } from '@/services/store';

import { signedInStore } from './appStore';
import type { SampleCustomer } from './customers';

const NEW_CARD = '896000000000500001';

/** Runs a worker and resolves with what it returns. The worker receives no actions. */
export const runOn = (store: AppStore, saga: Saga, ...args: unknown[]) =>
  runSaga({ dispatch: store.dispatch, getState: store.getState, channel: stdChannel() }, saga, ...args).toPromise();

export async function optionsNamed(...names: string[]) {
  const { creditableOptions } = await velmora.getAvailableOptions();
  return Object.values(creditableOptions).flatMap((group = []) => group.filter(({ name }) => names.includes(name)));
}

/**
 * Makes a store that is at the checkout of a new line, with a SIM, a free number and these options. The test file needs
 * `withLocalPlatform()`.
 */
export async function storeAtCheckout(
  customer: SampleCustomer,
  { isEsim = false, options = ['OZDATA20GB', 'OZVOICE_2_100'] } = {},
) {
  const store = await signedInStore(customer);
  store.dispatch(fetchCustomerSuccess(await velmora.getCustomer()));
  store.dispatch(fetchAvailableOptionsSuccess(await velmora.getAvailableOptions()));
  store.dispatch(addOptionToNewOffer(await optionsNamed(...options)));
  store.dispatch(setPickedPhoneNumber('61001', '0128881000'));
  store.dispatch(setLineToActivate('newLine'));
  store.dispatch(setIsEsim(isEsim));
  store.dispatch(
    isEsim
      ? setSIMCardNumber('896000000000009002', { dutyFreeAmount: 500, taxIncludedAmount: 530 })
      : setSIMCardNumber(NEW_CARD),
  );
  return store;
}
