import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';

import { SIZE } from '../sizes';
import { useFrame } from '../theme/frame';

/** The picture's largest share of the window's height. It leaves room for the text on a low screen. */
const MOST_OF_HEIGHT = 0.3;

/** A page's square picture, never cropped. `side` is its size in the design, which shrinks on small screens. */
export function Illustration({ source, side = 250 }: { source: ImageSourcePropType; side?: number }) {
  const width = Math.min(SIZE(side), useFrame().height * MOST_OF_HEIGHT);
  return <Image aria-hidden source={source} resizeMode="contain" style={[styles.picture, { width, height: width }]} />;
}

const styles = StyleSheet.create({ picture: { alignSelf: 'center' } });
