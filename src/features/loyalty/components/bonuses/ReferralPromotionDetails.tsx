/*
 * Shows the referral benefit as one row, valid or not, and lets the customer remove it. A selector
 * derives the whole row from the store, while an effect records an error there if the customer
 * already has a line, which in turn makes the row invalid.
 */
import { useEffect } from 'react';
import { shallowEqual } from 'react-redux';

import { hasActiveOrSuspendedSubscriptions } from '@/features/dashboard/state';
import { isPlanTooCheapForReferralSelector } from '@/features/plans/state';
import { t } from '@/i18n';
import { priceText } from '@/services/format/prices';
import { useAppDispatch, useAppSelector, type RootState } from '@/services/store';

import {
  dataAmountOf,
  godfatherValidityErrorSelector,
  isDiscountSelector,
  referralDiscountSelector,
  referralPromotionBonusSelector,
  setGodfatherExternalId,
  setGodfatherValidity,
} from '../../state';
import { BonusDetailRow, type BonusDetailRowProps } from './BonusDetailRow';
import { useRemoval } from './useRemoval';

const TEXTS = 'SignUp.ConfirmPlan.referralPromotion';

/**
 * The order matters: a recorded error wins over any benefit, then a discount is tried, and free
 * data is the remaining case.
 */
function referralRowSelector(state: RootState): BonusDetailRowProps {
  const error = godfatherValidityErrorSelector(state);
  if (error) return { title: t(`${TEXTS}.invalid.title`), subtitle: error, isInvalid: true };

  if (isDiscountSelector(state)) {
    const amount = priceText(referralDiscountSelector(state));
    // A discount of RM 50 on a plan of RM 30 takes the `ineligible` texts, with RM 50 as the
    // amount.
    const isInvalid = isPlanTooCheapForReferralSelector(state);
    const texts = `${TEXTS}.${isInvalid ? 'ineligible' : 'IsDiscount'}` as const;
    return { title: t(`${texts}.title`, { amount }), subtitle: t(`${texts}.detail`, { amount }), isInvalid };
  }

  const amount = dataAmountOf(referralPromotionBonusSelector(state) || null);
  return {
    title: t(`${TEXTS}.NoDiscount.title`),
    subtitle: amount ? t(`${TEXTS}.NoDiscount.detail`, { amount }) : undefined,
  };
}

export function ReferralPromotionDetails() {
  const dispatch = useAppDispatch();
  // The selector builds a new object on each call, so comparing field by field avoids needless
  // renders.
  const row = useAppSelector(referralRowSelector, shallowEqual);
  const hasALine = useAppSelector(hasActiveOrSuspendedSubscriptions);

  useEffect(() => {
    if (hasALine) dispatch(setGodfatherValidity(false, t(`${TEXTS}.invalid.notFirstSubscription`)));
  }, [dispatch, hasALine]);

  return <BonusDetailRow {...row} onDelete={useRemoval(setGodfatherExternalId(null))} />;
}
