import { act, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { AppConfig } from '@/config';
import { back } from '@/services/navigation';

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
  // Only the app itself opens such a page here, as for a courier's tracking.
  [STRANGER, { url: 'https://elsewhere.example' }, true],
  [STRANGER, { url: 'intent://elsewhere' }, false],
])('%s leads on to %j: %s', async (first, next, isAllowed) => {
  const page = open(first);
  expect(page.onShouldStartLoadWithRequest(next)).toBe(isAllowed);
  await act(async () => {});
  const leaves = !isAllowed && next.url === STRANGER;
  expect(jest.mocked(Linking.openURL).mock.calls).toEqual(leaves ? [[STRANGER]] : []);
  expect(back).toHaveBeenCalledTimes(leaves ? 1 : 0);
});

test('a redirect that was followed unasked is never shown', async () => {
  const page = open(OWN);
  await act(async () => page.onLoad({ nativeEvent: { url: STRANGER } }));
  expect(back).toHaveBeenCalled();
  expect(screen.getByLabelText(/^Loading/)).toBeTruthy();
});

test.each([
  ['redirect', 1],
  ['link', 0],
])(
  'a %s opens one browser, though Android also tells the end of the load that it was refused',
  async (way, closings) => {
    open(OWN);
    const tellEnd = (url: string) =>
      act(async () => screen.getByLabelText('Sign in').props.onLoad({ nativeEvent: { url } }));
    if (way === 'link') await tellEnd(OWN);
    screen.getByLabelText('Sign in').props.onShouldStartLoadWithRequest({ url: STRANGER });
    await tellEnd(STRANGER);
    expect(Linking.openURL).toHaveBeenCalledTimes(1);
    expect(back).toHaveBeenCalledTimes(closings);
  },
);
