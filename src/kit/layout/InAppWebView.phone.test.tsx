import { act, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { WebPage } from '@/device/phone/WebPage';
import { back } from '@/services/navigation';
import { endPageProcess, webViewCommands } from '@test/phone/webView';

import { InAppWebView } from './InAppWebView';

jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), back: jest.fn() }));

const OWN = 'https://www.operator.example/terms';
const OWN_DOCUMENT = 'https://pages.example/operator/privacy';
const STRANGER = 'https://pages.example/stranger';

beforeEach(() => {
  jest.clearAllMocks();
  jest.replaceProperty(AppConfig, 'WEBSITE_URL', 'https://www.operator.example');
  jest.replaceProperty(AppConfig, 'PRIVACY_NOTICE_URL', OWN_DOCUMENT);
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
});
afterEach(() => jest.restoreAllMocks());

function open(url: string) {
  const page = { navigation: { setOptions: jest.fn() }, route: { params: { url, title: 'Sign in' } } };
  render(<InAppWebView {...Object(page)} />);
  return screen.getByLabelText('Sign in').props;
}

test.each([
  [OWN, { url: 'https://www.operator.example/more' }, true],
  [OWN, { url: STRANGER }, false],
  [OWN, { url: STRANGER, isTopFrame: false }, true],
  [OWN, { url: 'about:blank' }, true],
  [OWN_DOCUMENT, { url: STRANGER }, false],
  [OWN_DOCUMENT, { url: `${OWN_DOCUMENT}#cookies` }, true],
  // Such a page opens here only if the app itself opens it, as a courier's tracking. It may lead to any web page.
  [STRANGER, { url: 'https://elsewhere.example' }, true],
  [STRANGER, { url: 'intent://elsewhere' }, false],
])('from %s, the page %j may open in the app: %s', async (first, next, isAllowed) => {
  const page = open(first);
  expect(page.onShouldStartLoadWithRequest(next)).toBe(isAllowed);
  await act(async () => {});
  const leaves = !isAllowed && next.url === STRANGER;
  expect(jest.mocked(Linking.openURL).mock.calls).toEqual(leaves ? [[STRANGER]] : []);
  expect(back).toHaveBeenCalledTimes(leaves ? 1 : 0);
});

test('a redirect that the phone follows without asking the app is never shown', async () => {
  const page = open(OWN);
  await act(async () => page.onLoadStart({ nativeEvent: { url: STRANGER } }));
  await act(async () => page.onLoad({ nativeEvent: { url: STRANGER } }));
  expect(back).toHaveBeenCalled();
  expect(screen.getByLabelText(/^Loading/)).toBeTruthy();
});

test.each([
  ['redirect', 'in time', 1],
  ['link', 'in time', 0],
  ['link', 'too late', 0],
])('a %s that the app refuses %s opens once in the browser, never in the app', async (way, time, closings) => {
  open(OWN);
  const page = () => screen.getByLabelText('Sign in').props;
  const tell = (event: 'onLoadStart' | 'onLoad', url: string) =>
    act(async () => page()[event]({ nativeEvent: { url } }));
  if (way === 'link') await tell('onLoad', OWN);
  page().onShouldStartLoadWithRequest({ url: STRANGER });
  if (time === 'too late') await tell('onLoadStart', STRANGER);
  // Android reports the end of a refused load too.
  await tell('onLoad', STRANGER);
  expect(Linking.openURL).toHaveBeenCalledTimes(1);
  expect(back).toHaveBeenCalledTimes(closings);
  expect(webViewCommands.goBack).toHaveBeenCalledTimes(time === 'too late' ? 1 : 0);
});

test('several redirects in a row, which a busy phone follows, close the page once and open the browser once', async () => {
  const page = open(OWN);
  page.onShouldStartLoadWithRequest({ url: STRANGER });
  page.onShouldStartLoadWithRequest({ url: 'https://elsewhere.example' });
  await act(async () => page.onLoadStart({ nativeEvent: { url: 'https://elsewhere.example' } }));
  expect(jest.mocked(Linking.openURL).mock.calls).toEqual([[STRANGER]]);
  expect(back).toHaveBeenCalledTimes(1);
});

test('a page that changes its own address stays open, though Android reports it like a new page', async () => {
  const page = open(OWN_DOCUMENT);
  await act(async () => page.onLoadStart({ nativeEvent: { url: `${OWN_DOCUMENT}?lang=en` } }));
  expect([back, Linking.openURL, webViewCommands.goBack].flatMap(call => jest.mocked(call).mock.calls)).toEqual([]);
});

test("a link's endless title is cut, since laying it out would freeze the app", () => {
  const setOptions = jest.fn();
  const page = { navigation: { setOptions }, route: { params: { url: OWN, title: 'a'.repeat(100_000) } } };
  render(<InAppWebView {...Object(page)} />);
  expect(setOptions.mock.lastCall[0].title.length).toBeLessThan(200);
});

test('a page whose process the system has ended shows an error', async () => {
  open(OWN);
  await endPageProcess(screen.getByLabelText('Sign in'));
  expect(screen.getByRole('alert')).toHaveTextContent("We couldn't open this page. Try again later.");
});

test('only iOS opens a page incognito, since on Android that would end the sessions of all pages', () => {
  render(<WebPage url={OWN} title="Community" forgetsSession onLoad={jest.fn()} onError={jest.fn()} />);
  expect(screen.getByLabelText('Community').props.incognito).toBe(platform.os === 'ios');
});
