/*
 * Draws one reward as a card with its title, a stepped progress bar, counters and a claim button.
 * `StampCard` takes the finished `CardProgress` from its parent and passes the parts on to
 * `StampBar` and `Counters`. While the progress is undefined, placeholders stand in for the texts,
 * the bar is empty and the button is disabled.
 */
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { IconRound, OfferButton, ProgressBar, Shimmer, Text, useThemeColors } from '@/kit';

import type { RewardDescriptor } from '../../state';
import type { CardProgress } from './progress';

interface StampCardProps {
  reward: RewardDescriptor;
  /** Undefined until it is known: the card then shows placeholders. */
  progress?: CardProgress;
  onClaim: () => void;
}

/** Keeps the last letter of a title such as "Zone A" on the same line as the word before it. */
const withWholeZone = (title: string) => title.replace(/ (?=\w$)/, '\u00a0');

/** A progress bar with a dot between its steps. */
function StampBar({ reward: { total, color }, filled }: { reward: RewardDescriptor; filled: number }) {
  const { dark, colors } = useThemeColors();
  // The deep blue is hard to see on a dark card.
  const fillColor = currentTheme[dark && color === 'secondaryColor' ? 'primaryColor' : color];
  // The bar is hidden from screen readers because the card's label already states the count. There
  // is one dot fewer than steps: a total of 10 gives 9 dots, spread evenly at each tenth. With
  // `filled` at 0.7, dots 1 to 6 lie on the fill and stay white, while dots 7 to 9 turn gray on
  // the light theme. Rounding keeps a floating-point error in `filled * total` from moving that
  // border by one dot.
  return (
    <View aria-hidden>
      <ProgressBar
        progress={filled * 100}
        easingDuration={400}
        fillColor={fillColor}
        style={[styles.bar, { backgroundColor: colors.textLightGray }]}
      />
      <View style={styles.dots}>
        {Array.from({ length: total - 1 }, (_, step) => (
          <View key={step} style={[styles.dot, !dark && step + 1 >= Math.round(filled * total) && styles.dotAhead]} />
        ))}
      </View>
    </View>
  );
}

/**
 * The birthday reward has no `redemptions`, so that text is left out. The automatic start margin
 * of `toGo` still holds it at the end of the row. A stamp card with zero redemptions does show its
 * text, in gray.
 */
function Counters({ canClaim, redemptions, toGo }: CardProgress) {
  return (
    <View style={styles.counters}>
      {!!redemptions && (
        <Text bold uppercase size={12} primary={canClaim} gray={!canClaim}>
          {redemptions}
        </Text>
      )}
      <Text gray size={12} style={styles.toGo}>
        {toGo}
      </Text>
    </View>
  );
}

export function StampCard({ reward, progress, onClaim }: StampCardProps) {
  const { dark, colors } = useThemeColors();
  const title = t(reward.title);
  const canClaim = progress?.canClaim ?? false;
  // These facts form the spoken label of the card. Entries that are undefined, such as the
  // birthday card's `redemptions`, are filtered out before joining, so no stray commas remain.
  const facts = progress ? [progress.count, progress.redemptions, progress.toGo] : [t('loading')];
  const restingBorder = dark ? colors.backgroundLight : currentTheme.inactive;

  // The texts are grouped into a single accessible element, and the button stays outside it so
  // that it can be focused by itself. Its own label repeats the title, as the visible text is the
  // same on each card.
  return (
    <View
      role="listitem"
      style={[
        styles.card,
        { backgroundColor: colors.backgroundLight, borderColor: restingBorder },
        canClaim && styles.ready,
      ]}
    >
      <View accessible role="group" aria-label={[title, ...facts].filter(Boolean).join(', ')} style={styles.facts}>
        <View style={styles.head}>
          <IconRound
            gradient
            name={reward.icon}
            size={20}
            bgSize={36}
            bgRadius={10}
            bgColor={currentTheme.gradient[reward.iconBg]}
          />
          <Text bold gray size={15} style={styles.title}>
            {withWholeZone(title)}
          </Text>
          <View style={styles.count}>
            {progress ? (
              <Text bold gray size={16}>
                {progress.count}
              </Text>
            ) : (
              <Shimmer width={COUNT_WIDTH} height={18} />
            )}
          </View>
        </View>
        <StampBar reward={reward} filled={progress?.filled ?? 0} />
        {progress ? <Counters {...progress} /> : <Shimmer height={COUNTERS_HEIGHT} />}
      </View>
      <OfferButton
        text={t('rewards.claimReward')}
        aria-label={`${t('rewards.claimReward')}: ${title}`}
        disabled={!canClaim}
        onPress={onClaim}
        style={styles.button}
      />
    </View>
  );
}

/**
 * Used for both the placeholder and the minimum width of the real count, so the title doesn't
 * shift when the count arrives.
 */
const COUNT_WIDTH = 48;
const COUNTERS_HEIGHT = 18;

/**
 * Must stay below the two constants above, which it reads as soon as the module loads.
 */
const styles = StyleSheet.create({
  card: { gap: 12, padding: 14, borderWidth: 1, borderRadius: 12 },
  ready: { borderColor: currentTheme.pastelYellow, boxShadow: `0 0 0 2px ${currentTheme.pastelYellow}` },
  facts: { gap: 10 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
  count: { minWidth: COUNT_WIDTH, alignItems: 'flex-end' },
  bar: { height: 10, borderRadius: 5 },
  dots: { position: 'absolute', inset: 0, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  // The margins cancel the dot's width, so that its middle is exactly on the step.
  dot: { width: 4, height: 4, marginHorizontal: -2, borderRadius: 2, backgroundColor: currentTheme.white },
  // White can't be seen on the light track.
  dotAhead: { backgroundColor: currentTheme.gray.chalice },
  counters: { minHeight: COUNTERS_HEIGHT, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  toGo: { marginStart: 'auto' },
  button: { height: 44 },
});
