import { reloadAppAsync } from 'expo';
import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';
import { BackHandler } from 'react-native';
import { getStartupTime } from 'react-native-device-info';

import { ignoringFailure } from '../outcomes';
import { removeLaunchCover, restartOrUncover, showLaunchCover } from './launchCover';
import type { LaunchScreen } from './launchScreen';
import { storage } from './storage';

// Otherwise the system takes it away before the stored state is back and there is something to see.
ignoringFailure(preventAutoHideAsync);

/** Stored from a restart to the start that it brings about, with the time at which the system began the process. */
const RESTARTED = 'RESTARTED';

async function restart() {
  await storage.set(RESTARTED, String(await getStartupTime()));
  try {
    await reloadAppAsync();
  } catch (error) {
    await storage.remove(RESTARTED);
    throw error;
  }
}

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
  restart: () => restartOrUncover(restart),
  async takeRestart() {
    const noted = await storage.get(RESTARTED);
    if (!noted) return false;
    await storage.remove(RESTARTED);
    // A process that was ended meanwhile has another time. Android works it out anew, and not to the millisecond.
    return Math.abs((await getStartupTime()) - Number(noted)) < 1000;
  },
  leave: async () => BackHandler.exitApp(),
};
