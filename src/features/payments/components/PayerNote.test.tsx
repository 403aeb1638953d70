import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { fetchCustomerWalletSuccess } from '@/features/account/state';
import { setError, setLoading } from '@/services/loadingStatus';
import type { AppStore } from '@/services/store';
import { appStore, signedInStore } from '@test/appStore';
import { withLocalPlatform } from '@test/localPlatform';

import { PayerNote } from './PayerNote';

const Stack = createStackNavigator();

withLocalPlatform();

function open(store: AppStore) {
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="topUp">{() => <PayerNote cents={1272} />}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  return (...actions: Parameters<typeof store.dispatch>[0][]) =>
    act(async () => actions.forEach(action => store.dispatch(action)));
}

test('the note stays the same while the order runs, although the order has taken the credits', async () => {
  const store = await appStore();
  store.dispatch(fetchCustomerWalletSuccess({ amount: 2000 }));
  const dispatch = open(store);
  expect(screen.getByText(/with your credits/)).toBeTruthy();
  await dispatch(setLoading('activateSim', true), fetchCustomerWalletSuccess({ amount: 728 }));
  expect(screen.getByText(/with your credits/)).toBeTruthy();
  await dispatch(setLoading('activateSim', false));
  expect(screen.getByText(/choose how to pay/)).toBeTruthy();
});

test('the note stays while the balances are read again', async () => {
  const dispatch = open(await signedInStore('imran'));
  expect(screen.queryByText(/You pay/)).toBeNull();
  await screen.findByText(/with your credits/);
  await dispatch(setLoading('fetchCustomerWallet', true));
  expect(screen.getByText(/with your credits/)).toBeTruthy();
  await dispatch(fetchCustomerWalletSuccess({ amount: 0 }), setLoading('fetchCustomerWallet', false));
  expect(screen.queryByText(/with your credits/)).toBeNull();
});

test('the note disappears when the balances can no longer be read', async () => {
  const dispatch = open(await signedInStore('imran'));
  await screen.findByText(/with your credits/);
  await dispatch(setError('fetchCustomerWallet', { type: 'FAILED' }));
  expect(screen.queryByText(/You pay/)).toBeNull();
});
