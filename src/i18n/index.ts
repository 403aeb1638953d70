export { dayjs, type DateInput } from './dates';
export type { LabelKey, TextKey, TextValues } from './keys';
export { refreshTranslation, updateCustomTranslations } from './labels';
export { languageOf, localeSelector, localizationReducer, setLocale, updateLocale } from './localeSlice';
export { applyLanguage, loadLanguage } from './state';
export { has, t, toPrice, translator } from './translator';
