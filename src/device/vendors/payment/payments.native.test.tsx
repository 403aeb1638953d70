import { act, fireEvent, screen } from '@testing-library/react-native';
import { openAuthSessionAsync } from 'expo-web-browser';
import { NativeModules } from 'react-native';

import { AppConfig } from '@/config';
import { endPageProcess, webViewCommands } from '@test/phone/webView';
import { drawOverlays } from '@test/phone/window';
import { rejects } from '@test/vendors';

import { links } from '../../phone/links';
import { cardForm } from './cardForm.native';
import { paymentGateway } from './paymentGateway.native';

jest.mock('expo-web-browser', () => ({ openAuthSessionAsync: jest.fn() }));
jest.mock('react-native-webview', () => jest.requireActual('@test/phone/webView'));

afterEach(() => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
  delete NativeModules.MOLPay;
});

describe('the card form', () => {
  const request = {
    clientToken: 'secret-token',
    holder: { email: 'aina@example.com', postalCode: '50000' },
    labels: { confirm: 'Confirm', cancel: 'Cancel' },
  };
  const page = () => screen.getByTestId('card-form').props;
  const toldToPage = () => webViewCommands.postMessage.mock.calls.map(([message]) => JSON.parse(message));

  const post = (message: unknown, url = page().source.baseUrl ?? page().source.uri) =>
    act(async () =>
      fireEvent(screen.getByTestId('card-form'), 'message', { nativeEvent: { url, data: JSON.stringify(message) } }),
    );

  async function show(env: typeof AppConfig.env = 'prod') {
    jest.replaceProperty(AppConfig, 'env', env);
    drawOverlays();
    return act(async () => ({ answer: cardForm.show(request) }));
  }

  test('gives the client token only to its own page, and loads no other page in its place', async () => {
    const { answer } = await show();
    expect(JSON.stringify(page().source)).not.toContain('secret-token');
    await post('ready', 'https://bank.example');
    expect(toldToPage()).toEqual([]);
    await post('ready');
    expect(toldToPage()).toEqual([
      {
        authorization: 'secret-token',
        threeDSecure: {
          amount: '1.0',
          email: 'aina@example.com',
          billingAddress: { postalCode: '50000' },
          additionalInformation: { acsWindowSize: '01' },
          collectDeviceData: true,
        },
        labels: request.labels,
      },
    ]);

    const mayOpen = (url: string, frame: object) => page().onShouldStartLoadWithRequest({ url, ...frame });
    expect(mayOpen('https://bank.example', { isTopFrame: false })).toBe(true);
    // Android asks only about the top page, and leaves `isTopFrame` out.
    for (const frame of [{ isTopFrame: true }, {}])
      expect([mayOpen(page().source.baseUrl, frame), mayOpen('https://bank.example', frame)]).toEqual([true, false]);

    await post({ type: 'PayPalAccount', nonce: 'once' });
    expect(await answer).toEqual({ nonce: 'once' });
    expect(screen.queryByTestId('card-form')).toBeNull();
  });

  test.each([
    [{ type: 'CreditCard', nonce: 'once', liabilityShifted: true }, { nonce: 'once' }],
    [{ type: 'CreditCard', nonce: 'once', liabilityShiftPossible: true }, { code: '3DSECURE_LIABILITY_NOT_SHIFTED' }],
    [{ type: 'CreditCard', nonce: 'once' }, { code: '3DSECURE_NOT_ABLE_TO_SHIFT_LIABILITY' }],
    [{ type: 'PayPalAccount' }, { code: 'No nonce' }],
    [{ failure: { code: 'USER_CANCELLATION' } }, { code: 'USER_CANCELLATION' }],
    [{ failure: { code: 'THREEDS_CARDINAL_SDK_CANCELED' } }, { code: 'USER_CANCELLATION' }],
    [{ failure: {} }, { code: undefined }],
  ])('%j ends it with %j', async (message, ending) => {
    const { answer } = await show();
    await post(message);
    expect(await answer).toEqual(ending);
  });

  test.each([
    ['requestClose', { code: 'USER_CANCELLATION' }],
    ['error', {}],
  ])('the event "%s" ends it with %j', async (event, ending) => {
    const { answer } = await show();
    await act(async () => fireEvent(screen.getByTestId('card-form'), event));
    expect(await answer).toEqual(ending);
  });

  test.each([
    [
      async () => ({ type: 'success', url: 'velmora://popupbridgev1/return?token=1' }),
      'velmora://popupbridgev1/return?token=1',
    ],
    [async () => ({ type: 'cancel' }), null],
    [() => Promise.reject(new Error('No browser')), null],
  ])("PayPal opens in the system's browser, and the page learns how that ended (%#)", async (visit, back) => {
    jest.mocked(openAuthSessionAsync).mockImplementation(visit as typeof openAuthSessionAsync);
    await show();
    await post({ open: 'https://paypal.example/approve' });
    expect(openAuthSessionAsync).toHaveBeenCalledWith('https://paypal.example/approve', 'velmora://popupbridgev1/');
    expect(toldToPage()).toEqual([{ back }]);
    await post({ type: 'PayPalAccount', nonce: 'once' });
  });

  test('closes after the customer is back from PayPal if its page has died meanwhile', async () => {
    let comeBack = (_: object) => {};
    jest.mocked(openAuthSessionAsync).mockReturnValue(new Promise(resolve => (comeBack = Object(resolve))));
    const { answer } = await show();
    await post({ open: 'https://paypal.example/approve' });
    await endPageProcess(screen.getByTestId('card-form'));
    expect(screen.getByTestId('card-form')).toBeTruthy();
    await act(async () => comeBack({ type: 'cancel' }));
    expect(await answer).toEqual({});
  });

  const bankApp = 'intent://check?id=1#Intent;scheme=bank;package=example.bank;';

  test.each([
    ['https://bank.example/check', ['https://bank.example/check']],
    ['bank://check', ['bank://check']],
    [`${bankApp}end`, ['bank://check?id=1']],
    [
      `${bankApp}S.browser_fallback_url=https%3A%2F%2Fbank.example%2Fapp;end`,
      ['bank://check?id=1', 'https://bank.example/app'],
    ],
    [`${bankApp}S.browser_fallback_url=bank%3A%2F%2Fother;end`, ['bank://check?id=1']],
    ['intent://secrets#Intent;scheme=file;end', []],
    ['file:///secrets', []],
  ])("a bank's link to %s opens %j if its app isn't installed", async (address, opened) => {
    const open = jest.spyOn(links, 'open').mockImplementation(rejects);
    await show();
    await act(async () => page().onOpenWindow({ nativeEvent: { targetUrl: address } }));
    expect(open.mock.calls.flat()).toEqual(opened);

    open.mockClear();
    const isPage = address.startsWith('https:');
    await act(async () =>
      expect(page().onShouldStartLoadWithRequest({ url: address, isTopFrame: false })).toBe(isPage),
    );
    expect(open.mock.calls.flat()).toEqual(isPage ? [] : opened);
    await post({ type: 'PayPalAccount', nonce: 'once' });
  });

  test("if a bank's app opens, its web page doesn't", async () => {
    jest.spyOn(links, 'open').mockResolvedValue(true);
    await show();
    const targetUrl = `${bankApp}S.browser_fallback_url=https%3A%2F%2Fbank.example;end`;
    await act(async () => page().onOpenWindow({ nativeEvent: { targetUrl } }));
    expect(jest.mocked(links.open).mock.calls).toEqual([['bank://check?id=1']]);
    await post({ type: 'PayPalAccount', nonce: 'once' });
  });

  test('in "dev" is the local platform\'s page', async () => {
    const { answer } = await show('dev');
    expect(page().source.uri).toMatch(/^http:\/\/localhost:\d+\/card-form\?check=/);
    await post({ nonce: 'sample-card.1' });
    expect(await answer).toEqual({ nonce: 'sample-card.1' });
  });
});

describe('the gateway', () => {
  const parameters = { mp_order_ID: 'A-1', mp_amount: 10.5, mp_channel: null };

  test('is absent without its module', async () => {
    expect(paymentGateway.isInstalled()).toBe(false);
    await expect(paymentGateway.pay(parameters)).rejects.toThrow('no payment gateway');
  });

  type Callback = 'onResult' | 'onError';

  function answerWith(callback: Callback, answer: unknown) {
    const setPaymentDetails = jest.fn((_, ...callbacks) => callbacks[callback === 'onResult' ? 0 : 1](answer));
    NativeModules.MOLPay = { setPaymentDetails };
    return setPaymentDetails;
  }

  const pending = { status_code: '22', order_id: 'A-1' };

  test.each<[Callback, unknown]>([
    ['onResult', JSON.stringify(pending)],
    ['onResult', pending],
    ['onError', JSON.stringify(pending)],
    ['onError', pending],
  ])('takes its parameters as JSON, and the result from %s as %j', async (callback, answer) => {
    const setPaymentDetails = answerWith(callback, answer);
    expect(paymentGateway.isInstalled()).toBe(true);
    expect(JSON.parse(await paymentGateway.pay(parameters))).toEqual(pending);
    expect(JSON.parse(setPaymentDetails.mock.calls[0]?.[0])).toEqual(parameters);
  });

  test.each<[Callback, unknown, string]>([
    ['onError', 'No screen', 'No screen'],
    ['onError', null, 'null'],
    ['onResult', null, 'no result'],
  ])('fails if %s gets %j', async (callback, answer, message) => {
    answerWith(callback, answer);
    await expect(paymentGateway.pay(parameters)).rejects.toThrow(message);
  });
});
