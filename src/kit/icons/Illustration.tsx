import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';

import { SIZE } from '../sizes';

/** A page's square picture, kept whole. `side` is a design size. */
export function Illustration({ source, side = 250 }: { source: ImageSourcePropType; side?: number }) {
  const size = { width: SIZE(side), height: SIZE(side) };
  return <Image aria-hidden source={source} resizeMode="contain" style={[styles.picture, size]} />;
}

const styles = StyleSheet.create({ picture: { alignSelf: 'center' } });
