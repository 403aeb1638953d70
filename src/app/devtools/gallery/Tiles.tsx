/*
 * Lays samples out as a centred, wrapping grid of captioned tiles. A caption gets zero-width
 * spaces, which are invisible but allow a line break: `simCard_old` may break after `sim` and
 * after the underscore.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/kit';

/** Lets a long key wrap between its words. */
const breakable = (name: string) => name.replace(/([a-z.])(?=[A-Z])|[._]/g, '$&\u200B');

export function Tiles({ children }: PropsWithChildren) {
  return <View style={styles.tiles}>{children}</View>;
}

/** One sample above its name. */
export function Tile({ name, width, children }: PropsWithChildren<{ name: string; width: number }>) {
  return (
    <View style={[styles.tile, { width }]}>
      {children}
      <Text gray size={10} textAlign="center" style={styles.name}>
        {breakable(name)}
      </Text>
    </View>
  );
}

/**
 * `maxWidth` holds the caption within the tile's `width`, so that a long name wraps instead of
 * running into its neighbours.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 4, rowGap: 16 },
  tile: { alignItems: 'center', gap: 6 },
  name: { maxWidth: '100%' },
});
