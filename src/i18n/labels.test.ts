import { AppConfig } from '@/config';
import { loadThemes } from '@/config/themes';
import { editionTheme } from '@/config/themes/pelvar';

import { applyLanguage, has, refreshTranslation, t, translator, updateCustomTranslations } from '.';

let asked: string[];

/**
 * Answers requests for label files. A file that isn't listed fails like a lost connection. The status is always an
 * error, because the app must ignore it.
 */
function serve(files: Record<string, string>) {
  asked = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async url => {
    const name = String(url).split('/').pop() ?? '';
    asked.push(name);
    if (!(name in files)) throw new TypeError('Failed to fetch');
    return new Response(files[name], { status: 404 });
  });
}

beforeEach(() => jest.spyOn(console, 'info').mockImplementation());

afterEach(async () => {
  jest.restoreAllMocks();
  loadThemes([]);
  applyLanguage('en');
  await updateCustomTranslations(false);
});

it("prefers the edition's labels to the base labels, and both to the built-in texts", async () => {
  serve({ 'label_en.json': '{"ok":"Base","yes":"Base"}', 'pelvar_label_en.json': '{"ok":"Edition"}' });
  await refreshTranslation();
  expect([t('ok'), t('yes'), t('no')]).toEqual(['Edition', 'Base', 'No']);
});

it('loads the English base labels, for English only, when the Malay file is a web page', async () => {
  applyLanguage('ms');
  serve({
    'label_ms.json': '<html>',
    'label_en.json': '{"locale":"Remote","dailyBooster":"Daily"}',
    'pelvar_label_ms.json': '{}',
  });
  await refreshTranslation();
  expect(asked).toEqual(['label_ms.json', 'label_en.json', 'pelvar_label_ms.json']);
  expect([t('locale'), t('dailyBooster')]).toEqual(['Bahasa Malaysia', 'Daily']);
  expect(translator.translateLocale('en')).toBe('English');
});

it('merges a late file into the language for which it was requested', async () => {
  serve({ 'label_en.json': '{"locale":"Remote"}', 'pelvar_label_ms.json': '{}' });
  const refresh = refreshTranslation();
  applyLanguage('ms');
  await refresh;
  expect([t('locale'), translator.translationForLocale('locale', 'en')]).toEqual(['Bahasa Malaysia', 'Remote']);
});

it("fails without a base file, and doesn't ask for the edition's", async () => {
  serve({ 'pelvar_label_en.json': '{}' });
  await expect(refreshTranslation()).rejects.toThrow('Failed to fetch');
  expect(asked).toEqual(['label_en.json', 'label_en.json']);
});

it("fails without the edition's file, unless none is set; the base labels stay", async () => {
  serve({ 'label_en.json': '{"ok":"Base"}' });
  await expect(refreshTranslation()).rejects.toThrow();
  expect(t('ok')).toBe('Base');

  jest.replaceProperty(AppConfig, 'CUSTOM_TRANSLATIONS_URL', '');
  await expect(refreshTranslation()).resolves.toBeUndefined();
});

it.each(['null', '"text"', '["list"]', '7'])('changes nothing for the document %s', async body => {
  const before = translator.translations;
  serve({ 'label_en.json': body, 'pelvar_label_en.json': body });
  await refreshTranslation();
  expect(translator.translations).toEqual(before);
});

it("keeps a theme's wording after a rebuild, and drops the label files until they are loaded again", async () => {
  loadThemes([{ ...editionTheme, translations: { en: { ok: 'Theme' } } }]);
  serve({ 'label_en.json': '{"ok":"Remote","dailyBooster":"Daily"}', 'pelvar_label_en.json': '{}' });
  await refreshTranslation();

  const refresh = updateCustomTranslations();
  expect([t('ok'), has('dailyBooster')]).toEqual(['Theme', false]);
  await refresh;
  expect([t('ok'), has('dailyBooster')]).toEqual(['Remote', true]);
});
