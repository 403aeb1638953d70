import type { UnknownAction } from '@reduxjs/toolkit';
import { REHYDRATE } from 'redux-persist';

import { changeTheme, currentTheme } from '@/config/themes';
import { ignoringFailure } from '@/device/outcomes';
import { updateCustomTranslations } from '@/i18n';
import { isRecord } from '@/services/records';
import { ActionTypes, createFlatAction } from '@/services/store';

/** Makes the next theme current, with its wording, while the action is being made. */
export const toggleTheme = createFlatAction(ActionTypes.UPDATE_THEME, () => {
  const theme = changeTheme();
  ignoringFailure(updateCustomTranslations);
  return { theme };
});

/** The name of the theme that an action restores, if it does. */
export function restoredThemeOf({ type, payload }: UnknownAction): string | undefined {
  const name = type === REHYDRATE && isRecord(payload) ? payload.theme : undefined;
  return typeof name === 'string' && name ? name : undefined;
}

/** The slice is the theme's name. */
export function themeReducer(state = currentTheme.name, action: UnknownAction): string {
  return toggleTheme.match(action) ? action.theme : (restoredThemeOf(action) ?? state);
}
