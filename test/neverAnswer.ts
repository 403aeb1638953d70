/** Replaces `fetch`. The request gets no answer, and ends only when its caller aborts it. */
export const neverAnswer: typeof fetch = (_, request) =>
  new Promise((_resolve, reject) => request?.signal?.addEventListener('abort', () => reject(new Error('Aborted'))));
