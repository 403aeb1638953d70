import { act, renderHook } from '@testing-library/react-native';
import { runSaga, stdChannel } from 'redux-saga';
import { call } from 'typed-redux-saga';

import { openDialogs } from '@/device/phone/openDialogs';
import { openModals } from '@/device/phone/openModals';
import { preview } from '@/device/standIns/preview';
import { holdPagesWhile } from '@/services/navigation';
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

let shown: string[] = [];
const pass = (time = 1000) => act(() => jest.advanceTimersByTimeAsync(time));

/** Shows a notice as soon as it has its turn. The customer reads it until `isRead` resolves. */
function notify(topic: Topic, text: string = topic, { isReady = Promise.resolve(), isRead = Promise.resolve() } = {}) {
  const show = function* () {
    shown.push(text);
    yield* call(() => isRead);
  };
  return runSaga({ channel: stdChannel() }, inTurn, topic, show, function* () {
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
  shown = [];
});
afterEach(() => jest.useRealTimers());

test('notices show one after the other, in the order of their topics', async () => {
  const isRead = later();
  notify('promotion');
  notify('bankPayment', 'bankPayment', { isRead: isRead.promise });
  await pass();
  expect(shown).toEqual(['bankPayment']);

  notify('rating');
  notify('orderEnd', 'first end');
  notify('orderEnd', 'second end');
  await pass();
  expect(shown).toEqual(['bankPayment']);

  isRead.resolve();
  await pass(2000);
  expect(shown).toEqual(['bankPayment', 'first end', 'second end', 'rating', 'promotion']);
});

test('a notice that is getting ready holds back those of later topics, and no others', async () => {
  const isReady = later();
  notify('orderEnd', 'slow end', { isReady: isReady.promise });
  notify('rating');
  notify('orderEnd', 'quick end');
  await pass();
  expect(shown).toEqual(['quick end']);
  isReady.resolve();
  await pass();
  expect(shown).toEqual(['quick end', 'slow end', 'rating']);
});

test('a cancelled worker gives its turn to the next, and shows nothing if it was still waiting', async () => {
  const showing = notify('orderEnd', 'end', { isRead: new Promise(() => {}) });
  const waiting = notify('bankPayment');
  notify('rating');
  await pass();
  waiting.cancel();
  showing.cancel();
  await pass();
  expect(shown).toEqual(['end', 'rating']);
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
      void openDialogs.show(() => answered.promise);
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
  ['while there is a toast', 'rating', () => (Toast.showFailure('Not done'), Toast.hide)],
])('no notice shows %s, but one does as soon as that has passed', async (_, topic, begin) => {
  const end = begin();
  notify(topic);
  await pass();
  expect(shown).toEqual([]);
  end();
  await pass();
  expect(shown).toEqual([topic]);
});

test('a short pause in a payment does not count as its end', async () => {
  let isPaying = false;
  holdPagesWhile(() => isPaying);
  notify('orderEnd');
  await pass(200);
  isPaying = true;
  await pass();
  expect(shown).toEqual([]);
  isPaying = false;
  notify('orderEnd', 'another');
  await pass();
  expect(shown).toEqual(['orderEnd', 'another']);
});

test('a page has its turn for as long as it wants it', async () => {
  const { result, rerender } = renderHook((isWanted: boolean) => useTurn('promotion', isWanted), {
    initialProps: false,
  });
  await pass();
  expect(result.current).toBe(false);
  rerender(true);
  notify('orderEnd');
  await pass();
  expect([shown, result.current]).toEqual([['orderEnd'], true]);
  notify('rating');
  await pass();
  expect(shown).toEqual(['orderEnd']);
  rerender(false);
  expect(result.current).toBe(false);
  await pass();
  expect(shown).toEqual(['orderEnd', 'rating']);
});
