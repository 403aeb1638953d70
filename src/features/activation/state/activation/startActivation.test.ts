import {
  fetchCustomerSuccess,
  identificationProcessStartTimestamp,
  setIdentificationTimestamp,
} from '@/features/account/state';
import { currentSubscriptionSelector } from '@/features/dashboard/state';
import {
  fetchDeliveryResourcesSuccess,
  nextActionAfterSwapSIM,
  setLineToActivate,
  setSIMCardNumber,
} from '@/features/lines/state';
import { chosenPhoneNumberSelector, setKeptPhoneNumber } from '@/features/ordering/state';
import { velmora } from '@/platform';
import { navigate } from '@/services/navigation';
import { signedInStore } from '@test/appStore';
import { lineOf, linesLoaded } from '@test/lines';
import { withLocalPlatform } from '@test/localPlatform';

import { setNextActionResubmission } from '../identifications/actions';
import { nextPageAfterIdResubmission } from '../identifications/selectors';
import { startActivation, type ActivationPurpose } from './startActivation';

jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

withLocalPlatform();

const ordered = lineOf('ordered', { status: 'CREATED' });

/** A store with a line in use, and with the data of an abandoned swap. */
async function storeAfterSwap(customer: string) {
  const store = await signedInStore(customer);
  store.dispatch(fetchCustomerSuccess(await velmora.getCustomer()));
  store.dispatch(linesLoaded(lineOf('inUse'), ordered));
  store.dispatch(setSIMCardNumber('896000000000000099'));
  store.dispatch(setLineToActivate('newLine'));
  store.dispatch(setKeptPhoneNumber('0191234567'));
  store.dispatch(setNextActionResubmission('swapSim'));
  store.dispatch(setIdentificationTimestamp(1234));
  return store;
}

test.each<[ActivationPurpose, string, string, string]>([
  [{ purpose: 'newLine' }, 'selectSubscription', 'selectSimType', 'inUse'],
  [{ purpose: 'orderedLine', line: ordered }, 'activeSelectedPlan', 'selectSimType', 'ordered'],
  [{ purpose: 'replacement' }, 'swapSim', 'simCardScan', 'inUse'],
  [{ purpose: 'swap' }, 'swapSim', 'selectSimType', 'inUse'],
])('%j forgets an earlier activation and opens its own page', async (activation, nextAction, screen, line) => {
  const store = await storeAfterSwap('aina');
  store.dispatch(startActivation(activation));

  const state = store.getState();
  expect(nextActionAfterSwapSIM(state)).toBe(nextAction);
  expect(navigate).toHaveBeenLastCalledWith('activate', { screen });
  expect(currentSubscriptionSelector(state)?.ouid).toBe(line);
  expect(state.signUp.simCardScan).toEqual({ SIMSerialNumber: '', isEsim: false, lineToActivate: 'none' });
  expect([chosenPhoneNumberSelector(state), nextPageAfterIdResubmission(state)]).toEqual([undefined, null]);
  expect(identificationProcessStartTimestamp(state)).toBe(1234);
});

test('the introduction, which leads to an eSIM, is for customers without an identity and a SIM card', async () => {
  const store = await storeAfterSwap('ben');
  store.dispatch(startActivation({ purpose: 'newLine' }));
  expect(navigate).toHaveBeenLastCalledWith('activate', { screen: 'requiredToActivateSim' });
  store.dispatch(startActivation({ purpose: 'newLine' }, { hasCard: true }));
  expect(navigate).toHaveBeenLastCalledWith('activate', { screen: 'selectSimType' });

  store.dispatch(
    fetchDeliveryResourcesSuccess([
      {
        ouid: 'D1',
        deliveryId: 'D1',
        status: 'COMPLETED',
        deliveryMethod: { id: 'STANDARD_DELIVERY' },
        trackingLink: null,
        deliveryAddress: {},
      },
    ]),
  );
  store.dispatch(startActivation({ purpose: 'newLine' }));
  expect(navigate).toHaveBeenLastCalledWith('activate', { screen: 'selectSimType' });
});
