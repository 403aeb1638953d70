import { AuthenticationTokenManager } from './AuthenticationTokenManager';
import { responseCache } from './responseCache';

// Sessions have numbers, so that a late answer or a late sign-out can't act on the next customer.
// Being signed out is a session too.

const FIRST_SESSION = 0;

let lastNumber = FIRST_SESSION;
let lastAbandoned = FIRST_SESSION;
let held: { readonly session: number; readonly token: string | null } = { session: FIRST_SESSION, token: null };

export const tokenSession = () => held.session;

export const heldToken = () => held.token;

export const nextSession = () => ++lastNumber;

function hold(session: number, token: string) {
  const isNew = token !== held.token;
  held = { session, token };
  if (!isNew) return;
  responseCache.invalidate();
  void AuthenticationTokenManager.set(token);
}

/** The logins that still wait for their answer will begin no session. */
export function abandonLogins() {
  lastAbandoned = lastNumber;
}

/** The token of a login's answer counts unless a newer session holds one. */
export function beginSession(session: number, token: string) {
  if (session <= lastAbandoned) return;
  if (held.token === null || held.session < session) hold(session, token);
}

/** The token of any other answer counts only while the session of its request lasts. */
export function renewToken(session: number, token: string) {
  if (session === held.session) hold(session, token);
}

/** Ends the present session or, given a number, that one only. */
export async function clearToken(session = held.session) {
  if (session !== held.session) return;
  held = { session: nextSession(), token: null };
  responseCache.invalidate();
  await AuthenticationTokenManager.remove();
}

/** Until this resolves, requests go out without the stored token. A module loads at its first use, so the start waits. */
export const tokenRestored = AuthenticationTokenManager.get().then(token => {
  if (held.session === FIRST_SESSION && held.token === null) held = { session: FIRST_SESSION, token };
});
