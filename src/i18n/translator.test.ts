import { preview } from '@/device/standIns/preview';

import type * as I18n from '.';
import { applyLanguage, has, t, toPrice, translator, updateCustomTranslations } from '.';
import { mergeTranslation } from './state';

afterEach(async () => {
  applyLanguage('en');
  await updateCustomTranslations(false);
});

it.each([
  ['en_GB', 'en'],
  ['ms_MY', 'ms'],
  ['ms-MY', 'ms'],
  ['fr-FR', 'en'],
  ['es', 'en'],
  [null, 'en'],
])('starts a device in %s in "%s"', (tag, language) => {
  preview.answers['device.languageTag'] = tag;
  jest.isolateModules(() => {
    jest.doMock('@/device/standIns/preview', () => ({ recordCall: (name: string) => preview.answers[name] }));
    const fresh = jest.requireActual<typeof I18n>('.');
    expect(fresh.translator.locale).toBe(language);
    expect(fresh.dayjs.locale()).toBe(language);
    expect(fresh.localizationReducer(undefined, { type: 'START' })).toEqual({ locale: language });
  });
});

it('fills in the brand, and the country in the current language', () => {
  mergeTranslation({ ok: '{{brand}} di {{country}}', countries: { MYS: 'Tanah Air' } }, 'ms');
  applyLanguage('ms');
  expect(t('ok')).toBe('Ombrel di Tanah Air');
  expect(t('ok', { country: 'X' })).toBe('Ombrel di X');
  expect(translator.translationForLocale('ok')).toBe(' di ');
  expect(translator.translationForLocale('ok', 'en')).toBe('OK');
});

it.each([
  ['Dashboard.Orders.less', true],
  ['rtl', true],
  ['prices', true],
  ['error.constructor', false],
  ['error.__proto__', false],
  ['promo.modal', false],
  ['promo.cta', true],
  ['bonus', false],
  ['events', false],
  ['dailyBooster', false],
  ['timeline.BONUS_WALLET_PORTA_IN_OK', true],
])('has(%s) is %s', (key, expected) => {
  expect(has(key)).toBe(expected);
});

it.each([
  [5, {}, 'RM 5'],
  [0.5, {}, 'RM 0.50'],
  [12.346, {}, 'RM 12.35'],
  [1000, {}, 'RM 1,000'],
  [1234567.5, {}, 'RM 1,234,567.50'],
  [-5, {}, '-RM 5'],
  [-0.001, {}, 'RM 0.00'],
  [-100, { sign_first: false }, 'RM -100'],
  [1000, { unit: '$&', format: '%n%u', delimiter: '.', separator: ',', precision: 4 }, '1.000,0000$&'],
])('writes the price %d with %j as %s', (amount, options, text) => {
  expect(toPrice(amount, options)).toBe(text);
});

it('writes a birth date by the pattern of the table', () => {
  expect(translator.l('date.formats.short', new Date(1990, 2, 7))).toBe('07/03/1990');
});
