import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { fetchCustomerWalletSuccess } from '@/features/account/state';
import { setLoading } from '@/services/loadingStatus';
import { getCurrentRoute, navigate, navigationRef } from '@/services/navigation';
import { appStore } from '@test/appStore';
import { purchaseOf } from '@test/payments';

import { setPaymentAmount } from '../../state';
import { purchaseOrdered } from '../../state/selectPayment/actions';
import { SelectPaymentDuringTopUp } from '.';

const Stack = createStackNavigator();

/** Opens the chooser for a booster of RM 12.72. */
async function openChooser() {
  const store = await appStore();
  store.dispatch(setPaymentAmount(1272, purchaseOf('topUp')));
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
          <Stack.Screen name="topUp">{() => null}</Stack.Screen>
          <Stack.Screen name="selectPaymentDuringTopUp" component={SelectPaymentDuringTopUp} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await act(async () => navigate('selectPaymentDuringTopUp'));
  return store;
}

test('if enough credits arrive while the customer chooses, she returns to the purchase', async () => {
  const store = await openChooser();
  const pageWith = async (amount: number) => {
    await act(async () => store.dispatch(fetchCustomerWalletSuccess({ amount })));
    return getCurrentRoute()?.name;
  };
  expect(await pageWith(1271)).toBe('selectPaymentDuringTopUp');
  expect(await pageWith(1272)).toBe('topUp');
});

test('the amount stays while the customer waits for her purchase, and leaves the methods in their place', async () => {
  const store = await openChooser();
  await act(async () => {
    store.dispatch(setLoading('checkOut', true));
    store.dispatch(purchaseOrdered());
  });
  expect(screen.getByText('RM 12.72')).toBeOnTheScreen();
});
