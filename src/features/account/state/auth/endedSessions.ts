import { platform } from '@/config/platform';
import {
  AuthenticationTokenManager,
  getConfig,
  isRefused,
  tokenRestored,
  velmoraOf,
  type EndedSession,
} from '@/platform';

import { endMessages } from './messages';

/** In milliseconds, between two tries to reach the platform. */
const PAUSE = 15_000;

let isAppStarted = false;

/** What is refused stays so. */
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
    // Without the token nobody could end them.
    if (platform.isPhone) await unlessRefused(endMessages(client));
    await unlessRefused(client.logout());
    await AuthenticationTokenManager.removeEnded(session);
  } catch {
    // The next start tells it, too.
    if (isAppStarted) setTimeout(() => void tellPlatform(session), PAUSE);
  }
}

/** Ends the token and the messages of whoever has signed out. Without a network that is kept for later. */
export function endSession(token: string) {
  const session = { token, baseUrl: getConfig().baseUrl };
  void AuthenticationTokenManager.addEnded(session);
  void tellPlatform(session);
}

/** Those that earlier runs of the app have left. */
export async function endLeftSessions() {
  await tokenRestored;
  (await AuthenticationTokenManager.ended()).forEach(session => void tellPlatform(session));
}

/** From now on, what the platform hasn't heard is told again until it has. */
export function keepEndingSessions() {
  isAppStarted = true;
  return endLeftSessions();
}
