import { reloadAppAsync } from 'expo';
import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';
import { BackHandler } from 'react-native';

import { ignoringFailure } from '../outcomes';
import { removeLaunchCover, restartOrUncover, showLaunchCover } from './launchCover';
import type { LaunchScreen } from './launchScreen';

// Otherwise the system takes it away before the stored state is back and there is something to see.
ignoringFailure(preventAutoHideAsync);

/** The splash shows when the system's launch screen has gone. */
let shownSince: number | undefined;

export const launchScreen: LaunchScreen = {
  async hide() {
    shownSince ??= performance.now();
    removeLaunchCover();
    setOptions({ fade: true });
    await hideAsync();
  },
  timeShown: () => (shownSince === undefined ? 0 : performance.now() - shownSince),
  cover: async () => showLaunchCover(),
  restart: () => restartOrUncover(reloadAppAsync),
  leave: async () => BackHandler.exitApp(),
};
