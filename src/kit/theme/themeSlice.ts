import type { UnknownAction } from '@reduxjs/toolkit';
import { REHYDRATE } from 'redux-persist';

import { changeTheme, currentTheme } from '@/config/themes';
import { ignoringFailure } from '@/device/outcomes';
import { updateCustomTranslations } from '@/i18n';
import { isRecord } from '@/services/records';
import { ActionTypes, createFlatAction } from '@/services/store';

/** Switches to the next theme and its texts as soon as the action is created. */
export const toggleTheme = createFlatAction(ActionTypes.UPDATE_THEME, () => {
  const theme = changeTheme();
  ignoringFailure(updateCustomTranslations);
  return { theme };
});

/** Returns the theme's name if the action restores the stored state, else undefined. */
export function restoredThemeOf({ type, payload }: UnknownAction): string | undefined {
  const name = type === REHYDRATE && isRecord(payload) ? payload.theme : undefined;
  return typeof name === 'string' && name ? name : undefined;
}

/** The slice is the theme's name. */
export function themeReducer(state = currentTheme.name, action: UnknownAction): string {
  return toggleTheme.match(action) ? action.theme : (restoredThemeOf(action) ?? state);
}
