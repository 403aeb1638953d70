import { isAction, type Middleware } from '@reduxjs/toolkit';

import { setTheme } from '@/config/themes';
import { ignoringFailure } from '@/device/outcomes';
import { applyLanguage, languageOf, updateCustomTranslations } from '@/i18n';
import { restoredThemeOf } from '@/kit/theme/themeSlice';

/** Applies a new language or theme to texts, dates and colours, before any screen sees the action. */
export const applyPreferences: Middleware = () => next => action => {
  if (!isAction(action)) return next(action);

  // The language comes first: the refresh below asks for its label files.
  const language = languageOf(action);
  if (language) applyLanguage(language);

  const theme = restoredThemeOf(action);
  if (theme) {
    setTheme(theme);
    ignoringFailure(updateCustomTranslations);
  }
  return next(action);
};
