import { priceKeySelector } from '@/features/account/state';
import { currentSubscriptionNextRenewalDateSelector, upfrontOptionsSelector } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { getRenewalDate } from '@/services/format/days';
import { formatAmount } from '@/services/format/prices';
import { unbroken } from '@/services/format/texts';
import { useAppSelector } from '@/services/store';

import { nextPlanSelector } from '../state';
import { nextPlanPrice } from './YourPlan/nextPlanPrice';

/**
 * Returns a text about the plan that is booked for the current line's renewal. Pages show it before an action that
 * would cancel that plan.
 */
export function useBookedPlan(): string | undefined {
  const nextPlan = useAppSelector(nextPlanSelector);
  const renewal = useAppSelector(currentSubscriptionNextRenewalDateSelector);
  const priceKey = useAppSelector(priceKeySelector);
  const validityOptions = useAppSelector(upfrontOptionsSelector);
  if (!nextPlan || renewal === null) return undefined;

  const price = formatAmount(nextPlanPrice(nextPlan, priceKey, validityOptions).price);
  const date = unbroken(getRenewalDate(renewal, 'DD MMMM YYYY'));
  return t('Dashboard.Plan.bookedPlan', { value: price ? `${date} (${price})` : date });
}
