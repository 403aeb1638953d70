import { runSaga } from 'redux-saga';
import { select } from 'typed-redux-saga';

import { preview } from '@/device/standIns/preview';
import { balanceSelector } from '@/features/account/state';
import { t } from '@/i18n';
import { responseCache, velmora, type FormattedCustomer, type ProductOrder } from '@/platform';
import { HandleErrorService } from '@/services/errors';
import { errorSelector, setError } from '@/services/loadingStatus';
import { Toast, toastOutlet } from '@/services/toast';
import { storeWithLines } from '@test/lines';

import { updateOrder } from './actions';
import { storeEnd, toastSetback, type EndOfOrder, type ErrorMapForOrderState } from './outcome';
import { triggerProductOrderPolling } from './polling';

const FAILED = { title: 'It failed', text: 'Sorry' };
const IN_PROGRESS = { text: 'It is running' };
const map: ErrorMapForOrderState = { key: 'suspendSwapTerminateLine', type: { FAILED, IN_PROGRESS } };

/** The order's state, no order, a failed request, or a state that is sent late. */
type Answer = string | null | Error | { state: string; after: number };

const orderIn = (state: string): ProductOrder => ({ uuid: 'uuid', state, orderItems: [] });

/** Polls a platform that gives these answers in turn, and the last one from then on. */
async function poll(answers: Answer[]) {
  const start = Date.now();
  const askedAt: number[] = [];
  jest.spyOn(velmora, 'getProductOrderBySandBoxUuid').mockImplementation(async () => {
    const answer = answers[Math.min(askedAt.push(Date.now() - start), answers.length) - 1];
    if (answer instanceof Error) throw answer;
    if (!answer) return null;
    if (typeof answer === 'string') return orderIn(answer);
    await new Promise(resolve => setTimeout(resolve, answer.after));
    return orderIn(answer.state);
  });
  const invalidate = jest.spyOn(responseCache, 'invalidate');
  const expectChange = jest.spyOn(responseCache, 'expectChange').mockImplementation();

  const ended = runSaga(storeWithLines(), triggerProductOrderPolling, 'uuid')
    .toPromise()
    .then(outcome => ({ outcome, endedAt: Date.now() - start }));
  await jest.advanceTimersByTimeAsync(60_000);

  return {
    ...(await ended),
    askedAt,
    isCacheEmptied: invalidate.mock.calls.length > 0,
    isChangeExpected: expectChange.mock.calls.length > 0,
  };
}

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

it('reads the returned credits before it reports a failed purchase, even if that is slow', async () => {
  const store = storeWithLines();
  const orderDate = Date.now();
  const order = { orderDate, kind: 'booster', line: null, takesCredits: true } as const;
  store.dispatch(updateOrder(orderDate, { is: 'sent', order }));
  store.dispatch(updateOrder(orderDate, { is: 'accepted', uuid: 'uuid' }));
  jest.spyOn(velmora, 'getProductOrderBySandBoxUuid').mockResolvedValue(orderIn('FAILED'));
  jest.spyOn(velmora, 'getCustomer').mockImplementation(async () => {
    await new Promise(resolve => setTimeout(resolve, 5000));
    return { wallet: { amount: 2000 } } as FormattedCustomer;
  });
  const told = runSaga(store, function* () {
    yield* triggerProductOrderPolling('uuid');
    return yield* select(balanceSelector);
  }).toPromise();
  await jest.advanceTimersByTimeAsync(6000);
  expect(await told).toBe(2000);
});

const LOST = new Error('500');

test.each<[string, Answer[], number[], number, EndOfOrder]>([
  ['completes at once', ['COMPLETED'], [0], 0, 'completed'],
  ['is unknown at first, then fails', [null, 'HELD', 'FAILED'], [0, 2000, 4000], 4000, 'failed'],
  ['never ends', ['HELD'], [0, 2000, 4000, 6000, 8000], 10_000, 'unknown'],
  ["can't be read once", ['IN_PROGRESS', LOST, 'COMPLETED'], [0, 2000, 4000], 4000, 'completed'],
  ["can't be read any more", ['IN_PROGRESS', LOST], [0, 2000, 4000, 6000, 8000], 10_000, 'unknown'],
  ['is answered slowly', [{ state: 'HELD', after: 2500 }], [0, 4500, 9000], 10_000, 'unknown'],
  ['completes in an answer that comes too late', [{ state: 'COMPLETED', after: 10_001 }], [0], 10_000, 'unknown'],
])('an order that %s', async (_, answers, askedAt, endedAt, end) => {
  expect(await poll(answers)).toMatchObject({
    askedAt,
    endedAt,
    outcome: end,
    isCacheEmptied: end !== 'unknown',
    isChangeExpected: end === 'unknown',
  });
});

test.each([
  ['the customer is in another app for a moment', 1500, preview.emit.appState],
  ['the laptop sleeps', 60_000, undefined],
])('an order that completes while %s, where no timer runs, is read once more', async (_, time, tellApp) => {
  const reads = jest.spyOn(velmora, 'getProductOrderBySandBoxUuid').mockResolvedValue(orderIn('IN_PROGRESS'));
  const told = runSaga(storeWithLines(), triggerProductOrderPolling, 'uuid').toPromise();
  await jest.advanceTimersByTimeAsync(9000);
  tellApp?.('background');
  jest.setSystemTime(Date.now() + time);
  reads.mockResolvedValue(orderIn('COMPLETED'));
  tellApp?.('active');
  await jest.advanceTimersByTimeAsync(1000);
  expect(await told).toBe('completed');
});

test('a worker that a sign-out cancels during the wait does nothing more', async () => {
  jest.spyOn(velmora, 'getProductOrderBySandBoxUuid').mockResolvedValue(orderIn('IN_PROGRESS'));
  const tellCustomer = jest.fn();
  const worker = runSaga(storeWithLines(), function* () {
    tellCustomer(yield* triggerProductOrderPolling('uuid'));
  });
  await jest.advanceTimersByTimeAsync(1000);
  worker.cancel();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(tellCustomer).not.toHaveBeenCalled();
});

test.each<[EndOfOrder, unknown, string[] | null]>([
  ['completed', null, null],
  ['failed', FAILED, ['error', t('error.orderFailedTitle')]],
  ['unknown', IN_PROGRESS, ['message', t('error.orderInProgress')]],
])('an order that ends as %s is told on a page or by a toast', async (end, stored, toast) => {
  const store = storeWithLines();
  store.dispatch(setError(map.key, { title: 'From an earlier order' }));
  await runSaga(store, storeEnd, end, map).toPromise();
  expect(errorSelector(store.getState(), map.key)).toEqual(stored);

  toastSetback(end);
  const shown = toastOutlet.current();
  expect(shown && [shown.error ? 'error' : 'message', shown.message]).toEqual(toast);
});

test("a failed read doesn't replace the notice about an order in progress", async () => {
  const failRead = () => HandleErrorService.showToastError({ status: 503 });
  toastSetback((await poll([LOST])).outcome);
  failRead();
  expect(toastOutlet.current()?.message).toBe(t('error.orderInProgress'));

  Toast.hide();
  failRead();
  expect(toastOutlet.current()?.message).toBe(t('error.error500'));
});
