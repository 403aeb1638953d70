// Must be the first import: it keeps the app drawn after each test, as all these tests share it.
import '@testing-library/react-native/dont-cleanup-after-each';

import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { signInTo } from '@test/appStore';
import { withPhone } from '@test/phone/phone';
import { openWindow } from '@test/phone/window';

import { platform } from '@/config/platform';
import { storage } from '@/device/phone/storage';
import { balanceSelector, logOut } from '@/features/account/state';
import { paymentFlows, setPaymentAmount } from '@/features/payments/state';
import { availableNormalTopUpsSelector, chooseTopUps, selectedOffersSelector } from '@/features/topup/state';
import { setLoading } from '@/services/loadingStatus';
import { back, getCurrentRoute, navigate, onStep, resetToWelcomeScreen } from '@/services/navigation';

import { App, store } from './App';

// Runs twice, as iOS and as Android: see jest.config.js.

const phone = withPhone({ reset: 'once' });
jest.mock('./routing/prepareTaps', () => ({ prepareTaps: jest.fn() }));

const untilOn = (name: string) => waitFor(() => expect(getCurrentRoute()?.name).toBe(name), { timeout: 20_000 });

let phoneWindow: Awaited<ReturnType<typeof openWindow>>;

beforeAll(async () => {
  // Hides the libraries' advice to developers, and React's warnings about updates outside `act`.
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  await storage.set('HAS_ALREADY_OPENED_APP', 'true');
  phoneWindow = await openWindow(<App />, 'https://app.example/#login/resetPassword');
  await untilOn('resetPassword');
});
afterAll(async () => {
  await phone.untilQuiet();
  phoneWindow.close();
});

test('signed out, a new window opens the welcome screen, and not the page of an earlier link', async () => {
  await phoneWindow.makeAnew();
  await untilOn('welcome');
});

describe('signed in', () => {
  beforeAll(async () => {
    await act(async () => void store.dispatch(resetToWelcomeScreen()));
    await signInTo(store, 'aina');
    await untilOn('home');
  });
  afterAll(() => act(async () => void store.dispatch(logOut())));

  test('a new window opens the home page, even without a network', async () => {
    await act(async () => navigate('orders'));
    const network = jest.mocked(fetch).getMockImplementation();
    jest.mocked(fetch).mockRejectedValue(new Error('offline'));
    await phoneWindow.makeAnew();
    await untilOn('home');
    jest.mocked(fetch).mockImplementation(network);
  });

  test('while an eSIM is being installed, a new window opens the same page with the same way back', async () => {
    await act(async () => navigate('activate', { screen: 'selectSimType' }));
    await act(async () => navigate('eSIMCompatibility'));
    await act(async () => void store.dispatch(setLoading('installEsim', true)));
    const hearStep = jest.fn();
    onStep(hearStep);
    await phoneWindow.makeAnew();
    await untilOn('eSIMCompatibility');

    await act(async () => void store.dispatch(setLoading('installEsim', false)));
    await act(async () => back());
    await untilOn('selectSimType');
    expect(hearStep).toHaveBeenCalled();
  });

  // An iPhone never makes a new window, and its modals wouldn't survive one.
  const onAndroid = platform.os === 'android' ? test : test.skip;

  onAndroid('during a card payment, a new window keeps the open form, and opens no other one', async () => {
    const balance = balanceSelector(store.getState()) ?? 0;
    const answer = async (message: object) => {
      const form = screen.getByTestId('card-form');
      const nativeEvent = { url: form.props.source.uri, data: JSON.stringify(message) };
      await act(async () => fireEvent(form, 'message', { nativeEvent }));
    };
    // The page of an earlier card, which was refused, stays in the way back.
    await act(async () => navigate('connected', { screen: 'newPaymentMean' }));
    await answer({ failure: {} });
    await untilOn('cardRegistrationIssue');

    await act(async () => navigate('connected', { screen: 'selectPaymentDuringCreditWallet' }));
    await act(async () => {
      store.dispatch(setPaymentAmount(1000));
      store.dispatch(paymentFlows.creditWallet.card.refreshPaymentDetails());
    });
    const forms = () => screen.queryAllByTestId('card-form');
    const untilCardPageHas = (count: number) =>
      waitFor(() => expect([getCurrentRoute()?.name, forms().length]).toEqual(['newPaymentMeanCreditWallet', count]), {
        timeout: 20_000,
      });
    await untilCardPageHas(1);
    await phoneWindow.makeAnew();
    await untilCardPageHas(1);

    await phone.control.nextOrder({ state: 'IN_PROGRESS' });
    await answer({ nonce: 'sample-card.1' });
    await phoneWindow.makeAnew();
    await untilCardPageHas(0);

    const [order] = await phone.control.orders();
    await phone.control.endOrder(String(order?.uuid), 'COMPLETED');
    await untilOn('walletSuccess');
    await waitFor(() => expect(balanceSelector(store.getState())).toBe(balance + 1000));
  });

  onAndroid('during a payment for a booster, a new window keeps the choice', async () => {
    await act(async () => navigate('connected', { screen: 'topUp' }));
    const offers = () => Object.values(availableNormalTopUpsSelector(store.getState())).flat();
    await waitFor(() => expect(offers()).not.toEqual([]), { timeout: 20_000 });
    await act(async () => void store.dispatch(chooseTopUps(offers()[0])));
    await act(async () => navigate('topUpConfirmation', { title: 'booster', basePlanNotRequired: true }));
    const chosen = selectedOffersSelector(store.getState());
    expect(chosen).toHaveLength(1);

    await act(async () => void store.dispatch(setLoading('topUpConfirmation', true)));
    await phoneWindow.makeAnew();
    await untilOn('topUpConfirmation');
    await act(async () => void store.dispatch(setLoading('topUpConfirmation', false)));
    expect(selectedOffersSelector(store.getState())).toEqual(chosen);
  });
});
