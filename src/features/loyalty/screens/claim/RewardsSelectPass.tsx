/*
 * Offers the free roaming passes for the line chosen earlier in the claim. `PassChoice` collects
 * the passes and the state of the line from the store, and leaves the picking and confirming to
 * `RewardChoice`.
 */
import { currentTheme } from '@/config/themes';
import { fetchRoamingBundles } from '@/features/dashboard/state';
import { canClaimStampSelector, roamingStampSelector, type Purchasable } from '@/features/topup/state';
import { t } from '@/i18n';
import { IconRound } from '@/kit';
import { useAppSelector, useIsLoading, useRead } from '@/services/store';

import type { RewardDescriptor } from '../../state';
import { ClaimOf } from './ClaimOf';
import { RewardChoice } from './RewardChoice';
import { shortPassName } from './rewardNames';

function PassChoice({ card }: { card: RewardDescriptor }) {
  const read = useRead('roamingOffer', fetchRoamingBundles);
  const passes = useAppSelector(roamingStampSelector);
  // If this is false, the footer gives the reason and the button is disabled, whichever pass is
  // chosen.
  const canClaim = useAppSelector(canClaimStampSelector);
  // While this runs, the button of a chosen pass shows that it is loading, so the claim waits for
  // the result.
  const isChecking = useIsLoading('setRewardLineUsage');

  // The name has two parts, which the dialog puts on separate lines. The confirmation text
  // mentions the zone alone.
  function describe(pass: Purchasable) {
    const zone = shortPassName(pass, card);
    return { name: [zone, t('rewards.oneDayPass')], confirmation: t('rewards.bundleConfirmation', { value: zone }) };
  }

  return (
    <RewardChoice
      card={card}
      rewards={passes}
      read={read}
      pictureOf={() => (
        <IconRound
          gradient
          name="phone-plane"
          size={22}
          bgSize={36}
          bgRadius={10}
          bgColor={currentTheme.gradient.ombrelBlue}
        />
      )}
      subtitle={t('rewards.oneDayPass')}
      describe={describe}
      isChecking={isChecking}
      obstacle={canClaim ? undefined : t('rewards.passStillWaits')}
    />
  );
}

export const RewardsSelectPass = () => <ClaimOf>{card => <PassChoice card={card} />}</ClaimOf>;
