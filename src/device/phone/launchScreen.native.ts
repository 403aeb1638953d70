import { reloadAppAsync } from 'expo';
import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';
import { BackHandler } from 'react-native';
import { getStartupTime } from 'react-native-device-info';

import { ignoringFailure } from '../outcomes';
import { removeLaunchCover, restartOrUncover, showLaunchCover } from './launchCover';
import type { LaunchScreen } from './launchScreen';
import { storage } from './storage';

// Keeps the launch screen until `hide` is called. Otherwise the system would remove it before the app can draw a page.
ignoringFailure(preventAutoHideAsync);

/** The key of a note for the start after a restart: the time at which the system began the app's process. */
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

/** The time at which the splash became visible, when the system's launch screen was hidden. */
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
    // If the times differ, the system has started a new process since, and this is no restart. Allow a second, because
    // Android calculates the time anew and not exactly.
    return Math.abs((await getStartupTime()) - Number(noted)) < 1000;
  },
  leave: async () => BackHandler.exitApp(),
};
