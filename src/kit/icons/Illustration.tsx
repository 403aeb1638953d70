import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';

import { SIZE } from '../sizes';
import { useFrame } from '../theme/frame';

/** On a low screen the picture gives way to the words. */
const MOST_OF_HEIGHT = 0.3;

/** A page's square picture, kept whole. `side` is a design size. */
export function Illustration({ source, side = 250 }: { source: ImageSourcePropType; side?: number }) {
  const width = Math.min(SIZE(side), useFrame().height * MOST_OF_HEIGHT);
  return <Image aria-hidden source={source} resizeMode="contain" style={[styles.picture, { width, height: width }]} />;
}

const styles = StyleSheet.create({ picture: { alignSelf: 'center' } });
