import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { Action } from '@reduxjs/toolkit';
import { Provider } from 'react-redux';

import { lineOf, storeWithCheckout } from '@test/lines';
import { offerComposed, voucherApplied } from '@test/promotions';
import { anOption } from '@test/records';

import { orderVoucherSelector } from '@/features/loyalty/state';
import { paymentAmountSelector } from '@/features/payments/state';
import { setLoading } from '@/services/loadingStatus';

import { ChangePlanConfirmationModeOff } from '.';

jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** For a customer with nothing to pay with, so that a confirmation stores its amount for the chooser. */
function openAfter(earlier: Action) {
  const store = storeWithCheckout(lineOf('line', { renewalStatus: 'OFF' }));
  store.dispatch(offerComposed(2500, { options: [anOption('OZDATA20GB', 'DATA')] }));
  store.dispatch(earlier);
  render(
    <Provider store={store}>
      <NavigationContainer>
        <ChangePlanConfirmationModeOff />
      </NavigationContainer>
    </Provider>,
  );
  return store;
}

function confirm() {
  fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  act(() => jest.advanceTimersByTime(500));
}

it('neither quotes nor spends a voucher that was left on another page', () => {
  const store = openAfter(voucherApplied());

  confirm();

  expect(paymentAmountSelector(store.getState())).toBe(2500);
  expect(orderVoucherSelector(store.getState())).toBeUndefined();
});

it('starts nothing until the payment of another page has ended', () => {
  const store = openAfter(setLoading('addMoney', true));

  confirm();
  expect(paymentAmountSelector(store.getState())).toBeNull();

  act(() => void store.dispatch(setLoading('addMoney', false)));
  confirm();
  expect(paymentAmountSelector(store.getState())).toBe(2500);
});
