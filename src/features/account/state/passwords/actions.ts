import { createAction } from '@reduxjs/toolkit';

/** Asks for a mail with a link that sets a new password. */
export const resetPassword = createAction<{ email: string }>('RESET_PASSWORD');

/** Sets the new password, with the token of that link. */
export const resetPasswordRequest = createAction(
  'RESET_PASSWORD_CONFIRMATION',
  ({ password }: { password: string }, token: string) => ({ payload: { password, token } }),
);

export const changePassword = createAction<{ oldPassword: string; newPassword: string }>('CHANGE_PASSWORD');
