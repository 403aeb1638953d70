import { priceKeySelector } from '@/features/account/state';
import { currentSubscriptionNextRenewalDateSelector, upfrontOptionsSelector } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { getRenewalDate } from '@/services/format/days';
import { formatAmount } from '@/services/format/prices';
import { useAppSelector } from '@/services/store';

import { nextPlanSelector } from '../state';
import { nextPlanPrice } from './YourPlan/nextPlanPrice';

/** Names the plan that waits for the current line's renewal, for whatever would take it away. */
export function useBookedPlan(): string | undefined {
  const nextPlan = useAppSelector(nextPlanSelector);
  const renewalDate = getRenewalDate(useAppSelector(currentSubscriptionNextRenewalDateSelector), 'DD MMMM YYYY');
  const priceKey = useAppSelector(priceKeySelector);
  const validityOptions = useAppSelector(upfrontOptionsSelector);
  if (!nextPlan) return undefined;

  const price = formatAmount(nextPlanPrice(nextPlan, priceKey, validityOptions).price);
  return t('Dashboard.Plan.bookedPlan', { value: [renewalDate, price && `(${price})`].filter(Boolean).join(' ') });
}
