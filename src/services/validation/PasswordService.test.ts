import { currentTheme } from '@/config/themes';
import { applyLanguage, t } from '@/i18n';

import { PasswordService } from './PasswordService';
import type * as Passwords from './PasswordService';
import { ValidationService } from './ValidationService';
import type * as Validation from './ValidationService';

test('no password is accepted before the word lists have loaded', () => {
  jest.isolateModules(() => {
    const unloaded = {
      ...jest.requireActual<typeof Passwords>('./PasswordService'),
      ...jest.requireActual<typeof Validation>('./ValidationService'),
    };
    expect(unloaded.PasswordService.strengthIndicators('password1')).toBeUndefined();
    expect(unloaded.ValidationService.validatePassword('password1')).toBe('Choose a stronger password');
  });
});

describe('with the word lists', () => {
  beforeAll(PasswordService.load);
  afterEach(() => applyLanguage('en'));

  test.each([
    ['', 0, 'error', 'Very weak', 'Enter your password'],
    ['password', 20, 'error', 'Very weak', 'This is a top-10 common password'],
    ['password1', 20, 'error', 'Very weak', expect.stringContaining('common')],
    ['aaaaaaaaaaaa', 20, 'error', 'Very weak', 'Repeats like "aaa" are easy to guess'],
    ['kelapa', 40, 'error', 'Weak', 'Choose a stronger password'],
    ['kelapa73', 60, 'warning', 'So-so', 'Choose a stronger password'],
    ['kelapa-73x', 80, 'notice', 'Good', false],
    ['kelapa-window-orbit-73', 100, 'ok', 'Great', false],
  ] as const)('%j has the progress %i', (password, progress, color, text, message) => {
    expect(PasswordService.strengthIndicators(password)).toMatchObject({
      progress,
      text,
      color: currentTheme.passwordStrength[color],
    });
    expect(ValidationService.validatePassword(password)).toEqual(message);
  });

  test('warning and suggestions come in the language of the app', () => {
    applyLanguage('ms');
    expect(PasswordService.strengthIndicators('P@ssword')).toMatchObject({
      warning: t('zxcvbn.warnings.similar'),
      suggestions: [
        t('zxcvbn.suggestion.add-word'),
        t('zxcvbn.suggestion.capitalization'),
        t('zxcvbn.suggestion.l33t'),
      ],
    });
  });
});
