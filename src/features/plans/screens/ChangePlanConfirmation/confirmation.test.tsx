/*
 * Mounts the confirmation pages on a store with a line and a composed offer, presses their
 * buttons, and checks what reaches the store, the analytics or the dialog. The order is sent by a
 * timer after the press, so the tests run on fake timers and move the clock themselves. Most cases
 * differ only in the action dispatched before the page opens.
 */
import { NavigationContainer } from '@react-navigation/native';
import type { Action } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';

import { callsTo, resetDevice } from '@test/device';
import { lineOf, storeWithCheckout } from '@test/lines';
import { offerComposed, voucherApplied } from '@test/promotions';
import { anOption, aPrice } from '@test/records';

import { orderVoucherSelector } from '@/features/loyalty/state';
import { paymentAmountSelector, setPaymentAmount } from '@/features/payments/state';
import { mergeTranslation, rebuildTables } from '@/i18n/state';
import { setLoading } from '@/services/loadingStatus';
import type { ScreenProps } from '@/services/navigation';

import { fetchNextPlanSuccess } from '../../state/nextPlan/actions';
import { ChangePlanConfirmation, ChangePlanConfirmationModeOff } from '.';

// Only navigate is replaced, and the rest of the module stays real. The page therefore stays open
// after a confirmation, which the test of a second press relies on.
jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

beforeEach(() => jest.useFakeTimers());
// One test merges a text of its own into the translation tables, which outlive a test, so they are
// rebuilt each time.
afterEach(() => {
  jest.useRealTimers();
  rebuildTables();
});

/** The customer has nothing to pay with, so a confirmation stores its amount for the page that asks how to pay. */
function openAfter(earlier: Action, page: ReactElement = <ChangePlanConfirmationModeOff />) {
  const store = storeWithCheckout(lineOf('line', { renewalStatus: 'OFF' }));
  store.dispatch(offerComposed(2500, { options: [anOption('OZDATA20GB', 'DATA')] }));
  // Runs after the default offer, so that it can replace that offer, and before the render, so
  // that the page finds this state when it opens.
  store.dispatch(earlier);
  render(
    <Provider store={store}>
      <NavigationContainer>{page}</NavigationContainer>
    </Provider>,
  );
  return store;
}

const confirmButton = () => screen.getByRole('button', { name: 'Confirm' });

/**
 * The 500 ms match ORDER_DELAY in useConfirmation. With a longer delay there, the order wouldn't
 * be sent before the checks run.
 */
function confirm() {
  fireEvent.press(confirmButton());
  act(() => jest.advanceTimersByTime(500));
}

// The voucher is in the store before the page mounts, and the page's layout effect clears it. The
// full 2500 cents show that it no longer counts.
it('ignores a voucher that was entered on another page', () => {
  const store = openAfter(voucherApplied());

  confirm();

  expect(paymentAmountSelector(store.getState())).toBe(2500);
  expect(orderVoucherSelector(store.getState())).toBeUndefined();
});

// The event carries price + once - discount, divided by 100. The expected 25 shows that the
// add-on's 500 cents are part of the offer's 2500 and not added on top.
it('records the price with the add-ons that are paid once', async () => {
  const addOn = { ...anOption('OZML20GB', 'DATA'), price: aPrice(500), isOneTime: true };
  openAfter(offerComposed(2500, { options: [addOn] }));
  resetDevice();
  confirm();
  // Advancing by 0 ms lets pending promises settle, so an event that is logged asynchronously has
  // arrived before the check.
  await act(() => jest.advanceTimersByTimeAsync(0));
  const events = callsTo('analytics.logEvent').filter(([name]) => name === 'af_initiated_checkout');
  expect(events).toMatchObject([['af_initiated_checkout', { af_price: 25 }]]);
});

// A running payment makes the page busy, so the first press must leave the amount at null. It
// isn't queued either: the order needs a new press.
it('starts nothing until the payment of another page has ended', () => {
  const store = openAfter(setLoading('addMoney', true));

  confirm();
  expect(paymentAmountSelector(store.getState())).toBeNull();

  act(() => void store.dispatch(setLoading('addMoney', false)));
  confirm();
  expect(paymentAmountSelector(store.getState())).toBe(2500);
});

it('can be confirmed again after a press that has led to no other page', () => {
  const store = openAfter(setPaymentAmount(0));
  for (let press = 0; press < 2; press++) {
    confirm();
    expect(paymentAmountSelector(store.getState())).toBe(2500);
    // Resets the amount, or the 2500 of the first press would let the second pass without storing
    // anything.
    act(() => void store.dispatch(setPaymentAmount(0)));
  }
});

it("fills the price and its period into the operator's own text", () => {
  mergeTranslation({ changePlanNowConfirmContent: 'You pay {{price}}{{periodicity}}.' }, 'en');
  const route: ScreenProps['route'] = { key: 'page', name: 'changePlanConfirmation', params: undefined };
  const props = { route } as ScreenProps;
  // Records that no plan is booked. Until that is known, the confirm button stays disabled.
  openAfter(fetchNextPlanSuccess(null), <ChangePlanConfirmation {...props} />);
  fireEvent.press(screen.getByRole('radio', { name: 'Right now' }));
  fireEvent.press(confirmButton());
  // The dot after RM accepts whichever kind of space separates it from the amount.
  expect(screen.getByText(/^You pay RM.25\/month\./)).toBeVisible();
});
