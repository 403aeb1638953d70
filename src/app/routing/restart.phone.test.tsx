import { BatchPush } from '@batch.com/react-native-plugin';
import { waitFor } from '@testing-library/react-native';
import { reloadAppAsync } from 'expo';
import { getStartupTime } from 'react-native-device-info';

import { giveVendorSettings, rejects } from '@test/vendors';

import { launchScreen } from '@/device/phone/launchScreen';
import { PasswordService } from '@/services/validation/PasswordService';

import { followLink } from './followLink';
import { redirectToDashBoardIfConnected } from './redirect';
import { fillSplashTime } from './splashTime';
import { startRouting } from './startRouting';

// Runs twice, as iOS and as Android: see jest.config.js.

jest.mock('expo', () => ({ reloadAppAsync: jest.fn() }));
jest.mock('react-native-branch', () => ({
  subscribe(tell: (result: object) => void) {
    const params = {
      '+rn_cached_initial_event': true,
      '+clicked_branch_link': true,
      $canonical_url: 'friendInvitation',
    };
    tell({ params });
    return jest.fn();
  },
}));
jest.mock('./followLink', () => ({ ...jest.requireActual('./followLink'), followLink: jest.fn() }));
jest.mock('./redirect', () => ({ redirectToDashBoardIfConnected: jest.fn() }));
jest.mock('./prepareTaps', () => ({ prepareTaps: jest.fn() }));
jest.mock('../navigation/ScreenWrapper', () => ({ loadScreen: jest.fn() }));

/** Starts the app's script, and returns the links that it follows. */
async function start() {
  jest.clearAllMocks();
  const stop = startRouting(Object({}));
  await waitFor(() => expect(redirectToDashBoardIfConnected).toHaveBeenCalled());
  stop();
  return jest.mocked(followLink).mock.calls.map(([, path]) => path);
}

test('a restart by the app itself follows no link, and any other start does', async () => {
  giveVendorSettings();
  jest.spyOn(launchScreen, 'timeShown').mockReturnValue(3000);
  jest.mocked(BatchPush.getInitialURL).mockResolvedValue('https://app.example/#login/resetPassword');
  jest.mocked(getStartupTime).mockResolvedValue(1000);
  const links = ['friendInvitation', 'login/resetPassword'];
  expect(await start()).toEqual(links);

  await launchScreen.restart();
  expect(await start()).toEqual([]);
  expect(await start()).toEqual(links);

  await launchScreen.restart();
  // The customer has closed the app before the restart was over, and opens it again with a link.
  jest.mocked(getStartupTime).mockResolvedValue(5000);
  expect(await start()).toEqual(links);

  jest.mocked(reloadAppAsync).mockImplementation(rejects);
  await expect(launchScreen.restart()).rejects.toThrow();
  expect(await start()).toEqual(links);
});

test("signed out, the passwords' word lists load while the splash shows, unless a link opens a page", async () => {
  giveVendorSettings();
  const steps: string[] = [];
  jest.spyOn(launchScreen, 'timeShown').mockReturnValue(2900);
  jest.spyOn(launchScreen, 'hide').mockImplementation(async () => void steps.push('splash'));
  jest.spyOn(PasswordService, 'load').mockImplementation(async () => void steps.push('word lists'));
  jest.mocked(BatchPush.getInitialURL).mockResolvedValue('');
  await fillSplashTime();
  await start();
  expect(steps).toEqual(['splash', 'word lists']);

  jest.mocked(BatchPush.getInitialURL).mockResolvedValue('https://app.example/#login/resetPassword');
  await start();
  expect(steps).toEqual(['splash', 'word lists', 'splash']);
});
