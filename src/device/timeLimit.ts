/** How long a request may take, in milliseconds. */
export const PATIENCE = 60_000;
export const PATIENCE_WITH_PICTURE = 300_000;

/** The message is the name of its text. */
export class NoAnswerInTime extends Error {
  constructor() {
    super('unableToJoinServer');
  }
}

/** Gives the work a signal that ends its request when the time is over. The work then fails as without an answer. */
export async function withinTime<Result>(milliseconds: number, work: (signal: AbortSignal) => Promise<Result>) {
  const request = new AbortController();
  const timer = setTimeout(() => request.abort(), milliseconds);
  try {
    return await work(request.signal);
  } catch (error) {
    // Each HTTP client has words of its own for an aborted request.
    throw request.signal.aborted ? new NoAnswerInTime() : error;
  } finally {
    clearTimeout(timer);
  }
}
