import { PERMISSIONS, request } from 'react-native-permissions';
import SimCardsManager from 'react-native-sim-cards-manager';

import { platform } from '@/config/platform';

import { orElse } from '../outcomes';
import type { ESim } from './eSim';

/**
 * Android installs an eSIM without this permission, too, so only the customer's first refusal stops here. A second one
 * blocks the permission: Android no longer asks for it, and the button would never do anything.
 */
const askAndroid = async () => (await request(PERMISSIONS.ANDROID.READ_PHONE_STATE)) !== 'denied';

export const eSim: ESim = {
  isSupported: async () => Boolean(await SimCardsManager.isEsimSupported()),
  requestPermission: async () => platform.os !== 'android' || orElse(false, askAndroid),
  async install({ confirmationCode, ...profile }) {
    // Only Android reads the activation code under this name. iOS would send it as a code that the customer was given.
    const code = platform.os === 'android' && { confirmationCode };
    try {
      return Boolean(await SimCardsManager.setupEsim({ ...profile, ...code }));
    } catch {
      // The system's own message may quote the activation code.
      return false;
    }
  },
};
