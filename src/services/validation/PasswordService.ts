import type { ZxcvbnFactory } from '@zxcvbn-ts/core';

import { currentTheme } from '@/config/themes';
import { t, type TextKey } from '@/i18n';

interface StrengthIndicators {
  readonly color: string;
  readonly text: string;
  /** 0 for the empty text, else 20 to 100 in steps of 20. */
  readonly progress: number;
  readonly warning: string;
  readonly suggestions: readonly string[];
}

const verdictOfScore = [
  { color: 'error', text: 'veryWeak' },
  { color: 'error', text: 'weak' },
  { color: 'warning', text: 'soso' },
  { color: 'notice', text: 'good' },
  { color: 'ok', text: 'great' },
] as const;

/** The keys of the app's texts, by the names of the estimator's messages. */
type Messages = Partial<Record<string, TextKey>>;

const warnings: Messages = {
  topTen: 'zxcvbn.warnings.top-10',
  topHundred: 'zxcvbn.warnings.top-100',
  common: 'zxcvbn.warnings.common',
  similarToCommon: 'zxcvbn.warnings.similar',
  wordByItself: 'zxcvbn.warnings.word',
  namesByThemselves: 'zxcvbn.warnings.sole-name',
  commonNames: 'zxcvbn.warnings.name',
  straightRow: 'zxcvbn.warnings.straight-row',
  keyPattern: 'zxcvbn.warnings.short-pattern',
  simpleRepeat: 'zxcvbn.warnings.repeat-single',
  extendedRepeat: 'zxcvbn.warnings.repeat-multiple',
  sequences: 'zxcvbn.warnings.sequence',
  recentYears: 'zxcvbn.warnings.recent-year',
  dates: 'zxcvbn.warnings.date',
};

const suggestions: Messages = {
  useWords: 'zxcvbn.suggestion.few-words',
  noNeed: 'zxcvbn.suggestion.no-need-digits',
  anotherWord: 'zxcvbn.suggestion.add-word',
  longerKeyboardPattern: 'zxcvbn.suggestion.longer-pattern',
  repeated: 'zxcvbn.suggestion.avoid-repeated',
  sequences: 'zxcvbn.suggestion.avoid-sequence',
  recentYears: 'zxcvbn.suggestion.avoid-recent-year',
  associatedYears: 'zxcvbn.suggestion.avoid-year-associated',
  dates: 'zxcvbn.suggestion.avoid-date-year-associated',
  capitalization: 'zxcvbn.suggestion.capitalization',
  allUppercase: 'zxcvbn.suggestion.all-uper',
  reverseWords: 'zxcvbn.suggestion.reversed',
  l33t: 'zxcvbn.suggestion.l33t',
};

let estimator: ZxcvbnFactory | undefined;

export class PasswordService {
  /** Loads the word lists. They are larger than any screen, so only the routes that rate a password load them. */
  static async load() {
    estimator ??= (await import('./estimator')).estimator;
  }

  /** Undefined until `load` has finished. */
  static strengthIndicators(password?: string | null): StrengthIndicators | undefined {
    if (!estimator) return undefined;
    const { score, feedback } = estimator.check(password ?? '');
    const verdict = verdictOfScore[score];
    return {
      color: currentTheme.passwordStrength[verdict.color],
      text: t(`passwordIndicator.strength.${verdict.text}`),
      progress: password ? (score + 1) * 20 : 0,
      warning: t(warnings[feedback.warning ?? ''] ?? 'zxcvbn.warnings.strength'),
      suggestions: feedback.suggestions.flatMap(name => (suggestions[name] ? t(suggestions[name]) : [])),
    };
  }
}
