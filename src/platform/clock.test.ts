import { AppConfig } from '@/config';

import { fetchAdapter, hasEnded, isAvailableForDate, platformNow } from '.';

const NOON = Date.parse('2027-03-10T12:00:00Z');
const SECOND = 1000;
const HOUR = 3_600_000;

const phone = jest.spyOn(Date, 'now');
const network = jest.spyOn(globalThis, 'fetch');

/** Lets an answer arrive while the phone's clock shows `phoneTime`. */
async function answer(
  phoneTime: number,
  platformTime?: number,
  { status = 200, url = `${AppConfig.API_URL}/v1/a` } = {},
) {
  phone.mockReturnValue(phoneTime);
  const headers = platformTime === undefined ? undefined : { Date: new Date(platformTime).toUTCString() };
  network.mockResolvedValue(new Response('[]', { status, headers }));
  await fetchAdapter(url, { noCache: true }).catch(() => undefined);
}

it("is the phone's time until the platform answers", async () => {
  await answer(NOON);
  await answer(NOON, NOON + HOUR, { url: 'https://maps.example/places' });
  expect(platformNow()).toBe(NOON);
});

it.each([
  ['2 s slow', -2 * SECOND, 200],
  ['8 h fast', 8 * HOUR, 404],
  ['8 h slow', -8 * HOUR, 200],
  ['right', 0, 401],
])("is the platform's time when the phone's clock is %s", async (_, error, status) => {
  const dayLater = platformNow() + 24 * HOUR;
  await answer(dayLater + error, dayLater, { status });
  phone.mockReturnValue(dayLater + error + 5 * SECOND);
  expect(platformNow()).toBe(dayLater + 5 * SECOND);
});

it("is not turned back by a slower answer, but follows a correction of the phone's clock", async () => {
  const start = platformNow() + 24 * HOUR;
  await answer(start, start);
  await answer(start + 4 * SECOND, start + SECOND);
  expect(platformNow()).toBe(start + 4 * SECOND);
  for (const error of [-HOUR, HOUR, 0]) {
    await answer(start + error, start);
    expect(platformNow()).toBe(start);
  }
});

it('counts a record that begins or ends within the second of the answer as begun or ended', async () => {
  await answer(NOON - 2 * SECOND, NOON);
  const justNow = NOON + 900;
  expect([hasEnded({ endDateTime: justNow }), isAvailableForDate({ startDateTime: justNow })]).toEqual([true, true]);
  const later = NOON + SECOND;
  expect([hasEnded({ endDateTime: later }), isAvailableForDate({ startDateTime: later })]).toEqual([false, false]);
});
