import { NavigationContainer } from '@react-navigation/native';
import { act, render, waitFor } from '@testing-library/react-native';

import { storage } from '@/device/phone/storage';
import { preview } from '@/device/standIns/preview';
import {
  changePassword,
  customerEmailSelector,
  fetchCustomerWallet,
  isLoggedInSelector,
  loginDuringSignUp,
  loginRequest,
  orderUuidSelector,
  setOrderUuid,
} from '@/features/account/state';
import { goToNextActivationPage, startActivation } from '@/features/activation/state';
import { deeplinkSelector, fetchDashboardData, setDeeplink } from '@/features/dashboard/state';
import { nextActionAfterSwapSIM, setNextActionSwapSim } from '@/features/lines/state';
import { initSimReplacement, isOrderingReplacementSimSelector, setLogin } from '@/features/ordering/state';
import { t } from '@/i18n';
import { AuthenticationTokenManager, responseCache, velmora } from '@/platform';
import { setLoading } from '@/services/loadingStatus';
import {
  back,
  getCurrentRoute,
  getRootRouteNames,
  goToSignUp,
  navigate,
  navigationRef,
  resetToDashboard,
  resetToPath,
  resetToTrackSIMOrder,
  SETTLE_TIME,
} from '@/services/navigation';
import type { AppStore } from '@/services/store';
import { Toast, toastOutlet } from '@/services/toast';
import { appStore, signInTo, untilLoaded } from '@test/appStore';
import { credentialsOf } from '@test/customers';
import { callsTo } from '@test/device';
import { withLocalPlatform } from '@test/localPlatform';

import { createNavigator } from '../navigation/createNavigator';
import { routeTable, wayInto, type StackRow, type StackTable, type TabTable } from '../navigation/routes';
import { followLink } from './followLink';
import { linkToOpenPage } from './linkToOpenPage';
import { leaveLostSession } from './lostSession';
import { redirectToDashBoardIfConnected } from './redirect';
import { startRouting } from './startRouting';

const local = withLocalPlatform();

const mapRows = <Row,>(routes: Readonly<Record<string, Row>>, change: (row: Row) => Row) =>
  Object.fromEntries(Object.entries(routes).map(([name, row]) => [name, change(row)]));

const blankTabs = (table: TabTable): TabTable => ({
  ...table,
  routes: mapRows(table.routes, row => ({ ...row, navigator: blankStack(row.navigator) })),
});

/** The app's own routes, but with empty pages that load nothing. */
const blankStack = (table: StackTable): StackTable => ({
  ...table,
  routes: mapRows<StackRow>(table.routes, ({ navigator }) => {
    if (navigator)
      return { header: 'none', navigator: navigator.kind === 'stack' ? blankStack(navigator) : blankTabs(navigator) };
    return { header: 'none', screen: () => () => null };
  }),
});

const Navigator = createNavigator(blankStack(routeTable));

// A tab and its only page have the same name on purpose (see `createNavigator`), so this warning is right.
const warn = jest.spyOn(console, 'warn').mockImplementation();
afterAll(() => {
  const others = warn.mock.calls.flat().filter(text => !/screens with the same name nested/.test(text));
  expect(others).toEqual([]);
});

let store: AppStore;

beforeEach(async () => {
  // Workers and animations change the navigation on their own timers, which no `act` can wrap.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  await storage.set('HAS_ALREADY_OPENED_APP', 'true');
  store = await appStore();
  render(
    <NavigationContainer ref={navigationRef}>
      <Navigator />
    </NavigationContainer>,
  );
  await act(async () => {});
});

const route = () => getCurrentRoute()?.name;
const arriveAt = (name: string, timeout = 2000) => waitFor(() => expect(route()).toBe(name), { timeout });
const follow = (path: string) => act(() => followLink(store, path));
const redirect = (isStartUp: boolean) => act(() => redirectToDashBoardIfConnected(store, { isStartUp }));

const circumstances = {
  'first start': () => storage.remove('HAS_ALREADY_OPENED_APP'),
  token: () => velmora.login(credentialsOf('aina')),
  revoked: () => local.control.revokeTokens(),
  unreadable() {
    preview.answers['secureStore.get'] = preview.answers['storage.get'] = new Error('locked');
  },
  'no ping': () => local.control.answer({ path: '/ping', drop: true }),
  'no customer': () => local.control.answer({ path: '/private/v1/login', status: 503 }),
  'too old': () => local.control.setMinimumVersion('99'),
};

type Circumstance = keyof typeof circumstances;

async function bringAbout(given: Circumstance[]) {
  for (const name of given) await circumstances[name]();
}

it.each<[Circumstance[], string, string, boolean]>([
  [['first start'], '', 'onboarding', false],
  [['first start'], 'friendInvitation?code=AINAX1001', 'friendInvitation', false],
  [[], '', 'welcome', false],
  [[], 'login/resetPasswordConfirmation', 'resetPasswordConfirmation', false],
  [['token'], '', 'home', true],
  [['token'], 'welcome', 'home', true],
  [['token'], 'login', 'home', true],
  [['token'], 'portaOut/accepted', 'accepted', true],
  [['token', 'revoked'], '', 'welcome', false],
  [['token', 'revoked'], 'login/resetPasswordConfirmation', 'resetPasswordConfirmation', false],
  [['token', 'no customer'], '', 'welcome', false],
  [['token', 'no ping'], '', 'welcome', false],
  [['token', 'no ping'], 'portaOut/accepted', 'accepted', false],
  [['token', 'too old'], 'portaOut/accepted', 'welcome', false],
])('a start with %j and the link "%s" ends on %s', async (given, link, page, isSignedIn) => {
  await follow(link);
  await bringAbout(given);
  await redirect(true);
  expect(route()).toBe(page);
  expect(isLoggedInSelector(store.getState())).toBe(isSignedIn);
});

it.each(['recommendedPlan', 'chooseNumber', 'deliveryMap?from=mail'])(
  'a link to signUp/%s begins at the introduction',
  async page => {
    await follow(`signUp/${page}`);
    expect(getCurrentRoute()).toMatchObject({ name: 'requiredToSignUp', params: undefined });
  },
);

it('an order that a link starts is no replacement, even after the customer has given one up', async () => {
  store.dispatch(initSimReplacement());
  await follow('signUp/createAccountDuringOrderSIM');
  expect(isOrderingReplacementSimSelector(store.getState())).toBe(false);
});

it('an activation that a link starts forgets an earlier registration that the customer left', async () => {
  store.dispatch(setLogin(credentialsOf('aina')));
  store.dispatch(setOrderUuid('her registration'));
  await follow('activate');
  store.dispatch(goToNextActivationPage());
  await arriveAt('authDuringActivate');
  expect([isLoggedInSelector(store.getState()), orderUuidSelector(store.getState())]).toEqual([false, null]);
});

it('a start forgets a token that the platform refuses, and tells the customer', async () => {
  await bringAbout(['token', 'revoked']);
  await redirect(true);
  expect(toastOutlet.current()?.title).toBe(t('sessionEnded.title'));
  await waitFor(async () => expect(await AuthenticationTokenManager.get()).toBeNull());
});

it.each<[Circumstance[], string]>([
  [[], 'rewards'],
  [['no ping'], 'rewards'],
  [['first start'], 'rewards'],
  [['unreadable'], 'rewards'],
  [['too old'], 'welcome'],
])('a signed-in customer who returns with %j is on %s', async (given, page) => {
  await act(() => signInTo(store, 'aina'));
  await follow('connected/rewards');
  await bringAbout(given);
  await redirect(false);
  expect(route()).toBe(page);
});

it('a return to the app during a sign-in lets the sign-in open the dashboard', async () => {
  await follow('login');
  await act(() => signInTo(store, 'aina'));
  await follow('login');
  store.dispatch(setLoading('login', true));
  await redirect(false);
  expect(route()).toBe('auth');
  store.dispatch(setLoading('login', false));
  await redirect(false);
  expect(route()).toBe('home');
});

it.each([
  ['pays', 'startMolpay', 'duringPurchase'],
  ['suspends a line', 'suspendSwapTerminateLine', 'text'],
] as const)(
  'a customer who %s stays on her page, and learns only afterwards that her session has ended',
  async (_, key, text) => {
    Toast.hide();
    await act(() => signInTo(store, 'aina'));
    await follow('connected/rewards');
    store.dispatch(setLoading(key, true));
    await bringAbout(['too old']);
    await redirect(false);
    expect(callsTo('dialog.show')).toEqual([]);

    await bringAbout(['revoked']);
    const leaving = leaveLostSession(store);
    responseCache.invalidate();
    store.dispatch(fetchCustomerWallet());
    await act(() => untilLoaded(store, 'fetchCustomerWallet'));
    expect(toastOutlet.current()).toBeNull();
    expect([route(), isLoggedInSelector(store.getState())]).toEqual(['rewards', true]);
    store.dispatch(setLoading(key, false));
    await act(() => leaving);
    expect([route(), isLoggedInSelector(store.getState())]).toEqual(['welcome', false]);
    expect(toastOutlet.current()?.message).toBe(t(`sessionEnded.${text}`));
  },
);

it.each([
  ['timeline', true],
  ['rewards', false],
])('a return to the foreground on %s loads the dashboard again: %s', async (page, isLoaded) => {
  await act(() => signInTo(store, 'aina'));
  await follow(`connected/${page}`);
  const dispatch = jest.spyOn(store, 'dispatch');
  await redirect(false);
  expect(dispatch.mock.calls.flat().some(fetchDashboardData.match)).toBe(isLoaded);
  if (isLoaded) await untilLoaded(store, 'dashboard');
});

it('a sign-in inside a SIM order loads the customer, and then opens the delivery page', async () => {
  await follow('signUp/authDuringOrderSIM');
  store.dispatch(loginDuringSignUp(credentialsOf('aina')));
  await untilLoaded(store, 'loginDuringSignUp');
  await arriveAt('deliveryMap');
  expect(customerEmailSelector(store.getState())).toBe(credentialsOf('aina').email);
});

it.each([
  ['a sign-in inside a SIM order', 'signUp/authDuringOrderSIM', 'createAccount', 'loginDuringSignUp'],
  ['a change of the password', 'connected/changePassword', 'orders', 'changePassword'],
  ['a sign-in', 'login', 'resetPassword', 'login'],
] as const)('%s opens no page if the customer has opened another one meanwhile', async (_, path, page, key) => {
  const credentials = credentialsOf('aina');
  const requests = {
    login: loginRequest(credentials),
    loginDuringSignUp: loginDuringSignUp(credentials),
    changePassword: changePassword({ oldPassword: 'wrong', newPassword: credentials.password }),
  };
  if (key === 'changePassword') await act(() => signInTo(store, 'aina'));
  await follow(path);
  store.dispatch(requests[key]);
  await act(async () => navigate(page));
  await act(() => untilLoaded(store, key));
  expect(route()).toBe(page);
});

it('the address names the open page with its parameters, or the page below if no link can open it', async () => {
  await act(() => signInTo(store, 'aina'));
  await follow('connected/rewards?from=mail');
  expect(linkToOpenPage()).toBe('connected/rewards?from=mail');
  await act(async () => navigate('topUpConfirmation', { title: 'addons_booster' }));
  expect(linkToOpenPage()).toBe('connected/rewards?from=mail');
});

it('a customer who left to read a mailed code returns to the same page', async () => {
  await follow('signUp/createAccount');
  await act(async () => navigate('validateEmail'));
  await redirect(false);
  expect(route()).toBe('validateEmail');
});

it.each([
  ['the start-up', () => bringAbout(['token']).then(() => redirect(true))],
  ['a sign-in by hand', () => act(() => signInTo(store, 'aina'))],
  [
    'the sign-in after a session that has ended',
    async () => {
      await bringAbout(['token', 'revoked']);
      await redirect(true);
      await act(() => signInTo(store, 'aina'));
    },
  ],
])('a link into the signed-in area waits for %s, and opens above the dashboard', async (_, signIn) => {
  await follow('connected/rewards?from=mail');
  expect(route()).toBe('splashscreen');
  await signIn();
  await arriveAt('rewards');
  expect(getCurrentRoute()?.params).toEqual({ from: 'mail' });

  await act(async () => back());
  await redirect(false);
  expect(route()).toBe('home');
});

/** Holds the dashboard's time to settle until the test calls the returned function, however slow the machine is. */
function holdSettling() {
  const { setTimeout: start } = globalThis;
  const held: (() => void)[] = [];
  const hold = (run: (...args: unknown[]) => void, time?: number, ...args: unknown[]) =>
    time === SETTLE_TIME ? held.push(() => run(...args)) : start(run, time, ...args);
  const timer = jest.spyOn(globalThis, 'setTimeout').mockImplementation(hold as typeof start);
  return () => {
    timer.mockRestore();
    held.forEach(run => run());
  };
}

it.each(['rewards', 'dashboard'])('a customer who opens a page herself stays despite a link to %s', async page => {
  await follow(`connected/${page}`);
  const settle = holdSettling();
  await act(() => signInTo(store, 'aina'));
  await arriveAt('home');
  await act(async () => navigate('topUp'));
  await act(async () => settle());
  await waitFor(() => expect(deeplinkSelector(store.getState())).toBeNull());
  expect(route()).toBe('topUp');

  // The version check before a link takes time, in which the customer opens a page.
  const following = followLink(store, `connected/${page}`);
  await act(async () => navigate('orders'));
  await act(() => following);
  expect(route()).toBe('orders');
});

it('a link opens at once above the dashboard when an earlier one has opened a page outside the signed-in area', async () => {
  await act(() => signInTo(store, 'aina'));
  await follow('portaOut/accepted');
  await follow('connected/rewards');
  await arriveAt('rewards');
  await act(async () => back());
  expect(route()).toBe('home');
});

it('of two links in a row the later one is followed, also when the first opens its page in between', async () => {
  await act(() => signInTo(store, 'aina'));
  await arriveAt('home');
  const later = followLink(store, 'connected/orders');
  await act(async () => void store.dispatch(setDeeplink(['connected', 'rewards'], {})));
  await act(() => later);
  expect(route()).toBe('orders');
});

it('a start with splash time left draws the dashboard behind the splash, where a link waits for its end', async () => {
  await bringAbout(['token']);
  preview.answers['launchScreen.timeShown'] = 2600;
  const states: string[] = [];
  const unsubscribe = navigationRef.addListener('state', () => {
    states.push(`${getRootRouteNames().join()}: ${route()}`);
    if (states.length === 1) store.dispatch(setDeeplink(['connected', 'rewards'], {}));
  });
  await act(() => redirectToDashBoardIfConnected(store, { isStartUp: true, isAhead: true }));
  await arriveAt('rewards').finally(unsubscribe);
  expect(states.slice(0, 2)).toEqual(['connected,splashscreen: splashscreen', 'connected: home']);
});

it.each([
  ['forgets a swap that was given up', 'home', null],
  ['leaves a swap that is open as it is', 'activate', 'swapSim'],
] as const)('a link to the activation from the signed-in area %s', async (_, page, nextAction) => {
  await act(() => signInTo(store, 'aina'));
  await act(async () => navigate(page));
  store.dispatch(setNextActionSwapSim('swapSim'));

  await follow('connected/activate');
  await arriveAt('requiredToActivateSim');
  expect(nextActionAfterSwapSIM(store.getState())).toBe(nextAction);
});

it('follows the links of the deep-link service', async () => {
  // If the splash had time left, the start would first load every screen, which takes seconds here.
  preview.answers['launchScreen.timeShown'] = 3000;
  const stop = startRouting(store);
  preview.emit.deepLink?.(null, { '+clicked_branch_link': true, $canonical_url: 'login/resetPassword' });
  await arriveAt('resetPassword').finally(stop);
});

it('a link to the welcome page leads a signed-in customer to the dashboard', async () => {
  await act(() => signInTo(store, 'aina'));
  await follow('portaOut/accepted');
  await follow('welcome');
  expect(route()).toBe('home');
});

it('going back from a linked page leads to the welcome screen, or signed in to the dashboard', async () => {
  await follow('portaOut/accepted');
  await act(async () => back());
  expect(route()).toBe('welcome');

  await act(() => signInTo(store, 'aina'));
  await follow('portaOut/accepted');
  await act(async () => back());
  expect(route()).toBe('home');
});

it.each([
  ['/connected/profile', 'profile'],
  ['portaOut/accepted', 'accepted'],
  ['//elsewhere.example', 'home'],
  ['inAppWebView?url=https://elsewhere.example', 'home'],
])('after a sign-in the path %s leads to %s', async (path, page) => {
  await act(() => signInTo(store, 'aina'));
  await follow('login');
  await act(async () => store.dispatch(resetToPath(path)));
  await arriveAt(page);
  expect(callsTo('links.open')).toEqual([]);
});

it('the start-up goes on when the push service never answers', async () => {
  preview.answers['launchScreen.timeShown'] = 3000;
  preview.answers['push.initialUrl'] = new Promise(() => {});
  const stop = startRouting(store);
  await arriveAt('welcome', 10_000).finally(stop);
});

it('the start-up does not interrupt a sign-in by hand, even if it fails', async () => {
  await follow('login');
  let fail = (_: Error) => {};
  preview.answers['push.setUserIdentifier'] = new Promise((_, reject) => (fail = reject));
  store.dispatch(loginRequest(credentialsOf('aina')));
  await waitFor(() => expect(callsTo('push.setUserIdentifier')).toHaveLength(1), { timeout: 10_000 });

  await redirect(true);
  fail(new Error('off'));
  await untilLoaded(store, 'login');
  expect(route()).toBe('auth');
  expect(isLoggedInSelector(store.getState())).toBe(false);
});

it('a page is open after each request of a worker or a link', async () => {
  Toast.hide();
  await act(() => signInTo(store, 'aina'));

  const requests = [
    ...[resetToTrackSIMOrder, goToSignUp].map(action => () => store.dispatch(action())),
    ...(['newLine', 'replacement', 'swap'] as const).map(purpose => () => store.dispatch(startActivation({ purpose }))),
    ...['connected/rewards', 'connected/helpCenter', 'portaOut/accepted'].map(path => () => followLink(store, path)),
    () => navigate('notifications'),
    () => navigate('activate'),
  ];
  for (const request of requests) {
    await act(async () => store.dispatch(resetToDashboard()));
    await act(async () => request());
    expect(wayInto(routeTable, route() ?? '')).toBeDefined();
  }
  // A worker that throws shows a toast.
  expect(toastOutlet.current()).toBeNull();
});
