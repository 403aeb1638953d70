import { waitFor } from '@testing-library/react-native';

import { AppConfig } from '@/config';
import { preview } from '@/device/standIns/preview';
import { clearToken } from '@/platform';
import { beginSession, nextSession } from '@/platform/transport/session';
import { callsTo } from '@test/device';
import { neverAnswer } from '@test/neverAnswer';

import {
  fetchHelpCentreAddress,
  fetchZendeskUrl,
  leaveChat,
  leaveForgottenHelpCentre,
  loginAndShowZendeskChat,
  openChat,
} from '.';

const answerWith = (body: string, status = 200) =>
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(body, { status }));

const chatCalls = () => preview.calls.filter(({ name }) => name.startsWith('chat.')).map(({ name }) => name);

beforeEach(() => beginSession(nextSession(), 'Bearer abc'));
afterEach(() => jest.restoreAllMocks());
afterEach(leaveChat);

test('the chat opens in the name of the customer', async () => {
  const fetched = answerWith('{"jwtToken":"chat-token"}');
  await loginAndShowZendeskChat();
  expect(fetched).toHaveBeenCalledWith('http://localhost:3000/api/v1/zendesk/login/noredirect?channel=messaging', {
    headers: { Authorization: 'Bearer abc', Pragma: 'no-jwt-cookie' },
    cache: 'no-store',
    signal: expect.any(AbortSignal),
  });
  expect(chatCalls()).toEqual(['chat.loginUser', 'chat.show']);
  expect(callsTo('chat.loginUser')).toEqual([['chat-token']]);
});

test('it opens for a guest when the platform refuses, and sends no request when nobody is signed in', async () => {
  const fetched = answerWith('{}', 401);
  await loginAndShowZendeskChat();
  await clearToken();
  await loginAndShowZendeskChat();
  expect(fetched).toHaveBeenCalledTimes(1);
  expect(chatCalls()).toEqual(['chat.show', 'chat.show']);
});

test.each([
  ['an answer that is not JSON', '<html>', undefined],
  ['a refused login', '{"jwtToken":"old"}', new Error('refused')],
])('it stays closed after %s', async (_, body, login) => {
  answerWith(body);
  preview.answers['chat.loginUser'] = login;
  await expect(loginAndShowZendeskChat()).rejects.toBeDefined();
  expect(callsTo('chat.show')).toEqual([]);
});

test('the customer is told when it cannot open without a network', async () => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
  await openChat();
  const text = 'Unable to open live chat. Please try again.';
  expect(callsTo('dialog.show')).toEqual([[expect.objectContaining({ text })]]);
});

test('an expired token is renewed once, even if the chat was opened twice and refuses it twice', async () => {
  const fetched = answerWith('{"jwtToken":"first"}');
  await Promise.all([loginAndShowZendeskChat(), loginAndShowZendeskChat()]);

  answerWith('{"jwtToken":"second"}');
  preview.emit.chatTokenRefused?.();
  preview.emit.chatTokenRefused?.();
  await waitFor(() => expect(callsTo('chat.loginUser')).toEqual([['first'], ['first'], ['second']]));
  expect(fetched).toHaveBeenCalledTimes(3);

  preview.emit.chatTokenRefused?.();
  await waitFor(() => expect(callsTo('chat.loginUser')).toHaveLength(4));
});

test('a token that comes after the sign-out logs nobody in', async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    await clearToken();
    return new Response('{"jwtToken":"late"}');
  });
  await loginAndShowZendeskChat();
  expect(callsTo('chat.loginUser')).toEqual([]);
});

test('a login that ends after the sign-out is undone', async () => {
  answerWith('{"jwtToken":"chat-token"}');
  let endLogin = () => {};
  preview.answers['chat.loginUser'] = new Promise<void>(resolve => (endLogin = resolve));
  const opened = loginAndShowZendeskChat();
  await waitFor(() => expect(callsTo('chat.loginUser')).toHaveLength(1));
  await clearToken();
  endLogin();
  await opened;
  expect(chatCalls()).toEqual(['chat.loginUser', 'chat.logoutUser', 'chat.show']);
});

test('a guest never sees the chat of a customer whose logout has failed', async () => {
  answerWith('{"jwtToken":"chat-token"}');
  await loginAndShowZendeskChat();
  await clearToken();
  preview.answers['chat.logoutUser'] = new Error('no network');
  await expect(leaveChat()).rejects.toThrow();
  await expect(loginAndShowZendeskChat()).rejects.toThrow();
  expect(callsTo('chat.show')).toHaveLength(1);

  delete preview.answers['chat.logoutUser'];
  await loginAndShowZendeskChat();
  await loginAndShowZendeskChat();
  expect(chatCalls().slice(-3)).toEqual(['chat.logoutUser', 'chat.show', 'chat.show']);
});

test.each([
  ['{"redirectUrl":"https://help.example/hc"}', 'https://help.example/hc'],
  ['{}', undefined],
])('reads the sign-on address from %s', async (body, address) => {
  answerWith(body);
  expect(await fetchZendeskUrl('Bearer abc')).toBe(address);
});

test('the next start signs out of the help centre, and tries again at each start until that works', async () => {
  const fetched = answerWith('{"redirectUrl":"https://desk.example/in"}');
  await leaveForgottenHelpCentre();
  fetched.mockClear();

  await fetchZendeskUrl('Bearer abc');
  fetched.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  await expect(leaveForgottenHelpCentre()).rejects.toBeDefined();
  await leaveForgottenHelpCentre();
  // There is nothing left to end.
  await leaveForgottenHelpCentre();
  expect(fetched.mock.calls.filter(([url]) => url === AppConfig.ZENDESK_LOGOUT_URL)).toHaveLength(2);
});

test('a guest gets the help centre only after the last customer is signed out there', async () => {
  const fetched = answerWith('{"redirectUrl":"https://desk.example/in"}');
  await fetchHelpCentreAddress();
  // The customer signed out without a network, so she is still signed in at the help centre.
  await clearToken();

  jest.useFakeTimers();
  fetched.mockImplementation(async (url, request) =>
    url === AppConfig.ZENDESK_LOGOUT_URL ? neverAnswer(url, request) : new Response('{}', { status: 401 }),
  );
  const refused = expect(fetchHelpCentreAddress()).rejects.toThrow('unableToJoinServer');
  await jest.advanceTimersByTimeAsync(60_000);
  jest.useRealTimers();
  await refused;

  answerWith('{}', 401);
  expect(await fetchHelpCentreAddress()).toBeUndefined();
  expect(fetched).toHaveBeenLastCalledWith(AppConfig.ZENDESK_LOGOUT_URL, expect.anything());
});
