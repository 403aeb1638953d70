import { secureStore } from '@/device/phone/secureStore';
import { storage } from '@/device/phone/storage';
import { platform } from '@/device/platform';

const TOKEN_KEY = '@vlmr/bearerToken';

let lastStep: Promise<unknown> = Promise.resolve();

/** One step after the other, or a slow write could bring a removed token back. A failure gives null. */
function inTurn<Result>(step: () => Promise<Result>) {
  const result = lastStep.then(step).catch(() => null);
  lastStep = result;
  return result;
}

/** Older versions kept the token in the ordinary store. */
async function takeOverUnsecuredToken() {
  const token = await storage.get(TOKEN_KEY);
  if (!token) return null;
  await secureStore.set(TOKEN_KEY, token);
  await storage.remove(TOKEN_KEY);
  return token;
}

/** Keeps the bearer token in the secure store. None of its operations fails. */
export class AuthenticationTokenManager {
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
}
