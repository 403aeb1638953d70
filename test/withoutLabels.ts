// A store that restores what the test before it has left asks for the label files, by default on the address of
// `npm start`. Their answer would depend on whether that runs, and their failure be logged after the last test.
const DEFAULT_LABELS = /^http:\/\/localhost:3000\/.*label_\w+\.json$/;

const realFetch = globalThis.fetch;

globalThis.fetch = async (address, options) =>
  DEFAULT_LABELS.test(String(address)) ? new Response('null') : realFetch(address, options);

export {};
