import { createAction } from '@reduxjs/toolkit';

import type { Ouid } from '@/platform';

/** Asks which bonuses come with the options that have these ouids. */
export const checkSubscriptionBonuses = createAction('CHECK_SUBSCRIPTION_BONUSES', (ouids: readonly Ouid[]) => ({
  payload: { ouids },
}));
