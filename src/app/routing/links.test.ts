import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { routeFromNavigationStateSelector, type ResetState } from '@/services/navigation';

import { activateStack } from '../navigation/routes/activate';
import { dashboardStack } from '../navigation/routes/connected';
import { rootStack } from '../navigation/routes/root';
import { signUpStack } from '../navigation/routes/signUp';
import { pathOfServiceLink } from './followLink';
import { resolveLink, signedInPassage } from './resolveLink';
import { urlToPath } from './urls';

const namesIn = ({ routes }: ResetState): string[] =>
  routes.flatMap(({ name, state }) => [name, ...(state ? namesIn(state) : [])]);

function whereTo(path: string) {
  const target = resolveLink(path);
  if (target?.kind === 'page') return namesIn(target.state).join(' > ');
  if (target?.kind === 'connected') return `later ${signedInPassage(target.segments, {})?.way.join(' > ')}`;
  return target?.kind ?? 'nowhere';
}

function paramsOf(path: string) {
  const target = resolveLink(path);
  if (target?.kind !== 'page') return target?.kind === 'connected' ? target.params : undefined;
  return Reflect.get(routeFromNavigationStateSelector(target.state) ?? {}, 'params');
}

afterEach(() => jest.restoreAllMocks());

const SITE = 'https://links.example/assets/index.html';

it.each([
  ['android', `${SITE}#welcome`, 'welcome', {}],
  [
    'android',
    `${SITE}#login/resetPasswordConfirmation?token=a%2Bb&flag`,
    'login > resetPasswordConfirmation',
    { token: 'a+b', flag: '' },
  ],
  ['android', `${SITE}?code=X1#signUp/friendInvitation`, 'friendInvitation', { code: 'X1' }],
  ['android', `${SITE}#friendInvitation?code=X1`, 'friendInvitation', { code: 'X1' }],
  // Mail tools and social networks add their own parameters before the "#".
  ['android', `${SITE}?fbclid=a#friendInvitation?code=X1`, 'friendInvitation', { fbclid: 'a', code: 'X1' }],
  ['ios', `${SITE}?fbclid=a#signUp/friendInvitation?code=X1`, 'friendInvitation', { fbclid: 'a', code: 'X1' }],
  ['web', `${SITE}?utm_source=mail#connected/rewards`, 'later connected > rewards', { utm_source: 'mail' }],
  [
    'android',
    `${SITE}?token=theirs&utm_source=mail#login/resetPasswordConfirmation?token=own`,
    'login > resetPasswordConfirmation',
    { token: 'own', utm_source: 'mail' },
  ],
  ['android', `${SITE}#connected/rewards?from=mail`, 'later connected > rewards', { from: 'mail' }],
  ['android', SITE, 'nowhere', undefined],
  // PayPal sends the customer back to this address. The card form handles it.
  ['android', 'velmora://popupbridgev1/return?token=1', 'nowhere', undefined],
  ['android', 'portaOut/accepted', 'portaOut > accepted', {}],
  ['web', `${SITE}?redirect_to=connected#login`, 'login', { redirect_to: 'connected' }],
  ['ios', `${SITE}#friendInvitation?code=X1`, 'friendInvitation', { code: 'X1' }],
  ['ios', 'velmora://connected/rewards?from=mail', 'later connected > rewards', {}],
  ['ios', 'zorbik://friendInvitation', 'friendInvitation', {}],
  ['ios', 'velmora://signUp/createAccount#more', 'signUp > createAccount', {}],
  ['ios', 'velmora://activate/', 'nowhere', undefined],
] as const)('on %s, %s leads to %s', (os, url, place, params) => {
  jest.replaceProperty(platform, 'os', os);
  expect(whereTo(urlToPath(url))).toBe(place);
  expect(paramsOf(urlToPath(url))).toEqual(params);
});

it.each([
  ['signUp', 'signUp'],
  ['signUp/', 'nowhere'],
  ['signUp/?from=mail', 'signUp'],
  ['login/resetPassword/more', 'login > resetPassword'],
  ['login/nothing', 'nowhere'],
  ['constructor', 'nowhere'],
  ['splashscreen', 'nowhere'],
  ['//elsewhere.example', 'nowhere'],
  ['rewards', 'nowhere'],
  ['connected', 'later connected'],
  ['connected/profile', 'later connected > tabs > profile > profile'],
  ['connected/payments', 'later connected > tabs > payments > payments'],
  ['connected/tabs/dashboard', 'later connected > tabs > dashboard'],
  ['connected/activate', 'later activate'],
  ['connected/nothing', 'nowhere'],
  ['connected/changePasswordSuccess', 'nowhere'],
  ['connected/terminateSuccess?phoneNo=0123456701', 'nowhere'],
  ['connected/suspendSuccess', 'nowhere'],
  ['connected/unsuspendSuccess', 'nowhere'],
  ['connected/reportIssueDeleteAccount', 'nowhere'],
  ['connected/changePlanConfirmation', 'nowhere'],
  ['connected/deleteAccountSuccess', 'nowhere'],
  ['activate/recommendedPlanDuringActivate', 'activate'],
  ['activate/identityRequirements', 'activate'],
  ['activate/swapSimSuccess', 'nowhere'],
  ['activate/swapSimFailed', 'nowhere'],
  ['activate/confirmPersonalInfo', 'nowhere'],
  ['activate/billingAddress', 'nowhere'],
  ['activate/selfieCheck', 'nowhere'],
  ['activate/idVerificationInProgress', 'nowhere'],
  ['activate/idVerificationInProgressDuringSimSwap', 'nowhere'],
  ['activate/selectSubscriptionToSwapSim', 'nowhere'],
  ['signUp/validateEmail', 'nowhere'],
  ['signUp/signUpSuccess', 'nowhere'],
  ['connected/splashscreen', 'nowhere'],
  ['login/resetPasswordConfirmationSuccess', 'nowhere'],
])('the path %s leads to %s', (path, place) => {
  expect(whereTo(path)).toBe(place);
});

it('opens no page in the middle of a payment', () => {
  const isOfPayment = (name: string) =>
    /^(selectPayment|newPaymentMean|cardRegistration|payment(?!s)|walletSuccess)/.test(name);
  const stacks = { '': rootStack, 'connected/': dashboardStack, 'signUp/': signUpStack, 'activate/': activateStack };
  const paths = Object.entries(stacks).flatMap(([prefix, { routes }]) =>
    Object.keys(routes)
      .filter(isOfPayment)
      .map(name => prefix + name),
  );
  expect(paths).toEqual(expect.arrayContaining(['paymentFailed', 'signUp/payment', 'connected/newPaymentMean']));
  expect(paths.filter(path => whereTo(path) !== 'nowhere')).toEqual([]);
  expect(whereTo('connected/creditWalletTopup')).toContain('creditWalletTopup');
});

it('passes no parameters to a page that takes none from a link', () => {
  const row = { ...dashboardStack.routes.settings, links: 'noParams' };
  jest.replaceProperty(dashboardStack.routes, 'settings', row);
  expect(resolveLink('connected/settings?from=mail')).toMatchObject({ kind: 'connected' });
  expect(paramsOf('connected/settings?from=mail')).toEqual({});
  expect(signedInPassage(['settings'], { from: 'message' })?.params).toEqual({});
});

it('ignores parameters that would control a navigator', () => {
  expect(paramsOf('connected?screen=inAppWebView&from=mail')).toEqual({ from: 'mail' });
});

it.each(['styleGuide', 'connected/styleGuide'])('%s answers only where the developer tools are on', path => {
  expect(whereTo(path)).toContain('styleGuide');
  jest.replaceProperty(AppConfig, 'canAccessStyleGuide', false);
  expect(whereTo(path)).toBe('nowhere');
});

it.each([
  ['https://www.operator.example/terms', 'inside'],
  ['http://localhost:3000/pages/terms', 'inside'],
  ['https://pages.example/operator/privacy', 'inside'],
  ['https://pages.example/stranger', 'outside'],
  ['http://www.operator.example/terms', 'outside'],
  ['http://localhost:3001/', 'outside'],
  ['https://www.operator.example.evil.example/', 'outside'],
  ['https://www.operator.example@evil.example/', 'outside'],
  ['https://evil.example\\@www.operator.example/', 'outside'],
  ['javascript:alert(1)', 'nowhere'],
  ['', 'nowhere'],
])('a link opens the web page "%s" %s', (url, place) => {
  jest.replaceProperty(AppConfig, 'WEBSITE_URL', 'https://www.operator.example');
  jest.replaceProperty(AppConfig, 'PRIVACY_NOTICE_URL', 'https://pages.example/operator/privacy');
  for (const route of ['inAppWebView', 'connected/inAppWebView']) {
    expect(whereTo(`${route}?url=${encodeURIComponent(url)}`).replace(/.*inAppWebView/, 'inside')).toBe(place);
  }
});

it("the web build opens web pages outside the app, even the operator's own", () => {
  jest.replaceProperty(platform, 'os', 'web');
  expect(whereTo('connected/inAppWebView?url=http://localhost:3000/pages/terms')).toBe('outside');
});

it.each([
  [null, { '+clicked_branch_link': true }, 'login/resetPassword'],
  ['failed', { '+clicked_branch_link': true }, ''],
  [null, { '+clicked_branch_link': true, '+non_branch_link': 'https://elsewhere.example' }, ''],
  [null, { '+clicked_branch_link': false }, ''],
  [null, { '+clicked_branch_link': true, $canonical_url: 7 }, ''],
])("the deep-link service's call (%s, %j) has the path '%s'", (error, data, path) => {
  expect(pathOfServiceLink(error, { $canonical_url: 'login/resetPassword', ...data })).toBe(path);
});
