import { createAction } from '@reduxjs/toolkit';

import { ActionTypes } from '@/services/store';

export const signInSuccess = createAction<{ token?: string | null; externalId?: string }>(ActionTypes.SIGN_IN_SUCCESS);
