/*
 * Checks that the page of a pending payment tells the customer what comes next. Each case fills a
 * fresh store with an amount and a purchase, renders the page inside real navigation and looks for
 * its text.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { storeWithLines } from '@test/lines';
import { purchaseOf } from '@test/payments';

import { setIsDuringActivation, setPaymentAmount, type PurchaseDuring } from '../../state';
import { PaymentPending } from './paymentResults';

const Stack = createStackNavigator();

// Null stands for a payment without a purchase.
it.each<[PurchaseDuring | null, RegExp]>([
  [null, /let you know once it's confirmed/],
  ['topUp', /in your credits, ready for this purchase/],
  ['orderSim', /your SIM still has to be ordered/],
  ['activation', /you can finish activating/],
])('the page of a pending payment during %s says what comes next', (during, text) => {
  const store = storeWithLines();
  store.dispatch(setPaymentAmount(1000, during && purchaseOf(during)));
  // The page reads this flag apart from the purchase, so the activation case has to set both.
  store.dispatch(setIsDuringActivation(during === 'activation'));
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="paymentPending" component={PaymentPending} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  expect(screen.getByText(text)).toBeVisible();
});
