import { waitFor } from '@testing-library/react-native';

import { currentTheme, loadThemes } from '@/config/themes';
import { editionTheme } from '@/config/themes/pelvar';
import { storage } from '@/device/phone/storage';
import { applyLanguage, dayjs, setLocale, t, translator } from '@/i18n';
import { toggleTheme } from '@/kit/theme/themeSlice';

import { createAppStore } from '.';

const nightTheme = { ...editionTheme, name: 'Night', translations: { ms: { ok: 'Malam' } } };

async function startWith(stored: Record<string, unknown>) {
  const slices = Object.entries(stored).map(([key, slice]) => [key, JSON.stringify(slice)]);
  await storage.set('root', JSON.stringify(Object.fromEntries(slices)));
  const { store, persistor } = createAppStore();
  await waitFor(() => expect(persistor.getState().bootstrapped).toBe(true));
  await persistor.flush();
  persistor.pause();
  return store;
}

beforeEach(() => {
  // Every refresh of the texts fails here. If the app didn't catch that, the test run would end.
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'));
  jest.spyOn(console, 'info').mockImplementation();
  loadThemes([editionTheme, nightTheme]);
  applyLanguage('en');
});

afterEach(() => jest.restoreAllMocks());

it.each([
  ['ms', 'ms'],
  ['es', 'en'],
  ['', 'en'],
])('restores and sets "%s" as "%s", in the slice, the texts and the dates', async (code, language) => {
  const store = await startWith({ localization: { locale: code } });
  const languages = () => [store.getState().localization.locale, translator.locale, dayjs.locale()];
  expect(languages()).toEqual([language, language, language]);

  store.dispatch(setLocale(language === 'en' ? 'ms' : 'en'));
  store.dispatch(setLocale(code));
  expect(languages()).toEqual([language, language, language]);
  expect(fetch).not.toHaveBeenCalled();
});

it("restores the theme with its wording, and asks for the restored language's labels", async () => {
  const store = await startWith({ theme: 'Night', localization: { locale: 'ms' } });
  expect([store.getState().theme, currentTheme.name, t('ok')]).toEqual(['Night', 'Night', 'Malam']);
  expect(fetch).toHaveBeenNthCalledWith(1, expect.stringMatching(/\/label_ms\.json$/));

  store.dispatch(toggleTheme());
  expect([store.getState().theme, currentTheme.name]).toEqual(['Zorbik', 'Zorbik']);
  expect(t('ok')).not.toBe('Malam');
});

it('keeps the current theme if the saved one no longer exists', async () => {
  const store = await startWith({ theme: 'Gone' });
  expect([store.getState().theme, currentTheme.name]).toEqual(['Gone', 'Zorbik']);
});
