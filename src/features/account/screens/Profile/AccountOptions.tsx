/*
 * Shows the profile's options as a grid of tiles, each of which opens a route. One list feeds both
 * the real grid and its placeholders, and `optionsFor` drops the rewards tile for customers
 * without a reward. The grid is pulled up over the band above it by `TILE_OVERLAP`, which the band
 * uses in turn to keep its content clear.
 */
import type { PropsWithChildren } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t, type TextKey } from '@/i18n';
import { Button, IconRound, pageColumn, Shimmer, SIZE, Text, useThemeColors, type GlyphName } from '@/kit';
import { navigate, type RouteName } from '@/services/navigation';

/** How far the first row overlaps the band above it. */
export const TILE_OVERLAP = 40;

/**
 * Shared by the picture and its round placeholder, so both take the same space.
 */
const EMBLEM_SIZE = SIZE(48);

/**
 * Give either `glyph` or `picture`. If both are set, the picture is shown.
 */
interface Option {
  title: TextKey;
  route: RouteName;
  glyph?: GlyphName;
  picture?: ImageSourcePropType;
}

/**
 * The order here is the order on the page. Each route may appear once, as it also serves as the
 * React key. Titles are text keys, so that `t` looks them up when the tiles render.
 */
const options: readonly Option[] = [
  { title: 'Dashboard.Orders.title', route: 'orders', glyph: 'confirm-cart' },
  { title: 'Dashboard.ManageLines.title', route: 'lineSelector', glyph: 'manage-lines' },
  { title: 'account.rewards', route: 'rewards', glyph: 'rewards' },
  { title: 'account.activity', route: 'timeline', glyph: 'activity' },
  { title: 'account.vouchers', route: 'vouchers', picture: currentTheme.promocode },
  { title: 'account.settings', route: 'settings', glyph: 'settings' },
];

/**
 * Gives six options with a reward and five without; the others keep their order.
 */
const optionsFor = (hasReward: boolean) => options.filter(({ route }) => hasReward || route !== 'rewards');

/**
 * The outer view carries the gap and the button inside it the colour, so the padding doesn't count
 * as part of the tile. Placeholders pass no `onPress`.
 */
function Cell({ fill, onPress, children }: PropsWithChildren<{ fill: string; onPress?: () => void }>) {
  return (
    <View style={styles.cell}>
      <Button onPress={onPress} activeOpacity={0.85} style={[styles.tile, { backgroundColor: fill }]}>
        {children}
      </Button>
    </View>
  );
}

export function AccountOptions({ hasReward }: { hasReward: boolean }) {
  const { colors } = useThemeColors();
  return (
    <View style={styles.grid}>
      {optionsFor(hasReward).map(({ title, route, glyph, picture }) => (
        <Cell key={route} fill={colors.card} onPress={() => navigate(route)}>
          {picture ? (
            <Image aria-hidden source={picture} resizeMode="contain" style={styles.emblem} />
          ) : (
            <IconRound name={glyph} size={22} gradient bgColor={currentTheme.gradient.pastelBlue} />
          )}
          <Text bold gray size={12} textAlign="center">
            {t(title)}
          </Text>
        </Cell>
      ))}
    </View>
  );
}

/** Placeholders for as many options as most customers have, so that the page keeps its length. */
export function ShimmerAccountOptions() {
  // `optionsFor(false)` yields five tiles, in rows of three and two. A sixth for rewards fills the
  // second row without adding another.
  const { colors } = useThemeColors();
  return (
    <View accessible role="progressbar" aria-label={t('loading')} style={styles.grid}>
      {optionsFor(false).map(({ route }) => (
        <Cell key={route} fill={colors.backgroundLight}>
          <Shimmer width={EMBLEM_SIZE} height={EMBLEM_SIZE} borderRadius={EMBLEM_SIZE / 2} />
          <Shimmer width={80} height={16} />
        </Cell>
      ))}
    </View>
  );
}

/**
 * The top margin is -40 - 5 = -45: the extra 5 makes up for the cell's own padding, so the visible
 * tiles overlap the band by exactly 40. `flexGrow` stretches a tile to the height of its row when
 * a neighbour's title needs more lines.
 */
const styles = StyleSheet.create({
  grid: {
    ...pageColumn,
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginTop: -TILE_OVERLAP - 5,
    paddingHorizontal: 15,
    paddingBottom: 8,
  },
  cell: { width: '33.33%', padding: 5 },
  tile: {
    flexGrow: 1,
    minHeight: 108,
    alignItems: 'center',
    gap: 10,
    paddingTop: 16,
    paddingBottom: 12,
    paddingHorizontal: 4,
    borderRadius: 14,
    boxShadow: '0 2px 10px rgba(18, 28, 36, 0.14)',
  },
  emblem: { width: EMBLEM_SIZE, height: EMBLEM_SIZE },
});
