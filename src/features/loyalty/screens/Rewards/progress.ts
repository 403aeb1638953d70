import { t } from '@/i18n';
import { operatorDay, type FormattedSubscription, type LoyaltyBalance } from '@/platform';
import { monthsToBirthday } from '@/services/format/greetings';

import type { RewardDescriptor } from '../../state';

/** What a card shows of the customer's progress towards a reward. */
export interface CardProgress {
  /** From 0 to 1. */
  filled: number;
  canClaim: boolean;
  /** Shown beside the title. */
  count: string;
  /** Shown below the bar, `redemptions` at its start and `toGo` at its end. */
  redemptions?: string;
  toGo?: string;
}

/** The bar shows the stamps for the next reward. Complete rewards are counted in `redemptions`. */
export function stampProgress(
  { reward_name, total }: RewardDescriptor,
  balances: readonly LoyaltyBalance[],
): CardProgress {
  const balance = Math.max(0, balances.find(({ unit }) => unit === reward_name)?.balance ?? 0);
  const stamps = balance % total;
  const claimable = Math.floor(balance / total);
  return {
    filled: stamps / total,
    canClaim: claimable > 0,
    count: `${stamps} / ${total}`,
    redemptions: t('rewards.claimableReward', { value: claimable }),
    toGo: t('rewards.purchasesToGo', { value: total - stamps }),
  };
}

/** Returns a moment's month on the operator's calendar, such as "2027-03". */
const monthOf = (moment?: number) => new Date(operatorDay(moment)).toISOString().slice(0, 7);

/**
 * Whether one of the lines got the birthday gift this month. The customer can claim it only in the month of her
 * birthday.
 */
export const hasBirthdayGift = (lines: readonly FormattedSubscription[]) =>
  lines.some(({ products }) =>
    products.some(
      ({ name, startDateTime }) => name.includes('BZREWARD2GB') && monthOf(startDateTime ?? 0) === monthOf(),
    ),
  );

/** The bar fills month by month, and is full in the month of the customer's birthday. */
export function birthdayProgress(
  { total }: RewardDescriptor,
  birthdate: number | null | undefined,
  isClaimed: boolean,
): CardProgress {
  const count = t('rewards.birthdayReward.rewardText');
  if (birthdate == null) return { filled: 0, canClaim: false, count };
  if (isClaimed) return { filled: 1, canClaim: false, count, toGo: t('rewards.birthdayReward.claimed') };

  const months = monthsToBirthday(birthdate);
  return {
    filled: (total - months) / total,
    canClaim: months === 0,
    count,
    toGo:
      months === 0
        ? t('rewards.birthdayReward.redeemNow')
        : t('rewards.birthdayReward.monthsToGo', { value: months, count: months }),
  };
}
