import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { Action } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StrictMode } from 'react';
import { Provider } from 'react-redux';

import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { preview } from '@/device/standIns/preview';
import { CANCELLED, type CardAnswer } from '@/device/vendors/payment/cardAnswer';
import { setLoading } from '@/services/loadingStatus';
import { arePagesHeld, getCurrentRoute, navigate, navigationRef } from '@/services/navigation';
import { Toast, toastOutlet } from '@/services/toast';
import { appStore } from '@test/appStore';
import { callsTo } from '@test/device';
import { purchaseOf } from '@test/payments';

import { purchaseOrdered, setPaymentAmount, setPaymentBraintreeClientToken } from '../../state';
import { NewPaymentMeanPage } from './NewPaymentMeanPage';

const mockDropIn = {
  on: jest.fn(),
  isPaymentMethodRequestable: jest.fn(),
  requestPaymentMethod: jest.fn(),
  teardown: jest.fn(),
};
const mockCreate = jest.fn();

jest.mock('braintree-web-drop-in', () => ({ create: mockCreate }));

const Stack = createStackNavigator();
const Blank = () => null;

/** The purchase runs until the test ends it. */
const addPaymentMean = jest.fn(() => setLoading('confirmPayment', true));

async function openCardPage(before: readonly Action[] = []) {
  const store = await appStore();
  [setPaymentBraintreeClientToken('the-token'), ...before].forEach(action => store.dispatch(action));
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
          <Stack.Screen name="chooser" component={Blank} />
          <Stack.Screen name="payment">
            {() => (
              <StrictMode>
                <NewPaymentMeanPage addPaymentMean={addPaymentMean} issuePage="cardRegistrationIssue" />
              </StrictMode>
            )}
          </Stack.Screen>
          <Stack.Screen name="cardRegistrationIssue" component={Blank} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
    { createNodeMock: () => ({ append() {} }) },
  );
  await act(async () => navigate('payment'));
  return store;
}

// The animations between two pages set state on their own timers, which no `act` can wrap.
beforeEach(() => void Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));

afterEach(() => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
  Toast.hide();
});

test('opens the form once, and goes back after the purchase if no other page has opened', async () => {
  preview.answers['cardForm.show'] = { nonce: 'once' };
  const store = await openCardPage();
  expect(callsTo('cardForm.show')).toHaveLength(1);
  expect(addPaymentMean.mock.calls).toEqual([[{ braintreeNonce: 'once' }]]);

  act(() => void preview.emit.backKey?.());
  expect(getCurrentRoute()?.name).toBe('payment');
  act(() => void store.dispatch(setLoading('confirmPayment', false)));
  expect(getCurrentRoute()?.name).toBe('chooser');
});

test('drawn anew while its purchase is ordered, returns to the page of the purchase', async () => {
  preview.answers['cardForm.show'] = new Promise(() => {});
  const purchase = { ...purchaseOf('topUp'), page: { name: 'chooser' } };
  const isOrdering = (isLoading: boolean) => setLoading('topUpConfirmation', isLoading);
  const store = await openCardPage([setPaymentAmount(500, purchase), purchaseOrdered(), isOrdering(true)]);
  expect(getCurrentRoute()?.name).toBe('payment');
  act(() => void store.dispatch(isOrdering(false)));
  expect(getCurrentRoute()?.name).toBe('chooser');
});

test('pages that open by themselves wait until the form is closed', async () => {
  let close = (_: CardAnswer) => {};
  preview.answers['cardForm.show'] = new Promise(resolve => (close = resolve));
  await openCardPage();
  expect(arePagesHeld()).toBe(true);
  await act(async () => close({ code: CANCELLED }));
  expect([getCurrentRoute()?.name, arePagesHeld()]).toEqual(['chooser', false]);
});

test.each([
  [{}, "Your payment didn't go through - No nonce", true],
  [{ code: '3DSECURE_NOT_ABLE_TO_SHIFT_LIABILITY' }, "Your bank couldn't verify this card. Try another one.", false],
  [new Error('without a code'), undefined, true],
])('after %j the issue page opens, and the way back skips the card page', async (answer, toast, isUnanswered) => {
  preview.answers['cardForm.show'] = answer;
  await openCardPage();
  expect(toastOutlet.current()?.message).toBe(toast);
  expect(getCurrentRoute()).toMatchObject({ name: 'cardRegistrationIssue', params: { isUnanswered } });
  expect(addPaymentMean).not.toHaveBeenCalled();

  act(() => navigationRef.goBack());
  expect(getCurrentRoute()?.name).toBe('chooser');
});

describe('in the web build', () => {
  const confirm = () => act(async () => fireEvent.press(screen.getByRole('button', { name: 'Confirm' })));

  beforeEach(() => {
    jest.replaceProperty(platform, 'os', 'web');
    jest.replaceProperty(AppConfig, 'env', 'prod');
    Object.assign(globalThis, { document: { createElement: () => ({ remove() {} }) } });
    mockCreate.mockResolvedValue(mockDropIn);
    mockDropIn.isPaymentMethodRequestable.mockReturnValue(true);
  });

  afterEach(() => Reflect.deleteProperty(globalThis, 'document'));

  test('an unfinished form stays, and a finished one is sent once', async () => {
    await openCardPage();
    expect(mockCreate).toHaveBeenCalledWith(
      expect.objectContaining({ authorization: 'the-token', card: { vault: { vaultCard: false } } }),
    );

    mockDropIn.isPaymentMethodRequestable.mockReturnValueOnce(false);
    mockDropIn.requestPaymentMethod.mockRejectedValueOnce(new Error('No payment method is available.'));
    await confirm();
    expect(getCurrentRoute()?.name).toBe('payment');

    mockDropIn.requestPaymentMethod.mockResolvedValue({ type: 'CreditCard', nonce: 'once', liabilityShifted: true });
    await confirm();
    await confirm();
    expect(mockDropIn.requestPaymentMethod.mock.lastCall).toMatchObject([{ threeDSecure: { amount: '1.0' } }]);
    expect(addPaymentMean.mock.calls).toEqual([[{ braintreeNonce: 'once' }]]);
  });

  test.each([
    [{ type: 'PayPalAccount', nonce: 'once' }, 'payment'],
    [{ type: 'CreditCard', nonce: 'once', liabilityShiftPossible: true }, 'cardRegistrationIssue'],
    [{ type: 'CreditCard', nonce: 'once' }, 'cardRegistrationIssue'],
  ])('%j leads to "%s"', async (payload, route) => {
    mockDropIn.requestPaymentMethod.mockResolvedValue(payload);
    await openCardPage();
    await confirm();
    expect(getCurrentRoute()?.name).toBe(route);
    expect(addPaymentMean).toHaveBeenCalledTimes(route === 'payment' ? 1 : 0);
  });

  test("a customer who closes the bank's page goes back without a message", async () => {
    mockDropIn.requestPaymentMethod.mockReturnValue(new Promise(() => {}));
    mockDropIn.on.mockImplementation((event, listener) => event === '3ds:customer-canceled' && listener());
    await openCardPage();
    await confirm();
    expect([getCurrentRoute()?.name, toastOutlet.current()]).toEqual(['chooser', null]);
  });

  test("the issue page opens if the form can't be loaded, and a toast names the reason", async () => {
    const reason = { _braintreeWebError: { code: 'CLIENT_AUTHORIZATION_INVALID' } };
    mockCreate.mockRejectedValue(Object.assign(new Error('There was an error creating Drop-in.'), reason));
    await openCardPage();
    expect(getCurrentRoute()?.name).toBe('cardRegistrationIssue');
    expect(toastOutlet.current()?.message).toContain('CLIENT_AUTHORIZATION_INVALID');
  });
});
