import { platform } from '@/config/platform';
import {
  AuthenticationTokenManager,
  getConfig,
  isRefused,
  tokenRestored,
  velmoraOf,
  type EndedSession,
} from '@/platform';

import { unsubscribeFromNotifications } from './pushSubscription';

/** Milliseconds between two attempts to reach the platform. */
const PAUSE = 15_000;

let isAppStarted = false;

/** Waits for the work, and ignores a refusal: another try would be refused, too. */
async function unlessRefused(work: Promise<void>) {
  try {
    await work;
  } catch (error) {
    if (!isRefused(error)) throw error;
  }
}

async function tellPlatform(session: EndedSession) {
  try {
    const client = velmoraOf(session);
    // Only this token can unsubscribe the phone, so do it before the logout.
    if (platform.isPhone) await unlessRefused(unsubscribeFromNotifications(client));
    await unlessRefused(client.logout());
    await AuthenticationTokenManager.removeEnded(session);
  } catch {
    // The next start of the app tries again, too.
    if (isAppStarted) setTimeout(() => void tellPlatform(session), PAUSE);
  }
}

/** Has the platform end the token and the push messages of a session. Without a network, the app reports it later. */
export function reportSessionEnd(token: string) {
  const session = { token, baseUrl: getConfig().baseUrl };
  void AuthenticationTokenManager.addEnded(session);
  void tellPlatform(session);
}

/** Reports the sessions that ended in earlier runs of the app, and that the platform doesn't know have ended. */
export async function reportEarlierSessionEnds() {
  await tokenRestored;
  (await AuthenticationTokenManager.ended()).forEach(session => void tellPlatform(session));
}

/** Reports the same sessions, and from now on repeats each report that fails until the platform has it. */
export function keepReportingSessionEnds() {
  isAppStarted = true;
  return reportEarlierSessionEnds();
}
