import { AppConfig } from '@/config';
import { helpDeskUrls } from '@/config/endpoints';
import { platform } from '@/config/platform';
import { links } from '@/device/phone/links';
import { fetchCustomerSuccess } from '@/features/account/state';
import { t } from '@/i18n';
import type { FormattedCustomer } from '@/platform';
import { hasErrorSelector } from '@/services/loadingStatus';
import { navigate } from '@/services/navigation';
import { resetCustomerData } from '@/services/store';
import { Toast, toastOutlet } from '@/services/toast';
import { appStore, untilLoaded } from '@test/appStore';
import { neverAnswer } from '@test/neverAnswer';
import '@test/vendors';

import {
  deleteAccount,
  fetchArticles,
  fetchIssues,
  openHelpCentre,
  openHelpTopic,
  searchArticles,
  submitIssue,
  updateIssue,
} from './actions';
import { canUseHelpDeskSelector, credentialSelector, detailSelector, issuesSelector } from './selectors';

const mockPage = { isLeft: false };
jest.mock('@/services/navigation', () => ({
  ...jest.requireActual('@/services/navigation'),
  navigate: jest.fn(),
  pageInFront: () => ({ isLeft: () => mockPage.isLeft }),
  pageOfWork: () => ({ isLeft: () => mockPage.isLeft }),
}));

const PHOTO = { path: 'file:///street.png', mime: 'image/png' };
const fetched = jest.spyOn(globalThis, 'fetch');

/** Answers each request with the body whose key is part of its address. */
const answer = (bodies: Record<string, object | Promise<object>>) =>
  fetched.mockImplementation(async url => {
    const [, body] = Object.entries(bodies).find(([part]) => String(url).includes(part)) ?? [];
    return new Response(JSON.stringify((await body) ?? {}));
  });

const deskRequests = () => fetched.mock.calls.filter(([url]) => String(url).includes('/api/v2/'));

const credentialsSent = () =>
  deskRequests().map(([, init]) => {
    const credential = new Headers(init?.headers).get('Authorization') ?? '';
    return Buffer.from(credential.replace('Basic ', ''), 'base64').toString();
  });

async function storeOf(customer?: Partial<FormattedCustomer>) {
  const store = await appStore();
  if (customer) store.dispatch(fetchCustomerSuccess(customer as FormattedCustomer));
  return store;
}

beforeEach(() => {
  jest.clearAllMocks();
  mockPage.isLeft = false;
  Toast.hide();
  answer({ '/articles.json': { articles: [] } });
  Object.assign(AppConfig, { ZENDESK_API_TOKEN: 'T', FAQ_URLS: helpDeskUrls('https://desk.example') });
});

const inProd = { communityUseCustomerEmail: true };

test.each([
  { when: 'outside prod', config: {}, email: 'zoë@x.my', sent: ['aina@example.com/token:T'] },
  { when: 'for a guest outside prod', config: {}, sent: ['aina@example.com/token:T'] },
  { when: 'in prod', config: inProd, email: 'zoë@x.my', sent: ['zoë@x.my/token:T'] },
  { when: 'for a guest in prod', config: inProd, sent: [] },
  { when: 'without a token', config: { ZENDESK_API_TOKEN: undefined }, email: 'zoë@x.my', sent: [] },
  { when: 'over plain http', config: { FAQ_URLS: helpDeskUrls('http://desk.example') }, sent: [] },
  { when: 'to a false localhost', config: { FAQ_URLS: helpDeskUrls('http://localhost.example') }, sent: [] },
])('the credentials sent $when are $sent, and the load ends', async ({ config, email, sent }) => {
  Object.assign(AppConfig, config);
  const store = await storeOf({ email });
  store.dispatch(fetchArticles());
  await untilLoaded(store, 'fetchArticles');
  expect(credentialsSent()).toEqual(sent);
});

describe('a help desk that refuses the app', () => {
  const refuse = (status: number, headers?: Record<string, string>) =>
    fetched.mockImplementation(async () => new Response('', { status, headers }));

  async function refusedStore() {
    const store = await storeOf({ email: 'ben@x.my' });
    store.dispatch(fetchArticles());
    await untilLoaded(store, 'fetchArticles');
    return { store, canUse: () => canUseHelpDeskSelector(store.getState()) };
  }

  test.each([401, 403])('with %i is left alone until the sign-out', async status => {
    refuse(status);
    const { store, canUse } = await refusedStore();
    expect(canUse()).toBe(false);
    store.dispatch(submitIssue('Topic', 'text'));
    await untilLoaded(store, 'submitIssue');
    expect(deskRequests()).toHaveLength(1);
    expect(toastOutlet.current()?.message).toBe(t('error.helpDeskClosed'));

    store.dispatch(resetCustomerData());
    store.dispatch(fetchCustomerSuccess({ email: 'chen@x.my' } as FormattedCustomer));
    expect(canUse()).toBe(true);
  });

  test.each([
    [{ 'Retry-After': '93' }, 93],
    [undefined, 60],
  ])('with 429 and the headers %j is left alone for %i seconds', async (headers, seconds) => {
    jest.useFakeTimers();
    try {
      refuse(429, headers);
      const { canUse } = await refusedStore();
      await jest.advanceTimersByTimeAsync(seconds * 1000 - 1);
      expect(canUse()).toBe(false);
      await jest.advanceTimersByTimeAsync(1);
      expect(canUse()).toBe(true);
    } finally {
      jest.useRealTimers();
    }
  });

  test.each([400, 404, 500])('with %i is asked again', async status => {
    refuse(status);
    expect((await refusedStore()).canUse()).toBe(true);
  });

  test.each([
    [401, false],
    [403, true],
  ])('with %i leaves a topic to the help centre, and its other pages stay open: %s', async (status, canUse) => {
    refuse(status);
    const store = await storeOf({ email: 'ben@x.my' });
    store.dispatch(openHelpTopic('WALLET'));
    await untilLoaded(store, 'openHelpTopic');
    expect(jest.mocked(navigate).mock.calls).toEqual([['communityCenter', { page: 'home' }]]);
    expect(toastOutlet.current()).toBeNull();
    expect(canUseHelpDeskSelector(store.getState())).toBe(canUse);
  });
});

test.each([
  ['https://desk.example/attachments/token/x/?name=a.png', true],
  ['https://DESK.example/attachments/token/x', true],
  ['http://desk.example/attachments/token/x', false],
  ['https://files.example/attachments/token/x', false],
  ['https://desk.example.evil.test/x', false],
  ['https://desk.example@evil.test/x', false],
  ['https://evil.test/?https://desk.example/', false],
])('the credential goes to the attachment %s: %s', async (url, isGiven) => {
  const store = await storeOf({ email: 'ben@x.my' });
  expect(credentialSelector(store.getState(), url) !== undefined).toBe(isGiven);
});

test("a topic is read with the customer's own address, also outside prod", async () => {
  const store = await storeOf({ email: 'ben@x.my' });
  store.dispatch(openHelpTopic('WALLET'));
  await untilLoaded(store, 'openHelpTopic');
  expect(credentialsSent()).toEqual(['ben@x.my/token:T']);
  expect(navigate).toHaveBeenCalledWith('articlesList', { articles: [] });
});

test('an answer without its list keeps what was loaded', async () => {
  const store = await storeOf();
  for (const body of [{ requests: [{ id: 1 }, { id: '../users' }, null] }, { error: 'no' }]) {
    answer({ requests: body });
    store.dispatch(fetchIssues());
    await untilLoaded(store, 'fetchIssue');
  }
  expect(issuesSelector(store.getState())).toMatchObject([{ id: 1 }]);
  expect(hasErrorSelector(store.getState(), 'fetchIssue')).toBe(true);
});

describe('a list that comes late', () => {
  async function searchSlowly(meanwhile: (store: Awaited<ReturnType<typeof storeOf>>) => unknown) {
    let release = (_: object) => {};
    answer({
      'query=slow': new Promise(resolve => (release = resolve)),
      'query=quick': { results: [{ title: 'quick' }] },
      categories: { articles: [{ title: 'topic' }] },
    });
    const store = await storeOf({ email: 'ben@x.my' });
    store.dispatch(searchArticles('slow'));
    meanwhile(store);
    release({ results: [{ title: 'slow' }] });
    await untilLoaded(store, 'searchArticles');
    await untilLoaded(store, 'openHelpTopic');
    return jest.mocked(navigate).mock.calls.map(([, params]) => params?.articles);
  }

  test.each([
    [searchArticles('quick'), 'quick'],
    [openHelpTopic('PLANS'), 'topic'],
  ])('is dropped for %j', async (action, title) => {
    expect(await searchSlowly(store => store.dispatch(action))).toMatchObject([[{ title }]]);
  });

  test('opens nothing over another page', async () => {
    expect(await searchSlowly(() => (mockPage.isLeft = true))).toEqual([]);
  });
});

test.each([
  [false, [['myIssue']], undefined],
  [true, [], t('HelpCenter.ticketSent')],
])('a ticket whose form was left meanwhile (%s) opens %j', async (isLeft, pages, message) => {
  answer({ 'requests.json': { request: { id: 1 } } });
  const store = await storeOf({ email: 'ben@x.my' });
  store.dispatch(submitIssue('Topic', 'text'));
  mockPage.isLeft = isLeft;
  await untilLoaded(store, 'submitIssue');
  expect(jest.mocked(navigate).mock.calls).toEqual(pages);
  expect(toastOutlet.current()?.message).toBe(message);
});

describe.each([
  {
    action: submitIssue('Topic', 'text', PHOTO),
    key: 'submitIssue',
    name: 'issue_photo_issue_photo.png',
    request: { subject: 'Topic', comment: { body: 'text' } },
    waits: true,
  },
  {
    action: updateIssue(1004, 'text', PHOTO),
    key: 'updateIssue',
    name: 'issue_photo.png',
    request: { comment: { body: 'text' } },
    waits: false,
  },
] as const)('$key with a photo', ({ action, key, name, request, waits }) => {
  const upload = `https://desk.example/api/v2/uploads.json?filename=${name}`;

  async function sendWhere(uploaded: () => Promise<Response>) {
    fetched.mockImplementation(async url =>
      String(url) === upload ? uploaded() : Response.json({ request: { id: 1004 } }),
    );
    const store = await storeOf();
    store.dispatch(action);
    await untilLoaded(store, key);
    return deskRequests().flatMap(([, init]) => (typeof init?.body === 'string' ? [JSON.parse(init.body)] : []));
  }

  test.each([
    ['without a token', () => Response.json({ upload: {} })],
    ['that it is too large', () => new Response('', { status: 413 })],
  ])('goes out without it when the desk answers %s, and the customer is told', async (_, answered) => {
    expect(await sendWhere(async () => answered())).toEqual([{ request }]);
    expect(toastOutlet.current()).toMatchObject({ error: false, message: t('HelpCenter.photo.leftOut') });
  });

  test(`${waits ? 'waits for another try' : 'goes out without it'} when the desk has a fault`, async () => {
    const sent = await sendWhere(async () => Response.json({ error: 'no' }, { status: 500 }));
    expect(sent).toEqual(waits ? [] : [{ request }]);
    expect(toastOutlet.current()?.error).toBe(waits);
  });

  test("isn't sent when no answer comes to the photo", async () => {
    expect(await sendWhere(() => Promise.reject(new TypeError('Failed to fetch')))).toEqual([]);
    expect(toastOutlet.current()).toMatchObject({ error: true, message: t('error.noNetwork') });
    expect(navigate).not.toHaveBeenCalled();
  });
});

test('a sign-on to the help centre that gets no answer leaves no empty tab', async () => {
  jest.replaceProperty(platform, 'os', 'web');
  const tab = { close: jest.fn() };
  jest.spyOn(links, 'reserveTab').mockReturnValueOnce(tab as never);
  fetched.mockRejectedValue(new TypeError('Failed to fetch'));
  const store = await storeOf({ email: 'ben@x.my' });
  store.dispatch(openHelpCentre());
  await untilLoaded(store, 'openHelpCentre');
  expect(tab.close).toHaveBeenCalled();
  expect(toastOutlet.current()?.message).toBe(t('error.noNetwork'));
});

test('no deletion request goes out without the external id', async () => {
  const store = await storeOf({ email: 'ben@x.my' });
  store.dispatch(deleteAccount('Reason', 'text', undefined, 'deleteAccountSuccess'));
  await untilLoaded(store, 'deleteAccount');
  expect(deskRequests()).toEqual([]);
  expect(toastOutlet.current()?.error).toBe(true);
});

test('an accepted reply counts as sent even if the read after it fails', async () => {
  answer({ '1004.json': { request: { id: 1004 } } });
  const store = await storeOf();
  store.dispatch(updateIssue(1004, 'text'));
  await untilLoaded(store, 'updateIssue');
  expect(toastOutlet.current()).toMatchObject({ error: false, message: t('HelpCenter.replySent') });
});

describe('what is sent and gets no answer', () => {
  /**
   * The desk lists `before` copies until something is sent, and then `after` copies. Without a number, the list can't
   * be read.
   */
  function loseAnswer({ before, after }: { before?: number; after?: number }) {
    let copies = before;
    fetched.mockImplementation(async (_, init) => {
      if (init?.method) {
        copies = after;
        throw new TypeError('Failed to fetch');
      }
      if (copies === undefined) return new Response('', { status: 503 });
      const list = Array.from({ length: copies }, (__, id) => ({ id, subject: 'Topic', body: 'text' }));
      return new Response(JSON.stringify({ requests: list, comments: list }));
    });
  }

  test.each([
    ['has arrived', { before: 1, after: 2 }, { error: false, message: t('HelpCenter.ticketSent') }],
    ['has not arrived', { before: 1, after: 1 }, { error: true, message: t('error.noNetwork') }],
    ['may have arrived', { before: 1 }, { isPending: true, message: t('error.ticketUnknown') }],
    ['may have been there before', { after: 1 }, { isPending: true, message: t('error.ticketUnknown') }],
  ])('%s, according to the list of tickets', async (_, lists, toast) => {
    mockPage.isLeft = true;
    loseAnswer(lists);
    const store = await storeOf({ email: 'ben@x.my' });
    store.dispatch(submitIssue('Topic', 'text'));
    await untilLoaded(store, 'submitIssue');
    expect(toastOutlet.current()).toMatchObject(toast);
  });

  test("isn't sent without a connection, and counts as failed", async () => {
    fetched.mockRejectedValue(new TypeError('Failed to fetch'));
    const store = await storeOf({ email: 'ben@x.my' });
    store.dispatch(submitIssue('Topic', 'text'));
    await untilLoaded(store, 'submitIssue');
    expect(toastOutlet.current()).toMatchObject({ error: true, message: t('error.noNetwork') });
  });

  test("isn't sent to a desk that never answers, and the wait ends", async () => {
    jest.useFakeTimers();
    fetched.mockImplementation(neverAnswer);
    const store = await storeOf({ email: 'ben@x.my' });
    store.dispatch(submitIssue('Topic', 'text'));
    await jest.advanceTimersByTimeAsync(60_000);
    jest.useRealTimers();
    await untilLoaded(store, 'submitIssue');
    expect(toastOutlet.current()).toMatchObject({ error: true, message: t('error.unableToJoinServer') });
    expect(fetched.mock.calls.filter(([, init]) => init?.method)).toEqual([]);
  });

  test.each([
    ['is in its conversation', 2, 2, undefined],
    ['is missing there', 1, undefined, t('error.noNetwork')],
  ])('a reply %s', async (_, after, comments, message) => {
    loseAnswer({ before: 1, after });
    const store = await storeOf({ email: 'ben@x.my' });
    store.dispatch(updateIssue(1004, 'text '));
    await untilLoaded(store, 'updateIssue');
    expect(detailSelector(store.getState(), 1004)?.length).toBe(comments);
    expect(toastOutlet.current()?.message).toBe(message);
  });
});
