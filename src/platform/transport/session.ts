import { AuthenticationTokenManager } from './AuthenticationTokenManager';
import { isPrivateUrl } from './config';
import { responseCache } from './responseCache';
import type { Fetch } from './types';

// Sessions have numbers, so that a late answer or a late sign-out can't act on the next customer.
// Being signed out is a session too.

const FIRST_SESSION = 0;

/** In place of the number of one that has ended. */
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

/** Ends the present session. */
export async function clearToken() {
  signOuts += 1;
  held = { session: nextSession(), token: null };
  responseCache.invalidate();
  await AuthenticationTokenManager.remove();
}

const SIGNED_OUT = 'SIGNED_OUT';

/** Whether a request failed because it was never sent. */
export const isHeldBack = (error: unknown) => error instanceof Error && error.message === SIGNED_OUT;

/**
 * For work of several requests, which nothing can cancel. After a sign-out its private ones aren't sent: they would
 * go out in the next customer's name, or be refused and close the page on which that customer signs in.
 */
export function untilSignOut(fetch: Fetch): Fetch {
  const signOutsAtStart = signOuts;
  return (url, options) =>
    signOuts !== signOutsAtStart && isPrivateUrl(url) ? Promise.reject(new Error(SIGNED_OUT)) : fetch(url, options);
}

/** Until this resolves, requests go out without the stored token. A module loads at its first use, so the start waits. */
export const tokenRestored = AuthenticationTokenManager.restore().then(token => {
  if (held.session === FIRST_SESSION && held.token === null) held = { session: FIRST_SESSION, token };
});
