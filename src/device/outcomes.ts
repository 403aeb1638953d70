// A vendor's call may throw at once or reject later. These functions treat both alike.

export async function orElse<Answer>(fallback: Answer, call: () => Answer | Promise<Answer>): Promise<Answer> {
  try {
    return await call();
  } catch {
    return fallback;
  }
}

export const ignoringFailure = (call: () => unknown): void => void orElse(undefined, call);

/** Runs asynchronous calls one after the other. If one fails, the next still runs. */
export function createQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return {
    add<Result>(work: () => Promise<Result>) {
      const result = last.then(work);
      last = orElse(undefined, () => result);
      return result;
    },
  };
}

export function readOrNull(read: () => string | null | undefined): string | null {
  try {
    return read() || null;
  } catch {
    return null;
  }
}
