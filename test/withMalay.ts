import type * as I18n from '@/i18n';

// Tests change the language without waiting for its table. Asked for this late, the module sees a test file's mocks.
beforeAll(() => jest.requireActual<typeof I18n>('@/i18n').loadLanguage('ms'));
