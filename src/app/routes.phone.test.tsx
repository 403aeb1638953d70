import { recordError } from '@react-native-firebase/crashlytics';
// Must come before the testing library: it keeps the app drawn after each test, as all routes share it.
import '@testing-library/react-native/dont-cleanup-after-each';

import { act, cleanup, screen, waitFor } from '@testing-library/react-native';
import { format } from 'node:util';
import { AccessibilityInfo } from 'react-native';

import { signInTo } from '@test/appStore';
import { iPhoneModals } from '@test/phone/iPhoneModals';
import {
  closeModals,
  looseTexts,
  measureViews,
  misreadShares,
  passedOverPictures,
  strayStops,
  unmeasuredSafeAreas,
  withPhone,
} from '@test/phone/phone';
import { openWindow } from '@test/phone/window';
import { waysThrough } from '@test/routes';
import { giveVendorSettings } from '@test/vendors';

import { platform } from '@/config/platform';
import { readingPlace } from '@/device/phone/readingPlace';
import { logOut } from '@/features/account/state';
import { fetchDashboardData } from '@/features/dashboard/state';
import { fetchDetail } from '@/features/help/state';
import { deliveryResourcesSelector } from '@/features/lines/state';
import { t } from '@/i18n';
import { setLoading } from '@/services/loadingStatus';
import {
  getCurrentRoute,
  isSplashInFront,
  navigationRef,
  reset,
  type RouteName,
  type RouteParams,
} from '@/services/navigation';

import { App, store } from './App';
import { routeTable, rowsAlong } from './navigation/routes';
import { stateOf } from './routing/resolveLink';

// Runs twice, as iOS and as Android: see jest.config.js.

const phone = withPhone({ reset: 'once' });
readingPlace.settleTime = 0;
const logError = jest.spyOn(console, 'error').mockImplementation();

const news = () => ({ data: { title: 'Faster', sub: 'Now in town', url: 'https://news.example' } });
const html = '<h2>Steps</h2><ul><li>Restart <b>twice</b></li></ul><p><a href="https://help.example">More</a></p>';

function readTicket() {
  store.dispatch(fetchDetail(1003));
  return { issue: { id: 1003, status: 'hold' } };
}

/** Parameters for the pages that show nothing without them, and a text that each page must then show. */
const given: Partial<Record<RouteName, { params: () => RouteParams; shows: RegExp }>> = {
  inAppWebView: { params: () => ({ url: 'https://news.example', title: 'News' }), shows: /News/ },
  whatsNewDetails: { params: news, shows: /Now in town/ },
  dealsDetails: { params: news, shows: /Now in town/ },
  orderDetails: { params: () => ({ data: deliveryResourcesSelector(store.getState())[0] }), shows: /SIM Order/ },
  voucherTerms: { params: () => ({ item: {} }), shows: /voucher/i },
  articlesList: { params: () => ({ articles: [{ id: 1, title: 'No signal', body: html }] }), shows: /No signal/ },
  articlesDetails: { params: () => ({ title: 'No signal', subtitle: html }), shows: /twice/ },
  notificationDetails: { params: () => ({ title: 'Hello', subtitle: 'See https://news.example' }), shows: /example/ },
  issueDetail: { params: readTicket, shows: /Calls drop at home/ },
};

/** Lists all faults. An error in a page or a worker doesn't stop the app: it is only logged or reported. */
const faults = () => [
  ...logError.mock.calls.map(words => format(...words)),
  ...jest.mocked(recordError).mock.calls.map(([, error]) => error.message),
  ...looseTexts().map(text => `"${text}" stands in no Text`),
  ...misreadShares().map(name => `A phone leaves the parent's padding out of a layer's "${name}"`),
  ...passedOverPictures().map(name => `An iPhone's screen reader passes over the picture "${name}"`),
  ...unmeasuredSafeAreas().map(() => "A modal begins under an iPhone's clock"),
  ...(strayStops() > 0 ? ["Android's screen reader stops at a place that only takes touches"] : []),
  ...(iPhoneModals.strays() > 0 ? ['An iPhone keeps a modal that takes every touch'] : []),
];

beforeEach(() => {
  jest.clearAllMocks();
  // Hides the libraries' advice to developers.
  jest.spyOn(console, 'warn').mockImplementation();
});

async function startApp() {
  await openWindow(<App />);
  await waitFor(() => expect(navigationRef.isReady()).toBe(true), { timeout: 20_000 });
}

test("a build without any vendor's settings starts, and leads from the splash to the onboarding", async () => {
  expect(platform).toMatchObject({ os: process.env.EXPO_OS, isPreview: false });
  await startApp();
  await waitFor(() => expect(getCurrentRoute()?.name).toBe('onboarding'), { timeout: 20_000 });
  await phone.untilQuiet();
  expect(faults()).toEqual([]);
  cleanup();
});

describe('the routes', () => {
  beforeEach(async () => {
    giveVendorSettings();
    if (navigationRef.isReady()) return;
    await signInTo(store, 'aina');
    store.dispatch(fetchDashboardData());
    await phone.untilQuiet();
    await startApp();
    // A page that opens behind the splash begins its work only when the splash has gone.
    await waitFor(() => expect(isSplashInFront()).toBe(false), { timeout: 20_000 });
  });
  afterEach(closeModals);
  afterAll(() => {
    cleanup();
    store.dispatch(logOut());
  });

  test('while a line is resumed, a notice covers the page that asked for it', async () => {
    await act(async () => reset(stateOf(['connected', 'lineSelector'], {})));
    await act(async () => void store.dispatch(setLoading('unsuspendSuccess', true)));
    await waitFor(() => expect(screen.getByText(t('orderReceived'))).toBeOnTheScreen());
    await act(async () => void store.dispatch(setLoading('unsuspendSuccess', false)));
  });

  test.each(waysThrough(routeTable).map(way => ({ way, path: way.join('/') })))('draws $path', async ({ way }) => {
    // Loaded here first, as the app itself would show a screen that can't be loaded as a lost connection.
    await Promise.all(rowsAlong(way).map(row => 'screen' in row && row.screen?.()));

    const page = way.map(name => given[name]).at(-1);
    await act(async () => reset(stateOf(way, page?.params() ?? {})));
    await phone.untilQuiet();
    await measureViews();
    await phone.untilQuiet();

    expect(faults()).toEqual([]);
    // The splash has no heading. On any other page without one, the screen reader would stay at the last press.
    if (!way.includes('splashscreen'))
      expect(AccessibilityInfo.sendAccessibilityEvent).toHaveBeenCalledWith(expect.anything(), 'focus');
    if (page) expect(screen.getAllByText(page.shows)).not.toHaveLength(0);
  });
});
