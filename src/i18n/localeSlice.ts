import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import { REHYDRATE } from 'redux-persist';

import { FALLBACK_LANGUAGE } from './Dictionary';
import { isSection } from './merge';
import { currentDictionary, offeredLanguage } from './state';

interface LocalizationState {
  readonly locale: string;
}

const withLocale = (locale: string) => ({ payload: { locale } });

/** The customer chooses a language: stores it, tells the platform and restarts the app. */
export const updateLocale = createAction('UPDATE_LOCALE', withLocale);

/** Changes the language at once, and nothing else. */
export const setLocale = createAction('SET_LOCALE', withLocale);

/** Returns the language that an action sets or restores, or undefined for any other action. */
export function languageOf(action: UnknownAction): string | undefined {
  if (setLocale.match(action)) return offeredLanguage(action.payload.locale);
  const stored = action.type === REHYDRATE && isSection(action.payload) ? action.payload.localization : undefined;
  return isSection(stored) ? offeredLanguage(stored.locale) : undefined;
}

const initialState: LocalizationState = { locale: currentDictionary().language };

export function localizationReducer(state = initialState, action: UnknownAction): LocalizationState {
  const locale = languageOf(action);
  // Return a new record even for the same language: the persistence layer replaces an unchanged slice with the stored
  // one.
  return locale ? { locale } : state;
}

export const localeSelector = (state: { readonly localization: LocalizationState }) =>
  state.localization.locale || FALLBACK_LANGUAGE;
