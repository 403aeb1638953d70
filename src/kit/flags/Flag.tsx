import { memo } from 'react';
import { Image, StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';

import { resolveImageDimensions } from '@/services/format/imageSize';

import defaultFlag from '../../../resources/country-flags/default-flag.gif';
import { flagPictures, type Picture } from './flagPictures';

interface FlagProps {
  /** The platform's country id, in any letter case. */
  alpha3?: string | null;
  style?: StyleProp<ViewStyle>;
  /** The box into which the flag is fitted. */
  flagImageStyle?: StyleProp<ImageStyle>;
}

const DEFAULT_SIDE = 24;

/** The globe without an id, and nothing for an id that has no picture. */
export function getFlag(alpha3?: string | null): Picture | undefined {
  if (!alpha3) return defaultFlag;
  const id = alpha3.toLowerCase();
  return Object.hasOwn(flagPictures, id) ? flagPictures[id] : undefined;
}

const sideOf = (side: unknown) => (typeof side === 'number' ? side : DEFAULT_SIDE);

/** A country's whole flag, never stretched. Its name stands beside it, so it says nothing to a screen reader. */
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
  // An outline takes no room from the picture. Without it a white flag would vanish on white.
  edge: {
    borderRadius: 2,
    outlineWidth: StyleSheet.hairlineWidth,
    outlineStyle: 'solid',
    outlineColor: 'rgba(128, 128, 128, 0.45)',
  },
});
