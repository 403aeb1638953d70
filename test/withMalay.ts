import type * as I18n from '@/i18n';

// Loads the Malay texts, since tests change the language without waiting for its table. The module is required here,
// not imported, so that it sees the mocks of the test file.
beforeAll(() => jest.requireActual<typeof I18n>('@/i18n').loadLanguage('ms'));
