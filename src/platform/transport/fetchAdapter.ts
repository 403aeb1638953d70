import { AppConfig } from '@/config';
import { PATIENCE, PATIENCE_WITH_PICTURE, withinTime } from '@/device/timeLimit';

import { learnPlatformTime } from '../clock';
import { parseJson } from '../json';
import type { EndedSession } from './AuthenticationTokenManager';
import { isBaseUrl, isPrivateUrl } from './config';
import { platformEvents } from './events';
import { noteSessionEnd, unreadableAnswer } from './outcomes';
import { responseCache } from './responseCache';
import { beginSession, ENDED, heldSession, heldToken, nextSession, renewToken, tokenSession } from './session';
import type { Fetch, RequestOptions } from './types';

function freezeDeeply(value: unknown) {
  if (typeof value !== 'object' || value === null) return;
  Object.values(value).forEach(freezeDeeply);
  Object.freeze(value);
}

function headersFor({ body, headers }: RequestOptions, isForPlatform: boolean, token: string | null) {
  const platformHeaders = {
    Pragma: 'no-jwt-cookie',
    'Cache-control': 'no-cache',
    ...(token && { Authorization: token }),
  };
  return {
    ...headers,
    ...(body ? { Accept: 'application/json', 'Content-Type': 'application/json' } : undefined),
    ...(isForPlatform && platformHeaders),
  };
}

/** Android gives an answer that was cut off in its middle as if it were whole. */
function readBody(body: string) {
  const answer = parseJson(body);
  if (answer === null && /^\s*[[{]/.test(body)) throw unreadableAnswer();
  return answer;
}

/** In characters. No other body comes near. */
const LEAST_PICTURE = 100_000;

interface Sender {
  readonly session: number;
  readonly token: string | null;
  /** Where it isn't the platform that the app talks to now. */
  readonly baseUrl?: string;
}

async function send(url: string, options: RequestOptions, sender: Sender = heldSession()) {
  const { session } = sender;
  const { method = 'GET', context, startsSession } = options;
  const body = options.body ? JSON.stringify(options.body) : undefined;
  const newSession = startsSession ? nextSession() : undefined;
  const isForPlatform = isBaseUrl(url, sender.baseUrl);

  return withinTime(body && body.length > LEAST_PICTURE ? PATIENCE_WITH_PICTURE : PATIENCE, async signal => {
    const response = await fetch(url, {
      method,
      headers: headersFor(options, isForPlatform, sender.token),
      body,
      signal,
      // A browser would keep the answer on its disk, where it outlives the sign-out.
      ...(isForPlatform && { cache: 'no-store' }),
    });
    const isFromPlatform = isBaseUrl(response.url || url);
    if (isFromPlatform) learnPlatformTime(response.headers.get('Date'));

    if (!response.ok) {
      const isRefusal = isFromPlatform && (response.status === 401 || response.status === 403);
      if (isRefusal && !context?.bypassUnauthorizedRequestCheck && session === tokenSession()) {
        noteSessionEnd(response);
        platformEvents.emit('UNAUTHORIZED_REQUEST');
      }
      throw response;
    }

    // Read before the token is stored: a login without a readable answer has failed, and must not sign the customer in.
    const answer = readBody(await response.text());
    const token = isFromPlatform && response.headers.get('Authorization');
    if (token && newSession !== undefined) beginSession(newSession, token);
    else if (token) renewToken(session, token);

    // Every reader of a cached answer gets the same record, so a change in place must show before a release.
    if (AppConfig.env !== 'prod') freezeDeeply(answer);
    return answer;
  });
}

/**
 * What the platform would answer. Work that outlives a sign-out still asks for the customer's records, and the platform's
 * own refusal would end the session of a guest.
 */
function refuseGuest() {
  const refusal = new Response(null, { status: 401 });
  noteSessionEnd(refusal);
  return Promise.reject(refusal);
}

/** The one road to the platform. Other hosts get no token, no common headers and no caching. */
export const fetchAdapter: Fetch = (url, options = {}) => {
  if (!isBaseUrl(url)) return send(url, options);
  if (isPrivateUrl(url) && !heldToken()) return refuseGuest();
  const cached = responseCache.get(url, options);
  if (cached) return cached;
  const request = send(url, options);
  responseCache.cache(request, url, options);
  return request;
};

/** Speaks for a session that has ended. What is answered can't touch the present one. */
export const fetchForEnded =
  ({ token, baseUrl }: EndedSession): Fetch =>
  (url, options = {}) =>
    send(url, options, { session: ENDED, token, baseUrl });
