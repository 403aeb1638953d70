import { StyleSheet, View } from 'react-native';

import { translator } from '@/i18n';

import { readableOn } from '../theme/readable';
import { Icon, type GlyphName } from './Icon';

interface IconBadgeProps {
  iconName: GlyphName;
  backgroundColor: string;
  dimension?: number;
  iconSize?: number;
  /** Mirrors the glyph when the language reads right to left. */
  reverse?: boolean;
}

export function IconBadge({ iconName, backgroundColor, dimension, iconSize = 24, reverse }: IconBadgeProps) {
  const side = dimension || 50;
  return (
    <View style={[styles.badge, { backgroundColor, width: side, height: side, borderRadius: side / 2 }]}>
      <Icon
        name={iconName}
        size={iconSize}
        color={readableOn(backgroundColor)}
        style={{ transform: [{ scaleX: reverse && translator.rtl() ? -1 : 1 }] }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ badge: { marginHorizontal: 10, alignItems: 'center', justifyContent: 'center' } });
