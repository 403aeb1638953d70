import { createAction } from '@reduxjs/toolkit';

import type { Ouid } from '@/platform';

/** Asks which bonuses come with the options that have these ouids. */
export const checkSubscriptionBonuses = createAction('CHECK_SUBSCRIPTION_BONUSES', (ouids: readonly Ouid[]) => ({
  payload: { ouids },
}));

/** The invitation code of the customer who referred this one. Null removes it. */
export const setGodfatherExternalId = createAction(
  'SIGNUP_SET_GODFATHER_EXTERNAL_ID',
  (godfatherExternalId: string | null) => ({ payload: { godfatherExternalId } }),
);

/** Asks whether the current line holds a promotion that a new plan would take over. */
export const verifyActivePromotion = createAction('VERIFY_ACTIVE_PROMO');
