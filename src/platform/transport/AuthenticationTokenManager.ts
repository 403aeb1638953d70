import { platform } from '@/config/platform';
import { secureStore } from '@/device/phone/secureStore';
import { storage } from '@/device/phone/storage';

import { parseJson } from '../json';

const TOKEN_KEY = '@vlmr/bearerToken';
const ENDED_KEY = '@vlmr/endedSessions';

/** It has ended here, and the platform has yet to hear of it. */
export interface EndedSession {
  readonly token: string;
  /** A token never travels to another platform than the one that gave it. */
  readonly baseUrl: string;
}

let lastStep: Promise<unknown> = Promise.resolve();

/** One step after the other, or a slow write could bring a removed token back. A failure gives null. */
function inTurn<Result>(step: () => Promise<Result>) {
  const result = lastStep.then(step).catch(() => null);
  lastStep = result;
  return result;
}

/** Every start leaves at least the first of these in the ordinary store, which goes with the app. */
const TRACES_OF_A_START = ['root', 'HAS_ALREADY_OPENED_APP'];

/** An iPhone's secure store outlives the app: what a new installation finds there is the last owner's. */
async function forgetEarlierInstallation() {
  const traces = await Promise.all(TRACES_OF_A_START.map(storage.get));
  if (!traces.some(Boolean)) await secureStore.remove(TOKEN_KEY);
}

/** Older versions kept the token in the ordinary store. */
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

/** Keeps the bearer token in the secure store, apart from those of ended sessions. None of its operations fails. */
export class AuthenticationTokenManager {
  /** The token that an earlier start has left. To be asked before this start leaves its own traces. */
  static async restore() {
    if (platform.os === 'ios') await inTurn(forgetEarlierInstallation);
    return AuthenticationTokenManager.get();
  }

  static get() {
    return inTurn(
      async () => (await secureStore.get(TOKEN_KEY)) ?? (platform.isPhone ? takeOverUnsecuredToken() : null),
    );
  }

  static async set(token: string) {
    await inTurn(() => secureStore.set(TOKEN_KEY, token));
  }

  static async remove() {
    await inTurn(() => Promise.allSettled([secureStore.remove(TOKEN_KEY), storage.remove(TOKEN_KEY)]));
  }

  static async ended() {
    return (await inTurn(endedSessions)) ?? [];
  }

  static async addEnded(session: EndedSession) {
    await inTurn(async () => secureStore.set(ENDED_KEY, JSON.stringify([...(await endedSessions()), session])));
  }

  static async removeEnded({ token }: EndedSession) {
    await inTurn(async () => {
      const others = (await endedSessions()).filter(other => other.token !== token);
      await (others.length > 0 ? secureStore.set(ENDED_KEY, JSON.stringify(others)) : secureStore.remove(ENDED_KEY));
    });
  }
}
