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
const DESK = 'https://desk.example';
const HELP_CENTRE = 'https://help.example/hc';

const shown = () => screen.getByLabelText(/^(Community|Help)$/).props;

async function open(page?: string, address: string | null = SIGN_ON) {
  jest.replaceProperty(AppConfig, 'FAQ_URLS', helpDeskUrls(DESK));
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

const COMMUNITY = platform.os === 'ios' ? `${DESK}/hc/en-us/#community` : `${HELP_CENTRE}/en-us#community`;

test.each([
  [undefined, HELP_CENTRE, COMMUNITY],
  [undefined, `${HELP_CENTRE}/en-us`, COMMUNITY],
  ['home', HELP_CENTRE, SIGN_ON],
])(
  'the view leaves the pages that sign the customer in only when they have led to the help centre (%s, %s)',
  async (page, firstPage, end) => {
    await open(page);
    expect(await after(SIGN_ON, `${DESK}/access/jwt?return_to=${HELP_CENTRE}`)).toBe(SIGN_ON);
    expect(await after(firstPage)).toBe(end);
    expect(await after(`${HELP_CENTRE}/en-us/articles/1`)).toBe(end);
  },
);

test('a customer whom the platform does not sign in still gets the help centre', async () => {
  await open('home', null);
  expect(await after(`${DESK}/hc/en-us/#community`)).toBe(`${DESK}/hc/en-us/#community`);
});
