/*
 * Tests how versions are compared, when the check lets the app go on, and how an early ping is
 * used. The network, the installed version and the dialog are all replaced, so each case is
 * decided by the minimum that the ping names.
 */
import { preview } from '@/device/standIns/preview';
import { callsTo } from '@test/device';

import { appOutdated, checkAppVersion, pingAhead } from './versionCheck';

/** The customer closes each dialog. While one is open, the app shows no other. */
beforeEach(() => void (preview.answers['dialog.show'] = null));

// In the first row 10 is more than 2, although "10" sorts before "2" as text. In the last, the
// minimum merely has one part more, which is enough to count as newer.
it.each([
  ['4.2.1', '4.10.0', true],
  ['4.10.0', '4.9.9', false],
  ['4.2.1', '4.2.1', false],
  ['4.2.1', '4.2', false],
  ['4.2', '4.2.0', true],
])('installed %s against the minimum %s is outdated: %s', (installed, minimum, expected) => {
  expect(appOutdated(installed, minimum)).toBe(expected);
});

// A `minimum` of null is an answer without the header, and undefined is no answer at all. Only the
// latter fails without a dialog.
it.each([
  { when: 'the app is too old', installed: '1.0.0', minimum: '2', passes: false, dialogs: 1 },
  { when: 'the ping names no minimum', installed: '1.0.0', minimum: null, passes: true, dialogs: 0 },
  { when: 'the installed version is unknown', installed: null, minimum: '2', passes: true, dialogs: 0 },
  { when: 'the ping gets no answer', installed: '1.0.0', minimum: undefined, passes: false, dialogs: 0 },
])('when $when the check passes: $passes', async ({ installed, minimum, passes, dialogs }) => {
  preview.answers['app.version'] = installed;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    if (minimum === undefined) throw new TypeError('Failed to fetch');
    // The status is an error on purpose: any answer counts, and only its header is read.
    return new Response(null, { status: 503, headers: minimum ? { 'mobile-app-min-version': minimum } : {} });
  });
  expect(
    await checkAppVersion().then(
      () => true,
      () => false,
    ),
  ).toBe(passes);
  expect(callsTo('dialog.show')).toHaveLength(dialogs);
});

it.each([
  ['counts only for the next check', '2', ['1'], [false, true]],
  ['is sent again if it fails', undefined, ['1'], [true, true]],
])('an early ping %s', async (_, early, later, expected) => {
  preview.answers['app.version'] = '1.0.0';
  const answers = [early, ...later];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    // Gives the answers in order and then repeats the last one for further pings.
    const minimum = answers.length > 1 ? answers.shift() : answers[0];
    if (minimum === undefined) throw new TypeError('Failed to fetch');
    return new Response(null, { headers: { 'mobile-app-min-version': minimum } });
  });
  const passes = () =>
    checkAppVersion().then(
      () => true,
      () => false,
    );
  // Not awaited, so the first check starts while the early ping is still under way and must wait
  // for it. In the first row that check gets "2" and fails, and the second sends its own ping,
  // gets "1" and passes.
  void pingAhead(1000);
  expect([await passes(), await passes()]).toEqual(expected);
});
