/** How long a request may take, in milliseconds. */
export const PATIENCE = 60_000;
export const PATIENCE_WITH_PICTURE = 300_000;

/** Its message is the key of the text that the customer sees. */
export class NoAnswerInTime extends Error {
  constructor() {
    super('unableToJoinServer');
  }
}

/** Aborts the request of `work` through its signal after that many milliseconds, and throws `NoAnswerInTime`. */
export async function abortAfter<Result>(milliseconds: number, work: (signal: AbortSignal) => Promise<Result>) {
  const request = new AbortController();
  const timer = setTimeout(() => request.abort(), milliseconds);
  try {
    return await work(request.signal);
  } catch (error) {
    // Each HTTP client throws another error for an aborted request.
    throw request.signal.aborted ? new NoAnswerInTime() : error;
  } finally {
    clearTimeout(timer);
  }
}

/** Returns the result of `work`, or null after that many milliseconds. Only the waiting ends; `work` itself goes on. */
export function waitAtMost<Result>(milliseconds: number, work: Promise<Result>) {
  return new Promise<Result | null>((resolve, reject) => {
    const timer = setTimeout(() => resolve(null), milliseconds);
    void work.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
