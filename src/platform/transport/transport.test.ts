/*
 * Exercises sign-in, token storage, response caching, time limits and host checks against a local
 * platform, mostly through `velmoraApi` and sometimes directly on the transport functions.
 * `local.control` shapes coming answers and counts the requests that really arrived, so a count
 * shows whether the cache or the platform served a read. The held token, the cache and `AppConfig`
 * are module state that the tests share, which is why spies, clocks and endpoints are put back
 * within this file. Cases that depend on a fresh start load the session module again in isolation.
 */
import { AppConfig, platformEndpoints } from '@/config';
import { platform } from '@/config/platform';
import { secureStore } from '@/device/phone/secureStore';
import { storage } from '@/device/phone/storage';
import { preview } from '@/device/standIns/preview';
import { withLocalPlatform } from '@test/localPlatform';
import { neverAnswer } from '@test/neverAnswer';

import { velmoraApi } from '../api';
import { AuthenticationTokenManager, clearToken, fetchAdapter, hostNameOf, platformEvents } from '.';
import { getExpirationTime, responseCache } from './responseCache';
import type * as sessionModule from './session';

type Sessions = typeof sessionModule;

const local = withLocalPlatform();
/**
 * With this context a 401 or 403 still rejects, but `UNAUTHORIZED_REQUEST` isn't emitted, so setup
 * steps don't add to the count in `onRefusal`.
 */
const bypass = { bypassUnauthorizedRequestCheck: true };
const TOKEN_KEY = '@vlmr/bearerToken';

const signInAina = () => velmoraApi.login({ email: 'aina@example.com', password: 'Sample-pass-1' }, bypass);
const signInBen = () => velmoraApi.login({ email: 'ben@example.com', password: 'Sample-pass-2' }, bypass);
/**
 * Asks with a private read, so it shows whose token the client holds. The answer may come from the
 * cache, but storing a different token empties that first.
 */
const signedInAs = async () => (await velmoraApi.fetchLogin())?.email;
const requestCount = async (path: string) => (await local.control.requests(path)).length;

const onRefusal = jest.fn();
platformEvents.on('UNAUTHORIZED_REQUEST', onRefusal);
// Clears only the recorded calls. The listener is registered once for the whole file and stays.
beforeEach(() => onRefusal.mockClear());

describe('sessions', () => {
  it('allow a private read from the sign-in until the token is revoked', async () => {
    // As a guest, the client makes up this 401 itself in `refuseGuest` and sends nothing, so no
    // event could follow even without the bypass.
    await expect(velmoraApi.fetchLogin(bypass)).rejects.toMatchObject({ status: 401 });
    expect(onRefusal).not.toHaveBeenCalled();

    await signInAina();
    expect(await signedInAs()).toBe('aina@example.com');

    await local.control.revokeTokens();
    // Reads another address than `signedInAs` did. The login record has just been cached, so
    // asking for it again wouldn't reach the platform and the revoked token would go unnoticed.
    await expect(velmoraApi.fetchCustomer()).rejects.toMatchObject({ status: 401 });
    expect(onRefusal).toHaveBeenCalledTimes(1);
  });

  // A login is sent under the session held at that moment, and reserving a number for the new
  // session doesn't change that one. The refusal therefore counts as one of the present session.
  // Of the two logins here, only the second emits.
  it('raise the event for a refused login too, unless it bypasses the check', async () => {
    const wrong = { email: 'aina@example.com', password: 'wrong' };
    await expect(velmoraApi.login(wrong, bypass)).rejects.toMatchObject({ status: 401 });
    await expect(velmoraApi.login(wrong)).rejects.toMatchObject({ status: 401 });
    expect(onRefusal).toHaveBeenCalledTimes(1);
  });

  // Each row holds a status and the number of events it causes. A 404 rejects in the same way but
  // says nothing about the token.
  it.each([
    [401, 1],
    [403, 1],
    [404, 0],
  ])('raise the event for a %d %d times', async (status, times) => {
    await signInAina();
    await local.control.answer({ path: '/individual', status });
    await expect(velmoraApi.fetchIndividual()).rejects.toMatchObject({ status });
    expect(onRefusal).toHaveBeenCalledTimes(times);
  });

  it('do not come back with a late answer after the sign-out', async () => {
    await signInAina();
    await local.control.answer({ path: '/individual', delay: 200, renewToken: true });
    const late = velmoraApi.fetchIndividual();
    // Must finish before the late answer is awaited. It replaces the session number, so
    // `renewToken` finds that the answer belongs to another session and drops its token.
    await clearToken();
    await late;
    expect(await AuthenticationTokenManager.get()).toBeNull();
  });

  it('go on with a renewed token', async () => {
    await signInAina();
    const first = await AuthenticationTokenManager.get();
    await local.control.answer({ path: '/individual', renewToken: true });
    await velmoraApi.fetchIndividual();
    const renewed = await AuthenticationTokenManager.get();
    expect(renewed).not.toBe(first);

    // The spy is set only now, so call 0 is the read below. That read does go out, because the
    // renewed token emptied the cache. It has no body, hence no `Accept` or `Content-Type` among
    // the expected headers.
    const send = jest.spyOn(globalThis, 'fetch');
    expect(await signedInAs()).toBe('aina@example.com');
    expect(send.mock.calls[0]?.[1]?.headers).toEqual({
      Authorization: renewed,
      Pragma: 'no-jwt-cookie',
      'Cache-control': 'no-cache',
    });
    send.mockRestore();
  });

  // There is no `clearToken` between the two customers: Ben's login alone moves the session number
  // on. The delays keep three of Aina's answers back until then: a renewed token, a 401 and the
  // logout.
  it("ignore late answers to the previous customer's requests", async () => {
    await signInAina();
    await local.control.answer({ path: '/logout', delay: 400 });
    await local.control.answer({ path: '/individual', delay: 400, renewToken: true });
    await local.control.answer({ path: '/customer/connected', delay: 400, status: 401 });
    // `allSettled`, because the delayed 401 makes one of these reads reject.
    const late = Promise.allSettled([
      velmoraApi.fetchIndividual(),
      velmoraApi.fetchCustomer(),
      velmoraApi.logout(bypass),
    ]);

    await signInBen();
    await late;
    expect(await signedInAs()).toBe('ben@example.com');
    expect(onRefusal).not.toHaveBeenCalled();
  });

  it('belong to the newer of two logins, even if the older one is answered last', async () => {
    await local.control.answer({ path: '/login/jwt', delay: 400 });
    const slow = signInAina();
    // Waits until Aina's login has arrived, so that the delay falls on hers and not on Ben's. If
    // hers has number 5 and his 6, session 6 already holds a token when 5 is answered, and
    // `beginSession` ignores the older one.
    while ((await requestCount('/login/jwt')) === 0);
    await Promise.all([signInBen(), slow]);
    expect(await signedInAs()).toBe('ben@example.com');
  });

  // The third value runs while the stored token is still being read. A sign-out or a login moves
  // the session on from its first number, and `tokenRestored` fills in the stored token only if
  // that number and the null token are unchanged.
  it.each<[string, string | null, (sessions: Sessions) => unknown]>([
    ['nothing', 'Bearer old', () => {}],
    ['a sign-out', null, sessions => sessions.clearToken()],
    ['a login', 'Bearer new', sessions => sessions.beginSession(sessions.nextSession(), 'Bearer new')],
  ])('when %s comes before the stored token, have the token %s', async (_, token, overtake) => {
    await jest.isolateModulesAsync(async () => {
      const device = jest.requireActual<{ preview: typeof preview }>('@/device/standIns/preview');
      device.preview.answers['secureStore.get'] = new Promise(resolve => setTimeout(resolve, 20, 'Bearer old'));
      const sessions = jest.requireActual<Sessions>('./session');
      await Promise.all([overtake(sessions), sessions.tokenRestored]);
      expect(sessions.heldToken()).toBe(token);
    });
  });
});

describe('the stored token', () => {
  // The columns are the system, the traces of an earlier start and the token that survives. Any
  // non-empty string counts as a trace, even '{}'. Android skips the check, so its token stays
  // without one.
  it.each([
    ['ios', {}, null],
    ['ios', { root: '{}' }, 'Bearer old'],
    ['ios', { HAS_ALREADY_OPENED_APP: 'true' }, 'Bearer old'],
    ['android', {}, 'Bearer old'],
  ] as const)('on %s, with %j in the ordinary store, is %s', async (os, traces, token) => {
    jest.replaceProperty(platform, 'os', os);
    await Promise.all(['root', 'HAS_ALREADY_OPENED_APP'].map(storage.remove));
    await Promise.all(Object.entries(traces).map(([key, value]) => storage.set(key, value)));
    await secureStore.set(TOKEN_KEY, 'Bearer old');
    expect(await AuthenticationTokenManager.restore()).toBe(token);
    // Looks into the store itself, since a null from `restore` alone wouldn't prove that the old
    // token was removed.
    expect(await secureStore.get(TOKEN_KEY)).toBe(token);
    jest.restoreAllMocks();
  });

  it('moves from the ordinary store into the secure one', async () => {
    await storage.set(TOKEN_KEY, 'Bearer old');
    expect(await AuthenticationTokenManager.get()).toBe('Bearer old');
    expect([await storage.get(TOKEN_KEY), await secureStore.get(TOKEN_KEY)]).toEqual([null, 'Bearer old']);
  });

  it('is null when the secure store fails', async () => {
    // Both directions fail. The sign-in still resolves, because `hold` doesn't wait for the write
    // and the queue turns a failed step into null.
    preview.answers['secureStore.set'] = preview.answers['secureStore.get'] = new Error('locked');
    await signInAina();
    expect(await AuthenticationTokenManager.get()).toBeNull();
  });
});

describe('the cache', () => {
  it('sends one request for two reads at once, and hands out a frozen answer', async () => {
    const [first, second] = await Promise.all([velmoraApi.fetchProductOfferings(), velmoraApi.fetchProductOfferings()]);
    // The cache stores the promise before the answer arrives, so the second read joins the first
    // request and gets the very same object.
    expect(first).toBe(second);
    expect(Object.isFrozen(first[0]?.productSpecification)).toBe(true);
    expect(await requestCount('/productOffering')).toBe(1);
  });

  it('does not keep a failed read', async () => {
    await local.control.answer({ path: '/productOffering', status: 503 });
    await expect(velmoraApi.fetchProductOfferings()).rejects.toMatchObject({ status: 503 });
    expect(await velmoraApi.fetchProductOfferings()).not.toEqual([]);
  });

  it("does not keep an answer that isn't JSON", async () => {
    // This body doesn't begin like JSON, so the transport resolves to null instead of throwing,
    // and the cache drops the entry. The rejection expected below arises above the transport, in
    // `velmoraApi`.
    await local.control.answer({ path: '/productOffering', status: 200, body: '<html>' });
    await expect(velmoraApi.fetchProductOfferings()).rejects.toThrow();
    expect(await velmoraApi.fetchProductOfferings()).not.toEqual([]);
  });

  it('keeps a newer read when an older one of the same address fails', async () => {
    const url = `${AppConfig.API_URL}/v1/productOffering`;
    // The newer promise takes the entry's place before the older one rejects. `forget` compares
    // entries, not addresses, and so leaves the newer one alone.
    const [older, newer] = [Promise.reject(new Error('lost')), Promise.resolve([])];
    responseCache.cache(older, url, {});
    responseCache.cache(newer, url, {});
    await Promise.allSettled([older, newer]);
    expect(responseCache.get(url, {})).toBe(newer);
  });

  it("keeps the customer's data only briefly while a change is expected, and the price list as usual", async () => {
    await signInAina();
    // A time long ago, so that no other test runs while the change is expected.
    const clock = jest.spyOn(Date, 'now').mockReturnValue(0);
    const before = await requestCount('/login');
    responseCache.expectChange();
    // The change is expected until 900 s. The login is sent at 0, again at 2 because it was kept
    // for 1 s, and at 1000. That last answer is kept for the usual 300 s and still serves 1002,
    // which makes 3 requests. The price list lasts 1800 s and needs only 1.
    for (const seconds of [0, 2, 1000, 1002]) {
      clock.mockReturnValue(seconds * 1000);
      await Promise.all([velmoraApi.fetchLogin(), velmoraApi.fetchProductOfferings()]);
    }
    clock.mockRestore();
    expect([(await requestCount('/login')) - before, await requestCount('/productOffering')]).toEqual([3, 1]);
  });

  it('drops answers from before a fast clock was corrected', async () => {
    // Eight hours fast. Judged by its expiry alone, the answer would live for eight and a half
    // hours after the correction. Its `sentAt` in the future rules it out.
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 8 * 3_600_000);
    await velmoraApi.fetchProductOfferings();
    clock.mockRestore();
    await velmoraApi.fetchProductOfferings();
    expect(await requestCount('/productOffering')).toBe(2);
  });

  it('asks again once the lifetime of an answer is over', async () => {
    const start = Date.now();
    const clock = jest.spyOn(Date, 'now');
    const counts = [];
    // The price list is kept for 30 minutes from when it was sent. The read at 29 doesn't extend
    // that, so the one at 31 sends a second request.
    for (const minutes of [0, 29, 31]) {
      clock.mockReturnValue(start + minutes * 60_000);
      await velmoraApi.fetchProductOfferings();
      counts.push(await requestCount('/productOffering'));
    }
    clock.mockRestore();
    expect(counts).toEqual([1, 1, 2]);
  });

  // At 29 s the waiting answer serves the first reader, which ends its extra time, so the read at
  // 30 s sends request 2. At 31 s the wait is over: that read sends request 2, and its short-lived
  // answer is gone a second later, which makes 3.
  it.each([
    ['29 s', 29, [1, 2]],
    ['31 s', 31, [2, 3]],
  ])('keeps an answer that was read ahead for 30 s and one reader, here after %s', async (_, seconds, expected) => {
    await signInAina();
    const read = () => velmoraApi.fetchResourceDeliveries(bypass);
    const start = Date.now();
    const clock = jest.spyOn(Date, 'now').mockReturnValue(start);
    await velmoraApi.fetchResourceDeliveries({ isAhead: true });
    const counts = [];
    for (const later of [seconds, seconds + 1]) {
      clock.mockReturnValue(start + later * 1000);
      await read();
      counts.push(await requestCount('/resourceDelivery'));
    }
    clock.mockRestore();
    expect(counts).toEqual(expected);
  });

  it("never serves one customer's records to the next", async () => {
    await signInAina();
    await signedInAs();
    await clearToken();
    await expect(velmoraApi.fetchLogin(bypass)).rejects.toMatchObject({ status: 401 });
  });

  it('is emptied by a renewed token', async () => {
    await signInAina();
    await velmoraApi.fetchCustomer();
    await local.control.answer({ path: '/individual', renewToken: true });
    await velmoraApi.fetchIndividual();
    await velmoraApi.fetchCustomer();
    expect(await requestCount('/customer/connected')).toBe(2);
  });

  it('is emptied as soon as a write is sent', async () => {
    await signInAina();
    await velmoraApi.fetchIndividual();
    await local.control.answer({ method: 'PATCH', path: '/customerPreference', delay: 300 });
    // The order matters: sending the write empties the cache at once, so the read after it must go
    // out. The 300 ms delay shows that this doesn't wait for the write to end.
    await Promise.all([velmoraApi.patchCustomerPreference({ language: 'ms' }), velmoraApi.fetchIndividual()]);
    expect(await requestCount('/individual')).toBe(2);
  });

  it('does not keep a read that was sent during a write', async () => {
    await signInAina();
    // The write fails on purpose, as the cache must be emptied after a failure as well: the
    // platform may have carried out the write all the same.
    await local.control.answer({ method: 'PATCH', path: '/customerPreference', delay: 300, status: 500 });
    const write = velmoraApi.patchCustomerPreference({ language: 'ms' }).catch(() => undefined);
    await velmoraApi.fetchIndividual();
    await write;
    await velmoraApi.fetchIndividual();
    expect(await requestCount('/individual')).toBe(2);
  });

  describe.each(['dev', 'devWeb'] as const)('in %s', env => {
    // Later tests need the local platform's usual endpoints again, because `AppConfig` is shared
    // and changed in place.
    afterAll(() => Object.assign(AppConfig, platformEndpoints('dev', local.url)));

    // The base address and the version are cut out first, so '/private/v1/productOffering' is
    // looked up as 'private/productOffering'. Rows given as strings must match the whole path, so
    // a query or a further segment leads to the default of 1 s.
    it.each([
      ['/v1/productOffering', 1800],
      ['/private/v1/productOffering', 300],
      ['/private/v1/productOffering?filters=%7B%7D', 1],
      ['/v1/resource/resourceSpecificationOuid/11', 0.5],
      ['/private/v1/networkBucket/0123456701', 5],
      ['/private/v1/notification/media/TIMELINE', 10],
      ['/private/v1/productOrder/sandBoxUuid/a', 1],
    ])('keeps %s for %d s', (path, seconds) => {
      Object.assign(AppConfig, platformEndpoints(env, local.url));
      expect(getExpirationTime(AppConfig.API_URL + path)).toBe(seconds * 1000);
    });
  });
});

describe('answers', () => {
  it("are null when they aren't JSON", async () => {
    expect(await fetchAdapter(AppConfig.API_PING_URL)).toBeNull();
  });

  it('reject when they break off halfway, and begin no session', async () => {
    const headers = { Authorization: 'Bearer new' };
    // Builds a new `Response` for each call, since a body can be read only once. Such a response
    // has no address of its own, so the client goes by the requested one and would accept the
    // token if the body were readable.
    const send = jest
      .spyOn(globalThis, 'fetch')
      .mockImplementation(async () => new Response('{"ouid": "1", "status', { headers }));
    const ends = await Promise.allSettled([velmoraApi.fetchProductOfferings(), signInAina()]);
    send.mockRestore();
    expect(ends).toMatchObject([
      { reason: { message: 'unableToJoinServer' } },
      { reason: { message: 'unableToJoinServer' } },
    ]);
    expect(await AuthenticationTokenManager.get()).toBeNull();
  });

  it("reject with the client's own error when the network is lost", async () => {
    await local.control.answer({ path: '/productOffering', drop: true, times: 0 });
    await expect(velmoraApi.fetchProductOfferings()).rejects.toMatchObject({ message: 'fetch failed' });
  });
});

// The body of the second row exceeds the 100,000 characters from which a request counts as
// carrying a picture, so it gets the longer limit.
it.each([
  ['a read', 60, undefined],
  ['a body with a picture', 300, { picture: 'a'.repeat(200_000) }],
])('%s waits no longer than %d s', async (_, seconds, body) => {
  jest.useFakeTimers();
  const send = jest.spyOn(globalThis, 'fetch').mockImplementation(neverAnswer);
  const ended = jest.fn();
  fetchAdapter(`${AppConfig.API_URL}/v1/slow`, { method: body && 'POST', body }).catch(ended);
  // Stops one millisecond short of the limit, so that the next step proves the exact moment at
  // which the request is given up.
  await jest.advanceTimersByTimeAsync(seconds * 1000 - 1);
  expect(ended).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(ended).toHaveBeenCalledWith(new Error('unableToJoinServer'));
  send.mockRestore();
  jest.useRealTimers();
});

describe('another host', () => {
  it('gets no token and signs nobody out', async () => {
    await signInAina();
    const send = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(null, { status: 401 }));
    await expect(fetchAdapter('https://maps.example/places')).rejects.toMatchObject({ status: 401 });
    expect(send.mock.calls[0]?.[1]?.headers).toEqual({});
    expect(onRefusal).not.toHaveBeenCalled();
    send.mockRestore();
  });

  it('cannot hand the app a token', async () => {
    await signInAina();
    const own = await AuthenticationTokenManager.get();
    // The body is valid JSON, so the client gets as far as the token and passes it over only
    // because of the host.
    const answer = new Response('{}', { headers: { Authorization: 'Bearer foreign' } });
    const send = jest.spyOn(globalThis, 'fetch').mockResolvedValue(answer);
    await fetchAdapter('https://maps.example/places').finally(() => send.mockRestore());
    expect(await AuthenticationTokenManager.get()).toBe(own);
  });

  // Only the host decides, in lower case and without the port. Whatever stands before an '@' is
  // skipped, but a slash, backslash or question mark ends the host part, so an '@' after one of
  // them has no effect. An address without a scheme has no host and never counts as the
  // platform's.
  it.each([
    ['HTTPS://Platform.example:8443/api', 'platform.example'],
    ['https://platform.example@other.example/', 'other.example'],
    ['https://other.example\\@platform.example/', 'other.example'],
    ['https://other.example?@platform.example', 'other.example'],
    ['http://[::1]:3000/api', '[::1]'],
    ['/api', undefined],
  ])('is recognised by the host name in %s', (url, host) => {
    expect(hostNameOf(url)).toBe(host);
  });
});
