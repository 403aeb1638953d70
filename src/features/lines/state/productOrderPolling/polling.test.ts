/*
 * Runs the polling saga with fake timers against scripted answers, and checks when it asks, when
 * and how it ends, and what the customer is told. `poll` does the work for the tests: it stores an
 * earlier error, starts the saga, moves the clock past the time limit and gathers the results in
 * one object. The first table covers timing and the response cache, the second the stored error
 * and the toast for each combination of answer, map and notice. The last tests cover later read
 * errors and the wallet, which has its own rules.
 */
import { runSaga } from 'redux-saga';

import { t } from '@/i18n';
import { responseCache, velmora, type ProductOrder } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { errorSelector, setError } from '@/services/loadingStatus';
import { navigate } from '@/services/navigation';
import { Toast, toastOutlet } from '@/services/toast';
import { storeWithLines } from '@test/lines';

import type { ErrorMapForOrderState } from './outcome';
import { triggerProductOrderPolling, type OrderEnd } from './saga';

jest.mock('@/services/navigation', () => ({ ...jest.requireActual('@/services/navigation'), navigate: jest.fn() }));

const FAILED = { title: 'It failed', text: 'Sorry' };
const IN_PROGRESS = { text: 'It is running' };
const EARLIER = { title: 'From an earlier order' };
const lineMap: ErrorMapForOrderState = { key: 'suspendSwapTerminateLine', type: { FAILED, IN_PROGRESS } };
const walletMap: ErrorMapForOrderState = { ...lineMap, key: 'addMoney' };
/**
 * Has a key but no texts, so an order that fails stores null and its toast falls back to the
 * general message.
 */
const emptyMap: ErrorMapForOrderState = { ...lineMap, type: {} };

/** A state, no order, a failing request, or a state that takes its time. */
type Answer = string | null | Error | { state: string; after: number };

const orderIn = (state: string): ProductOrder => ({ uuid: 'uuid', state, orderItems: [] });

/** Polls a platform that gives these answers in turn, and the last one from then on. */
async function poll(answers: Answer[], errorMap?: ErrorMapForOrderState | null, notify?: boolean) {
  const start = Date.now();
  const askedAt: number[] = [];
  jest.spyOn(velmora, 'getProductOrderBySandBoxUuid').mockImplementation(async () => {
    // `push` returns the number of requests so far, which picks the answer and records the time in
    // one step. With two answers, the fourth request gives min(4, 2) - 1 = 1, so the last answer
    // repeats.
    const answer = answers[Math.min(askedAt.push(Date.now() - start), answers.length) - 1];
    if (answer instanceof Error) throw answer;
    if (!answer) return null;
    if (typeof answer === 'string') return orderIn(answer);
    await new Promise(resolve => setTimeout(resolve, answer.after));
    return orderIn(answer.state);
  });
  const invalidate = jest.spyOn(responseCache, 'invalidate');
  const expectChange = jest.spyOn(responseCache, 'expectChange').mockImplementation();

  const key = errorMap?.key ?? lineMap.key;
  const store = storeWithLines();
  // Shows whether the saga left the stored error alone, since a cleared one would read as null.
  store.dispatch(setError(key, EARLIER));

  // The promise isn't awaited yet: the saga waits on fake timers, so it can't end until the clock
  // is moved below.
  const ended = runSaga(store, triggerProductOrderPolling, 'uuid', errorMap, notify)
    .toPromise()
    .then(outcome => ({ outcome, endedAt: Date.now() - start }));
  await jest.advanceTimersByTimeAsync(60_000);

  const toast = toastOutlet.current();
  return {
    ...(await ended),
    askedAt,
    stored: errorSelector(store.getState(), key),
    toast: toast && [toast.error ? 'error' : 'message', toast.message],
    isCacheEmptied: invalidate.mock.calls.length > 0,
    isChangeExpected: expectChange.mock.calls.length > 0,
  };
}

// The fake timers also replace `Date`, so they must be in place before `poll` notes its start.
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'info').mockImplementation();
  Toast.hide();
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
  jest.useRealTimers();
});

const LOST = new Error('500');

// The next request comes 2000 ms after an answer, and polling gives up at 10,000 ms. With answers
// that take 2500 ms, requests go out at 0, 2500 + 2000 = 4500 and 7000 + 2000 = 9000; the third
// answer would come at 11,500, too late. A failed request doesn't end the polling.
test.each<[string, Answer[], number[], number, OrderEnd['end']]>([
  ['completes at once', ['COMPLETED'], [0], 0, 'completed'],
  ['is unknown at first, then fails', [null, 'HELD', 'FAILED'], [0, 2000, 4000], 4000, 'failed'],
  ['never ends', ['HELD'], [0, 2000, 4000, 6000, 8000], 10_000, 'unknown'],
  ['is lost from sight for a moment', ['IN_PROGRESS', LOST, 'COMPLETED'], [0, 2000, 4000], 4000, 'completed'],
  ['is lost from sight', ['IN_PROGRESS', LOST], [0, 2000, 4000, 6000, 8000], 10_000, 'unknown'],
  ['is answered slowly', [{ state: 'HELD', after: 2500 }], [0, 4500, 9000], 10_000, 'unknown'],
  ['completes in an answer that comes too late', [{ state: 'COMPLETED', after: 10_001 }], [0], 10_000, 'unknown'],
])('an order that %s', async (_, answers, askedAt, endedAt, end) => {
  // A known end empties the cache. With an unknown one the order may still take effect, so the
  // cache is told to expect a change instead.
  expect(await poll(answers, lineMap)).toMatchObject({
    askedAt,
    endedAt,
    outcome: end === 'completed' ? { end, order: orderIn('COMPLETED') } : { end },
    isCacheEmptied: end !== 'unknown',
    isChangeExpected: end === 'unknown',
  });
});

// HELD, no order and a failed request are all treated as in progress. A toast prefers the title to
// the text, hence "It failed" and not "Sorry". With a notice, a completed order leaves the earlier
// error in place, while without one it clears it.
test.each<[Answer, string, ErrorMapForOrderState | null, boolean, unknown, string[] | null]>([
  ['COMPLETED', 'a map', lineMap, false, null, null],
  ['FAILED', 'a map', lineMap, false, FAILED, null],
  ['IN_PROGRESS', 'a map', lineMap, false, IN_PROGRESS, null],
  ['HELD', 'a map', lineMap, false, IN_PROGRESS, null],
  [null, 'a map', lineMap, false, IN_PROGRESS, null],
  [LOST, 'a map', lineMap, false, IN_PROGRESS, null],
  ['COMPLETED', 'a map and a notice', lineMap, true, EARLIER, null],
  ['FAILED', 'a map and a notice', lineMap, true, FAILED, ['error', 'It failed']],
  [LOST, 'a map and a notice', lineMap, true, IN_PROGRESS, ['message', 'It is running']],
  ['FAILED', 'an empty map and a notice', emptyMap, true, null, ['error', t('error.orderFailedTitle')]],
  ['COMPLETED', 'no map', null, false, EARLIER, null],
  ['FAILED', 'no map', null, false, EARLIER, ['error', t('error.orderFailedTitle')]],
  [LOST, 'no map', null, false, EARLIER, ['message', t('error.orderInProgress')]],
])('%s with %s', async (answer, ...[, errorMap, notify, stored, toast]) => {
  expect(await poll([answer], errorMap, notify)).toMatchObject({ stored, toast });
  expect(navigate).not.toHaveBeenCalled();
});

// The order's notice matters more than the failed read that follows it, so the 503 mustn't replace
// it. Once the notice is hidden, the same error is shown.
test('the reads that fail after an order was lost from sight leave its notice standing', async () => {
  const failRead = () => HandleErrorService.showToastError({ status: 503 });
  await poll([LOST]);
  failRead();
  expect(toastOutlet.current()?.message).toBe(t('error.orderInProgress'));

  Toast.hide();
  failRead();
  expect(toastOutlet.current()?.message).toBe(t('error.error500'));
});

// For this key the notice flag has no effect: a failure opens a page of its own, and an unknown
// end is just stored.
test.each<[Answer, unknown, string[][]]>([
  ['FAILED', FAILED, [['cardRegistrationIssue']]],
  [LOST, IN_PROGRESS, []],
])('adding money that ends in %s shows no toast', async (answer, stored, routes) => {
  expect(await poll([answer], walletMap, true)).toMatchObject({ stored, toast: null });
  expect(jest.mocked(navigate).mock.calls).toEqual(routes);
});
