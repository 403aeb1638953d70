import { PERMISSIONS, request } from 'react-native-permissions';
import SimCardsManager from 'react-native-sim-cards-manager';

import { platform } from '@/config/platform';

import { orElse } from '../outcomes';
import { waitAtMost } from '../timeLimit';
import type { ESim } from './eSim';

/**
 * Asks for the phone permission, and returns false if the customer refuses. After her second refusal Android blocks the
 * permission and no longer asks. Return true then, or the button would never do anything again: Android installs an
 * eSIM without the permission too.
 */
const askAndroid = async () => (await request(PERMISSIONS.ANDROID.READ_PHONE_STATE)) !== 'denied';

/** Milliseconds. Android may close its question without a word, and then no answer ever comes. */
const LONGEST_INSTALLATION = 300_000;

export const eSim: ESim = {
  isSupported: async () => Boolean(await SimCardsManager.isEsimSupported()),
  requestPermission: async () => platform.os !== 'android' || orElse(false, askAndroid),
  async install({ confirmationCode, ...profile }) {
    const isAndroid = platform.os === 'android';
    // Android takes the activation code in this field. iOS would send it as a confirmation code, so it gets none.
    const code = isAndroid && { confirmationCode };
    try {
      const isInstalled = SimCardsManager.setupEsim({ ...profile, ...code });
      return Boolean(await (isAndroid ? waitAtMost(LONGEST_INSTALLATION, isInstalled) : isInstalled));
    } catch {
      // Don't pass the system's error on: its message may contain the activation code.
      return false;
    }
  },
};
