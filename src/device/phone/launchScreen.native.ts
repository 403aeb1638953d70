import { reloadAppAsync } from 'expo';
import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';
import { BackHandler } from 'react-native';

import { ignoringFailure } from '../outcomes';
import { removeLaunchCover, restartOrUncover, showLaunchCover } from './launchCover';
import type { LaunchScreen } from './launchScreen';
import { storage } from './storage';

// Otherwise the system takes it away before the stored state is back and there is something to see.
ignoringFailure(preventAutoHideAsync);

/** Stored from a restart to the start that it brings about. */
const RESTARTED = 'RESTARTED';

async function restart() {
  await storage.set(RESTARTED, 'true');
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
    const isRestart = Boolean(await storage.get(RESTARTED));
    if (isRestart) await storage.remove(RESTARTED);
    return isRestart;
  },
  leave: async () => BackHandler.exitApp(),
};
