/** In place of `fetch`: the request lasts until whoever has sent it gives it up. */
export const neverAnswer: typeof fetch = (_, request) =>
  new Promise((_resolve, reject) => request?.signal?.addEventListener('abort', () => reject(new Error('Aborted'))));
