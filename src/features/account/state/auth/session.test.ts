import { AppConfig } from '@/config';
import { storage } from '@/device/phone/storage';
import { preview } from '@/device/standIns/preview';
import { fetchDashboardData } from '@/features/dashboard/state';
import { triggerEmailValidation, triggerEmailValidationDuringActivate } from '@/features/ordering/state';
import { t } from '@/i18n';
import { AuthenticationTokenManager, platformEvents, responseCache, velmora } from '@/platform';
import { submitErrorsSelector } from '@/services/forms';
import { formOpened } from '@/services/forms/actions';
import { isLoadingSelector } from '@/services/loadingStatus';
import { resetCustomerData, type AppStore } from '@/services/store';
import { Toast, toastOutlet } from '@/services/toast';
import { appStore, signedInStore, signInTo, untilLoaded } from '@test/appStore';
import { credentialsOf } from '@test/customers';
import { callsTo } from '@test/device';
import { withLocalPlatform } from '@test/localPlatform';
import { onSale, orderingFor } from '@test/orders';
import { waitFor } from '@testing-library/react-native';

import {
  customerEmailSelector,
  customerSelector,
  fetchCustomer,
  isLoggedInSelector,
  loginDuringSignUp,
  loginForm,
  loginRequest,
  logOut,
  orderUuidSelector,
  setOrderUuid,
} from '..';
import { reportEarlierSessionEnds } from './endedSessions';

const local = withLocalPlatform();

const LOGOUT = '/private/v1/logout';

const eventually = (check: () => unknown) => waitFor(check, { timeout: 5000 });
const logouts = async () => (await local.control.requests(LOGOUT)).map(({ customer }) => customer);

describe('signing in', () => {
  it('subscribes the phone to the messages and keeps the rest of the preference', async () => {
    const login = async () => (await local.control.customer('aina@example.com')).login;
    const before = await login();
    preview.answers['push.installationId'] = null;
    await signedInStore('aina');

    expect((await login()).customerPreference).toEqual({ ...before.customerPreference, deviceId: 'android-null' });
    expect(callsTo('push.setUserIdentifier')).toEqual([[before.externalId]]);
  });

  it.each([
    [
      'the login is refused',
      () => local.control.answer({ path: '/login/jwt', status: 403 }),
      'invalidCredentials',
      '403',
    ],
    [
      'the customer cannot be read',
      () => local.control.answer({ path: '/private/v1/login', status: 503 }),
      'error.error500',
      '503',
    ],
    [
      'the push service fails',
      () => (preview.answers['push.setUserIdentifier'] = new Error('off')),
      'error.default',
      'unknown',
    ],
  ] as const)('leaves no session behind when %s', async (_, bringAbout, text, reason) => {
    const store = await appStore();
    store.dispatch(formOpened({ form: loginForm, screen: 'test', initialValues: {} }));
    await bringAbout();
    store.dispatch(loginRequest(credentialsOf('aina')));
    await untilLoaded(store, 'login');

    expect(submitErrorsSelector(store.getState(), loginForm).error).toBe(t(text));
    expect(isLoggedInSelector(store.getState())).toBe(false);
    expect(await AuthenticationTokenManager.get()).toBeNull();
    await eventually(async () => expect(await logouts()).toEqual(reason === '403' ? [] : ['aina@example.com']));
    expect(callsTo('analytics.setUserId')).toEqual(reason === '403' ? [] : [['AINAX1001'], [null]]);
    await eventually(() =>
      expect(callsTo('analytics.logEvent')).toContainEqual(['af_login', { af_success: false, reason }]),
    );
  });

  it('leaves no token behind when a reset overtakes the login', async () => {
    const login = jest.spyOn(velmora, 'login');
    const store = await appStore();
    await local.control.answer({ path: '/login/jwt', delay: 300 });
    store.dispatch(loginRequest(credentialsOf('aina')));
    store.dispatch(resetCustomerData());

    await expect(login.mock.results[0]?.value).resolves.toHaveProperty('token');
    expect(await AuthenticationTokenManager.get()).toBeNull();
    await signInTo(store, 'ben');
    expect(await AuthenticationTokenManager.get()).not.toBeNull();
  });
});

describe('over a session that the app holds', () => {
  const newcomer = { email: 'zara@example.com', password: 'Orchid-lantern-42' };
  const hasAinasData = (store: AppStore) => JSON.stringify(store.getState()).includes('0123456701');

  async function ainasStore() {
    const store = await signedInStore('aina');
    store.dispatch(fetchDashboardData());
    await untilLoaded(store, 'dashboard');
    expect(hasAinasData(store)).toBe(true);
    return store;
  }

  it.each([
    ['a sign-in', loginRequest(credentialsOf('ben')), 'login'],
    ["another customer's sign-in during an order", loginDuringSignUp(credentialsOf('ben')), 'loginDuringSignUp'],
    ['a registration', triggerEmailValidation(newcomer), 'createAccount'],
    ['a registration in an activation', triggerEmailValidationDuringActivate(newcomer), 'createAccountDuringActivate'],
  ] as const)('%s ends that session first', async (_, action, key) => {
    const store = await ainasStore();
    store.dispatch(action);
    expect(hasAinasData(store)).toBe(false);
    expect(isLoadingSelector(store.getState(), key)).toBe(true);

    await untilLoaded(store, key);
    expect(isLoggedInSelector(store.getState())).toBe(key.startsWith('login'));
    await eventually(async () => expect(await logouts()).toEqual(['aina@example.com']));
  });

  it('a flow that signs the same customer in again keeps all her data', async () => {
    const store = await ainasStore();
    store.dispatch(loginDuringSignUp({ ...credentialsOf('aina'), email: 'Aina@example.com' }));
    await untilLoaded(store, 'loginDuringSignUp');
    expect(hasAinasData(store)).toBe(true);
    expect(await logouts()).toEqual([]);
  });

  it("a stored token that the start hasn't used is logged out, and the guest's choices stay", async () => {
    const store = await appStore();
    await velmora.login(credentialsOf('aina'));
    store.dispatch(setOrderUuid('a check'));
    store.dispatch(loginDuringSignUp(credentialsOf('ben')));
    await untilLoaded(store, 'loginDuringSignUp');

    expect(customerEmailSelector(store.getState())).toBe('ben@example.com');
    expect(orderUuidSelector(store.getState())).toBe('a check');
    expect(await logouts()).toEqual(['aina@example.com']);
    expect(callsTo('chat.logoutUser')).toHaveLength(1);
  });
});

describe('signing out', () => {
  it('runs every step although the ones before it fail', async () => {
    const store = await signedInStore('aina');
    await local.control.answer({ path: LOGOUT, status: 503 });
    preview.answers['storage.remove'] = new Error('full');
    preview.answers['chat.logoutUser'] = new Error('off');
    const log = jest.spyOn(console, 'info').mockImplementation();
    Toast.showPending("We're still working on your order.");
    store.dispatch(logOut());

    expect(toastOutlet.current()).toBeNull();
    await eventually(async () => expect(await logouts()).toEqual(['aina@example.com']));
    expect(callsTo('chat.logoutUser')).toHaveLength(1);
    expect(callsTo('deepLinks.logout')).toHaveLength(1);
    expect(await AuthenticationTokenManager.get()).toBeNull();
    expect(log.mock.calls).toEqual([['An activation checkpoint was not removed', new Error('full')]]);
    log.mockRestore();
  });

  it("ends the help centre's own session with its cookie, also when the platform has refused the token", async () => {
    const store = await signedInStore('aina');
    AppConfig.ZENDESK_LOGOUT_URL = 'https://desk.example/logout';
    const fetched = jest.spyOn(globalThis, 'fetch');
    store.dispatch(resetCustomerData());
    const request = expect.objectContaining({ credentials: 'include', mode: 'no-cors' });
    expect(fetched).toHaveBeenCalledWith('https://desk.example/logout', request);
    fetched.mockRestore();
    await eventually(async () => expect(await logouts()).toEqual(['aina@example.com']));
  });

  it('without a signed-in customer only clears the checkpoints, and tells neither platform nor deep links', async () => {
    const store = await appStore();
    await storage.set('last_checkpoint', 'step3');
    store.dispatch(resetCustomerData());

    await eventually(async () => expect(await storage.get('last_checkpoint')).toBeNull());
    expect(await logouts()).toEqual([]);
    expect(callsTo('deepLinks.logout')).toEqual([]);
  });

  it('also tells the platform of a token that the start got no answer for', async () => {
    const store = await appStore();
    await velmora.login(credentialsOf('aina'));
    store.dispatch(resetCustomerData());
    await eventually(async () => expect(await logouts()).toEqual(['aina@example.com']));
    expect(callsTo('deepLinks.logout')).toHaveLength(1);
  });

  it.each([
    ['android-preview-installation', ''],
    ['ios-another', 'ios-another'],
  ])('makes the services forget the customer, and her device id "%s" becomes "%s"', async (named, left) => {
    const store = await signedInStore('aina');
    const { login } = await local.control.customer('aina@example.com');
    const preference = { ...login.customerPreference, deviceId: named };
    await local.control.changeCustomer('aina@example.com', { login: { ...login, customerPreference: preference } });
    store.dispatch(logOut());
    await signInTo(store, 'ben');

    await eventually(async () => expect(await logouts()).toEqual(['aina@example.com']));
    const { customerPreference } = (await local.control.customer('aina@example.com')).login;
    expect(customerPreference).toEqual({ ...preference, deviceId: left });
    expect(callsTo('push.setUserIdentifier')).toEqual([['AINAX1001'], [null], ['BENXX1002']]);
    expect(callsTo('analytics.setUserId')).toEqual([['AINAX1001'], [null], ['BENXX1002']]);
    expect(callsTo('crashReports.setUserId')).toEqual([['AINAX1001'], [null], ['BENXX1002']]);
  });

  it('keeps the phone subscribed for a customer who is signed in again before the old session has ended', async () => {
    const store = await signedInStore('aina');
    await local.control.answer({ path: '/customerPreference', delay: 1500 });
    store.dispatch(logOut());
    await signInTo(store, 'aina');

    await eventually(async () => expect(await logouts()).toEqual(['aina@example.com']));
    const { customerPreference } = (await local.control.customer('aina@example.com')).login;
    expect(customerPreference.deviceId).toBe('android-preview-installation');
  });

  it('subscribes the phone again for a customer who signs in while it is being unsubscribed', async () => {
    const store = await signedInStore('aina');
    const send = globalThis.fetch;
    const sending = jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, request) => {
      if (String(request?.body).includes('"deviceId":""')) await signInTo(store, 'aina');
      return send(address, request);
    });
    store.dispatch(logOut());

    await eventually(async () => expect(await logouts()).toEqual(['aina@example.com']));
    sending.mockRestore();
    const { customerPreference } = (await local.control.customer('aina@example.com')).login;
    expect(customerPreference.deviceId).toBe('android-preview-installation');
  });

  it.each([
    ['the connection is cut', '/customerPreference', { drop: true }, 'ben', ''],
    ['the platform has a fault', '/customerPreference', { status: 503 }, 'ben', ''],
    ['only the logout is lost', LOGOUT, { drop: true }, 'ben', ''],
    ['she is signed in again by then', '/customerPreference', { drop: true }, 'aina', 'android-preview-installation'],
  ] as const)('ends the rest of the session at the next start, when %s', async (_, path, answer, next, named) => {
    const store = await signedInStore('aina');
    await local.control.answer({ path, ...answer });
    store.dispatch(logOut());
    await eventually(async () => expect(await local.control.requests(path)).not.toEqual([]));
    await signInTo(store, next);
    const token = await AuthenticationTokenManager.get();
    expect(await AuthenticationTokenManager.ended()).not.toEqual([]);

    await reportEarlierSessionEnds();
    await eventually(async () => expect(await AuthenticationTokenManager.ended()).toEqual([]));
    const heard = expect.objectContaining({ customer: 'aina@example.com', status: 200 });
    expect(await local.control.requests(LOGOUT)).toContainEqual(heard);
    expect((await local.control.customer('aina@example.com')).login.customerPreference.deviceId).toBe(named);
    expect(await AuthenticationTokenManager.get()).toBe(token);
    await expect(velmora.getCustomer()).resolves.toMatchObject({ email: credentialsOf(next).email });
  });

  it('tells the platform that gave the token, although the next start talks to another', async () => {
    const store = await signedInStore('aina');
    await local.control.answer({ path: LOGOUT, drop: true });
    store.dispatch(logOut());
    await eventually(async () => expect(await local.control.requests(LOGOUT)).toHaveLength(1));

    const address = jest.replaceProperty(AppConfig, 'API_URL', 'https://next.example/api');
    await reportEarlierSessionEnds();
    await eventually(async () => expect(await AuthenticationTokenManager.ended()).toEqual([]));
    address.restore();
    const heard = expect.objectContaining({ customer: 'aina@example.com', status: 200 });
    expect(await local.control.requests(LOGOUT)).toContainEqual(heard);
  });

  it('sends no request when an order is answered later, as its refusal would take a guest from her page', async () => {
    const store = await signedInStore('aina');
    const order = { ...(await orderingFor('0123456701')), topUps: await onSale('TZDATA_5GB') };
    await local.control.answer({ method: 'POST', path: '/productOrder', delay: 300 });
    const ordering = velmora.topUp(order);
    await eventually(async () => expect(await local.control.orders()).toHaveLength(1));
    store.dispatch(logOut());
    await eventually(async () => expect(await logouts()).toEqual(['aina@example.com']));

    const onRefusal = jest.fn();
    const stopListening = platformEvents.on('UNAUTHORIZED_REQUEST', onRefusal);
    const fetched = jest.spyOn(globalThis, 'fetch');
    await expect(ordering).resolves.toMatchObject({ status: 'VALIDATED' });
    await untilLoaded(store, 'fetchCustomerWallet');
    expect(fetched).not.toHaveBeenCalled();
    expect(onRefusal).not.toHaveBeenCalled();
    fetched.mockRestore();
    stopListening();
  });

  it('leaves no token for the next start while the logout hangs', async () => {
    const store = await signedInStore('aina');
    await local.control.answer({ path: LOGOUT, delay: 1000 });
    store.dispatch(logOut());

    expect(await AuthenticationTokenManager.get()).toBeNull();
    await eventually(async () => expect(await logouts()).toEqual(['aina@example.com']));
  });

  it('lets neither a slow logout nor a late answer reach the next customer', async () => {
    const store = await signedInStore('aina');
    await local.control.answer({ path: '/private/v1/individual', delay: 600 });
    await local.control.answer({ path: LOGOUT, delay: 1200 });
    responseCache.invalidate();
    store.dispatch(fetchCustomer());
    await eventually(async () => expect(await local.control.requests('/private/v1/individual')).toHaveLength(2));

    store.dispatch(logOut());
    await signInTo(store, 'ben');
    const token = await AuthenticationTokenManager.get();
    await eventually(async () => expect((await local.control.requests(LOGOUT))[0]?.status).toBeTruthy());
    await new Promise(resolve => setTimeout(resolve));

    expect(token).not.toBeNull();
    expect(await AuthenticationTokenManager.get()).toBe(token);
    expect(customerSelector(store.getState())).toMatchObject({ email: credentialsOf('ben').email });
  });
});
