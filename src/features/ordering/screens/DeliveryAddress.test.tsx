import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { appStore, untilLoaded } from '@test/appStore';
import { withLocalPlatform } from '@test/localPlatform';

import { deliveryAddressSelector, deliveryContactSelector, setDeliveryAddress } from '../state';
import { DeliveryAddress } from './DeliveryAddress';

withLocalPlatform();

const typed = {
  'Address Line 1*': 'Jalan Dato’ Onn',
  'Address Line 2*': 'Lot 3–5',
  'City*': 'Johor Bahru',
  'Postal Code*': '80000 ',
  'Full Name*': 'Zoé D’Souza',
  'Phone*': '+60 12-345 6789',
};

test('takes what an iPhone types and fills in', async () => {
  const store = await appStore();
  store.dispatch(setDeliveryAddress({ stateOrProvince: 'Johor' }));
  render(
    <Provider store={store}>
      <DeliveryAddress />
    </Provider>,
  );
  Object.entries(typed).forEach(([name, text]) => fireEvent.changeText(screen.getByPlaceholderText(name), text));
  expect(screen.getByPlaceholderText('Full Name*').props.value).toBe(typed['Full Name*']);

  fireEvent.press(screen.getByRole('button', { name: 'Next' }));
  await act(() => untilLoaded(store, 'deliveryAddress'));
  // Ends the button's animation with the test.
  screen.unmount();
  expect(deliveryContactSelector(store.getState())).toEqual({ name: "Zoé D'Souza", phoneNumber: '0123456789' });
  expect(deliveryAddressSelector(store.getState())).toMatchObject({
    street1: "Jalan Dato' Onn",
    street2: 'Lot 3-5',
    postCode: '80000',
  });
});
