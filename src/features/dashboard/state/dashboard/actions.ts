import { createAction } from '@reduxjs/toolkit';

import type { GlyphName } from '@/kit/icons/Icon';

export const showSnackbar = createAction(
  'SHOW_SNACKBAR',
  (content: string, type: string = 'success', duration: number = 3000, iconName?: GlyphName) => ({
    payload: { visibility: true, content, type, duration, iconName },
  }),
);

export const dismissSnackbar = createAction('DISMISS_SNACKBAR', () => ({
  payload: { visibility: false, content: null },
}));
