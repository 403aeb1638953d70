/*
 * Checks how edited names and the chosen order of the lines reach the platform, and what remains
 * of them when a save fails. Most tests hold each save open, change the list meanwhile, and then
 * accept or refuse the saves by position, which shows what goes into the next one. The last test
 * uses the real save with a lost answer instead. `sent` gives the names in the order of the saved
 * list, `shown` those in the order of the dashboard.
 */
import { fetchDashboardData, selectSubscription, visibleSubscriptionsSelector } from '@/features/dashboard/state';
import { velmora } from '@/platform';
import { Toast, toastOutlet } from '@/services/toast';
import { signedInStore, untilLoaded } from '@test/appStore';
import { withLocalPlatform } from '@test/localPlatform';

import { isBeingRenamedSelector } from '..';
import { renameLine } from './saga';

const local = withLocalPlatform();

afterEach(() => jest.restoreAllMocks());

async function withLines() {
  const store = await signedInStore('aina');
  store.dispatch(fetchDashboardData());
  await untilLoaded(store, 'dashboard');
  const [mine, second, tablet] = visibleSubscriptionsSelector(store.getState());
  if (!mine || !second || !tablet) throw new Error('Aina has three lines');
  // A toast left from before would spoil the later checks, which read whichever one is current.
  Toast.hide();
  const shown = () => visibleSubscriptionsSelector(store.getState()).map(({ line }) => line.alias);
  return { store, lines: { mine, second, tablet }, shown };
}

/** Makes each save wait until the test answers it. */
async function withHeldSaves() {
  const answers: { accept: () => void; refuse: (error: unknown) => void }[] = [];
  const save = jest
    .spyOn(velmora, 'changePhoneLinesPreferences')
    .mockImplementation(() => new Promise<void>((accept, refuse) => answers.push({ accept, refuse })));

  return {
    ...(await withLines()),
    sent: () => save.mock.calls.map(([lines]) => lines.map(({ alias }) => alias)),
    namedDevices: () => save.mock.calls.map(([, deviceId]) => deviceId),
    async answerTo(position: number) {
      // The saga reaches a save some steps after the dispatch or the previous answer. Each timeout
      // lets it run on until the save at this position exists.
      while (!answers[position]) await new Promise(resolve => setTimeout(resolve));
      return answers[position];
    },
  };
}

test('saves are sent one after the other, each with the newest list', async () => {
  const { store, lines, sent, answerTo, shown } = await withHeldSaves();
  store.dispatch(renameLine(lines.mine.line, 'Work'));
  const first = await answerTo(0);
  store.dispatch(renameLine(lines.tablet.line, 'Slate'));
  store.dispatch(selectSubscription(lines.second));
  expect(sent()).toEqual([['Work', '']]);
  expect(isBeingRenamedSelector(store.getState(), lines.tablet.line)).toBe(true);
  expect(isBeingRenamedSelector(store.getState(), lines.second.line)).toBe(false);

  first.accept();
  (await answerTo(1)).accept();
  await untilLoaded(store, 'updatePhoneLines');
  // Both changes made during the first save share the second one. The tablet was missing from the
  // first list and is added at its end; choosing the second line then moves that line to the
  // front.
  expect(sent()).toEqual([
    ['Work', ''],
    ['', 'Work', 'Slate'],
  ]);
  expect(shown()).toEqual(['Work', '', 'Slate']);
});

test('a refused name is undone, but not a newer one nor the chosen order', async () => {
  const { store, lines, sent, namedDevices, answerTo, shown } = await withHeldSaves();
  store.dispatch(selectSubscription(lines.second));
  (await answerTo(0)).accept();
  await untilLoaded(store, 'updatePhoneLines');

  store.dispatch(renameLine(lines.mine.line, 'Refused'));
  const refused = await answerTo(1);
  // The refused list doesn't contain the tablet, so undoing its names leaves "Slate" alone. The
  // edited list then differs from what the platform has, which causes the third save.
  store.dispatch(renameLine(lines.tablet.line, 'Slate'));
  refused.refuse(new Response('', { status: 400 }));
  (await answerTo(2)).accept();
  await untilLoaded(store, 'updatePhoneLines');

  expect(sent().at(-1)).toEqual(['', 'Mine', 'Slate']);
  // Choosing a line sends the device along, renaming doesn't.
  expect(namedDevices()).toEqual(['android-preview-installation', undefined, undefined]);
  expect(shown()).toEqual(['Mine', '', 'Slate']);
  expect(toastOutlet.current()?.error).toBe(true);
});

// In both cases the app gets no answer and reads the lines again. If they match the list it sent,
// the save counts as done and no error is shown.
test.each([
  ['has arrived', { delivered: true }, 'Work', false],
  ['has not arrived', {}, 'Mine', true],
])('when no answer comes, a name that %s is shown as the platform has it', async (_, answer, name, isError) => {
  const { store, lines, shown } = await withLines();
  await local.control.answer({ method: 'PATCH', path: 'customerPreference', drop: true, ...answer });
  store.dispatch(renameLine(lines.mine.line, 'Work'));
  await untilLoaded(store, 'updatePhoneLines');
  expect(shown()).toContain(name);
  expect(toastOutlet.current() !== null).toBe(isError);
});
