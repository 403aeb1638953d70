/*
 * Renders the rewards page: a banner above a list of stamp cards, fed by a read of the loyalty
 * balance that runs through `useRead`. `Rewards` decides which cards can be shown, and `Cards`
 * works out the progress of each one from the store. A tap on a claimable card stores the reward's
 * type and opens the page that offers the lines, which takes the type from the store.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { customerBirthdateSelector, customerOuidSelector } from '@/features/account/state';
import {
  areSubscriptionsKnownSelector,
  hasActiveLineOnSubscriptions,
  subscriptionsSelector,
} from '@/features/dashboard/state';
import { removeLoyaltyFromSelection } from '@/features/topup/state';
import { t } from '@/i18n';
import { GradientPage, ListState, pageColumn, RefreshControl, SloganBanner } from '@/kit';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading, useRead } from '@/services/store';
import { Toast } from '@/services/toast';

import {
  checkLoyaltyBalance,
  isLoyaltyBalanceKnownSelector,
  loyaltyBalanceStateSelector,
  REWARDS_LIST,
  setLoyaltyType,
  type RewardDescriptor,
  type RewardType,
} from '../../state';
import { birthdayProgress, hasBirthdayGift, stampProgress } from './progress';
import { StampCard } from './StampCard';

function Cards({ rewards }: { rewards: readonly RewardDescriptor[] }) {
  const dispatch = useAppDispatch();
  const balances = useAppSelector(loyaltyBalanceStateSelector);
  const areBalancesKnown = useAppSelector(isLoyaltyBalanceKnownSelector);
  const birthdate = useAppSelector(customerBirthdateSelector);
  // A link may open the page before the customer and her lines are loaded. The next page, which offers the lines, waits
  // for them itself.
  const hasCustomer = Boolean(useAppSelector(customerOuidSelector));
  // Without the loading check, a load that ends with no customer would leave the birthday card on
  // its placeholders. Now the card falls back to an empty bar without a claim.
  const isCustomerAwaited = useIsLoading('dashboard') && !hasCustomer;
  // Stays false until the lines are known, so an early tap goes on to the next page instead of
  // showing an error.
  const lacksLine = useAppSelector(
    state => areSubscriptionsKnownSelector(state) && !hasActiveLineOnSubscriptions(state),
  );

  const isGiftClaimed = useAppSelector(state => hasBirthdayGift(subscriptionsSelector(state)));

  function progressOf(reward: RewardDescriptor) {
    if (reward.type === 'BIRTHDAY')
      return isCustomerAwaited ? undefined : birthdayProgress(reward, birthdate, isGiftClaimed);
    // Undefined makes the card draw placeholders, so unread balances don't look like zero stamps.
    return areBalancesKnown ? stampProgress(reward, balances) : undefined;
  }

  function claim(type: RewardType) {
    if (lacksLine) return Toast.showError(t('error.YOUR_LINE_INACTIVE'));
    // The type must be in the store before the next page opens, because `ClaimOf` goes back when
    // no card matches the stored type.
    dispatch(setLoyaltyType(type));
    dispatch(removeLoyaltyFromSelection(type));
    navigate('rewardsSelectLine');
  }

  return (
    <View role="list" style={styles.cards}>
      {rewards.map(reward => (
        <StampCard key={reward.type} reward={reward} progress={progressOf(reward)} onClaim={() => claim(reward.type)} />
      ))}
    </View>
  );
}

/** The rewards that can be shown without a balance: the birthday gift has no stamps. */
const WITHOUT_STAMPS = REWARDS_LIST.filter(({ type }) => type === 'BIRTHDAY');

export function Rewards() {
  const read = useRead('checkLoyaltyBalance', checkLoyaltyBalance);
  const isKnown = useAppSelector(isLoyaltyBalanceKnownSelector);
  // A failed refresh doesn't count as unread once balances are known: the stamp cards then stay on
  // screen with the last values.
  const isUnread = !isKnown && read.hasFailed;
  return (
    <GradientPage>
      <ScrollView
        tabIndex={0}
        refreshControl={<RefreshControl refreshing={read.isLoading && isKnown} onRefresh={read.again} />}
      >
        <SloganBanner picture={currentTheme.getRewardsBanner} slogan={t('rewards.bannerText')} />
        {isUnread && <ListState compact status="failed" onRetry={read.again} />}
        <Cards rewards={isUnread ? WITHOUT_STAMPS : REWARDS_LIST} />
      </ScrollView>
    </GradientPage>
  );
}

const styles = StyleSheet.create({
  cards: { ...pageColumn, gap: 16, paddingVertical: 20 },
});
