import { PERMISSIONS, request } from 'react-native-permissions';
import SimCardsManager from 'react-native-sim-cards-manager';

import { platform } from '@/config/platform';

import { orElse } from '../outcomes';
import type { ESim } from './eSim';

/**
 * Asks for the phone permission, and returns false if the customer refuses. After her second refusal Android blocks the
 * permission and no longer asks. Return true then, or the button would never do anything again: Android installs an
 * eSIM without the permission too.
 */
const askAndroid = async () => (await request(PERMISSIONS.ANDROID.READ_PHONE_STATE)) !== 'denied';

export const eSim: ESim = {
  isSupported: async () => Boolean(await SimCardsManager.isEsimSupported()),
  requestPermission: async () => platform.os !== 'android' || orElse(false, askAndroid),
  async install({ confirmationCode, ...profile }) {
    // Android takes the activation code in this field. iOS would send it as a confirmation code, so it gets none.
    const code = platform.os === 'android' && { confirmationCode };
    try {
      return Boolean(await SimCardsManager.setupEsim({ ...profile, ...code }));
    } catch {
      // Don't pass the system's error on: its message may contain the activation code.
      return false;
    }
  },
};
