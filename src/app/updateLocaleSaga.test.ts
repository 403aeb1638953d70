import { callsTo } from '@test/device';

import { storage } from '@/device/phone/storage';
import { preview } from '@/device/standIns/preview';
import { fetchCustomerSuccess } from '@/features/account/state';
import { fetchDashboardContentData } from '@/features/dashboard/state';
import { applyLanguage, localeSelector, t, updateLocale } from '@/i18n';
import { velmora } from '@/platform';
import { isLoadingSelector } from '@/services/loadingStatus';
import { Toast, toastOutlet } from '@/services/toast';

import { createAppStore } from './store';

async function chooseMalay({ isSignedIn }: { isSignedIn: boolean }) {
  const { store } = createAppStore();
  // Lets the store finish reading its stored state before the first action.
  await jest.advanceTimersByTimeAsync(10);
  // A stored customer is what the saga takes as signed in. The action is built by hand and carries
  // the customer beside its type.
  if (isSignedIn) store.dispatch({ type: fetchCustomerSuccess.type, customer: { ouid: '1' } });
  store.dispatch(updateLocale('ms'));
  return store;
}

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(velmora, 'updateLocale').mockResolvedValue();
  await storage.remove('root');
  // The current language is held outside the store, so a new store alone wouldn't bring English
  // back.
  applyLanguage('en');
  Toast.hide();
});

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

// The platform is told of the language only for a signed-in customer. The second row expects no
// call at all.
it.each([
  [true, [[{ language: 'ms', deviceId: 'android-preview-installation' }]]],
  [false, []],
])('covers the app and restarts it a second later (signed in: %s)', async (isSignedIn, sent) => {
  const store = await chooseMalay({ isSignedIn });
  await jest.advanceTimersByTimeAsync(999);
  expect(jest.mocked(velmora.updateLocale).mock.calls).toEqual(sent);
  // `[[]]` is one call without arguments and `[]` is no call. One millisecond before the full
  // second, the app is covered but not yet restarted.
  expect([callsTo('launchScreen.cover'), callsTo('launchScreen.restart')]).toEqual([[[]], []]);
  expect(isLoadingSelector(store.getState(), 'updateLocale')).toBe(true);

  await jest.advanceTimersByTimeAsync(1);
  expect(callsTo('launchScreen.restart')).toHaveLength(1);
});

it("doesn't restart before a slow storage has the language", async () => {
  // The write takes 3 seconds and the cover 1 more, so the restart is due after 4: not within the
  // first 2 seconds below, but by the end of the next 2.
  jest.spyOn(storage, 'set').mockImplementation(() => new Promise(resolve => setTimeout(resolve, 3000)));
  await chooseMalay({ isSignedIn: false });
  await jest.advanceTimersByTimeAsync(2000);
  expect(callsTo('launchScreen.restart')).toHaveLength(0);
  await jest.advanceTimersByTimeAsync(2000);
  expect(callsTo('launchScreen.restart')).toHaveLength(1);
});

it.each([
  ['read', 'get'],
  ['written', 'set'],
] as const)(
  'neither covers nor restarts the app where nothing can be %s, and keeps the new language',
  async (_, call) => {
    jest.spyOn(storage, call).mockRejectedValue(new Error('Blocked'));
    const store = await chooseMalay({ isSignedIn: true });
    await jest.advanceTimersByTimeAsync(2000);
    expect([callsTo('launchScreen.cover'), callsTo('launchScreen.restart')]).toEqual([[], []]);
    // No toast appears, because a failed store is reported by the result of the flush and not by
    // an error, which the saga would have shown.
    expect([localeSelector(store.getState()), toastOutlet.current()]).toEqual(['ms', null]);
    expect(velmora.updateLocale).toHaveBeenCalledTimes(1);
  },
);

it('reads the news in the new language when the app stays', async () => {
  // Keeps the app open, since a restart would read the news anew anyway.
  jest.spyOn(storage, 'set').mockRejectedValue(new Error('Blocked'));
  preview.answers['cloudContent.collection'] = [];
  const { store } = createAppStore();
  await jest.advanceTimersByTimeAsync(10);
  store.dispatch({ type: fetchCustomerSuccess.type, customer: { ouid: '1' } });
  store.dispatch(fetchDashboardContentData());
  await jest.advanceTimersByTimeAsync(10);
  store.dispatch(updateLocale('ms'));
  await jest.advanceTimersByTimeAsync(10);
  // The first two reads come from the dispatch above. The last two come from the saga, which asks
  // again once it knows that no restart follows.
  expect(callsTo('cloudContent.collection').flat()).toEqual(['whatsnew_en', 'deals_en', 'whatsnew_ms', 'deals_ms']);
});

// Both failures happen after the language was set but before the flush, so the saga skips the
// restart and the new language stays.
it.each([
  ['the platform refuses', () => void jest.mocked(velmora.updateLocale).mockRejectedValue({ status: 400 })],
  ['the push service has no id', () => void (preview.answers['push.installationId'] = new Error('No id'))],
])('shows a toast, keeps the new language and stays open when %s', async (_, arrange) => {
  arrange();
  const store = await chooseMalay({ isSignedIn: true });
  await jest.advanceTimersByTimeAsync(2000);
  expect(toastOutlet.current()).toMatchObject({ error: true, message: t('error.default') });
  expect([callsTo('launchScreen.cover'), callsTo('launchScreen.restart')]).toEqual([[], []]);
  expect([localeSelector(store.getState()), isLoadingSelector(store.getState(), 'updateLocale')]).toEqual([
    'ms',
    false,
  ]);
  // The store saves the language by itself, without the saga's flush. Each slice is JSON text
  // inside the JSON record, hence the inner quotes.
  expect(JSON.parse((await storage.get('root')) ?? '{}')).toMatchObject({ localization: '{"locale":"ms"}' });
});
