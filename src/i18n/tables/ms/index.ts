export const ms = {
  rtl: false,
  locale: 'Bahasa Malaysia',
  currentLanguage: 'Bahasa Malaysia',
};
