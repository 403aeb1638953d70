import { configureStore } from '@reduxjs/toolkit';
import { callsTo } from '@test/device';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { preview } from '@/device/standIns/preview';
import { t } from '@/i18n';
import { formReducer } from '@/services/forms';
import { Toast, toastOutlet } from '@/services/toast';

import { GenericLogin } from './GenericLogin';

const onSubmit = jest.fn();
const config = { ...AppConfig };

function open({ isLoading = false } = {}) {
  const store = configureStore({ reducer: { form: formReducer } });
  jest.useFakeTimers();
  render(
    <Provider store={store}>
      <GenericLogin onSubmit={onSubmit} isLoading={isLoading} progress={{ step: 2, total: 4 }} />
    </Provider>,
  );
}

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

function fill(email = 'aina@example.com') {
  type('Email address', email);
  type('Password', 'secret');
}

const pressSignIn = () => act(async () => fireEvent.press(screen.getByRole('button', { name: 'Sign In' })));
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const events = () => callsTo('analytics.logEvent').map(([name]) => name);

beforeEach(() => {
  Toast.hide();
  Object.assign(AppConfig, { bypassCaptcha: false, CAPTCHA_SITE_KEY: 'site-key' });
});

afterEach(() => {
  Object.assign(AppConfig, config);
  jest.useRealTimers();
  jest.restoreAllMocks();
  onSubmit.mockClear();
});

test.each(['cancel', 'expired', 'error'])(
  'a captcha that answers "%s" sends nothing, and can be tried again',
  async answer => {
    preview.answers['captcha.show'] = answer;
    open();
    fill();
    await pressSignIn();
    await wait(5000);
    expect(onSubmit).not.toHaveBeenCalled();
    expect(events()).toEqual(['captcha_failed']);
    // The customer has caused the other two herself, so they need no message.
    expect(toastOutlet.current()?.message).toBe(answer === 'error' ? t('error.captchaFailed') : undefined);

    await pressSignIn();
    expect(callsTo('captcha.show')).toHaveLength(2);
  },
);

test('a solved captcha submits, without its token, and without spaces and unprintable characters in the address', async () => {
  preview.answers['captcha.show'] = 'a-token';
  open();
  fill('\tai\u200bna@example.com ');
  await pressSignIn();
  expect(onSubmit.mock.calls).toEqual([[{ email: 'aina@example.com', password: 'secret' }]]);
  expect(events()).toEqual(['captcha_success']);
});

test('the captcha comes before the messages of empty fields', async () => {
  let solve = (_: string) => {};
  preview.answers['captcha.show'] = new Promise<string>(resolve => (solve = resolve));
  open();
  await pressSignIn();
  expect(screen.queryByText('Required')).toBeNull();
  await act(async () => solve('a-token'));
  expect(screen.getByText('Required')).toBeTruthy();
  expect(onSubmit).not.toHaveBeenCalled();
});

test.each([
  ['an environment that bypasses it', () => Object.assign(AppConfig, { bypassCaptcha: true })],
  ['a build without a site key', () => Object.assign(AppConfig, { CAPTCHA_SITE_KEY: undefined })],
  ['the web build', () => jest.replaceProperty(platform, 'os', 'web')],
])('%s submits without a captcha', async (_, prepare) => {
  prepare();
  open();
  fill();
  await pressSignIn();
  expect(onSubmit).toHaveBeenCalledTimes(1);
  expect(callsTo('captcha.show')).toEqual([]);
});

test('the go key starts no second sign-in while one runs', () => {
  Object.assign(AppConfig, { bypassCaptcha: true });
  open({ isLoading: true });
  fill();
  fireEvent(screen.getByLabelText('Password'), 'submitEditing');
  expect(onSubmit).not.toHaveBeenCalled();
});
