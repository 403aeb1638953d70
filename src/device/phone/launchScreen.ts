import { platform } from '@/config/platform';

import { pageSplashTime, removePageSplash } from '../browser/pageSplash';
import { recordCall } from '../standIns/preview';
import { removeLaunchCover, restartOrUncover, showLaunchCover } from './launchCover';

export interface LaunchScreen {
  hide: () => Promise<void>;
  /** Returns for how many milliseconds the splash has been visible. */
  timeShown: () => number;
  /** Covers the whole app with a copy of the launch screen, until the app restarts or `hide` is called. */
  cover: () => Promise<void>;
  restart: () => Promise<void>;
  /** Returns true if the app has just restarted itself, and only at the first call. */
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
  // The caller asks this to ignore a link that it followed before the restart. A browser's address no longer has it.
  takeRestart: async () => recordCall('launchScreen.takeRestart', [], () => false),
  // The app asks only a phone for this: no page can close its own tab.
  leave: async () => recordCall('launchScreen.leave', [], () => undefined),
};
