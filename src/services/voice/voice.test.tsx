import { act, renderHook } from '@testing-library/react-native';
import { runSaga, stdChannel } from 'redux-saga';
import { call } from 'typed-redux-saga';

import { openDialogs } from '@/device/phone/openDialogs';
import { preview } from '@/device/standIns/preview';
import { holdPagesWhile } from '@/services/navigation';
import { openModals } from '@/device/phone/openModals';
import { Toast } from '@/services/toast';

import { inTurn, useTurn, waitForNotice, type Topic } from '.';

let storeChanged = () => {};

jest.mock('@/services/store/instance', () => ({
  getStore: () => ({
    subscribe(look: () => void) {
      storeChanged = look;
      return () => {};
    },
    getState: () => ({}),
  }),
}));

let said: string[] = [];
const pass = (time = 1000) => act(() => jest.advanceTimersByTimeAsync(time));

/** Says `words`, which are read for as long as `isRead` takes. */
function speak(topic: Topic, words: string = topic, { isReady = Promise.resolve(), isRead = Promise.resolve() } = {}) {
  const say = function* () {
    said.push(words);
    yield* call(() => isRead);
  };
  return runSaga({ channel: stdChannel() }, inTurn, topic, say, function* () {
    yield* call(() => isReady);
  });
}

function later() {
  let resolve = () => {};
  const promise = new Promise<void>(done => (resolve = done));
  return { promise, resolve };
}

beforeEach(() => {
  jest.useFakeTimers();
  said = [];
});
afterEach(() => jest.useRealTimers());

test('whatever wants to speak does so one after the other, and by its weight', async () => {
  const isRead = later();
  speak('promotion');
  speak('bankPayment', 'bankPayment', { isRead: isRead.promise });
  await pass();
  expect(said).toEqual(['bankPayment']);

  speak('rating');
  speak('orderEnd', 'first end');
  speak('orderEnd', 'second end');
  await pass();
  expect(said).toEqual(['bankPayment']);

  isRead.resolve();
  await pass(2000);
  expect(said).toEqual(['bankPayment', 'first end', 'second end', 'rating', 'promotion']);
});

test('what gets ready to speak already holds back what weighs less, and nothing else', async () => {
  const isReady = later();
  speak('orderEnd', 'slow end', { isReady: isReady.promise });
  speak('rating');
  speak('orderEnd', 'quick end');
  await pass();
  expect(said).toEqual(['quick end']);
  isReady.resolve();
  await pass();
  expect(said).toEqual(['quick end', 'slow end', 'rating']);
});

test('a cancelled worker gives its turn back, and nobody speaks for one that has only waited', async () => {
  const speaking = speak('orderEnd', 'end', { isRead: new Promise(() => {}) });
  const waiting = speak('bankPayment');
  speak('rating');
  await pass();
  waiting.cancel();
  speaking.cancel();
  await pass();
  expect(said).toEqual(['end', 'rating']);
});

const { appState = () => {} } = preview.emit;

test.each<[string, Topic, () => () => void]>([
  ['while the app is away', 'orderEnd', () => (appState('background'), () => appState('active'))],
  ['over a question', 'orderEnd', () => (openModals.mark('question', 'shown'), () => openModals.remove('question'))],
  [
    "over the system's dialog",
    'orderEnd',
    () => {
      const answered = later();
      void openDialogs.until(() => answered.promise);
      return answered.resolve;
    },
  ],
  [
    'over another notice',
    'orderEnd',
    () => {
      waitForNotice(() => true);
      return () => {
        waitForNotice(() => false);
        storeChanged();
      };
    },
  ],
  ['over a toast that tells something', 'rating', () => (Toast.showFailure('Not done'), Toast.hide)],
])('nothing is said %s, but as soon as that has passed', async (_, topic, begin) => {
  const end = begin();
  speak(topic);
  await pass();
  expect(said).toEqual([]);
  end();
  await pass();
  expect(said).toEqual([topic]);
});

test('a moment of rest in a payment is no end of it', async () => {
  let isPaying = false;
  holdPagesWhile(() => isPaying);
  speak('orderEnd');
  await pass(200);
  isPaying = true;
  await pass();
  expect(said).toEqual([]);
  isPaying = false;
  speak('orderEnd', 'another');
  await pass();
  expect(said).toEqual(['orderEnd', 'another']);
});

test('a page has its turn for as long as it wants it', async () => {
  const { result, rerender } = renderHook((isWanted: boolean) => useTurn('promotion', isWanted), {
    initialProps: false,
  });
  await pass();
  expect(result.current).toBe(false);
  rerender(true);
  speak('orderEnd');
  await pass();
  expect([said, result.current]).toEqual([['orderEnd'], true]);
  speak('rating');
  await pass();
  expect(said).toEqual(['orderEnd']);
  rerender(false);
  expect(result.current).toBe(false);
  await pass();
  expect(said).toEqual(['orderEnd', 'rating']);
});
