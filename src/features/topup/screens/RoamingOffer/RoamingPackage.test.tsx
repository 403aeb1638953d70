/*
 * Follows the roaming screen from an empty price list to the payment page. The country lies in a
 * group without day passes, so RoamingOffer shows RoamingPackage, and the pass chosen beforehand
 * must not end up in the order. navigate is a mock, so the last step is checked by its call.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { lineOf, storeWithCheckout } from '@test/lines';
import { openQuestion } from '@test/question';
import { aBundle, aPrice } from '@test/records';

import { AppConfig } from '@/config';
import { paymentAmountSelector } from '@/features/payments/state';
import { navigate } from '@/services/navigation';

import { setRoamingBundles, setRoamingCountry, setRoamingDays } from '../../state';
import { RoamingOffer } from './RoamingOffer';

jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

/**
 * The texts expected below follow from these values: 2097152 / 1048576 is 2 GB, 1800 seconds are
 * 30 minutes, and 3800 is shown as RM 38. RAW_DATA and SPEED must not appear; the raw 7340032
 * would read 7 GB.
 */
const bundle = aBundle('TZROAMING1', {
  price: aPrice(3800),
  characteristics: {
    ROAMING1_SMS: { unit: 'SMS', value: '20' },
    ROAMING1_RAW_DATA: { unit: 'VOLUME', value: '7340032' },
    ROAMING1_VOICE: { unit: 'DURATION', value: '1800' },
    ROAMING1_DATA: { unit: 'VOLUME', value: '2097152' },
    ROAMING1_SPEED: { unit: 'SPEED', value: '6' },
  },
});

it('sells the one package of a group outside the zones, whatever pass was chosen before', async () => {
  jest.replaceProperty(AppConfig, 'enableOutOfZoneRoaming', true);
  const store = storeWithCheckout(lineOf('line'));
  store.dispatch(setRoamingDays('OMBREL_ROAMING_ZONED_1'));
  store.dispatch(setRoamingCountry({ id: 'BRA', name: 'Brazil', iddZone: 'D', callFromAbroad: 'ZONE_1' }));
  render(
    <Provider store={store}>
      <NavigationContainer>
        <RoamingOffer />
      </NavigationContainer>
    </Provider>,
  );
  expect(screen.getByText(/Pull down to refresh/)).toBeVisible();
  expect(screen.getByRole('button', { name: 'Buy Pass' })).toBeDisabled();

  // The pass chosen before is in this list too, and comes first, so neither the earlier choice nor
  // the first place may decide what is sold. void keeps the callback from returning the result of
  // the dispatch to act.
  act(() => void store.dispatch(setRoamingBundles({ ROAMING1: [aBundle('OMBREL_ROAMING_ZONED_1'), bundle] })));
  expect(screen.root).toHaveTextContent(/CountriesData2 GBVoice30 minsSMS20 SMSValidity/);
  expect(screen.getByTestId('priceBar')).toHaveTextContent(/RM ?38/);

  openQuestion('Buy Pass');
  expect(
    screen.getByText(/^You have selected 2 GB Zone 1, valid for 30 days\.\s+Next, you choose how to pay RM.38\.$/),
  ).toBeVisible();
  fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  expect(paymentAmountSelector(store.getState())).toBe(3800);
  // Navigation may come later than the press, so the test waits for it.
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('selectPaymentDuringRoaming'));
});
