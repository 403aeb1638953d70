import { AppConfig } from '@/config';

import type * as Platform from '.';

const NOON = Date.parse('2027-03-10T12:00:00Z');
const SECOND = 1000;
const HOUR = 3_600_000;

const phone = jest.spyOn(Date, 'now');
const network = jest.spyOn(globalThis, 'fetch');

let platform: typeof Platform;

/** Makes the app forget what it has learned about the platform's time. */
beforeEach(() => jest.isolateModules(() => void (platform = jest.requireActual('.'))));

/** Lets an answer arrive while the phone's clock shows `phoneTime`. */
async function answer(
  phoneTime: number,
  platformTime?: number,
  { status = 200, url = `${AppConfig.API_URL}/v1/a` } = {},
) {
  phone.mockReturnValue(phoneTime);
  const headers = platformTime === undefined ? undefined : { Date: new Date(platformTime).toUTCString() };
  network.mockResolvedValue(new Response('[]', { status, headers }));
  await platform.fetchAdapter(url, { noCache: true }).catch(() => undefined);
}

it("is the phone's time until the platform answers", async () => {
  await answer(NOON);
  await answer(NOON, NOON + HOUR, { url: 'https://maps.example/places' });
  expect(platform.platformNow()).toBe(NOON);
});

it.each([
  ['2 s slow', -2 * SECOND, 200],
  ['8 h fast', 8 * HOUR, 404],
  ['8 h slow', -8 * HOUR, 200],
  ['right', 0, 401],
])("is the platform's time when the phone's clock is %s", async (_, error, status) => {
  await answer(NOON + error, NOON, { status });
  phone.mockReturnValue(NOON + error + 5 * SECOND);
  expect(platform.platformNow()).toBe(NOON + 5 * SECOND);
});

it("is not turned back by a slower answer, but follows a correction of the phone's clock", async () => {
  await answer(NOON, NOON);
  await answer(NOON + 4 * SECOND, NOON + SECOND);
  expect(platform.platformNow()).toBe(NOON + 4 * SECOND);
  for (const error of [-HOUR, HOUR, 0]) {
    await answer(NOON + error, NOON);
    expect(platform.platformNow()).toBe(NOON);
  }
});

it("doesn't go back with the phone's clock, and runs on after the next answer", async () => {
  await answer(NOON + HOUR, NOON);
  phone.mockReturnValue(NOON - 24 * HOUR);
  expect(platform.platformNow()).toBe(NOON);
  await answer(NOON - 24 * HOUR, NOON + SECOND);
  phone.mockReturnValue(NOON - 24 * HOUR + SECOND);
  expect(platform.platformNow()).toBe(NOON + 2 * SECOND);
});

it('counts a record that begins or ends within the second of the answer as begun or ended', async () => {
  const { hasEnded, isAvailableForDate } = platform;
  await answer(NOON - 2 * SECOND, NOON);
  const justNow = NOON + 900;
  expect([hasEnded({ endDateTime: justNow }), isAvailableForDate({ startDateTime: justNow })]).toEqual([true, true]);
  const later = NOON + SECOND;
  expect([hasEnded({ endDateTime: later }), isAvailableForDate({ startDateTime: later })]).toEqual([false, false]);
});
