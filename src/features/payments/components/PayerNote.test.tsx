import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { fetchCustomerWalletSuccess } from '@/features/account/state';
import { setLoading } from '@/services/loadingStatus';
import { appStore } from '@test/appStore';

import { PayerNote } from './PayerNote';

const Stack = createStackNavigator();

test('what was said to pay stays said while the order runs, which has taken it by then', async () => {
  const store = await appStore();
  store.dispatch(fetchCustomerWalletSuccess({ amount: 2000 }));
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="topUp">{() => <PayerNote cents={1272} />}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  const dispatch = (...actions: Parameters<typeof store.dispatch>[0][]) =>
    act(async () => actions.forEach(action => store.dispatch(action)));
  expect(screen.getByText(/with your credits/)).toBeTruthy();
  await dispatch(setLoading('activateSim', true), fetchCustomerWalletSuccess({ amount: 728 }));
  expect(screen.getByText(/with your credits/)).toBeTruthy();
  await dispatch(setLoading('activateSim', false));
  expect(screen.getByText(/choose how to pay/)).toBeTruthy();
});
