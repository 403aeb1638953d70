/*
 * Offers the free add-ons for the line chosen earlier in the claim. `AddOnChoice` reads the
 * add-ons and the line's details from the store and hands them to `RewardChoice`, which does the
 * picking and confirming.
 */
import { Image, StyleSheet } from 'react-native';

import { availableRewardSelector, fetchAvailableRewards } from '@/features/topup/state';
import { t } from '@/i18n';
import { getImageIcon } from '@/kit';
import { getDaysLeft, getDaysLeftBeforeDate } from '@/services/format/days';
import { useAppSelector, useRead } from '@/services/store';

import {
  loyaltyCurrentSubscriptionSelector,
  loyaltyCurrentSubscriptionsHaveBasePlanSelector,
  loyaltyCurrentSubscriptionsHaveBoosterSelector,
  type RewardDescriptor,
} from '../../state';
import { ClaimOf } from './ClaimOf';
import { RewardChoice } from './RewardChoice';
import { rewardName } from './rewardNames';

function AddOnChoice({ card }: { card: RewardDescriptor }) {
  const read = useRead('fetchRewards', fetchAvailableRewards);
  const addOns = useAppSelector(availableRewardSelector);
  // Either a base plan or a booster is enough. With neither, the obstacle text appears and the
  // claim button is disabled.
  const hasData = useAppSelector(
    state =>
      loyaltyCurrentSubscriptionsHaveBasePlanSelector(state) || loyaltyCurrentSubscriptionsHaveBoosterSelector(state),
  );
  // The dialog tells how many days are left until the line renews. A line without a renewal date
  // gets a text without days.
  const renewal = useAppSelector(loyaltyCurrentSubscriptionSelector)?.nextRenewalDate;
  const confirmation = renewal
    ? t('rewards.addOnConfirmation', { days: getDaysLeft(getDaysLeftBeforeDate(renewal)) })
    : t('rewards.addOnConfirmationWithoutExpiry');

  return (
    <RewardChoice
      card={card}
      rewards={addOns}
      read={read}
      pictureOf={({ name }) => <Image aria-hidden source={getImageIcon(name)} style={styles.picture} />}
      describe={addOn => ({ name: [rewardName(addOn, card)], confirmation })}
      obstacle={hasData ? undefined : t('rewards.needsDataPlan')}
    />
  );
}

/**
 * `AddOnChoice` is a component of its own so that its read starts only when `ClaimOf` has a card.
 */
export const RewardsSelectAddOn = () => <ClaimOf>{card => <AddOnChoice card={card} />}</ClaimOf>;

const styles = StyleSheet.create({ picture: { width: 36, height: 36, borderRadius: 10 } });
