import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';

import { currentTheme } from '@/config/themes';

import { Heading } from '../text/Heading';
import { useFrame } from '../theme/frame';

/** The width for which the pictures were drawn, in points. */
const DRAWN_WIDTH = 375;

/** A picture across the top of a page, with a slogan in its empty part. Both grow with the page's width. */
export function SloganBanner({ picture, slogan }: { picture: ImageSourcePropType; slogan: string }) {
  const unit = useFrame().width / DRAWN_WIDTH;
  return (
    <View style={[styles.banner, { height: 118 * unit }]}>
      <Image aria-hidden source={picture} resizeMode="stretch" style={styles.picture} />
      <Heading
        color={currentTheme.white}
        textAlign="center"
        style={{ width: 164 * unit, marginRight: 27 * unit, fontSize: 16 * unit }}
      >
        {slogan}
      </Heading>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { alignItems: 'flex-end', justifyContent: 'center', backgroundColor: currentTheme.secondaryColor },
  picture: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
});
