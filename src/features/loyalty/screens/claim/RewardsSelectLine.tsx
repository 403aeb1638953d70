/*
 * Lets the customer choose the line that gets the reward. The tapped line is held locally by
 * `useChoice` and goes to the store on Next, where the following pages read it. An add-on or a
 * pass then continues on its own page, while the birthday gift, which has nothing to pick, is
 * confirmed here in a dialog.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lineStateOf, visibleSubscriptionsSelector } from '@/features/dashboard/state';
import { LineCard, OnceLinesAreKnown } from '@/features/lines/components';
import { claimBirthday } from '@/features/topup/state';
import { t } from '@/i18n';
import { FooterPage, ListState } from '@/kit';
import type { FormattedSubscription, Ouid } from '@/platform';
import { lineNumber } from '@/services/format/lines';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { loyaltyCurrentSubscriptionOuidSelector, setLoyaltySubscription, type RewardType } from '../../state';
import { ClaimDialog } from './ClaimDialog';
import { ClaimOf } from './ClaimOf';
import { RewardFooter } from './RewardFooter';

/**
 * Returns the line that the customer has tapped, and a function that sets it. The store gets this line when she presses
 * Next. If the reward line in the store changes before that, it replaces the tapped one.
 */
function useChoice() {
  const rewardLine = useAppSelector(loyaltyCurrentSubscriptionOuidSelector);
  // Keeps the store's line beside the tapped one, to notice when the former changes. If the store
  // holds line A and the customer taps B, the state is A with B. When the store moves to C, both
  // become C and the tap is dropped.
  const [choice, setChoice] = useState({ rewardLine, ouid: rewardLine });
  // Setting state during render makes React render again at once, so the outdated choice is never
  // displayed. The condition is needed to stop the loop: on the next pass both values are equal.
  if (choice.rewardLine !== rewardLine) setChoice({ rewardLine, ouid: rewardLine });
  return [choice.ouid, (ouid: Ouid) => setChoice({ rewardLine, ouid })] as const;
}

/** Returns the reason why the platform would refuse a claim for this line. */
function obstacleOf(line: FormattedSubscription) {
  // A state other than `inUse` or `lineOff` gets the text for a suspended line.
  const state = lineStateOf(line);
  if (state === 'inUse') return undefined;
  return t(state === 'lineOff' ? 'error.YOUR_LINE_INACTIVE' : 'rewards.lineSuspended');
}

function LineChoice({ type }: { type: RewardType }) {
  const dispatch = useAppDispatch();
  const lines = useAppSelector(visibleSubscriptionsSelector);
  const [chosenOuid, choose] = useChoice();
  const [isAsking, setAsking] = useState(false);
  // The dashboard may change the reward line when it has loaded, so Next waits for that.
  const isLineUnsettled = useIsLoading('dashboard');
  // Stays undefined when the stored line isn't among the visible ones, and Next is then disabled.
  const chosen = lines.find(({ ouid }) => ouid === chosenOuid);
  const obstacle = chosen && obstacleOf(chosen);

  function next() {
    // Must come before the dialog or the next page, since the claim continues with the line in the
    // store. The change also resets `useChoice`, but to this same line, so the selection stays.
    dispatch(setLoyaltySubscription(chosen));
    if (type === 'BIRTHDAY') setAsking(true);
    else navigate(type === 'ADD_ON' ? 'rewardsSelectAddOn' : 'rewardsSelectPass');
  }

  // A line whose plan has `characteristics` set to null gets no card, whereas a line without a
  // plan does. A tapped line with an obstacle isn't marked as selected, but the footer still shows
  // its number and the reason.
  return (
    <FooterPage
      footer={
        <RewardFooter
          label={t('rewards.yourLine')}
          value={lineNumber(chosen?.line.number)}
          obstacle={obstacle}
          button={{ text: t('next'), disabled: !chosen, isLoading: isLineUnsettled, onPress: next }}
        />
      }
    >
      {lines.length === 0 && <ListState status="empty" emptyGlyph="sim-card" emptyText={t('rewards.noLineToSelect')} />}
      <View role="radiogroup" aria-label={t('rewards.selectLineTitle')} style={styles.lines}>
        {lines.map(
          line =>
            line.plan?.characteristics !== null && (
              <LineCard
                key={line.ouid}
                subscription={line}
                selected={line === chosen && !obstacle}
                onPress={() => choose(line.ouid)}
              />
            ),
        )}
      </View>
      {type === 'BIRTHDAY' && (
        <ClaimDialog
          opened={isAsking}
          icon="birthday"
          iconSize={26}
          iconContainerStyle={styles.emblem}
          title={t('rewards.birthdayReward.confirmTitle')}
          confirmContent={t('rewards.birthdayReward.confirmText')}
          claim={claimBirthday}
          onClose={() => setAsking(false)}
        />
      )}
    </FooterPage>
  );
}

export function RewardsSelectLine() {
  return (
    <ClaimOf>
      {({ type }) => (
        <OnceLinesAreKnown>
          <LineChoice type={type} />
        </OnceLinesAreKnown>
      )}
    </ClaimOf>
  );
}

const styles = StyleSheet.create({ lines: { gap: 20 }, emblem: { width: 45, height: 45, borderRadius: 10 } });
