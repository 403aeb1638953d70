import { setTimeout as realTime } from 'node:timers/promises';

const { fetch: send } = globalThis;
let running = 0;

/** Ends with the whole answer, so that reading it takes no further time. */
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

/** In place of `waitFor`, which would move the clock on by itself. */
export async function untilTrue(isSo: () => boolean) {
  while (!isSo()) await realTime(1);
}

/**
 * The app's pauses between its requests pass at once. While a request is under way the clock stands, so no time limit
 * ends earlier on a slow machine.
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
    // The requests themselves need the rest.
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
