/*
 * Draws one allowance as a row: a picture, then a title line with the amount, an optional bar, and
 * an optional foot line for note and expiry. The texts and the share arrive finished in an
 * Allowance, so this code only decides what to show and in which colours. A part is left out when
 * its field is missing. The placeholder reuses the same styles and constants, so a change to the
 * row's layout also has to suit it.
 */
import { Image, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import {
  brandTextColor,
  CS,
  EmphasizedSubText,
  IconRound,
  ProgressBar,
  quietTextColor,
  Shimmer,
  SIZE,
  Text,
  useThemeColors,
} from '@/kit';

import type { Allowance } from './allowance';

/**
 * Unscaled. The image style and the placeholder pass it through SIZE themselves.
 */
const PICTURE = 36;
const PICTURE_RADIUS = 10;
const BAR_HEIGHT = 8;
/** In percent. At or below this share the bar has the warning colour. */
const LOW_SHARE = 15;

function Picture({ picture }: Pick<Allowance, 'picture'>) {
  // The two shapes of `picture` are told apart by the key, so `glyph` and `fill` are read only
  // when there is no image. The image is hidden from screen readers because the title beside it
  // names the row.
  if ('image' in picture) return <Image aria-hidden source={picture.image} style={styles.image} />;
  const fill = picture.fill ?? currentTheme.gradient.pastelBlue;
  return (
    <IconRound name={picture.glyph} size={18} gradient bgColor={fill} bgSize={PICTURE} bgRadius={PICTURE_RADIUS} />
  );
}

/**
 * Here `progress` is required, so the caller must leave the bar out when it is undefined. An
 * allowance that is off has a grey fill even when its share is low: 10 percent gives the error
 * colour only while `isOff` is false. Any share above 0 also gets a minimum width, so that a
 * nearly empty bar differs from an empty one.
 */
function Bar({ title, progress, isOff }: Pick<Allowance, 'title' | 'isOff'> & { progress: number }) {
  const { dark, colors } = useThemeColors();
  const runningColor = progress <= LOW_SHARE ? currentTheme.errorColor : brandTextColor(dark);
  const offColor = dark ? colors.textLightGray : currentTheme.inactive;
  return (
    <ProgressBar
      aria-label={title}
      progress={progress}
      initialProgress={progress}
      easingDuration={300}
      fillColor={isOff ? offColor : runningColor}
      fillStyle={[styles.rounded, progress > 0 && styles.lastBit]}
      style={[styles.rounded, { height: BAR_HEIGHT, backgroundColor: dark ? colors.card : colors.textLightGray }]}
    />
  );
}

/** One allowance. All cards use this row, so that the customer can compare the bars down the page. */
export function AllowanceRow({ picture, title, amount, progress, isOff, note, expiry }: Allowance) {
  const { dark, colors } = useThemeColors();
  const quiet = quietTextColor(dark);
  // A number is larger than a word such as "Unlimited".
  const emphasis = { color: colors.textGray, fontSize: SIZE(/\d/.test(amount ?? '') ? 18 : 14, 'text') };
  // The bar depends on `undefined`, not on a falsy value, so a share of 0 still draws an empty
  // bar.
  return (
    <View role="listitem" style={styles.row}>
      <View style={isOff && styles.off}>
        <Picture picture={picture} />
      </View>
      <View style={styles.body}>
        <View style={styles.titleLine}>
          <Text bold gray size={13} style={[styles.title, progress !== undefined && styles.titleOverBar]}>
            {title}
          </Text>
          <EmphasizedSubText text={amount} size={12} color={quiet} emphStyle={[CS.textBold, emphasis]} />
        </View>
        {progress !== undefined && <Bar title={title} progress={progress} isOff={isOff} />}
        {!!(note ?? expiry) && (
          <View style={styles.footLine}>
            {!!note && (
              <Text size={12} color={quiet}>
                {note}
              </Text>
            )}
            {!!expiry && (
              <Text size={12} color={quiet} style={styles.expiry}>
                {expiry}
              </Text>
            )}
          </View>
        )}
      </View>
    </View>
  );
}

/** As high as a row with a bar and a note. */
export function AllowancePlaceholder() {
  // Shimmers have no text to give the title line its height, so `ends` fixes it at 22.
  return (
    <View style={styles.row}>
      <Shimmer width={SIZE(PICTURE)} height={SIZE(PICTURE)} borderRadius={PICTURE_RADIUS} />
      <View style={styles.body}>
        <View style={[styles.titleLine, styles.ends]}>
          <Shimmer width={64} height={14} />
          <Shimmer width={96} height={14} />
        </View>
        <Shimmer height={BAR_HEIGHT} />
        <Shimmer width={72} height={11} mv={2} />
      </View>
    </View>
  );
}

/**
 * `lastBit` is as wide as the bar is high, so the smallest fill is a dot of 8 by 8 with a radius
 * of 4. The automatic start margin of `expiry` pushes it to the far end, with or without a note
 * before it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: SIZE(12) },
  image: { width: SIZE(PICTURE), height: SIZE(PICTURE), borderRadius: SIZE(PICTURE_RADIUS) },
  off: { opacity: 0.5 },
  body: { flex: 1, gap: 5 },
  titleLine: { flexDirection: 'row', alignItems: 'baseline', columnGap: 8 },
  ends: { height: 22, alignItems: 'center', justifyContent: 'space-between' },
  title: { flex: 1 },
  // Keeps the title at the same height with and without a large number beside it.
  titleOverBar: { paddingTop: 5, paddingBottom: 1 },
  rounded: { borderRadius: BAR_HEIGHT / 2 },
  lastBit: { minWidth: BAR_HEIGHT },
  footLine: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  expiry: { marginStart: 'auto' },
});
