import { AppConfig } from '@/config';

import { applyLanguage, dayjs, loadLanguage, t, toPrice, translator, updateCustomTranslations } from '.';
import { mergeTranslation } from './state';
import { tableLoaders } from './tables';
import { ar } from './tables/ar';
import { en } from './tables/en';
import { es } from './tables/es';

const offer = (...languages: string[]) => jest.replaceProperty(AppConfig, 'locales', ['en', 'ms', ...languages]);

afterEach(async () => {
  jest.restoreAllMocks();
  applyLanguage('en');
  await updateCustomTranslations(false);
});

it("loads no table of a language that isn't on offer", async () => {
  const load = jest.spyOn(tableLoaders, 'es');
  applyLanguage('es');
  await loadLanguage('es');
  expect(load).not.toHaveBeenCalled();
  expect([translator.locale, translator.translateLocale('es')]).toEqual(['en', 'Español']);
});

it('reads Spanish if the app offers it, and English for the texts that Spanish lacks', async () => {
  offer('es');
  applyLanguage('es');
  await loadLanguage();
  expect([t('yes'), t('account.title')]).toEqual([es.yes, en.account.title]);
  expect([toPrice(1000.5), dayjs('2026-03-02').format('MMMM')]).toEqual(['1.000,50 RM', 'marzo']);
});

it('shows English while a table fails to load, and keeps earlier labels when it loads later', async () => {
  offer('ar');
  jest.spyOn(console, 'info').mockImplementation();
  const load = jest.spyOn(tableLoaders, 'ar').mockRejectedValue(new Error('offline'));
  applyLanguage('ar');
  await loadLanguage();
  expect([t('yes'), translator.rtl()]).toEqual([en.yes, false]);

  mergeTranslation({ no: 'Label' }, 'ar');
  load.mockRestore();
  await loadLanguage();
  expect([t('yes'), t('no'), translator.rtl()]).toEqual([ar.yes, 'Label', true]);
});
