import { platform } from '@/config/platform';

import { pageSplashTime, removePageSplash } from '../browser/pageSplash';
import { recordCall } from '../standIns/preview';
import { removeLaunchCover, restartOrUncover, showLaunchCover } from './launchCover';

export interface LaunchScreen {
  hide: () => Promise<void>;
  /** Milliseconds since the splash first showed. */
  timeShown: () => number;
  /** Covers the whole app with the launch picture, until it restarts or `hide` is called. */
  cover: () => Promise<void>;
  restart: () => Promise<void>;
  /** Whether the app has just restarted itself. Told once, and then no more. */
  takeRestart: () => Promise<boolean>;
  leave: () => Promise<void>;
}

export const launchScreen: LaunchScreen = {
  hide: async () =>
    recordCall('launchScreen.hide', [], async () => {
      removeLaunchCover();
      if (platform.isBrowser) await removePageSplash();
    }),
  timeShown: () => recordCall('launchScreen.timeShown', [], () => (platform.isBrowser ? pageSplashTime() : 0)),
  cover: async () => recordCall('launchScreen.cover', [], showLaunchCover),
  restart: () =>
    restartOrUncover(() =>
      recordCall('launchScreen.restart', [], () => {
        if (platform.isBrowser) location.reload();
      }),
    ),
  // A browser's address has only the link that is still to be followed.
  takeRestart: async () => recordCall('launchScreen.takeRestart', [], () => false),
  // The app asks only a phone for this: no page can close its own tab.
  leave: async () => recordCall('launchScreen.leave', [], () => undefined),
};
