/*
 * Draws the picture of a content item, alone or as a button with an optional title below, and a
 * placeholder for that button. The placeholder takes its measures from the same styles, so the
 * page doesn't move when the content arrives.
 */
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { currentTheme } from '@/config/themes';
import { Button, Shimmer, Text, useThemeColors } from '@/kit';

import type { ContentItem } from '../../state';
import { CARD } from '../card/Card';

/** Width divided by height. */
const BANNER_RATIO = 2;

/** The picture of a story or a deal. Grey while it loads, and if there is none. */
export function Banner({ item, style }: { item: ContentItem; style?: StyleProp<ViewStyle> }) {
  const { dark } = useThemeColors();
  const { fiord, silver } = currentTheme.gray;
  // Hidden from screen readers, as `BannerButton` gives the title itself. The view has its height
  // from the aspect ratio, not from the picture, so it keeps its size while the picture loads.
  return (
    <View aria-hidden style={[styles.banner, { backgroundColor: dark ? fiord : silver }, style]}>
      {!!item.img_url && <Image source={{ uri: item.img_url }} resizeMode="cover" style={StyleSheet.absoluteFill} />}
    </View>
  );
}

interface BannerButtonProps {
  item: ContentItem;
  /** For deals, whose picture contains the title. */
  withoutTitle?: boolean;
  onPress: () => void;
}

export function BannerButton({ item, withoutTitle, onPress }: BannerButtonProps) {
  // The label is needed even without visible text, because a title inside a picture can't be read
  // aloud.
  return (
    <Button aria-label={item.title} onPress={onPress} style={styles.target}>
      <Banner item={item} />
      {!withoutTitle && (
        <Text bold gray style={styles.title}>
          {item.title}
        </Text>
      )}
    </Button>
  );
}

export function BannerButtonPlaceholder() {
  return (
    <>
      <Shimmer borderRadius={CARD.pictureRadius} style={styles.banner} />
      <Shimmer width={160} height={styles.title.lineHeight} mt={styles.title.marginTop} />
    </>
  );
}

/**
 * At a width of 320 the banner is 160 high. `overflow` cuts the picture off at the rounded
 * corners.
 */
const styles = StyleSheet.create({
  banner: { aspectRatio: BANNER_RATIO, borderRadius: CARD.pictureRadius, overflow: 'hidden' },
  target: { borderRadius: CARD.pictureRadius },
  title: { marginTop: 10, lineHeight: 19 },
});
