import { platform } from '@/config/platform';
import { createQueue, orElse } from '@/device/outcomes';
import { secureStore } from '@/device/phone/secureStore';
import { storage } from '@/device/phone/storage';

import { parseJson } from '../json';

const TOKEN_KEY = '@vlmr/bearerToken';
const ENDED_KEY = '@vlmr/endedSessions';

/** A session that has ended on this device, but not yet on the platform. */
export interface EndedSession {
  readonly token: string;
  /** The platform that issued the token. The token is never sent to another one. */
  readonly baseUrl: string;
}

const queue = createQueue();

/** Runs one step after the other, or a slow write could bring a removed token back. Returns null if the step fails. */
const inQueue = <Result>(step: () => Promise<Result>) => orElse(null, () => queue.add(step));

/** Keys in the ordinary store, which is deleted with the app. Every start writes at least the first of them. */
const TRACES_OF_A_START = ['root', 'HAS_ALREADY_OPENED_APP'];

/**
 * Removes the token of an earlier installation. An iPhone keeps the secure store when the app is deleted, so the token
 * may belong to the phone's previous owner.
 */
async function forgetEarlierInstallation() {
  const traces = await Promise.all(TRACES_OF_A_START.map(storage.get));
  if (!traces.some(Boolean)) await secureStore.remove(TOKEN_KEY);
}

/** Moves the token into the secure store. Older versions of the app kept it in the ordinary store. */
async function takeOverUnsecuredToken() {
  const token = await storage.get(TOKEN_KEY);
  if (!token) return null;
  await secureStore.set(TOKEN_KEY, token);
  await storage.remove(TOKEN_KEY);
  return token;
}

async function endedSessions() {
  const stored = parseJson(await secureStore.get(ENDED_KEY));
  return Array.isArray(stored) ? (stored as readonly EndedSession[]) : [];
}

/**
 * Keeps the present session's token in the secure store, and the tokens of ended sessions under a key of their own.
 * None of these functions rejects.
 */
export class AuthenticationTokenManager {
  /**
   * Returns the token that the app's last run stored. Call it before this run writes to the ordinary store, because an
   * empty one means that the app is newly installed.
   */
  static async restore() {
    if (platform.os === 'ios') await inQueue(forgetEarlierInstallation);
    return AuthenticationTokenManager.get();
  }

  static get() {
    return inQueue(
      async () => (await secureStore.get(TOKEN_KEY)) ?? (platform.isPhone ? takeOverUnsecuredToken() : null),
    );
  }

  static async set(token: string) {
    await inQueue(() => secureStore.set(TOKEN_KEY, token));
  }

  static async remove() {
    await inQueue(() => Promise.allSettled([secureStore.remove(TOKEN_KEY), storage.remove(TOKEN_KEY)]));
  }

  static async ended() {
    return (await inQueue(endedSessions)) ?? [];
  }

  static async addEnded(session: EndedSession) {
    await inQueue(async () => secureStore.set(ENDED_KEY, JSON.stringify([...(await endedSessions()), session])));
  }

  static async removeEnded({ token }: EndedSession) {
    await inQueue(async () => {
      const others = (await endedSessions()).filter(other => other.token !== token);
      await (others.length > 0 ? secureStore.set(ENDED_KEY, JSON.stringify(others)) : secureStore.remove(ENDED_KEY));
    });
  }
}
