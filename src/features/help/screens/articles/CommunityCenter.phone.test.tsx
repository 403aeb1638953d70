import { act, render, screen } from '@testing-library/react-native';

import { AppConfig } from '@/config';
import { helpDeskUrls } from '@/config/endpoints';
import { platform } from '@/config/platform';
import { fetchHelpCentreAddress } from '@/services/chat';

import { CommunityCenter } from './CommunityCenter';

jest.mock('@/services/chat', () => ({
  ...jest.requireActual('@/services/chat'),
  fetchHelpCentreAddress: jest.fn(),
}));

const SIGN_ON = 'https://platform.example/sign-on';
const DESK = 'https://desk.example/hc';

const shown = () => screen.getByLabelText(/^(Community|Help)$/).props;

async function open(page?: string, address: string | null = SIGN_ON) {
  jest.replaceProperty(AppConfig, 'FAQ_URLS', helpDeskUrls('https://desk.example'));
  jest.mocked(fetchHelpCentreAddress).mockResolvedValue(address ?? undefined);
  const props = { navigation: { setOptions: jest.fn() }, route: { params: { page } } };
  render(<CommunityCenter {...Object(props)} />);
  await act(async () => {});
}

/** Reports the end of each load, as the phone does, and returns the page that the view then shows. */
async function after(...loads: string[]) {
  for (const url of loads) await act(async () => shown().onLoad({ nativeEvent: { url } }));
  return shown().source.uri;
}

const COMMUNITY = platform.os === 'ios' ? `${DESK}/en-us/#community` : `${DESK}/en-us#community`;

test.each([
  [undefined, COMMUNITY],
  ['home', SIGN_ON],
])(
  'the view leaves the page that signs the customer in only when that has led to the help desk (%s)',
  async (page, end) => {
    await open(page);
    expect(await after(SIGN_ON)).toBe(SIGN_ON);
    expect(await after(DESK)).toBe(end);
    expect(await after(`${DESK}/en-us/articles/1`)).toBe(end);
  },
);

test('a customer whom the platform does not sign in still gets the help centre', async () => {
  await open('home', null);
  expect(await after(`${DESK}/en-us/#community`)).toBe(`${DESK}/en-us/#community`);
});
