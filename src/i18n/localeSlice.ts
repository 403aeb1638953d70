import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import { REHYDRATE } from 'redux-persist';

import { FALLBACK_LANGUAGE } from './Dictionary';
import { isSection } from './merge';
import { currentDictionary, offeredLanguage } from './state';

interface LocalizationState {
  readonly locale: string;
}

const withLocale = (locale: string) => ({ payload: { locale } });

/** The customer's choice: stores the language, tells the platform and restarts the app. */
export const updateLocale = createAction('UPDATE_LOCALE', withLocale);

/** Changes the language at once, and nothing else. */
export const setLocale = createAction('SET_LOCALE', withLocale);

/** The language that an action sets or restores, if it does. */
export function languageOf(action: UnknownAction): string | undefined {
  if (setLocale.match(action)) return offeredLanguage(action.payload.locale);
  const stored = action.type === REHYDRATE && isSection(action.payload) ? action.payload.localization : undefined;
  return isSection(stored) ? offeredLanguage(stored.locale) : undefined;
}

const initialState: LocalizationState = { locale: currentDictionary().language };

export function localizationReducer(state = initialState, action: UnknownAction): LocalizationState {
  const locale = languageOf(action);
  // Always a new record: the persistence layer replaces an untouched slice by the stored one, whatever that holds.
  return locale ? { locale } : state;
}

export const localeSelector = (state: { readonly localization: LocalizationState }) =>
  state.localization.locale || FALLBACK_LANGUAGE;
