// A store that restores what an earlier test left also requests the label files, by default from the address of `npm
// start`. The answer would depend on whether `npm start` is running, and a failure would be logged after the last test.
// So these requests get an empty answer here.
const DEFAULT_LABELS = /^http:\/\/localhost:3000\/.*label_\w+\.json$/;

const realFetch = globalThis.fetch;

globalThis.fetch = async (address, options) =>
  DEFAULT_LABELS.test(String(address)) ? new Response('null') : realFetch(address, options);

export {};
