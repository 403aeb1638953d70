import { AppConfig } from '@/config';
import { abortAfter, PATIENCE, PATIENCE_WITH_PICTURE } from '@/device/timeLimit';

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

/**
 * Parses the body of an answer. If an answer breaks off halfway, Android passes it on as if it were complete, so broken
 * JSON counts as no answer.
 */
function readBody(body: string) {
  const answer = parseJson(body);
  if (answer === null && /^\s*[[{]/.test(body)) throw unreadableAnswer();
  return answer;
}

/** A request body with more characters than this contains a picture. All others are much shorter. */
const LEAST_PICTURE = 100_000;

interface Sender {
  readonly session: number;
  readonly token: string | null;
  /** Set only when the request goes to another platform than the one in the settings. */
  readonly baseUrl?: string;
}

async function send(url: string, options: RequestOptions, sender: Sender = heldSession()) {
  const { session } = sender;
  const { method = 'GET', context, startsSession } = options;
  const body = options.body ? JSON.stringify(options.body) : undefined;
  const newSession = startsSession ? nextSession() : undefined;
  const isForPlatform = isBaseUrl(url, sender.baseUrl);

  return abortAfter(body && body.length > LEAST_PICTURE ? PATIENCE_WITH_PICTURE : PATIENCE, async signal => {
    const response = await fetch(url, {
      method,
      headers: headersFor(options, isForPlatform, sender.token),
      body,
      signal,
      // Otherwise a browser keeps the answer on its disk, even after the customer signs out.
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

    // Read the body before storing the token: a login whose answer can't be read must not sign the customer in.
    const answer = readBody(await response.text());
    const token = isFromPlatform && response.headers.get('Authorization');
    if (token && newSession !== undefined) beginSession(newSession, token);
    else if (token) renewToken(session, token);

    // All readers of a cached answer share one object. Freezing it makes code that changes it fail during development.
    if (AppConfig.env !== 'prod') freezeDeeply(answer);
    return answer;
  });
}

/**
 * Rejects a private request as the platform would, without sending it. Work that goes on after a sign-out may still ask
 * for the customer's records. If the platform refused that, the app would show a guest that her session has ended.
 */
function refuseGuest() {
  const refusal = new Response(null, { status: 401 });
  noteSessionEnd(refusal);
  return Promise.reject(refusal);
}

/** Sends all requests of the client. Those to other hosts get no token, no platform headers and no caching. */
export const fetchAdapter: Fetch = (url, options = {}) => {
  if (!isBaseUrl(url)) return send(url, options);
  if (isPrivateUrl(url) && !heldToken()) return refuseGuest();
  const cached = responseCache.get(url, options);
  if (cached) return cached;
  const request = send(url, options);
  responseCache.cache(request, url, options);
  return request;
};

/** Returns a `fetch` that uses the token of an ended session. Its answers can't change the present session. */
export const fetchForEnded =
  ({ token, baseUrl }: EndedSession): Fetch =>
  (url, options = {}) =>
    send(url, options, { session: ENDED, token, baseUrl });
