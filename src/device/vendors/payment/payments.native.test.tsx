import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { NativeModules } from 'react-native';
import DropIn from 'react-native-braintree-dropin-ui';

import { AppConfig } from '@/config';
import { platform } from '@/device/platform';

import { OverlayHost } from '../../overlay';
import { cardForm } from './cardForm.native';
import { paymentGateway } from './paymentGateway.native';

jest.mock('react-native-braintree-dropin-ui', () => ({ __esModule: true, default: { show: jest.fn() } }));
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

const show = jest.mocked(DropIn)?.show ?? jest.fn();

afterEach(() => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
  delete NativeModules.MOLPay;
});

describe('the card form', () => {
  test.each([
    ['android', '1.0'],
    ['ios', 1],
  ] as const)('on %s verifies the amount %j', async (os, amount) => {
    jest.replaceProperty(AppConfig, 'env', 'prod');
    jest.replaceProperty(platform, 'os', os);
    show.mockResolvedValue({ nonce: 'once', deviceData: 'private' });
    expect(await cardForm.show('token')).toEqual({ nonce: 'once' });
    expect(show).toHaveBeenCalledWith({ clientToken: 'token', payPal: true, threeDSecure: { amount } });
  });

  test.each([
    [() => Promise.resolve(null), 'No nonce'],
    [() => Promise.reject({ code: 'USER_CANCELLATION' }), 'USER_CANCELLATION'],
    [() => Promise.reject({ code: 7 }), undefined],
  ])('never fails (%#)', async (ending, code) => {
    jest.replaceProperty(AppConfig, 'env', 'prod');
    show.mockImplementation(ending);
    expect(await cardForm.show('token')).toEqual({ code });
  });

  test.each([
    ['message', { nativeEvent: { data: '{"nonce":"sample-card.1"}' } }, { nonce: 'sample-card.1' }],
    ['error', {}, { code: 'NO_CARD_FORM' }],
  ])('in "dev" is the local platform\'s page, which may end in %s', async (event, data, answer) => {
    render(<OverlayHost />);
    const { shown } = await act(async () => ({ shown: cardForm.show('secret-token') }));
    expect(screen.getByTestId('card-form').props.source.uri).toMatch(/^http:\/\/localhost:\d+\/card-form$/);
    fireEvent(screen.getByTestId('card-form'), event, data);
    expect(await shown).toEqual(answer);
    expect(show).not.toHaveBeenCalled();
  });
});

describe('the gateway', () => {
  const parameters = { mp_order_ID: 'A-1', mp_amount: 10.5, mp_channel: null };

  test('is absent without its module', async () => {
    expect(paymentGateway.isInstalled()).toBe(false);
    await expect(paymentGateway.pay(parameters)).rejects.toThrow('no payment gateway');
  });

  test('takes its parameters as JSON, and answers by one of two callbacks', async () => {
    const setPaymentDetails = jest.fn();
    NativeModules.MOLPay = { setPaymentDetails };
    expect(paymentGateway.isInstalled()).toBe(true);

    setPaymentDetails.mockImplementationOnce((details, onResult) => onResult(details));
    expect(JSON.parse(await paymentGateway.pay(parameters))).toEqual(parameters);
    setPaymentDetails.mockImplementationOnce((_, __, onError) => onError('No screen'));
    await expect(paymentGateway.pay(parameters)).rejects.toThrow('No screen');
  });
});
