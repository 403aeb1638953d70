// A store that restores a theme also requests the label files, and the dashboard requests its news from the address of
// `npm start`. Most tests don't wait for these. A failure would be logged after the last test, so the requests get an
// empty answer here at once.
const UNAWAITED = /label_\w+\.json$|^http:\/\/localhost:3000\/content\//;

const realFetch = globalThis.fetch;

globalThis.fetch = async (address, options) =>
  UNAWAITED.test(String(address)) ? new Response('[]') : realFetch(address, options);

export {};
