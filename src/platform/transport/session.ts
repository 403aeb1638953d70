import { AuthenticationTokenManager } from './AuthenticationTokenManager';
import { isPrivateUrl } from './config';
import { responseCache } from './responseCache';
import type { Fetch } from './types';

// Each session has a number, so that a late answer to one customer's request can't change the next customer's session.
// The time in which no customer is signed in counts as a session too.

const FIRST_SESSION = 0;

/** The number used for requests of a session that has ended. It never equals the present session's number. */
export const ENDED = -1;

let lastNumber = FIRST_SESSION;
let lastAbandoned = FIRST_SESSION;
let signOuts = 0;
let held: { readonly session: number; readonly token: string | null } = { session: FIRST_SESSION, token: null };

export const heldSession = () => held;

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

/** Keeps logins that still wait for their answer from beginning a session. */
export function abandonLogins() {
  lastAbandoned = lastNumber;
}

/** Stores the token that a login returned, unless a newer session already has one. */
export function beginSession(session: number, token: string) {
  if (session <= lastAbandoned) return;
  if (held.token === null || held.session < session) hold(session, token);
}

/** Stores the new token that any other answer brought, if its request belongs to the present session. */
export function renewToken(session: number, token: string) {
  if (session === held.session) hold(session, token);
}

/** Ends the present session. */
export async function clearToken() {
  signOuts += 1;
  held = { session: nextSession(), token: null };
  responseCache.invalidate();
  await AuthenticationTokenManager.remove();
}

const SIGNED_OUT = 'SIGNED_OUT';

/** Whether `untilSignOut` rejected a request without sending it. */
export const isHeldBack = (error: unknown) => error instanceof Error && error.message === SIGNED_OUT;

/**
 * Returns a `fetch` for work that sends several requests and can't be cancelled. After a sign-out it rejects private
 * requests instead of sending them. Otherwise they would go out in the next customer's name, or the platform would
 * refuse them and the app would close the page on which the next customer signs in.
 */
export function untilSignOut(fetch: Fetch): Fetch {
  const signOutsAtStart = signOuts;
  return (url, options) =>
    signOuts !== signOutsAtStart && isPrivateUrl(url) ? Promise.reject(new Error(SIGNED_OUT)) : fetch(url, options);
}

/** Resolves once the stored token has been read. Requests that are sent earlier go out without it. */
export const tokenRestored = AuthenticationTokenManager.restore().then(token => {
  if (held.session === FIRST_SESSION && held.token === null) held = { session: FIRST_SESSION, token };
});
