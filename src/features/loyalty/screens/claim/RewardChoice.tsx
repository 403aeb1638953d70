/*
 * Lets the customer pick one free item from a list and confirm the claim, for both add-ons and
 * passes. `RewardOptions` writes the tapped item to the store, and `RewardChoice` reads it back
 * from there for the footer and the dialog. The calling page supplies the items, their pictures
 * and texts, and any obstacle that blocks the claim. The footer button only opens the dialog, and
 * the claim itself is dispatched by `ClaimDialog`.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ChoiceCard } from '@/features/plans/components';
import { addLoyaltyToSelection, claimReward, selectedLoyaltySelector, type Purchasable } from '@/features/topup/state';
import { t } from '@/i18n';
import { FooterPage, getImageIcon, ListState, quietTextColor, Text, useThemeColors } from '@/kit';
import { sortAddOns } from '@/services/format/sorting';
import { useAppDispatch, useAppSelector, type Read } from '@/services/store';

import type { RewardDescriptor } from '../../state';
import { ClaimDialog } from './ClaimDialog';
import { RewardFooter } from './RewardFooter';
import { rewardName } from './rewardNames';

interface RewardChoiceProps {
  card: RewardDescriptor;
  rewards: readonly Purchasable[];
  read: Read;
  pictureOf: (reward: Purchasable) => ReactNode;
  subtitle?: string;
  /**
   * Returns the texts about the chosen reward for the footer and the dialog. The dialog shows each part of `name` on
   * its own line.
   */
  describe: (reward: Purchasable) => { name: string[]; confirmation: string };
  /** True while the app is reading whether the chosen line can take the reward. */
  isChecking?: boolean;
  /** The reason why the chosen line can't take the reward. */
  obstacle?: string;
}

function RewardOptions({ card, rewards, read, pictureOf, subtitle }: RewardChoiceProps) {
  const dispatch = useAppDispatch();
  const { dark } = useThemeColors();
  const chosen = useAppSelector(selectedLoyaltySelector);

  // The read's status matters only while there is nothing to list. If items are already there, a
  // reload or a failed read leaves them on screen. Loading is tested before failure, so a retry
  // shows placeholders again.
  if (rewards.length === 0) {
    return (
      <ListState
        status={read.isLoading ? 'loading' : read.hasFailed ? 'failed' : 'empty'}
        placeholders={{ count: card.type === 'ADD_ON' ? 5 : 1, height: 62, gap: 8 }}
        emptyGlyph={card.icon}
        emptyText={t('rewards.noRewards')}
        onRetry={read.again}
      />
    );
  }
  // The chosen item is matched by `ouid`, so the mark survives a reload that brings new objects
  // for the same items.
  return (
    <View role="radiogroup" aria-label={t(card.title)} style={styles.options}>
      {sortAddOns(rewards).map(reward => (
        <ChoiceCard
          key={reward.ouid}
          role="radio"
          selected={reward.ouid === chosen?.ouid}
          onPress={() => dispatch(addLoyaltyToSelection(card.type, reward))}
        >
          {pictureOf(reward)}
          <View style={styles.texts}>
            <Text bold gray size={16}>
              {rewardName(reward, card)}
            </Text>
            {!!subtitle && (
              <Text size={12} color={quietTextColor(dark)}>
                {subtitle}
              </Text>
            )}
          </View>
        </ChoiceCard>
      ))}
    </View>
  );
}

/** The last page of a claim: the customer picks the free item and confirms. */
export function RewardChoice(props: RewardChoiceProps) {
  const { read, describe, isChecking, obstacle } = props;
  const chosen = useAppSelector(selectedLoyaltySelector);
  const [isAsking, setAsking] = useState(false);
  // With nothing chosen, both texts are undefined: the footer then shows a dash, and the closed
  // dialog gets a title without a name.
  const { name, confirmation } = (chosen && describe(chosen)) ?? {};

  // The same name parts are joined in two ways. Parts "Zone A" and "1-day pass" become "Zone A
  // 1-day pass" in the footer, but in the dialog's title each starts a new line, the first one too
  // because of the leading empty entry. The button shows its loading state only once an item is
  // chosen. Before that it is just disabled, as the list has placeholders of its own.
  return (
    <FooterPage
      footer={
        <RewardFooter
          label={t('rewards.yourReward')}
          value={name?.join(' ')}
          obstacle={obstacle}
          button={{
            text: t('rewards.claimReward'),
            disabled: !chosen,
            isLoading: chosen && (read.isLoading || isChecking),
            onPress: () => setAsking(true),
          }}
        />
      }
    >
      <RewardOptions {...props} />
      <ClaimDialog
        opened={isAsking}
        image={getImageIcon(chosen?.name)}
        imgBorderRadius={8}
        title={t('rewards.selectedReward', { value: ['', ...(name ?? [])].join('\n') })}
        confirmContent={confirmation}
        claim={claimReward}
        onClose={() => setAsking(false)}
      />
    </FooterPage>
  );
}

const styles = StyleSheet.create({ options: { gap: 8 }, texts: { flex: 1 } });
