import { memo } from 'react';
import { Image, StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';

import { resolveImageDimensions } from '@/services/format/imageSize';

import defaultFlag from '../../../resources/country-flags/default-flag.gif';
import { flagPictures, type Picture } from './flagPictures';

interface FlagProps {
  /** The platform's country id, in any letter case. */
  alpha3?: string | null;
  style?: StyleProp<ViewStyle>;
  /** The size of the box that the flag is fitted into. */
  flagImageStyle?: StyleProp<ImageStyle>;
}

const DEFAULT_SIDE = 24;

/** Returns a country's flag: a globe without an id, and undefined if the id has no flag. */
export function getFlag(alpha3?: string | null): Picture | undefined {
  if (!alpha3) return defaultFlag;
  const id = alpha3.toLowerCase();
  return Object.hasOwn(flagPictures, id) ? flagPictures[id] : undefined;
}

const sideOf = (side: unknown) => (typeof side === 'number' ? side : DEFAULT_SIDE);

/** A country's flag, neither cropped nor stretched. Screen readers skip it, as the country's name stands beside it. */
export const Flag = memo(function Flag({ alpha3, style, flagImageStyle }: FlagProps) {
  const source = getFlag(alpha3) ?? defaultFlag;
  const { resizeMode, ...box }: ImageStyle = StyleSheet.flatten(flagImageStyle) ?? {};
  const [boxWidth, boxHeight] = [sideOf(box.width), sideOf(box.height)];
  const { width = 1, height = 1 } = resolveImageDimensions(source);
  const scale = Math.min(boxWidth / width, boxHeight / height);

  return (
    <View aria-hidden style={style}>
      <View style={[styles.box, box, { width: boxWidth, height: boxHeight }]}>
        <Image
          source={source}
          resizeMode="cover"
          style={[styles.edge, { width: Math.round(width * scale), height: Math.round(height * scale) }]}
        />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  // Without an edge, a white flag would vanish on white. An outline, unlike a border, takes no room from the picture.
  edge: {
    borderRadius: 2,
    outlineWidth: StyleSheet.hairlineWidth,
    outlineStyle: 'solid',
    outlineColor: 'rgba(128, 128, 128, 0.45)',
  },
});
