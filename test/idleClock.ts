import { setTimeout as realTime } from 'node:timers/promises';

const { fetch: send } = globalThis;
let running = 0;

/** Counts a request as running until its whole answer has come, so that the app can then read it without waiting. */
async function countedFetch(...request: Parameters<typeof send>) {
  running += 1;
  try {
    const answer = await send(...request);
    await answer.clone().arrayBuffer();
    return answer;
  } finally {
    running -= 1;
  }
}

/** Use this instead of `waitFor`, which would move the clock on by itself. */
export async function untilTrue(isSo: () => boolean) {
  while (!isSo()) await realTime(1);
}

/**
 * Lets the app's pauses between its requests pass at once. The clock stops while a request is running, so that a slow
 * machine doesn't make a time limit run out.
 */
export function withIdleClock() {
  let isOn = false;
  let ended = Promise.resolve();

  async function run() {
    while (isOn) {
      if (running === 0) await jest.advanceTimersToNextTimerAsync();
      await realTime(1);
    }
  }

  beforeEach(() => {
    globalThis.fetch = countedFetch;
    // The requests need the real versions of these.
    jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'clearImmediate', 'queueMicrotask'] });
    isOn = true;
    ended = run();
  });
  afterEach(async () => {
    isOn = false;
    await ended;
    jest.useRealTimers();
    globalThis.fetch = send;
  });
}
