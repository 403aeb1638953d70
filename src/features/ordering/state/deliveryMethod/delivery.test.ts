import { AppConfig } from '@/config';
import { t } from '@/i18n';
import { velmora, type DeliveryEligibility, type DeliveryPartnerQuote } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { Toast, toastOutlet } from '@/services/toast';
import { appStore, untilLoaded } from '@test/appStore';
import { withLocalPlatform } from '@test/localPlatform';

import {
  checkPremiumEligibility,
  confirmDeliveryAddress,
  deliveryAddressSelector,
  deliveryFeeSelector,
  deliveryGeolocationSelector,
  deliveryMethodChoicesSelector,
  deliveryMethodSelector,
  EMPTY_ADDRESS,
  isAddressUncoveredSelector,
  resetDeliveryMethod,
  setDeliveryAddress,
  setDeliveryGeolocation,
  setDeliveryMethod,
  setDeliveryMethods,
  setFoundAddress,
} from '..';
import { choicesOf } from './choices';

jest.mock('../../maps/loadMaps', () => ({ loadMaps: async () => jest.requireActual('../../maps/maps') }));

jest.mock('@/services/analytics', () => ({
  ...jest.requireActual('@/services/analytics'),
  trackAnalyticsEvent: jest.fn(),
}));

const local = withLocalPlatform();

beforeEach(() => Object.assign(AppConfig, { MAPS_URL: local.url }));
afterEach(() => {
  Toast.hide();
  jest.mocked(trackAnalyticsEvent).mockClear();
  jest.restoreAllMocks();
});

const partner = (DeliveryType: string, SLAHours: number, more?: Partial<DeliveryPartnerQuote>) => ({
  DeliveryType,
  DeliveryPartner: 'Courier',
  SLAHours,
  ...more,
});

test.each([
  [
    'five partners',
    [
      partner('S', 72),
      partner('P', 3, { AvailabilityEndDT: null }),
      partner('PL', 8),
      partner('D', 96),
      partner('S', 130),
    ],
    [
      { id: 'S-Courier-130', type: 'STANDARD', duration: 5, disabled: false },
      { type: 'DROPSHIP', duration: 96 },
      { type: 'PREMIUM_LOW', duration: 8, disabled: false },
      { type: 'PREMIUM', duration: 3, disabled: true },
    ],
  ],
  [
    'an unknown kind without hours',
    [partner('X', 0, { AvailabilityEndDT: null }), partner('S', 0)],
    [{ id: 'X-Courier-0', type: 'STANDARD', duration: 'N/C', disabled: false, price: 0 }],
  ],
])('the choices of %s', (_, partners, choices) => expect(choicesOf(partners)).toMatchObject(choices));

test('the fee is in whole cents, and a new list clears the choice', async () => {
  const store = await appStore();
  const partners = [partner('P', 3, { Price: 1.1, TaxAmount: 0.07 })];
  store.dispatch(setDeliveryMethods(partners));
  store.dispatch(setDeliveryMethod('P-Courier-3'));
  expect(deliveryFeeSelector(store.getState())).toBe(117);
  store.dispatch(setDeliveryMethods(partners));
  expect(deliveryMethodSelector(store.getState())).toBeUndefined();
});

test('a coordinate of 0 counts as missing', async () => {
  const store = await appStore();
  store.dispatch(setDeliveryGeolocation({ lat: 3.5, lng: 0 }));
  expect(deliveryAddressSelector(store.getState())).toMatchObject({ latitude: '3.5', longitude: '-' });
  expect(deliveryGeolocationSelector(store.getState())).toBeUndefined();
});

test('only another place replaces the address that the customer has corrected', async () => {
  const store = await appStore();
  const melur = { street1: '18 Jalan Melur', postCode: '50450' };
  const corrected = { ...melur, street1: '18A Jalan Melur', houseNumber: 'A-12-3' };
  store.dispatch(setFoundAddress(melur));
  store.dispatch(setDeliveryAddress(corrected));
  store.dispatch(setFoundAddress({ ...melur }));
  expect(deliveryAddressSelector(store.getState())).toMatchObject(corrected);

  store.dispatch(setFoundAddress({ ...melur, street1: '40 Jalan Kenanga' }));
  expect(deliveryAddressSelector(store.getState())).toMatchObject({ street1: '40 Jalan Kenanga', houseNumber: '' });

  for (const skipped of [EMPTY_ADDRESS, EMPTY_ADDRESS]) {
    store.dispatch(setDeliveryAddress(corrected));
    store.dispatch(setFoundAddress(skipped));
    expect(deliveryAddressSelector(store.getState())).toMatchObject(EMPTY_ADDRESS);
  }
});

test.each([
  ['a known street', '1 Jalan Contoh', 200, '3.1587', false],
  ['an unknown street', 'nowhere', 200, '-', true],
  ['a failed geocoding', '1 Jalan Contoh', 500, '-', false],
])('with %s, the delivery partners are still checked', async (_, street1, status, latitude, isTracked) => {
  const store = await appStore();
  const check = jest.spyOn(velmora, 'getDeliveryPrice').mockResolvedValue(null);
  if (status !== 200) await local.control.answer({ path: '/maps/', status });
  store.dispatch(setDeliveryGeolocation({ lat: 9, lng: 9 }));
  store.dispatch(confirmDeliveryAddress({ houseNumber: '7', street1, postCode: '50450' }));
  await untilLoaded(store, 'deliveryAddress');

  expect(deliveryAddressSelector(store.getState()).latitude).toBe(latitude);
  expect(check).toHaveBeenCalledWith({
    ECCustomer: expect.objectContaining({ AddressLine1: street1, Postcode: '50450' }),
  });
  expect(jest.mocked(trackAnalyticsEvent).mock.calls.some(([event]) => event === 'delivery_address_no_results')).toBe(
    isTracked,
  );
});

test.each<[DeliveryEligibility | null, 'DEFAULT' | 'NO_DELIVERY_PARTNER']>([
  [null, 'DEFAULT'],
  [{ ResponseCode: 'ERROR', DeliveryPartnerList: [partner('S', 72)] }, 'DEFAULT'],
  [{ ResponseCode: 'SUCCESS' }, 'NO_DELIVERY_PARTNER'],
  [{ ResponseCode: 'SUCCESS', DeliveryPartnerList: [partner('P', 3)] }, 'NO_DELIVERY_PARTNER'],
])('the answer %j shows the message %s', async (answer, reason) => {
  const store = await appStore();
  jest.spyOn(velmora, 'getDeliveryPrice').mockResolvedValue(answer);
  store.dispatch(checkPremiumEligibility());
  await untilLoaded(store, 'checkPremiumEligibility');
  expect(toastOutlet.current()?.message).toBe(t(`SignUp.DeliveryMethod.error.${reason}`));
  expect(isAddressUncoveredSelector(store.getState())).toBe(reason === 'NO_DELIVERY_PARTNER');
  expect(deliveryMethodChoicesSelector(store.getState())).toEqual([]);
});

test('the partners of an earlier address are not offered for the next', async () => {
  const store = await appStore();
  const answer = Promise.resolve({ ResponseCode: 'SUCCESS', DeliveryPartnerList: [partner('S', 72)] });
  jest.spyOn(velmora, 'getDeliveryPrice').mockReturnValue(answer);
  store.dispatch(checkPremiumEligibility());
  store.dispatch(resetDeliveryMethod());
  await answer;
  expect(deliveryMethodChoicesSelector(store.getState())).toEqual([]);
});
